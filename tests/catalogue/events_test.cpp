/*
 * The event cards and the table of their effects are checked against each other: an entry must
 * belong to a card and to one of its answers, and its text must tell how long a site stays shut.
 * Looking up an answer gives null where the table has no entry, and unknown names read as a
 * default row.
 */
#include "catalogue/event_effects.h"
#include "catalogue/events.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace quorvane;

TEST(Events, an_answer_finds_its_entry_or_the_outcome_built_into_the_game) {
    // -1 stands for a card that was not answered; flood has an entry for it.
    struct {
        const char* id;
        int choice;
        bool found;
    } const cases[] = {{"flood", -1, true},         {"inspection", 0, true},    {"inspection", 1, false},
                       {"contamination", 0, false}, {"contamination", 1, true}, {"fire", 0, false},
                       {"no_such_card", 0, false}};
    for (const auto& c : cases) EXPECT_EQ(Db::event_entry(c.id, c.choice) != nullptr, c.found) << c.id << c.choice;
}

TEST(Events, every_entry_answers_a_card_and_names_the_months_that_it_closes) {
    // Indexed by the months of an effect, so a longer closure needs its words here first.
    constexpr const char* MONTHS[] = {"", "month", "two months", "three months"};
    for (const auto& effects : Db::EVENT_EFFECTS) {
        ASSERT_TRUE(Db::EVENTS.has(effects.id)) << effects.id;
        // A card without answers counts as having one, which lets its entry use choice 0.
        const size_t answers = std::max<size_t>(Db::EVENTS[effects.id].choices.size(), 1);
        for (const auto& entry : effects.entries) {
            // A negative choice turns into a huge number in the cast and fails here as well.
            EXPECT_LT(static_cast<size_t>(entry.choice), answers) << effects.id;
            for (const auto& effect : entry.effects)
                if (effect.kind == Db::EffectKind::SHUT_SITE) {
                    EXPECT_NE(entry.line.find(MONTHS[effect.months]), std::string_view::npos) << entry.line;
                }
        }
    }
}

TEST(Events, every_card_has_a_face_and_a_place_in_the_deck) {
    std::set<std::string_view> seen;
    for (const auto& card : Db::EVENTS) {
        // insert reports false for an id that is already in the set.
        EXPECT_TRUE(seen.insert(card.id).second) << card.id << ": another card has this id.";
        EXPECT_TRUE(!card.title.empty() && card.body.size() > 20) << card.id << ": write its title and its text.";
        EXPECT_TRUE(Db::EVENT_SEVERITY.has(card.severity)) << card.id << ": \"minor\", \"major\" or \"crisis\"?";
        EXPECT_GT(card.weight, 0) << card.id << ": it is never drawn.";
        for (const auto& choice : card.choices)
            EXPECT_TRUE(!choice.label.empty() && !choice.hint.empty()) << card.id << ": an answer without a text.";
    }
}

TEST(Events, an_unknown_severity_hits_like_a_minor_one) {
    // Reading an unknown key is allowed and gives the fallback row, so a misspelt severity would
    // go unnoticed without the has check in the test above.
    EXPECT_EQ(Db::EVENT_SEVERITY["unheard_of"].high, Db::EVENT_SEVERITY["minor"].high);
    EXPECT_EQ(Db::EVENT_COOLDOWN["unheard_of"].months, 3);
    EXPECT_EQ(Db::EVENT_GROUP["weather"].group, "life");
    EXPECT_EQ(Db::EVENT_GROUP["market"].group, "");
}
