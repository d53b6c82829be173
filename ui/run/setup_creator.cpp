// The creator's run on the setup page: a niche, a platform, a handle, and a small pool of money to begin with.
#include "ui/run/setup_screen.h"

#include "base/text.h"
#include "catalogue/creator.h"
#include "simulation/run/new_game.h"
#include "simulation/state/clock_state.h"
#include "simulation/state/format.h"
#include "ui/kit/art.h"

namespace quorvane {

namespace {

struct Stake {
    std::string_view id;
    std::string_view name;
    double share; // of the pool that goes into the venture
};
// The order counts: the chips are shown in it, and _stake_frac falls back to the second entry.
constexpr Stake STAKES[] = {{"allin", "All in", 0.85}, {"side", "Side hustle", 0.6}, {"safety", "Safety net", 0.35}};

// A creator plays by one of the presets, whatever was chosen for a founder before.
std::string_view preset_of(std::string_view difficulty) {
    // An id with no row in the table becomes "humble", so preset_rules is given a preset that
    // exists.
    return Db::DIFFICULTIES.has(difficulty) ? difficulty : "humble";
}

} // namespace

// A style that matches no entry counts as the side hustle, 0.6, so the sums on the page and the
// start of the run still have a valid share.
double SetupScreen::_stake_frac() const {
    for (const Stake& stake : STAKES)
        if (stake.id == stake_style) return stake.share;
    return STAKES[1].share;
}

// Cards land in the column picked by the last begin_main or begin_beside, so moving a card past
// one of those calls moves it to the other side of a wide page.
void SetupScreen::_influencer_body() {
    _creator_terms();
    _niches();
    begin_beside();
    _platforms();
    begin_main();
    _names("Your handle", "The handle is the brand: it names the channel, the merch, everything.");
    begin_beside();
    _add_portrait();
    _stake();
    start_buttons(Ui::solid_button(fill("Go live in %d  ·  0 fans", START_YEAR), Ui::SPOT),
                  [this] { _start_influencer(); });
}

// Chips and figures follow the preset and not the raw difficulty. With a founder's custom rules
// still selected, "humble" is lit and its terms are shown, while difficulty itself stays untouched
// until a chip is pressed.
void SetupScreen::_creator_terms() {
    const std::string_view preset = preset_of(difficulty);
    const Db::RunRules rules = Db::preset_rules(preset);
    Column* card = add_card();
    card->add(Ui::heading("Difficulty"));
    Grid* grid = card->add(Ui::chips(2));
    for (const Db::DifficultySpec& row : Db::DIFFICULTIES)
        grid->add(Ui::chip(std::string(row.name), row.id == preset, then_refresh([this, key = row.id] {
                               // Every preset is open to a creator: unlike the founder's chips,
                               // these do not look at career wins. Founding is reset, as it
                               // belonged to the terms chosen before.
                               difficulty = key;
                               founding = 0;
                           })));
    card->add(Ui::wrap_label(rules.desc));
    card->add(Ui::separator());
    card->add(Ui::stat_row("Target audience", fmt_fans(rules.goal_followers()) + " fans", Ui::SPOT));
    deadline_row(card, rules);
    card->add(Ui::stat_row("Starting money", fmt_money(CREATOR_POOL)));
    card->add(Ui::wrap_label("Fans are the score. Money is the fuel you burn making them.", Ui::FONT_XS, Ui::FAINT));
}

void SetupScreen::_niches() {
    Column* card = add_card();
    card->add(Ui::heading("YOUR NICHE"));
    Grid* grid = card->add(Ui::tiles(2, 250, 12));
    // The order list decides both which niches appear and in what order; the table is only looked
    // up by id.
    for (const std::string_view id : Db::NICHE_ORDER) {
        const Db::CreatorNiche& row = Db::CREATOR_NICHES[id];
        const bool chosen = id == niche;
        Column* tile = grid->add(Ui::vbox(6));
        // A missing picture is skipped, and the tile then begins with its name.
        if (PictureView* icon = IconView::art_node("icons", "niche_" + std::string(id), 84))
            tile->add(icon)->fit_x(Fit::Centre);
        tile->add(Ui::title(std::string(row.name), Ui::FONT_M, chosen ? Ui::SPOT : Ui::TEXT, TextAlign::Centre));
        tile->add(Ui::wrap_label(std::string(row.desc), Ui::FONT_XS, Ui::FAINT))->set_align(TextAlign::Centre);
        tile->add(Ui::gap(0))->tall(); // the buttons of a row stand side by side
        tile->add(Ui::chip(chosen ? "Your niche" : "Pick", chosen, then_refresh([this, id] { niche = id; })));
    }
}

void SetupScreen::_platforms() {
    Column* card = add_card();
    card->add(Ui::heading("YOUR PLATFORM HOME"));
    card->add(Ui::wrap_label("Where the channel lives. One day you build your own; until then you grow on somebody "
                             "else's algorithm.",
                             Ui::FONT_XS, Ui::FAINT));
    for (const std::string_view id : Db::PLATFORM_ORDER) {
        const Db::CreatorPlatform& row = Db::CREATOR_PLATFORMS[id];
        const bool chosen = id == platform_home;
        Column* tile = Ui::card();
        card->add(Ui::card_root(tile));
        Row* line = tile->add(Ui::hbox(12));
        if (PictureView* icon = IconView::art_node("icons", "plat_" + std::string(id), 72)) line->add(icon);
        Column* about = line->add(Ui::vbox(2))->fit_y(Fit::Centre)->wide(2);
        about->add(Ui::title(std::string(row.name), Ui::FONT_M, chosen ? Ui::SPOT : Ui::TEXT));
        about->add(Ui::wrap_label(std::string(row.desc), Ui::FONT_XS, Ui::FAINT));
        // The whole tile is drawn again after a press, which is how the label changes to "Home"
        // here and back to "Post here" on the platform that was left.
        line->add(Ui::chip(chosen ? "Home" : "Post here", chosen, then_refresh([this, id] { platform_home = id; })))
            ->fit_y(Fit::Centre);
    }
}

void SetupScreen::_stake() {
    Column* card = add_card();
    card->add(Ui::heading("YOUR STAKE"));
    Grid* grid = card->add(Ui::grid(3));
    for (const Stake& stake : STAKES)
        grid->add(Ui::chip(std::string(stake.name), stake.id == stake_style,
                           then_refresh([this, key = stake.id] { stake_style = key; })));
    // Both rows take their share from _stake_frac, so they add up to the pool: at 0.6, 60 of every
    // 100 go into the venture and 40 stay with the player.
    card->add(Ui::stat_row("Into the venture", fmt_money(CREATOR_POOL * _stake_frac()), Ui::ACCENT));
    card->add(Ui::stat_row("Kept personally", fmt_money(CREATOR_POOL * (1 - _stake_frac())), Ui::LINK));
    card->add(Ui::wrap_label("Venture money buys studios, gear and one day your own platform; personal money funds the "
                             "videos and survives anything.",
                             Ui::FONT_XS, Ui::FAINT));
}

// The steps build on each other: the preset gives the rules, the rules get the creator's capital,
// and new_game starts the run from them. Mode, channel and name are filled in after that, and
// start_playing comes last, when the run is complete.
void SetupScreen::_start_influencer() {
    const std::string name(trimmed(founder));
    std::string handle(trimmed(company));
    if (handle.empty()) handle = "@founder";
    // One "@" is put in front only if it is missing: "ada" becomes "@ada", while "@ada" stays as
    // typed. A blank handle was already given a default above.
    if (!handle.starts_with("@")) handle.insert(0, "@");

    // The resolved preset is stored and not the player's raw choice, so the id kept in the game
    // fits the rules it is started with.
    game.difficulty = preset_of(difficulty);
    Db::RunRules rules = Db::preset_rules(game.difficulty);
    // Changes this run's own copy of the rules. The preset's usual capital does not apply to a
    // creator, who starts from the pool.
    rules.fields.capital = CREATOR_POOL;
    // Worked out again from the chosen stake, so a founding sum left from the founder's page is
    // overwritten: "allin" gives 0.85 of the pool.
    founding = CREATOR_POOL * _stake_frac();
    new_game(game, -1, founding, handle, rules, true);

    game.mode = "influencer";
    Channel channel;
    channel.niche = niche;
    channel.platform = platform_home;
    // The common starting number is scaled by the niche's reach: a reach of 1.5 would begin with
    // half as many fans again.
    channel.followers = Db::CREATOR_START_FANS * Db::CREATOR_NICHES[niche].reach;
    game.self_creator = channel;
    game.player_name = name.empty() ? "A. Creator" : name;
    game.configured = true;
    shell.start_playing();
}

} // namespace quorvane
