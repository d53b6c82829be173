// The draw of cards, what answers may cost, and the outcome of every card.
#include "catalogue/event_effects.h"
#include "catalogue/luxuries.h"
#include "scene.h"
#include "simulation/events/event_case.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/events/events.h"
#include "simulation/rivals/rival_month.h"
#include "simulation/state/event_state.h"
#include "simulation/state/find.h"
#include "simulation/state/run_record.h"

#include <cmath>
#include <set>

namespace quorvane {
namespace {

// A company that every card can hit.
Game target() {
    // Cash, goods, a channel, coins and a luxury are all in place before a card comes, so no card
    // lacks something to strike. Tests that need a poorer or smaller company change the result
    // afterwards.
    Game game = founded();
    game.player().cash = 1e9;
    game.personal_cash = 1e8;
    // The comparison goes through string_view because two const char pointers would be compared by
    // address, not by text. The hq gets a cfo and the other six get soda.
    for (const char* type : {"store", "pharmacy", "factory", "casino", "restaurant", "seaport", "hq"})
        built(game, type, type == std::string_view("hq") ? "cfo" : "soda");
    for (StockEntry& entry : game.player().stock) entry = {1'000, 5, 50};
    // The channel has to exist before the next line reaches through it to set the followers.
    game.self_creator = Channel{};
    game.self_creator->followers = 100'000;
    game.coins.push_back({.id = "coin", .name = "Coin", .price = 1, .held = 10});
    game.luxuries.push_back({.id = std::string(Db::LUXURIES.at(0).id), .value = 1e6});
    return game;
}

// Makes one card the only fresh one, and certain.
void stack_deck(Game& game, std::string_view only) {
    // The multiplier lifts the chance of a draw in a month so far that no test has to wait for its
    // card.
    game.rules.fields.event_mult = 1e9;
    // Old marks go first, so the chosen card has no entry of its own. An entry under its id later
    // on therefore proves that it was drawn, which the test of the seasons relies on.
    game._event_cooldown.clear();
    // The others get a mark far past the months played here. That makes them stale but does not
    // bar them: the test of the crisis expects marked cards to turn up later.
    for (const Db::EventSpec& spec : Db::EVENTS)
        if (spec.id != only) game._event_cooldown["id:" + std::string(spec.id)] = 9'999;
}

// Plays each answer of each card on a fresh company and compares three things: the price named
// beforehand, the money that really left, and the lines that tell of it. A card added to the
// catalogue is covered without a change here.
TEST(Events, every_answer_tells_what_it_did_and_keeps_the_company_sane) {
    for (const Db::EventSpec& spec : Db::EVENTS) {
        // A card without choices is still resolved once, with answer 0.
        const int answers = std::max<int>(1, static_cast<int>(spec.choices.size()));
        for (int choice = 0; choice < answers; ++choice) {
            Game game = target();
            constexpr double UNIT = 2; // a deal buys whole ones
            std::ranges::fill(game.market_price, UNIT);
            game.pending_event = _event_card(game, spec, 0.6);
            // A price that is named before the answer holds whatever the dice say.
            Game trial;
            // Only the Run part is assigned, which is enough for asking the price. The question is
            // put to this copy, so it cannot disturb the game that is then played.
            static_cast<quorvane::Run&>(trial) = game;
            // Other dice than the real game has. If known_cost depended on a throw, its price
            // would part from the sum that is paid below.
            trial._rng.set_seed(99);
            const Funds price = known_cost(trial, choice);
            // Where a sum at risk is named, it must cover the known price from either purse. Zero
            // means that none is named, and there is nothing to compare.
            if (const double at_risk = sum_at_risk(trial); at_risk > 0) {
                EXPECT_GE(at_risk, std::max(price.company, price.personal)) << spec.id << ": " << choice;
            }
            const Funds before = funds_of(game);
            const EventOutcome outcome = resolve_event(game, choice);
            // When dice decide, at_dice holds the money as it stood at the throw. What is won or
            // lost after that is no part of the named price, so it is left out of the comparison;
            // without dice the final money counts.
            const Funds left = outcome.at_dice.value_or(funds_of(game));
            // The company may be off by the price of one unit, since goods are bought whole. The
            // pocket only gets a dollar for rounding.
            EXPECT_NEAR(before.company - left.company, price.company, UNIT) << spec.id << ": " << choice;
            EXPECT_NEAR(before.personal - left.personal, price.personal, 1) << spec.id << ": " << choice;
            EXPECT_FALSE(outcome.lines.empty()) << spec.id << ": answer " << choice
                                                << " does nothing. Give it an entry in EVENT_EFFECTS, or a function "
                                                << "in simulation/events/.";
            // A placeholder that is still in the text would mean that a name was never filled in.
            for (const std::string& line : outcome.lines)
                EXPECT_EQ(line.find('%' + std::string("s")), std::string::npos) << line;
            EXPECT_FALSE(game.pending_event);
            EXPECT_GE(game.cash(), 0) << spec.id;
            EXPECT_GE(game.personal_cash, 0) << spec.id;
            // Brands share their index with stock, so one loop covers both. No answer may leave a
            // negative quantity or push a brand out of 0 to 100.
            for (size_t i = 0; i < game.player().stock.size(); ++i) {
                EXPECT_GE(game.player().stock[i].qty, 0) << spec.id;
                EXPECT_TRUE(game.player().brand[i] >= 0 && game.player().brand[i] <= 100) << spec.id;
            }
        }
    }
}

TEST(Events, a_rival_without_a_name_has_its_capital_only_where_a_sentence_begins) {
    int told = 0;
    for (const Db::EventSpec& spec : Db::EVENTS)
        for (size_t choice = 0; spec.id.starts_with("rival_") && choice < spec.choices.size(); ++choice) {
            // The card is drawn while rivals exist and the list is emptied before the answer, so
            // the text has to fall back on the nameless competitor.
            Game game = target();
            game.pending_event = _event_card(game, spec, 0.6);
            game.rivals.clear(); // it failed since the card came
            // The search leaves out the first letter, so it finds the word with a capital or
            // without.
            for (const std::string& line : resolve_event(game, static_cast<int>(choice)).lines)
                for (size_t at = line.find("ompetitor "); at != line.npos; at = line.find("ompetitor ", at + 1)) {
                    // At the start of a line "A competitor" puts the match at 3, hence the bound
                    // of 5. Further on, the five characters before the match must open with the
                    // full stop and space that end the sentence before.
                    const bool begins = at < 5 || line.substr(at - 5, 2) == ". ";
                    EXPECT_EQ(line.substr(at - 3, 3), begins ? "A c" : "a c") << line;
                    ++told;
                }
        }
    // Without this count the test would pass even if the wording changed and the search found
    // nothing.
    EXPECT_GT(told, 4);
}

// What an answer does to the company's till, the founder's pocket, the goods in stock and the brands.
std::string moved(const EventOutcome& outcome) {
    // The parts come in a fixed order: till, pocket, stock, brand. A cash change of -500 with a
    // brand change of 2 gives "till-, brand+", and the tables below must be written in that order.
    // Changes up to 0.001 count as rounding and are dropped, so an answer that moves nothing gives
    // an empty text.
    std::string text;
    for (const auto& [what, change] : {std::pair{"till", outcome.cash},
                                       {"pocket", outcome.personal},
                                       {"stock", outcome.stock},
                                       {"brand", outcome.brand}})
        if (std::abs(change) > 1e-3) text += (text.empty() ? "" : ", ") + std::string(what) + (change > 0 ? '+' : '-');
    return text;
}

TEST(Events, each_answer_takes_and_gives_what_its_label_says) {
    struct Case {
        const char* card;
        // The position in the list is the number of the answer. An empty text says that the answer
        // must move none of the four.
        std::vector<std::string> answers;
    };
    // A row may stop short of the card's last answer, as moment_online does; only the answers
    // listed are played.
    const Case cases[] = {
        {"health_sweep", {"till-", "brand-"}},
        {"fire", {"till+, stock-", "stock-"}},
        {"ransomware", {"till-", ""}},
        {"classaction", {"till-", "till-", "till-, stock-"}},
        {"patent", {"", "till-"}},
        {"strike", {"till-", "brand-"}},
        {"rival_undercut", {"till-", "stock-", "till-, brand+"}},
        {"rival_supplier", {"till-", "stock-"}},
        {"rival_poach", {"till-", ""}},
        {"rival_pricewar", {"till-", "stock-"}},
        {"rival_next_door", {"till-, brand+", "till-", "stock-"}},
        {"rival_patent", {"till-", "till-", "till-, brand-"}},
        {"charity_gala", {"pocket-, brand+", "pocket-, brand+", "brand-"}},
        {"family_ask", {"pocket-", "", "brand-"}},
        {"profile_piece", {"brand+", "brand+", "brand-"}},
        {"bequest", {"pocket+, brand-", "pocket+"}},
        {"gala", {"pocket-, brand+", "pocket-", "brand-"}},
        {"mentor", {"brand+", "brand-"}},
        {"scam_offer", {"pocket-", "pocket-", ""}},
        {"reunion", {"pocket-", "brand-"}},
        {"moment_online", {"pocket-", "brand-"}}, // dice decide the third
        {"brand_exclusive", {"pocket+", ""}},
        {"collab", {"pocket-", ""}},
    };
    for (const Case& c : cases)
        for (size_t choice = 0; choice < c.answers.size(); ++choice) {
            Game game = target();
            // From the middle a brand can move either way. At 0 or 100 a change could be cut off
            // and go unseen.
            std::ranges::fill(game.player().brand, 50);
            game.pending_event = _event_card(game, event_spec(c.card), 0.2);
            EXPECT_EQ(moved(resolve_event(game, static_cast<int>(choice))), c.answers[choice])
                << c.card << ": " << event_spec(c.card).choices[choice].label;
        }
}

// Compares prices without giving an answer, so both questions meet the same card and the same
// company.
TEST(Events, of_two_answers_that_cost_the_right_one_is_dearer) {
    struct Case {
        const char* card;
        int dear;
        int cheap;
    };
    // The two rows for wallet_hack form a chain: answer 1 costs more than answer 0, and answer 0
    // more than answer 2. Only the first entry names its type, and the other braces take it from
    // there.
    for (const Case& c : {Case{"gaming_commission", 1, 0},
                          {"port_strike", 0, 1},
                          {"classaction", 0, 1}, // what is lost in court has no price yet
                          {"wallet_hack", 1, 0},
                          {"wallet_hack", 0, 2},
                          {"cyberattack", 1, 0},
                          {"rival_patent", 1, 0},
                          {"charity_gala", 0, 1},
                          {"health_scare", 1, 0},
                          {"identity_theft", 1, 0},
                          {"personal_audit", 1, 0},
                          {"housebreak", 1, 0},
                          {"scam_offer", 0, 1}}) {
        Game game = target();
        game.personal_cash = 1e10; // no charge takes more than a part of it
        game.pending_event = _event_card(game, event_spec(c.card), 0.2);
        const Funds dear = known_cost(game, c.dear);
        const Funds cheap = known_cost(game, c.cheap);
        // Both purses are added up, because one answer may charge the company and the other the
        // founder.
        EXPECT_GT(dear.company + dear.personal, cheap.company + cheap.personal) << c.card;
    }
}

TEST(Events, of_two_answers_the_right_one_is_better_for_the_name) {
    struct Case {
        const char* card;
        const char* worse;
        const char* better;
    };
    // The two rows for old_post rank three answers: deleting is worse than silence, and silence is
    // worse than addressing it.
    for (const Case& c : {Case{"contamination", "Clean quietly overnight", "Close and go public"},
                          {"rival_attack", "Answer in public", "Stay silent"},
                          {"profile_piece", "One hour", "Full access"},
                          {"old_post", "Say nothing", "Address it"},
                          {"old_post", "Delete everything", "Say nothing"}}) {
        // Builds a new company for each call, so the first answer leaves no trace on the second.
        // The answer is found by its label, which must match the catalogue letter for letter.
        const auto regard = [&](std::string_view answer) {
            const auto& choices = event_spec(c.card).choices;
            const auto choice = std::ranges::find(choices, answer, &Db::EventChoice::label) - choices.begin();
            Game game = target();
            std::ranges::fill(game.player().brand, 50);
            game.self_creator->goodwill = 50;
            game.pending_event = _event_card(game, event_spec(c.card), 0.2);
            // A label that is not found gives an index one past the last choice. Such an answer is
            // refused without any lines, so a misspelt label fails here and does not compare as a
            // quiet zero.
            EXPECT_FALSE(resolve_event(game, static_cast<int>(choice)).lines.empty()) << answer;
            // Brand and goodwill are summed, so it does not matter which of the two an answer
            // touches. Both start at 50.
            return game.player().brand[0] + game.self_creator->goodwill;
        };
        EXPECT_LT(regard(c.worse), regard(c.better)) << c.card;
    }
}

TEST(Events, nobody_steals_from_or_leaves_a_company_without_people) {
    Game game = founded();
    // Cash and a year of large revenue are there from the start, so money cannot be the reason why
    // the first check finds no fraud.
    game.player().cash = 1e9;
    game.player().history.assign(12, {.revenue = 1e9});
    const auto comes = [&](const char* card) { return _event_eligible(game, event_spec(card)); };
    EXPECT_FALSE(comes("fraud"));
    const int office = built(game, "hq").id;
    EXPECT_TRUE(comes("fraud"));
    EXPECT_FALSE(comes("rival_poach")) << "there is no executive to take to lunch";
    assign_slot(game, office, 1, "cfo");
    EXPECT_TRUE(comes("rival_poach"));
    // With a second executive in place, letting one go still leaves someone to court, and the card
    // must stay possible.
    assign_slot(game, office, 2, "coo");
    game.pending_event = _event_card(game, event_spec("rival_poach"), 0.1);
    resolve_event(game, 1);
    EXPECT_TRUE(comes("rival_poach")) << "one offer takes one of them";
}

TEST(Events, a_stake_is_named_before_dice_decide_and_a_fight_in_court_has_no_price) {
    Game game = target();
    // Each call draws its card anew and only asks for the price. Nothing is resolved, so the
    // pocket is the same for all three.
    const auto price = [&](const char* card, int choice) {
        game.pending_event = _event_card(game, event_spec(card), 0.1);
        return known_cost(game, choice).personal;
    };
    // The price is the whole stake, the largest bite out of the pocket, even though the dice may
    // later give some of it back.
    EXPECT_EQ(price("old_friend", 0), Db::EVENT_MAX_BITE * game.personal_cash) << "whatever comes back";
    EXPECT_GT(price("personal_suit", 0), 0);
    EXPECT_EQ(price("personal_suit", 1), 0);
}

TEST(Events, without_rivals_a_clash_is_still_told) {
    for (const Db::EventSpec& spec : Db::EVENTS) {
        if (spec.cat != "rivalry") continue;
        for (int choice = 0; choice < 3; ++choice) {
            Game game = target();
            game.rivals.clear();
            // Headlines from the founding would hide an event that says nothing.
            game.headlines.clear();
            // Applies the event directly, with an id and a scale but no target, so the text can
            // lean on nothing that a draw would have filled in. Three answers are tried whatever
            // number the card offers.
            _apply_event(game, {.id = std::string(spec.id), .scale = 0.3}, choice);
            EXPECT_FALSE(game.headlines.empty()) << spec.id << ' ' << choice;
        }
    }
}

TEST(Events, a_charge_takes_no_more_than_a_share_of_what_was_there_at_the_draw) {
    Game game = founded();
    Company& co = game.player();
    // These amounts are what the card saw at the draw. The money in hand is changed several times
    // below, while the limits keep following the card.
    const PendingEvent card{.purse = 1e6, .till = 10e6, .room = 4e6};
    const EventCase fire(game, card, "Fire");
    const EventCase bail(game, card, "Bail");
    co.cash = 50e6;
    co.debt = 0;
    // Of the 20 million asked, 7.9 million is taken, though 50 million lies in the till. The limit
    // comes from the card's till of 10 million and room of 4 million.
    fire.charge(20e6);
    EXPECT_EQ(co.cash, 50e6 - 7.9e6);
    EXPECT_EQ(co.rec.upkeep, 7.9e6);
    EXPECT_NE(game.headlines.front().find("Fire: Cost $7,900,000. The rest was written down"), std::string::npos);
    co.cash = 1e6;
    // This charge lies under the limit and goes through in full, although the first one reached
    // it: the limit holds for each charge, not for their sum. The million in cash goes first and
    // the missing 2 million becomes debt.
    fire.charge(3e6);
    EXPECT_EQ(co.cash, 0);
    EXPECT_EQ(co.debt, 2e6);

    game.personal_cash = 5e6;
    // The cut to 350,000 is 35 per cent of the card's purse of 1 million. Measured against the 5
    // million in hand it would have been 1.75 million.
    bail._personal_hit(2e6, "%s:");
    EXPECT_EQ(game.personal_cash, 5e6 - 350'000);
    EXPECT_NE(game.headlines.front().find("The rest was more than you had to pay."), std::string::npos);
    // A sum that is not a number must take nothing, or the pocket itself would turn into NaN.
    bail._personal_hit(std::nan(""), "%s:");
    EXPECT_EQ(game.personal_cash, 5e6 - 350'000);
    game.luxuries.clear();
    game.personal_cash = 200'000; // the rest was spent since the draw
    // Three sums meet here: 2 million asked, 350,000 allowed and 200,000 in hand. The smallest is
    // paid, and the headline gives the empty pocket as the reason, not the limit.
    bail._personal_hit(2e6, "%s:");
    EXPECT_EQ(game.personal_cash, 0);
    EXPECT_NE(game.headlines.front().find("Cost you $200,000. The rest was more than you had."), std::string::npos);
}

TEST(Events, a_closure_lasts_the_months_that_the_card_names) {
    // Drawn within the month, after its trade.
    Game game = founded();
    const int id = built(game, "hotel", "business").id;
    stack_deck(game, "flood");
    _tick_events(game);
    int dark = 0;
    for (int month = 0; month < 6; ++month) {
        ++game.months_elapsed;
        // The month is counted up before the look, so the month of the draw, whose trade is over,
        // does not count. Three dark months mean that idle_until lies four past the draw.
        dark += get_unit(game, id)->idle_until > game.months_elapsed;
    }
    EXPECT_EQ(dark, 3);

    // Answered between two months.
    const int newer = built(game, "hotel", "business").id;
    PendingEvent event;
    event.id = "inspection";
    event.target = get_unit(game, newer)->name;
    event.site = newer;
    game.pending_event = event;
    // The unit is found by its site and not by the name on the card, and the text must show the
    // name it bears now.
    get_unit(game, newer)->name = "Renamed since";
    const int answered = game.months_elapsed;
    resolve_event(game, 0);
    // By the comparison used above, this keeps the hotel dark in the month of the answer and in
    // the next one.
    EXPECT_EQ(get_unit(game, newer)->idle_until, answered + 2);
    EXPECT_LE(get_unit(game, id)->idle_until, answered) << "nobody inspected that one";
    // The first answer used the card up, so it is laid down again for the second.
    game.pending_event = event;
    EXPECT_NE(resolve_event(game, 1).lines.at(0).find("Renamed since reopens next month."), std::string::npos);

    const int casino = built(game, "casino").id;
    const int shop = built(game, "shop").id;
    // This card names no site, so the casino must be found by its kind, and the shop beside it has
    // to stay open.
    game.pending_event = PendingEvent{.id = "gaming_commission"};
    resolve_event(game, 0);
    EXPECT_EQ(get_unit(game, casino)->idle_until, answered + 2);
    EXPECT_LE(get_unit(game, shop)->idle_until, answered);
}

TEST(Events, what_is_gone_by_the_time_of_the_answer_costs_nothing) {
    const struct {
        const char *card, *type, *told;
    } CASES[] = {{"inspection", "store", " is closed for good, and the matter with it."},
                 {"contamination", "store", " is closed for good, and the matter with it."},
                 {"rival_poach", "hq", "they went looking and found nobody worth taking."}};
    for (const auto& [card, type, told] : CASES)
        for (const int answer : {0, 1}) {
            Game game = target();
            std::ranges::fill(game.player().brand, 50);
            const int gone =
                std::ranges::find_if(game.player().units, [&](const Unit& unit) { return unit.type == type; })->id;
            game.pending_event = _event_card(game, event_spec(card), 0.2);
            // The draw may have picked another unit, so a card with a site is pointed at the one
            // that is about to go. Cards without a site keep their negative number.
            if (game.pending_event->site >= 0) game.pending_event->site = gone;
            // Comes after the draw, since the case to test is a place that was there when the card
            // came and is gone at the answer.
            demolish(game, gone);
            const EventOutcome outcome = resolve_event(game, answer);
            EXPECT_EQ(moved(outcome), "") << card << ": " << answer;
            EXPECT_TRUE(outcome.lines.size() == 1 && outcome.lines[0].ends_with(told)) << outcome.lines[0];
        }
}

// One answer leaves a monthly cost behind. On takings of 1 million the fire costs 4,000 a month
// for 12 months and the patent 10,000 a month for 60.
TEST(Events, a_claim_and_a_licence_cost_a_share_of_the_takings_for_their_time) {
    struct Case {
        const char* card;
        int months;
        double share;
    };
    for (const Case& c : {Case{"fire", 12, 0.004}, Case{"patent", 60, 0.01}}) {
        Game game = target();
        game.pending_event = _event_card(game, event_spec(c.card), 0.2);
        resolve_event(game, 0);
        game.player().rec.revenue = 1e6;
        // Runs a year past the longer term, to see that the cost stops. The tail does not advance
        // the calendar itself, so the loop does.
        for (int month = 0; month < 72; ++month, ++game.months_elapsed) {
            const double before = game.cash();
            _tick_event_tail(game, game.player());
            ASSERT_NEAR(before - game.cash(), month < c.months ? c.share * 1e6 : 0, 0.01) << c.card << ": " << month;
        }
    }
}

TEST(Events, a_pending_card_waits_for_a_proper_answer) {
    Game game = founded();
    game.speed = 2;
    stack_deck(game, "strike");
    std::string raised;
    const auto connection = game.event_raised.connect([&](const std::string& id) { raised = id; });
    built(game, "factory");
    _tick_events(game);
    ASSERT_TRUE(game.pending_event);
    EXPECT_EQ(raised, "strike");
    EXPECT_EQ(game.speed, 0);

    // While a card waits, a new month must not throw the dice, or the time taken to answer would
    // change the rest of the run.
    const uint64_t dice = game._rng.state();
    const double cash = game.cash();
    ++game.months_elapsed;
    _tick_events(game);
    EXPECT_EQ(game._rng.state(), dice);
    // The strike has answers 0 and 1, so 2 is the first number past the end. A refused answer
    // leaves both the card and the cash as they were.
    for (const int nonsense : {-1, 2, 99}) EXPECT_TRUE(resolve_event(game, nonsense).lines.empty());
    EXPECT_TRUE(game.pending_event);
    EXPECT_EQ(game.cash(), cash);
    EXPECT_LT(resolve_event(game, 0).cash, 0);
    // The card is gone after its first proper answer, so a second one cannot charge again.
    EXPECT_TRUE(resolve_event(game, 0).lines.empty());
}

TEST(Events, a_crisis_rests_its_kind) {
    Game game = target();
    const auto crisis = std::ranges::find(Db::EVENTS, "crisis", &Db::EventSpec::severity);
    ASSERT_NE(crisis, Db::EVENTS.end());
    stack_deck(game, crisis->id);
    _tick_events(game);
    std::map<std::string_view, int> first; // month of the next card, by severity
    for (int month = 1; month < 60; ++month) {
        // A card that waits blocks the draw, so it is thrown away unanswered each month.
        game.pending_event.reset();
        ++game.months_elapsed;
        const MonthMarks before = game._event_cooldown;
        _tick_events(game);
        for (const Db::EventSpec& spec : Db::EVENTS) {
            const std::string id = "id:" + std::string(spec.id);
            const auto was = before.find(id);
            // A card has come when its mark differs from last month's. A missing mark reads as 0
            // on both sides, and try_emplace keeps the first month and ignores later ones.
            if (game._event_cooldown[id] != (was == before.end() ? 0 : was->second))
                first.try_emplace(spec.severity, month);
        }
    }
    // Counted from the crisis in month 0: no major card for two years and no second crisis for
    // four, while minor ones go on. The call to at also demands that each kind does come within
    // the 59 months.
    EXPECT_GE(first.at("major"), 24);
    EXPECT_GE(first.at("crisis"), 48);
    EXPECT_LT(first.at("minor"), 5);
}

TEST(Events, rivals_remember_clashes) {
    Game game = founded();
    Rival* foe = _pick_foe(game);
    ASSERT_NE(foe, nullptr);
    EXPECT_EQ(_pick_foe(game), foe);
    // Four clashes would carry the grudge past its top, which is 1.
    for (int i = 0; i < 4; ++i) _add_grudge(game, foe);
    EXPECT_EQ(foe->grudge, 1);
    _add_grudge(game, nullptr);
    for (int month = 0; month < 200; ++month) _tick_rivals(game);
    EXPECT_EQ(foe->grudge, 0) << "not for ever";

    // Half of the shares makes the player the owner, and an owned rival is no foe.
    for (Rival& rival : game.rivals) rival.held = rival.shares * 0.5;
    EXPECT_EQ(_pick_foe(game), nullptr) << "nobody fights the owner";
    Rival& free = game.rivals.back();
    free.held = 0;
    // The month moves on because the choice of a foe may change with it. With one free rival left,
    // it must not.
    for (int month = 0; month < 20; ++month, ++game.months_elapsed) EXPECT_EQ(_pick_foe(game), &free);
}

TEST(Events, a_lost_price_war_makes_no_rival_larger) {
    for (const double size : {0.05, 0.25, 2.0}) {
        Game game = target();
        game.player().history.assign(12, {.revenue = 1e9});
        for (Rival& rival : game.rivals) rival.size = size;
        game.pending_event = _event_card(game, event_spec("rival_pricewar"), 0.5);
        resolve_event(game, 0);
        for (const Rival& rival : game.rivals) EXPECT_LE(rival.size, size);
        // At least one rival must shrink when the sizes start above 0.2, and none when they start
        // at 0.05. Sizes are compared exactly, which works because each rival was given the same
        // double.
        EXPECT_EQ(std::ranges::count(game.rivals, size, &Rival::size) < std::ssize(game.rivals), size > 0.2) << size;
    }
}

TEST(Events, snow_falls_in_winter_and_heat_comes_in_summer) {
    const std::pair<const char*, std::set<int>> CASES[] = {{"blizzard", {1, 2, 3, 11, 12}},
                                                           {"heatwave", {5, 6, 7, 8, 9}}};
    const Game january = target();
    for (const auto& [card, months] : CASES) {
        std::set<int> came;
        for (int month = 1; month <= 12; ++month) {
            // Each month starts from the same copy, so a card drawn in one month leaves no mark in
            // the next.
            Game game = january;
            game.month = month;
            stack_deck(game, card);
            _tick_events(game);
            if (game._event_cooldown.contains("id:" + std::string(card))) came.insert(month);
        }
        // Comparing whole sets catches a month that is missing as well as one too many.
        EXPECT_EQ(came, months) << card;
    }
}

TEST(Events, a_bad_moment_that_is_leaned_into_makes_a_name_or_costs_it) {
    std::set<std::string> seen;
    Game known = target();
    std::ranges::fill(known.player().brand, 50);
    for (int month = 0; month < 20; ++month) {
        Game game = known;
        // The copies are alike but for the month, so only the month can turn the outcome. Twenty
        // of them are enough to see both.
        game.months_elapsed = month;
        game.pending_event = _event_card(game, event_spec("moment_online"), 0.2);
        seen.insert(moved(resolve_event(game, 2)));
    }
    EXPECT_EQ(seen, (std::set<std::string>{"brand+", "brand-"}));
}

} // namespace
} // namespace quorvane
