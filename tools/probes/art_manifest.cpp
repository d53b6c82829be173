// What pictures would the catalogue like, and where does the game look for them? A list for the artist.
#include "base/files.h"
#include "base/log.h"
#include "catalogue/buildings.h"
#include "catalogue/economy.h"
#include "catalogue/products.h"
#include "scene/program.h"
#include "tools/probes/frame.h"
#include "tools/probes/probes.h"
#include "ui/kit/glyphs.h"

namespace quorvane {

namespace {

// The manifest prints this once as a suffix for the artist to append, and _product_prompt never
// adds it, so a prompt in the table is incomplete without it. The square shape, transparent
// background and 512x512 size are also spelled out in the manifest's introduction, so change both
// together.
constexpr std::string_view STYLE =
    "flat vector icon, centred single object on a plain transparent background, bold simple shapes, soft studio "
    "lighting, subtle long shadow, muted colour palette against a dark UI, no text, no logos, no branding, no "
    "drop-shadow border, square composition, 512x512";

// The views point at string literals, which live as long as the program, so copying a row is cheap
// and leaves nothing dangling.
struct Subject {
    std::string_view id; // the product
    std::string_view text;
};
constexpr Subject SUBJECT_ROWS[] = {
    {"cotton", "a bundle of raw cotton bolls"},
    {"wheat", "a bound sheaf of wheat"},
    {"corn", "three ears of corn, husks partly peeled"},
    {"milk", "a glass bottle of fresh milk"},
    {"cocoa", "a cocoa pod split open beside loose beans"},
    {"coffee_beans", "a small heap of roasted coffee beans"},
    {"livestock", "a single beef cow standing in profile"},
    {"timber", "a neat stack of cut timber logs"},
    {"iron_ore", "chunks of raw iron ore"},
    {"crude_oil", "a sealed oil barrel with a drip of crude"},
    {"fabric", "a bolt of rolled cloth"},
    {"leather", "a rolled hide of tanned leather"},
    {"flour", "a paper sack of flour, top folded over"},
    {"steel", "stacked steel ingots and girders"},
    {"plastic", "a scoop of translucent plastic pellets"},
    {"chemicals", "a sealed industrial chemical drum"},
    {"paper", "a ream of stacked paper sheets"},
    {"chips", "a microchip mounted on a small circuit board"},
    {"engine", "a car engine block, three-quarter view"},
    {"bread", "a rustic loaf of crusty bread"},
    {"cheese", "a wedge of hard yellow cheese"},
    {"chocolate", "a bar of chocolate, wrapper partly peeled back"},
    {"soda", "a chilled bottle of fizzy soft drink"},
    {"coffee", "a takeaway coffee cup with a lid"},
    {"tshirt", "a neatly folded plain t-shirt"},
    {"jeans", "a folded pair of blue jeans"},
    {"shoes", "a pair of leather shoes side by side"},
    {"jacket", "a leather jacket on a hanger"},
    {"detergent", "a plastic bottle of laundry detergent"},
    {"paper_towel", "a roll of paper towels"},
    {"furniture", "a single upholstered armchair"},
    {"tv", "a flat-screen television on a stand"},
    {"phone", "a modern smartphone seen from the front"},
    {"laptop", "an open laptop computer, three-quarter view"},
    {"car", "a compact family car, three-quarter front view"},
};
// Not every product needs a row here: _product_prompt asks has() before it looks one up, and makes
// do with the product's name otherwise.
const Table<Subject> SUBJECTS{SUBJECT_ROWS};

// Joins up to three parts: the subject, the setting and the ingredients. A product named "Sugar"
// with no row above, no demand and no inputs would give "a single sugar as a bulk industrial
// commodity"; with inputs, ", visibly made from" and their names follow.
std::string _product_prompt(const Db::ProductSpec& product) {
    std::string prompt =
        SUBJECTS.has(product.id) ? std::string(SUBJECTS[product.id].text) : "a single " + lower(product.name);
    // Demand above zero is taken to mean that shoppers buy it, so it is shown packaged; at zero it
    // is shown as a raw trade good.
    prompt += product.demand > 0 ? " as retail packaging on a shop shelf" : " as a bulk industrial commodity";
    std::vector<std::string> inputs;
    // An ingredient refers to its product by key, so the readable name comes from the catalogue,
    // in lower case because it lands in the middle of a sentence.
    for (const Db::Ingredient& input : product.inputs) inputs.push_back(lower(Db::PRODUCTS[input.product].name));
    return inputs.empty() ? prompt : prompt + ", visibly made from " + joined(inputs, ", ");
}

// Only builds the Markdown text; run() does the writing. The placeholders are filled in order, so
// the arguments after each template must keep the order of its %s and %d.
std::string manifest() {
    std::string text = fill("# Art to generate\n\n"
                            "Drop each PNG at the path shown. The game loads it automatically and\n"
                            "falls back to the drawn vector icon wherever a file is missing, so this\n"
                            "can be filled in a few at a time.\n\n"
                            "**Transparent background, square, 512x512.** Anything non-square is\n"
                            "letterboxed rather than stretched.\n\n"
                            "## Shared style suffix\n\n"
                            "Append to every prompt so the set looks like one family:\n\n"
                            "> %s\n\n"
                            "## Products (%d)\n\n"
                            "| File | Product | Category | Prompt |\n"
                            "| --- | --- | --- | --- |\n",
                            STYLE, Db::PRODUCTS.size());
    // Going through the categories first groups the rows by category, with catalogue order inside
    // each group. A product whose category is not in ALL_CATS gets no row, though the count in the
    // heading includes it.
    for (const std::string_view cat : Db::ALL_CATS)
        for (const Db::ProductSpec& product : Db::PRODUCTS)
            if (product.cat == cat)
                text += fill("| `assets/products/%s.png` | %s | %s | %s |\n", product.id, product.name, cat,
                             _product_prompt(product));
    text += fill("\n## Buildings (%d)\n\n"
                 "Used in lists and on the build screen. The isometric city map keeps\n"
                 "drawing its own geometry -- these do not replace it.\n\n"
                 "| File | Building | Prompt |\n"
                 "| --- | --- | --- |\n",
                 Db::BUILD_ORDER.size());
    // The type's id names the file and its catalogue name is for the reader, so each entry of
    // BUILD_ORDER needs a row in BUILDINGS.
    for (const std::string_view type : Db::BUILD_ORDER) {
        const std::string_view name = Db::BUILDINGS[type].name;
        text += fill("| `assets/buildings/%s.png` | %s | a %s, three-quarter view |\n", type, name, lower(name));
    }
    text += "\n## Interface icons (optional)\n\n"
            "These already read well as vectors; replace only if you want to.\n\n";
    for (const std::string_view icon : Icons::NAV) text += fill("- `assets/icons/%s.png`\n", icon);
    return text + "\n";
}

} // namespace

// The whole text is ready in memory before the file is replaced, so notes made by hand in the old
// list do not carry over to the new one.
void ArtManifest::run(Main&) {
    const std::string file = project_folder() + "assets/ART_TODO.md";
    const bool written = replace_file_quickly(path_from(file), manifest());
    if (written) {
        say("Wrote %s", file);
        say("  %d products, %d buildings", Db::PRODUCTS.size(), Db::BUILD_ORDER.size());
    } else {
        log_error("Could not write assets/ART_TODO.md");
    }
    // The exit code lets a calling script tell a written list from a failed one.
    quit(written ? 0 : 1);
}

} // namespace quorvane
