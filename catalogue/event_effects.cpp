/*
 * Holds the outcome of event cards as plain data and finds the entry for a given answer. Small
 * constructors build the effects, each row groups them by answer with the news line that reports
 * them, and `event_entry` searches the row of a card. Rows share their ids with the cards in
 * catalogue/events.cpp, and an answer's number is the position of that choice on the card, counted
 * from 0. Reordering the choices there without renumbering the entries here would give players the
 * result of a different answer. A null result is an ordinary outcome that callers must handle.
 */
#include "catalogue/event_effects.h"

#include <algorithm>

namespace quorvane::Db {
namespace {

// These constructors place each number in the right field, so that a row cannot put months where
// an amount belongs. The sign gives the direction: negative takes money, positive pays it. The
// fraction is not confined to 1: ransomware takes 1.6, and rival_next_door takes a full 1.
constexpr EventEffect company_cash(double frac) { return {EffectKind::COMPANY_CASH, frac}; }
// Charges or pays the founder and not the company. A card may mix it with effects on other things,
// as wallet_hack does when answer 0 takes 0.3 of cash and 0.15 off the coins.
constexpr EventEffect personal_cash(double frac) { return {EffectKind::PERSONAL_CASH, frac}; }
// Counted in points and not as a fraction, so brand(-8) and company_cash(-0.8) are on different
// scales. The rows stay between -8 and 6.
constexpr EventEffect brand(double points) { return {EffectKind::BRAND, points}; }
// Also in points. One answer uses it, the detour of rival_patent, which costs 8.
constexpr EventEffect tech(double points) { return {EffectKind::TECH, points}; }
// The amount is passed as 0 only to reach the months, the third field. The effect names no site,
// so whoever applies it has to know which site the card is about. Rows use one to three months,
// and the news line often states the number in words, so the two must be changed together.
constexpr EventEffect shut_site(int months) { return {EffectKind::SHUT_SITE, 0, months}; }
// Closes by building type and not by site, and takes one type per effect: the kitchens of
// health_sweep need one for restaurants and one for cafes. The type is a plain string that the
// compiler does not check against the building types, so a misspelling would still build. Waiting
// out port_strike uses three of these and a cash charge, which fills the four places an entry has.
constexpr EventEffect shut_type(std::string_view type, int months) { return {EffectKind::SHUT_TYPE, 0, months, type}; }
// A fraction of price across the board, with no company named. The news lines round it into words,
// such as "nearly a fifth" for -0.18 and "a fifth" for -0.22, so a new figure may need a new
// sentence.
constexpr EventEffect holdings_shock(double frac) { return {EffectKind::HOLDINGS_SHOCK, frac}; }
// Moves every coin, the player's own included, as the line for crypto_winter says. Equal-looking
// swings do not cancel: a fall of 0.35 followed by the rally's 0.4 leaves a price at 0.65 * 1.4 =
// 0.91 of where it began.
constexpr EventEffect crypto_shock(double frac) { return {EffectKind::CRYPTO_SHOCK, frac}; }
// Raised by answers that draw the attention of the tax office, as their news lines tell. The rows
// only add to it, by 0.1 to 0.15.
constexpr EventEffect heat(double amount) { return {EffectKind::HEAT, amount}; }
// Takes no argument because the rows use a single strength, a multiple of 1. It appears on three
// rivalry answers and names no rival, which the code applying it has to supply.
constexpr EventEffect grudge() { return {EffectKind::GRUDGE, 1}; }

// clang-format off
// card
// answer, effects in order, news line
constexpr EventEffects EFFECT_ROWS[] = {
    {"gaming_commission",
     {{0, {shut_type("casino", 2), company_cash(-0.5)},
       "Casino Under Review: you opened every drawer. Your casinos are shut for two months while they read."},
      {1, {shut_type("casino", 1), company_cash(-0.9), heat(0.15)},
       "Casino Under Review: the lawyers got it down to one month shut, and the tax office has been taking notes."}}},
    {"health_sweep",
     {{0, {shut_type("restaurant", 1), shut_type("cafe", 1), company_cash(-0.6)},
       "Kitchen Sweep: your kitchens closed for a month and reopened cleaner than the day they were built."},
      {1, {shut_type("restaurant", 1), shut_type("cafe", 1), brand(-8)},
       "Kitchen Sweep: you disputed every crumb. The kitchens lost a month all the same, and the photographs ran on "
       "page one."}}},
    {"port_strike",
     {{0, {company_cash(-0.8)},
       "Port Strike: you paid your part of the settlement, and the cranes were moving before the ink was dry."},
      {1, {shut_type("seaport", 2), shut_type("logistics", 2), shut_type("warehouse", 1), company_cash(-0.3)},
       "Port Strike: you waited. Ports and logistics stand idle for two months, and the warehouses for one."}}},
    {"market_rout",
     {{0, {holdings_shock(-0.18)},
       "Market Rout: every company on the board lost nearly a fifth of its price between two cups of coffee."}}},
    {"crypto_winter",
     {{0, {crypto_shock(-0.35)},
       "Crypto Winter: every token on the board, yours included, remembered gravity at once."}}},
    {"flood",
     {{0, {shut_site(3), company_cash(-0.4)},
       "Flood: the site is closed for three months while the walls dry, and the pumps charge by the hour."}}},
    {"inspection",
     {{0, {shut_site(2)},
       "Surprise Inspection: you did it properly. The site is shut for two months and will never hum again."}}},
    {"permit",
     {{0, {shut_site(3), company_cash(-0.3)},
       "Permit Suspended: your papers were in order, only not in this one. The site is shut for three months."}}},
    {"contamination",
     {{1, {shut_site(1), brand(-8)},
       "Contamination Scare: the quiet clean kept the site closed for a month, and the story was out by lunchtime."}}},
    {"ransomware",
     {{0, {company_cash(-1.6), heat(0.1)},
       "Systems Held to Ransom: paid, and you trade tomorrow. The tax office is curious how you booked it."}}},
    {"poaching",
     {{0, {company_cash(-0.8), holdings_shock(0.08)},
       "Your best people now work across the road. Replacing them cost you, and their new employers' shares are "
       "up."}}},
    {"wallet_hack",
     {{0, {personal_cash(-0.3), crypto_shock(-0.15)},
       "Wallet Hacked: you froze it all. Some of your cash had already left, and every coin slipped on the news."},
      {1, {personal_cash(-0.6), crypto_shock(-0.1)},
       "Wallet Hacked: the specialists sent a short report and a long invoice. The coins hardly noticed."},
      {2, {crypto_shock(-0.45)},
       "Wallet Hacked: you let it go. The market heard about it, and every coin lost nearly half its price."}}},
    {"exchange",
     {{0, {personal_cash(-0.5), crypto_shock(-0.35)},
       "Exchange Collapse: withdrawals have closed for good, with some of your cash inside. Every coin is down by a "
       "third."}}},
    {"rally",
     {{0, {crypto_shock(0.4)},
       "Crypto Rally: every coin on the board is up by two fifths, and so is the number of experts."}}},
    {"accounting",
     {{0, {holdings_shock(-0.22)},
       "Creative Accounting: one set of books was opened, people wondered about the others, and all shares fell by a "
       "fifth."}}},
    {"takeover",
     {{0, {holdings_shock(0.15)},
       "Takeover Fever: one bid was enough. Shares are up across the board, in case there is a second."}}},
    {"panic",
     {{0, {holdings_shock(-0.2), crypto_shock(-0.25)},
       "Market Panic: shares lost a fifth, coins lost a quarter, and nobody can say what started it."}}},
    {"supply",
     {{0, {company_cash(-0.8), brand(-3)},
       "Supply Chain Collapse: you paid for lorries, planes and patience, and some of your shelves still stood "
       "empty."}}},
    {"shortage",
     {{0, {company_cash(-0.6)},
       "Material Shortage: you paid the price they named and then thanked them for it. That is how a shortage "
       "works."}}},
    {"glut",
     {{0, {company_cash(0.5)},
       "Material Glut: suppliers all but paid you to take it away, and you were good enough to let them."}}},
    {"boom_city",
     {{0, {company_cash(0.6), brand(2)},
       "City on the Rise: new neighbors came in with new wallets, and somehow they all knew your name."}}},
    {"roadworks",
     {{0, {shut_site(2)},
       "Roadworks: the site is shut for two months, behind a fence with a picture of a finished street."}}},
    {"rival_undercut",
     {{0, {company_cash(-0.8), holdings_shock(-0.05), grudge()},
       "Undercut: you matched them to the last cent. Nobody earns anything now, and they blame you for it."}}},
    {"rival_next_door",
     {{1, {company_cash(-1), grudge()},
       "New Neighbor: yours was the cheaper door all season. It was an expensive thing to be, and they noticed."}}},
    {"rival_patent",
     {{2, {company_cash(-0.7), brand(-3), tech(-8), grudge()},
       "They Filed It First: the detour works. The lab lost ground, the customers can tell, and they know you dodged "
       "them."}}},
    {"blackout",
     {{0, {shut_site(1), company_cash(-0.2)},
       "Blackout: the site sat dark for a month, and the electrician came twice to admire the fuse box."}}},
    {"festival",
     {{0, {company_cash(0.5), brand(2)},
       "Street Festival: half the crowd came in for the shade, and hardly anyone left with empty hands."}}},
    {"talent_in",
     {{0, {brand(6), company_cash(-0.25)},
       "You hired the best applicant of the decade. The salary hurts a little, and the brands are already glowing."}}},
    {"blizzard",
     {{0, {shut_site(1)},
       "Blizzard: the site stays shut for a month, guarded by a snowman that nobody admits to."}}},
    {"celebrity_move",
     {{0, {brand(5), holdings_shock(0.05)},
       "A film star was seen with your bag, twice. Your brands are up, and the whole exchange feels glamorous."}}},
    {"new_park",
     {{0, {company_cash(0.4), brand(3)},
       "The park brings families, the families bring appetites, and the path home runs past your door."}}},
    {"food_festival",
     {{0, {brand(6), holdings_shock(0.05)},
       "The critics ate their way down the street and wrote kindly of you. Even your rivals' shares put on weight."}}},
    {"art_damage",
     {{0, {personal_cash(-0.4)},
       "The restorer took weeks and bills like a surgeon. You cannot see a thing, and you now serve white."}}},
    {"family_ask",
     {{2, {brand(-4)},
       "You said no to your sister. She told the cousins, and the cousins shop all over town."}}},
    {"old_friend",
     {{1, {brand(-3), personal_cash(-0.05)},
       "You paid for dinner and said no before dessert. He took it well and has told everyone about it since."}}},
    {"health_scare",
     {{1, {company_cash(-0.8)},
       "You worked through it. The company is still paying for the decisions you made with a fever."}}},
    {"profile_piece",
     {{1, {brand(3)},
       "Magazine Profile: they had an hour and used it. Two pages, one good photograph, your name spelled right."},
      {2, {brand(-5)},
       "Magazine Profile: they wrote it without you. You come across as private, and readers took it personally."}}},
    {"bequest",
     {{0, {personal_cash(0.8), brand(-4)},
       "You sold all ninety clocks in an afternoon. The money is good, and your cousins are telling everybody."},
      {1, {personal_cash(0.3)},
       "You shared it out evenly. Everyone got a clock and some money, and you were asked to stay for lunch."}}},
    {"gala",
     {{2, {brand(-3)},
       "You sent flowers and your apologies. The flowers were admired, and your empty chair was discussed."}}},
    {"housebreak",
     {{0, {personal_cash(-0.2), heat(0.12)},
       "Break-In at Home: the insurer covered most of it and showed your list of valuables to the tax office."},
      {1, {personal_cash(-0.8)},
       "Break-In at Home: you paid for everything yourself, down to the new locks and the biscuits."}}},
    {"mentor",
     {{1, {brand(-2)},
       "You wrote back that there was no time. It was a polite letter, and a surprising number of people have "
       "read it."}}},
    {"reunion",
     {{1, {brand(-2)},
       "You stood at the back and left by nine. The class agreed that success had changed you, and said so widely."}}},
};
// clang-format on

} // namespace

// A row need not cover each answer of its card. Contamination lists answer 1 alone, and its answer
// 0, closing and going public, gets no entry here; the same holds for the backups of ransomware.
// Constant initialisation makes the rows readable from other start-up code.
constinit const Table<EventEffects> EVENT_EFFECTS{EFFECT_ROWS};

// Entries are matched by their `choice` number and not by position, which is why a row may leave
// gaps: for contamination the first entry stored is answer 1. Asking for ("gaming_commission", 1)
// yields one month shut for casinos, a charge of 0.9 and 0.15 of heat. Nothing is allocated, so
// the caller has nothing to free.
const EventEntry* event_entry(std::string_view id, int choice) {
    // Cards without choices arrive with -1, which becomes 0 and meets the single entry of a row
    // such as flood. Any other negative number is treated in the same way.
    const int wanted = std::max(choice, 0);
    // An id without a row yields an empty list, so the loop body never runs and the search ends in
    // null without a separate test. With three entries at most, a plain scan is enough.
    for (const EventEntry& entry : EVENT_EFFECTS[id].entries)
        if (entry.choice == wanted) return &entry;
    // Reached both for a card without a row, such as fire, and for an answer that its row leaves
    // out, such as 1 for inspection. The two cases look the same to the caller, and so does a
    // misspelt id.
    return nullptr;
}

} // namespace quorvane::Db
