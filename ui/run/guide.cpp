/*
 * Holds the how-to-play texts and turns them into cards. The words are kept apart from the
 * drawing: sections builds plain data, a title, a picture key and some paragraphs for each
 * subject, and add_sections walks through that data and appends one card per subject to the column
 * it is given. Nothing is kept between calls, so the texts are put together anew each time the
 * guide is drawn, and two figures in them are taken from the economy's constants at that moment.
 */
#include "ui/run/guide.h"

#include "base/text.h"
#include "catalogue/economy.h"
#include "ui/kit/art.h"
#include "ui/kit/kit.h"

#include <cmath>

namespace quorvane::Guide {

// Returns the subjects in the order in which they appear on the page. Titles and picture keys are
// string_views, which is fine for the literals used here, since literals last as long as the
// program; a title put together at run time would leave a dangling view. The paragraphs are
// std::string because some of them are formatted with numbers. The vector belongs to the caller,
// who may keep or change it without touching the next call's result.
std::vector<Section> sections() {
    // BUY_PREMIUM is a factor on the price, and the text wants the part above 1 as a whole
    // percentage. Rounding matters here: a factor of 1.15 gives 14.99999... in floating point,
    // which lround makes 15, while a plain cast to an integer would cut it to 14 and the guide
    // would tell the player the wrong surcharge.
    const auto premium = std::lround((Db::BUY_PREMIUM - 1) * 100);
    // Rounded once and used twice in the same paragraph, so the quality of bought goods and the
    // level that research can pass are the same number on the page.
    const auto quality = std::lround(Db::MARKET_QUALITY);
    // Neighbouring literals without a comma between them are joined into one paragraph, which is
    // how the long ones are wrapped. A comma forgotten between two paragraphs therefore still
    // compiles and silently runs them together. Only the texts inside fill are format strings,
    // where a percent sign is written twice; in the others it would be written once. Apart from
    // the premium and the quality, the figures, such as the eight seconds or the half year for an
    // invention, are plain words that have to be changed by hand when the rules change.
    return {
        {"The clock",
         "clock",
         {
             "Time runs in whole months, about eight seconds each. Pause whenever you like: you can build, buy, price "
             "and borrow while nothing moves.",
             "Every month goes the same way. Farms and factories produce, shops sell, the bills are paid, the rivals "
             "make their moves, and the bank takes its share last.",
             "The clock stops by itself when something important wants an answer, such as the tax letter in April. "
             "The game saves every January, and again when you leave it.",
         }},
        {"Stock and the warehouse",
         "warehouse",
         {
             "Whatever you make or buy lies in one stock that belongs to the whole company. Every shop and factory of "
             "yours draws from it, in every city, and nothing has to be carried about.",
             fill("When the stock runs short, auto-buy fetches the rest from the open market at %d%% above the price, "
                  "with the money that the month's wages leave. Switch it off for a product and you use only what you "
                  "have.",
                  premium),
             fill("Goods from the open market have quality %d, whoever buys them. What you make yourself follows your "
                  "own technology, and research can take it far past %d.",
                  quality, quality),
             "At the end of a month the company keeps as much of everything as it just used, and sells the rest to "
             "the market a little below the price. The books call that money surplus, not revenue. Owning a Warehouse "
             "makes buying cheaper.",
         }},
        {"Winning shoppers",
         "shoppers",
         {
             "Shoppers weigh four things: your price against the usual one, the quality of the goods, how well they "
             "know the brand, and how busy your street is.",
             "A lower price brings more of them and nearly always less profit. Move it a step at a time, and watch the "
             "profit rather than the crowd.",
             "Quality comes from research, and from good ingredients in whatever you make out of others.",
             "A brand grows with advertising, product by product, and fades when the money stops. A modest budget "
             "every month does more than one loud month a year.",
             "A shelf can sell only so much in a month. One that always runs at its limit is asking for a second "
             "shop, and rich cities are the place for expensive goods.",
         }},
        {"Competition",
         "competition",
         {
             "The shoppers of a city are shared out among everyone who sells there, you and your rivals alike. Some "
             "buy nothing at all, so a better offer also makes the market larger.",
             "Rivals notice you. Take a large part of their trade and they cut their prices, improve their goods and "
             "spend on their names.",
             "Every rival has trades that it lives by and towns where its stores stand. Begin where few of them are "
             "strong.",
             "You can buy shares in any of them and be paid out of their profits. With half of the shares you control "
             "a rival, and can then talk about buying the rest.",
         }},
        {"When a month loses money",
         "covers:recap_banner",
         {
             "One loss is no reason to worry. A new business often earns nothing in its first month, and some take "
             "far longer to fill up.",
             "Look at the company's costs one by one: goods, wages, upkeep, advertising, research, interest. Begin "
             "with the largest one that surprises you.",
             "The usual culprit is an empty slot. A business pays its full upkeep whether its slots work or not.",
             "The next is a shop, kitchen or factory without goods. Auto-buy gets only what the wages leave, so keep "
             "cash for both, or make the goods yourself.",
             "Then compare your businesses with each other. One that has lost money all year can be closed, and part "
             "of what it cost comes back.",
             "When the cash runs out, the bank fills the gap for as long as you have credit, and charges interest for "
             "it. The more the company owns and the less it owes, the more credit there is.",
             "Without credit the company is overdrawn, and it is time to raise money: sell stock, issue shares, close "
             "a site, or put in your own. The run is over once all that you and the company could still sell would no "
             "longer close the gap. With a single business and no money of your own, that can be the very month in "
             "which the credit ends.",
         }},
        {"Money and tax",
         "money",
         {
             "There are two purses. The company's pays for everything it builds, buys and owes. Yours pays for your "
             "own life, and for whatever you like to own.",
             "Unless the run has an objective of its own, the goal counts what you are worth: your own money and "
             "belongings, and your part of the company.",
             "Money reaches you as a dividend, or as a salary once there is a Headquarters. It goes back when you "
             "invest in the company, and you get new shares for it.",
             "Loans cost interest every month and are paid back bit by bit, without your doing. Borrow for what earns "
             "more than the interest.",
             "In April comes the tax letter, for the company's profit, for what it paid you, and for what your "
             "investments gained. You may pay less than it asks, but every such year makes an audit likelier, and an "
             "audit wants all of it back with a heavy penalty: out of your own money where the company has too little.",
         }},
        {"Services, hotels and property",
         "services",
         {
             "Gyms, spas and hospitals earn more as their people learn, so pay for training. Cinemas need new films, "
             "because every film fades.",
             "Coffee shops and restaurants cook with goods from your stock. A restaurant also lives on its reputation, "
             "which grows while the ingredients last and suffers when half of the guests go without.",
             "Hotel guests come for what the city offers: an airport, a casino, a mall, a cinema. Too many rooms in "
             "one town leave all of them emptier.",
             "Flats, offices and houses fill slowly and then pay every month. Homes sold on mortgages bring more than "
             "rent, until a weak economy stops the payments.",
         }},
        {"Banking, insurance and bonds",
         "banking",
         {
             "A bank takes in deposits and lends them out, as far as its own capital allows. Without an open lending "
             "desk the deposits only cost you interest.",
             "An insurer collects premiums and pays claims. In good years that is easy money; in a slump the claims "
             "grow on every line at once.",
             "Bonds pay your company the same interest every month, and can be sold at any time for a little less. The "
             "Treasury never fails. A rival may, and then you see only a part of your money again, so it pays more.",
         }},
        {"The corporate tier",
         "covers:route_boardroom",
         {
             "The largest buildings, from the Hotel Group upwards, are whole companies. They open with nothing to do: "
             "choose a line for each of their three desks, or they cost their upkeep and earn nothing.",
             "Three different lines usually earn more than the same one three times, because each repeat brings less.",
             "Bold lines suffer most when the economy turns down. In a slump even all of them together may not pay the "
             "upkeep, so keep cash for it.",
             "Many of them also serve the rest of your company, with cheaper loans, faster research, lower running "
             "costs or better known brands. Read what each one brings before you choose.",
             "A Headquarters is much smaller and comes earlier. Its executives take over daily work, from idle "
             "production lines to shop prices. Their pay grows with the company, so hire them when there is something "
             "to run.",
         }},
        {"Research and products of your own",
         "research",
         {
             "An R&D Lab works on one product at each bench, with the budget that you give it. The better you already "
             "are, the smaller each further step.",
             "Some products wait for you: they can only be made, or sold in a shop, once your technology in them is "
             "high enough. You are told in the month in which that happens.",
             "You can also invent. Take a product that people already buy, decide what matters most about yours, and "
             "give it a name. It takes half a year and a good deal of money.",
             "An invention is made and sold like anything else, but only by you.",
         }},
        {"The founder's life",
         "covers:founders_life",
         {
             "Your own money buys homes, cars, watches, art and stranger things. They count towards what you are "
             "worth, and some of them grow in value.",
             "Many pieces help the company as well, with cheaper credit, lower running costs or a better known name, "
             "and so do the people you employ at home. A car helps only while it is parked at a place of yours.",
             "There are quicker ways to win and lose a fortune: tokens, penny stocks, currencies, bets on the news, "
             "and the casino. Play with what you can spare.",
         }},
        {"Funding your start",
         "funding",
         {
             "What you put into the company at the start pays for its first buildings, and it is what you can lose. "
             "What you keep is safe, and can follow later.",
             "In an open run you may pitch to investors. They add money of their own and take a part of the company, "
             "a smaller one the better your answers were. The goal counts only the part that is still yours.",
         }},
    };
}

// Appends to whatever the page already holds and clears nothing, so calling it twice on the same
// column shows the guide twice. The menu calls it while rebuilding its page. The vector from
// sections lives until the loop ends, which keeps the references to its sections and lines valid
// for the whole of the drawing.
void add_sections(Column& page) {
    for (const Section& section : sections()) {
        Column* card = Ui::card();
        // The page gets the card's root, while the picture and the texts go into the column that
        // Ui::card returned. The two are not interchangeable: adding the column itself would leave
        // the root out of the page.
        page.add(Ui::card_root(card));
        // Splits the picture key at its first colon. "covers:recap_banner" has it at index 6,
        // which gives the folder "covers" and the name "recap_banner". A plain "clock" has none,
        // so find returns npos, the folder falls back to "guide" and the whole key is the name.
        const size_t colon = section.art.find(':');
        const bool elsewhere = colon != std::string_view::npos;
        // Without the test, substr with npos as its length would return the whole key, and "clock"
        // would be taken for a folder.
        const std::string_view folder = elsewhere ? section.art.substr(0, colon) : "guide";
        const std::string_view name = elsewhere ? section.art.substr(colon + 1) : section.art;
        // A null picture is an accepted case: the card then simply starts with its title, so a new
        // section can be written before it has any art.
        if (PictureView* art = IconView::cover(folder, name, 150))
            card->add(art)->keep_height(0.23); // wide pages cut no more of it than a phone does
        // The view is copied into a string of its own for the label, so the label's text does not
        // depend on the section.
        card->add(Ui::label(std::string(section.title), Ui::FONT_M, Ui::TEXT));
        card->add(Ui::separator());
        // Each paragraph becomes a label of its own and not one long text, so that the space
        // between paragraphs can differ from the space between lines.
        for (const std::string& line : section.lines) {
            card->add(Ui::wrap_label(line))->set_line_spacing(7);
            // Added after the last paragraph as well, so the card ends with the same small gap. A
            // section without lines would show only its title and the separator.
            card->add(Ui::gap(4));
        }
    }
}

} // namespace quorvane::Guide
