// The baccarat panel of the casino's page.
#include "ui/casino/casino_screen.h"

#include "base/text.h"
#include "simulation/state/format.h"
#include "ui/casino/card_face.h"

namespace quorvane {

using namespace Ui;

namespace {

// A card that has no entry in the suits is given 'S', so a short list still yields a whole name
// for it.
std::vector<std::string> card_names(const std::vector<int>& cards, std::string_view suits) {
    std::vector<std::string> names;
    for (size_t i = 0; i < cards.size(); ++i)
        names.push_back(bacc_card_name(cards[i], i < suits.size() ? suits[i] : 'S'));
    return names;
}

} // namespace

// The table lies there before the first coup too, so that the cards fall where the player looks.
void CasinoScreen::add_coup(const BaccaratResult& coup) {
    const std::vector<std::string> player = card_names(coup.player, coup.p_suits);
    const std::vector<std::string> banker = card_names(coup.banker, coup.b_suits);
    const Fresh fresh_player = _fresh_cards("bacc_p", player);
    const Fresh fresh_banker = _fresh_cards("bacc_b", banker);
    // The cards of both sides follow each other at half a beat: 2 and 3 new ones take 2.5 beats,
    // then 0.2 seconds pass before the outcome shows.
    const double air = (fresh_player.count + fresh_banker.count) * DEAL_BEAT / 2 + 0.2;
    outcome_in(air);

    Column* felt = felt_card();
    body->add(card_root(felt));
    const Vec2 card_size = wide_columns() ? Vec2{112, 157} : Vec2{76, 108};
    Row* sides = felt->add(hbox(16));
    // The cards fall in turn, the player's first.
    const auto add_side = [&](std::string name, std::string_view key, const std::vector<std::string>& cards, int total,
                              const Fresh& fresh, int first) {
        // The empty coup and a tie match neither key, so no side is lit.
        const bool won = coup.winner == key;
        Column* side = sides->add(vbox(10))->wide();
        Row* head = side->add(hbox(8));
        Label* whose = head->add<Label>(std::move(name), FONT_S, FELT_FAINT, Face::Bold)->wide();
        _after_deal(head->add<Label>(cards.empty() ? "" : std::to_string(total), FONT_L,
                                     won ? FELT_MONEY : Colour(1, 1, 1), Face::Bold),
                    air);
        Row* row = side->add(hbox(10));
        std::vector<Panel*> dealt;
        for (size_t i = 0; i < 3; ++i) {
            if (i >= cards.size()) {
                row->add(card_place(card_size.x, card_size.y));
                continue;
            }
            dealt.push_back(card_panel(cards[i], card_size.x, card_size.y));
            // Weaves the sides together: the player's cards get 0, 2, 4 and the banker's 1, 3, 5.
            // A card that is not new keeps -1.
            const int order = fresh.order[i] < 0 ? -1 : 2 * fresh.order[i] + first;
            lay(row, dealt.back(), card_place(card_size.x, card_size.y), order, DEAL_BEAT / 2);
        }
        if (!won) return;
        // Copies the pointers, since it may run long after add_side() has returned.
        const auto light_up = [whose, dealt] {
            whose->set_colour(FELT_MONEY);
            for (Panel* card : dealt) card->set_style(card_style(3));
        };
        animate_next_ ? side->after(air, light_up) : light_up();
    };
    add_side("PLAYER", "player", player, coup.p_total, fresh_player, 0);
    sides->add<Fill>(FELT_LINE)->set_min_width(1);
    add_side("BANKER", "banker", banker, coup.b_total, fresh_banker, 1);

    // Without a winner this would name the banker, so the title below is left blank then.
    const std::string told = coup.winner == "tie" ? "Tie." : coup.winner == "player" ? "Player wins." : "Banker wins.";
    const std::string line = fill("%s  %s%s", told, coup.net > 0 ? "+" : "", fmt_money(coup.net));
    _after_deal(felt->add(title(coup.winner.empty() ? "" : line, FONT_L, felt_money(coup.net), TextAlign::Centre)),
                air);
}

void CasinoScreen::_baccarat_ui() {
    // Null when the last result belongs to another game or there is none; the default coup then
    // draws an empty table.
    const auto* shown = std::get_if<BaccaratResult>(&last);
    add_coup(shown ? *shown : BaccaratResult());

    Column* card = add_card();
    card->add(heading("Back the"));
    Row* sides = card->add(hbox(8));
    for (const BaccaratSide& side : BACCARAT_SIDES)
        sides->add(chip(fill("%s  ·  %d:%d", side.name, side.wins, side.of), bacc_side == side.id,
                        then_show([this, key = side.id] { bacc_side = key; })));

    // Both hands are forgotten so that the next cards count as new. The last result is emptied
    // before the bet, so if no coup comes of it, the former one does not stay on show and nothing
    // is recorded.
    _bet_controls("Deal", [this] {
        dealt_.erase("bacc_p");
        dealt_.erase("bacc_b");
        last = {};
        const auto coup = baccarat(game, unit_id, bacc_side, bet, rival_index);
        if (!coup) return;
        last = *coup;
        _record(coup->bet, coup->payout);
    });
}

} // namespace quorvane
