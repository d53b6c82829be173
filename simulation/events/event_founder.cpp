/*
 * Carries out the cards that fall on the founder in person. _apply_event finds a handler in the
 * table at the end by card id, and the handler turns the answer and the scale of the case into
 * personal payments, brand changes and shifts in the followers' regard. Handlers keep nothing
 * between calls; what they change lives in the game that the case refers to. Answers count from 0,
 * and a card without choices arrives with -1, so it lands in the branch that tests for no
 * particular number.
 */
#include "base/text.h"
#include "simulation/company/rescue.h"
#include "simulation/events/event_case.h"
#include "simulation/events/event_outcomes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/state/format.h"
#include "simulation/worth/valuation.h"

namespace quorvane {

namespace {

// Half of worth times scale, but at least 250,000: a worth of 2,000,000 at scale 0.2 would give
// 200,000 and is lifted to 250,000, while 10,000,000 gives 1,000,000. The inheritance card uses
// this handler too.
void windfall(const EventCase& e) {
    e._personal_gain(std::max(250'000.0, personal_worth(e.game) * e.scale * 0.5), "%s:");
}

// The claim is half of worth times scale, capped by 80% of the cash plus the distress value of the
// collection. With 1,000,000 in cash, a claim of 2,000,000 and a collection good for 500,000, the
// settlement is 1,300,000: 800,000 in cash and the rest from the sale.
void divorce(const EventCase& e) {
    const double pocket = 0.8 * std::max(0.0, e.game.personal_cash);
    const double due = std::min(personal_worth(e.game) * e.scale * 0.5, pocket + collection_distress_value(e.game));
    // A negative worth would make the claim negative and pay the founder, so it ends at zero here.
    const double settlement = std::max(0.0, due);
    double taken = std::min(settlement, pocket);
    e.game.personal_cash -= taken;
    // Cash goes first, and the collection is asked only for the remainder, which is zero when the
    // pocket covers it all. The sum returned is added so that the message names what was really
    // paid.
    taken += _sell_collection(e.game, settlement - taken);
    e.game.personal_cash = std::max(0.0, e.game.personal_cash);
    e.tell("%s: %s left your own accounts.", fmt_money(taken));
}

void burglary(const EventCase& e) {
    // The target is the id of a possession, picked when the card was made. If it is no longer
    // owned, the card passes without a word.
    const std::string id(e.target);
    const auto stolen = std::ranges::find(e.game.luxuries, id, &LuxuryEntry::id);
    if (stolen == e.game.luxuries.end()) return;
    // Erasing invalidates the iterator, so the steps after this one work from the copied id.
    e.game.luxuries.erase(stolen);
    _release_luxury(e.game, id);
    const std::string_view name = luxury_spec(id).name;
    e.tell("%s: your %s is gone.", name.empty() ? "possession" : without_article(name));
}

void collection_boom(const EventCase& e) {
    for (LuxuryEntry& luxury : e.game.luxuries) luxury.value *= 1 + e.scale;
    e.tell("%s: your collection has been repriced upward.");
}

void charity_gala(const EventCase& e) {
    // Hosting costs 3% of worth times scale and a mere check a quarter of that: 150,000 or 37,500
    // for a worth of 10,000,000 at scale 0.5. Hosting then multiplies the brand by 1.3.
    const double gift = personal_worth(e.game) * e.scale * 0.03;
    if (e.choice == 1) {
        e._personal_hit(0.25 * gift, "%s: a check and a line in the program.");
        _scale_brand(e.game, 1.02);
    } else if (e.choice == 2) {
        _scale_brand(e.game, 0.98);
        e.tell("%s: your empty seat was noticed.");
    } else {
        e._personal_hit(gift, "%s: you hosted, and the whole city talked.");
        _scale_brand(e.game, 1 + 0.6 * e.scale);
    }
}

void family_ask(const EventCase& e) {
    // Answers other than 0 and 1 change nothing and leave no message.
    if (e.choice == 0) {
        e._personal_hit(e.pocket_sum(2, 8), "%s: you wrote the check.");
        _creator_regard(e.game, 2);
    } else if (e.choice == 1) {
        e.tell("%s: you gave her every hour she asked for and none of the money. She said thank you.");
    }
}

void old_friend(const EventCase& e) {
    if (e.choice != 0) return;
    // The stake is kept because the return is a multiple of it: 100,000 paid in and 320,000 back
    // leaves 220,000 gained. It is paid before the dice are thrown, so known_cost, which stops at
    // the throw, counts the stake but not the return.
    const double stake = e.pocket_sum(3, 10);
    e._personal_hit(stake, "%s: you put money into it.");
    if (e.lucky("friend", 28))
        e._personal_gain(3.2 * stake, "%s: against everything, it worked. It came back");
    else
        e.tell("%s: it did not work. Nobody is surprised and nobody says so.");
}

void health_scare(const EventCase& e) {
    if (e.choice != 0) return;
    // This cost goes through charge and is measured by base(), where the other founder cards use
    // _personal_hit.
    e.charge(0.4 * e.base(), "%s: a month away.");
    _creator_regard(e.game, 4);
    e.tell("%s: you took the month. Everything was slower and you were better afterwards.");
}

void profile_piece(const EventCase& e) {
    if (e.choice != 0) return;
    _creator_regard(e.game, 6);
    // The lift grows with the scale: 0.04 + 0.1 * 0.3 is a share of 0.07.
    _bump_brand(e.game, 0.04 + 0.1 * e.scale);
    e.tell("%s: they got the real story and they told it well. Everyone has read it.");
}

void identity_theft(const EventCase& e) {
    if (e.choice == 0)
        e._personal_hit(e.pocket_sum(1, 3), "%s: a firm cleaned it up inside a month.");
    else
        e._personal_hit(e.pocket_sum(3, 9), "%s: you did it yourself, over months.");
}

void gala(const EventCase& e) {
    if (e.choice == 0) {
        e._personal_hit(e.pocket_sum(4, 12), "%s: you took the big table.");
        _bump_brand(e.game, 0.05 + 0.08 * e.scale);
        _creator_regard(e.game, 5);
    } else if (e.choice == 1) {
        e._personal_hit(e.pocket_sum(0.8), "%s: you went, and sat where they put you.");
        _creator_regard(e.game, 1);
    }
}

void personal_audit(const EventCase& e) {
    if (e.choice == 0)
        e._personal_hit(e.pocket_sum(2, 6), "%s: the best people, and it ended cleanly.");
    else
        e._personal_hit(e.pocket_sum(5, 18), "%s: you handled it, and they found something.");
}

void personal_suit(const EventCase& e) {
    if (e.choice == 0) {
        e._personal_hit(e.pocket_sum(4, 14), "%s: settled, sealed, finished.");
    } else if (e.lucky("suit", 45)) {
        e._personal_hit(e.pocket_sum(1, 2), "%s: you fought it and you won.");
        _creator_regard(e.game, 3);
    } else {
        e._personal_hit(e.pocket_sum(9, 30), "%s: you fought it and you lost.");
        _creator_regard(e.game, -6);
    }
}

void mentor(const EventCase& e) {
    if (e.choice != 0) return;
    _bump_brand(e.game, 0.03);
    _creator_regard(e.game, 4);
    e.tell("%s: you took the time. It will not show up on any statement and it will show up everywhere else.");
}

void scam_offer(const EventCase& e) {
    if (e.choice == 0) {
        // As with old_friend, the stake leaves before the throw and the return is measured by it:
        // 100,000 sent brings back 240,000 with luck.
        const double stake = e.pocket_sum(3, 10);
        e._personal_hit(stake, "%s: you sent the money.");
        if (e.lucky("scam", 18))
            e._personal_gain(2.4 * stake, "%s: it was real. It paid");
        else
            e.tell("%s: the address stopped answering the same week. It was exactly what it looked like.");
    } else if (e.choice == 1) {
        e._personal_hit(e.pocket_sum(0.5), "%s: you paid someone to look at it.");
        e.tell("%s: it was a fraud, and now you know it before the money went.");
    } else {
        e.tell("%s: deleted, unread by anyone who mattered.");
    }
}

void reunion(const EventCase& e) {
    if (e.choice != 0) return;
    e._personal_hit(e.pocket_sum(1.5), "%s: you paid for the room.");
    _creator_regard(e.game, 3);
}

void moment_online(const EventCase& e) {
    if (e.choice == 0) {
        e._personal_hit(e.pocket_sum(2, 5), "%s: you got in front of it.");
        _creator_regard(e.game, 1);
    } else if (e.choice == 1) {
        _creator_regard(e.game, -5);
        _bump_brand(e.game, -(0.03 + 0.06 * e.scale));
        // Reached by answers other than 0 and 1. At scale 0.5 the brand moves by 0.09 either way,
        // against a loss of 0.06 for silence, but regard falls further on a miss (9) than it rises
        // on a hit (7).
        e.tell("%s: you said nothing. It burned for a fortnight and then it was somebody else's turn.");
    } else if (e.lucky("clip", 50)) {
        _creator_regard(e.game, 7);
        _bump_brand(e.game, 0.05 + 0.08 * e.scale);
        e.tell("%s: you leaned into it and it became the best thing that happened to you all year.");
    } else {
        _creator_regard(e.game, -9);
        _bump_brand(e.game, -(0.05 + 0.08 * e.scale));
        e.tell("%s: you leaned into it and it got worse.");
    }
}

void brand_exclusive(const EventCase& e) {
    if (e.choice == 0) {
        e._personal_gain(e.pocket_sum(8, 20), "%s: the exclusive paid up front");
        _creator_regard(e.game, -3);
        return;
    }
    _creator_regard(e.game, 3);
    e.tell("%s: you stayed independent. Nobody paid you for it.");
}

void collab(const EventCase& e) {
    // A reference to the optional itself, so changes to followers reach the game.
    std::optional<Channel>& channel = e.game.self_creator;
    if (e.choice != 0) {
        if (channel) channel->followers *= 1.04;
        _creator_regard(e.game, -2);
        e.tell("%s: it happened, and it looked like it happened cheaply.");
        return;
    }
    e._personal_hit(e.pocket_sum(2, 4), "%s: you made it properly.");
    // The money is spent either way, but without a channel there are no followers to multiply, and
    // reading the empty optional would be undefined.
    if (!channel) return;
    // At scale 0.4 the factor is 1.29, against the fixed 1.04 of the cheap version.
    channel->followers *= 1.15 + 0.35 * e.scale;
    _creator_regard(e.game, 4);
    e.tell("%s: their audience came and a good share of it stayed.");
}

void old_post(const EventCase& e) {
    // The damage rises with the answer: 4, 10, then 16 points of regard, the last also taking 12%
    // of the followers, so 100,000 become 88,000.
    if (e.choice == 0) {
        _creator_regard(e.game, -4);
        e.tell("%s: you addressed it, badly and honestly, and it ended there.");
    } else if (e.choice == 1) {
        _creator_regard(e.game, -10);
        e.tell("%s: you said nothing for six weeks. It ran its course and it took something with it.");
    } else {
        _creator_regard(e.game, -16);
        if (e.game.self_creator) e.game.self_creator->followers *= 0.88;
        e.tell("%s: you deleted everything, which looked exactly like what it was.");
    }
}

// An id here must equal the card's id, since _apply_event looks handlers up by it. Two ids may
// share one handler.
constexpr BuiltInEvent FOUNDER_EVENT_ROWS[] = {
    {"windfall", windfall},
    {"inheritance", windfall},
    {"divorce", divorce},
    {"burglary", burglary},
    {"collection_boom", collection_boom},
    {"charity_gala", charity_gala},
    {"family_ask", family_ask},
    {"old_friend", old_friend},
    {"health_scare", health_scare},
    {"profile_piece", profile_piece},
    {"identity_theft", identity_theft},
    {"gala", gala},
    {"personal_audit", personal_audit},
    {"personal_suit", personal_suit},
    {"mentor", mentor},
    {"scam_offer", scam_offer},
    {"reunion", reunion},
    {"moment_online", moment_online},
    {"brand_exclusive", brand_exclusive},
    {"collab", collab},
    {"old_post", old_post},
};

} // namespace

// constinit has the table built before any dynamic initialisation runs, so code in other files can
// use it at any time.
constinit const Table<BuiltInEvent> FOUNDER_EVENTS{FOUNDER_EVENT_ROWS};

} // namespace quorvane
