// What an AI lab trains, which feed a social platform runs, or whose advertising an agency handles.

#include "base/text.h"
#include "simulation/business/digital.h"
#include "simulation/business/marketing.h"
#include "simulation/business/shelves.h"
#include "simulation/state/find.h"
#include "simulation/state/format.h"
#include "ui/business/shelf_choice.h"
#include "ui/kit/art.h"
#include "ui/kit/pages.h"

namespace quorvane {

using namespace Ui;

namespace {

// Lists everything one slot can be set to, each choice on a card of its own, and assigns the one
// that is tapped. The base class calls show() at each rebuild; it notes what the slot holds now,
// adds the head and then picks a list by the kind of the unit. Each list ends its cards with
// add_pick(), whose button hands an id string to choose(), which fills the slot and leaves the
// page. That same string is compared with current_, so both sides must be spelled alike for the
// present choice to show as selected.
constexpr double ART = 88; // product pictures and logos

class SlotPicker : public SlotChoice {
  public:
    using SlotChoice::SlotChoice;

  protected:
    void show(const Unit& unit) override;

  private:
    void list_models();
    void list_feeds();
    void list_accounts();
    void add_house_account(int product);
    void add_client(const Rival& rival);
    Column* add_option(std::string_view name, std::string_view desc);
    void add_pick(Column* card, std::string line);

    std::string current_;
};

void SlotPicker::show(const Unit& unit) {
    // Read again at each rebuild and before any list runs: add_pick(), the worth of an own line
    // and a client's fee all compare with it.
    current_ = unit.slots[static_cast<size_t>(slot)].product.id();
    // Slots count from zero in the code and from one on the page, so slot 0 reads "slot 1". The
    // cash row joins the head's own card, which add_head() returns.
    add_head("Leave empty", fill("%s  ·  slot %d", unit.name, slot + 1))
        ->add(stat_row("Company cash", fmt_money(game.cash()), cash_color(game.cash())));
    // A unit has one kind, so at most one of these lists is built; for another kind only the head
    // appears.
    if (unit.type.kind() == Db::Kind::AI_LAB) list_models();
    if (unit.type.kind() == Db::Kind::SOCIAL) list_feeds();
    if (unit.type.kind() == Db::Kind::AGENCY) list_accounts();
}

Column* SlotPicker::add_option(std::string_view name, std::string_view desc) {
    Column* card = add_card();
    card->add(wrap_title(std::string(name)));
    card->add(wrap_label(std::string(desc), FONT_XS, FAINT));
    return card;
}

void SlotPicker::add_pick(Column* card, std::string line) {
    // Settled before the string is moved into the handler below, which keeps its own copy for a
    // tap long after this call.
    const bool chosen = line == current_;
    at_foot(card->add(nav_button(chosen ? "Selected" : "Choose", [this, line = std::move(line)] { choose(line); })))
        ->set_deliberate() // what the slot had reached is lost
        ->set_disabled(chosen);
}

void SlotPicker::list_models() {
    begin_beside();
    add_heading("Pick a track");
    add_card()->add(wrap_label("Training burns cash every month and earns nothing until it finishes. Switching tracks "
                               "starts again from zero."));
    begin_rows();
    for (const std::string_view id : Db::AI_MODEL_ORDER) {
        const Db::AiModel& model = Db::AI_MODELS[id];
        Column* card = add_option(model.name, model.desc);
        card->add(stat_row("Burn", fill("%s a month", fmt_money(model.burn)), BAD));
        const int months = months_to_train(model);
        card->add(stat_row("Training", fill("%d months", months), WARN));
        // The burn is held as a positive amount and negated only here: 2 million a month over 6
        // months shows as 12 million below zero.
        card->add(stat_row("Total before it earns", fmt_money(-model.burn * months), BAD, FONT_M));
        card->add(stat_row("Then licenses for", fill("%s a month", fmt_money(licence_income(game, model))), GOOD));
        add_pick(card, std::string(id));
    }
}

void SlotPicker::list_feeds() {
    begin_rows();
    add_heading("Launch a feed");
    body->add(
        wrap_label("Feeds of one kind share their crowd. Different ones earn more than one kind twice.", FONT_XS));
    for (const std::string_view id : Db::SOCIAL_FEED_ORDER) {
        const Db::SocialFeed& feed = Db::SOCIAL_FEEDS[id];
        Column* card = add_option(feed.name, feed.desc);
        card->add(stat_row("Reach", fill("%.2fx", feed.reach), LINK));
        card->add(stat_row("Earns per user", fill("$%.2f at full load", feed.arpu)));
        card->add(stat_row("Goodwill", fill("%.2fx", feed.goodwill), GOOD));
        add_pick(card, std::string(id));
    }
}

void SlotPicker::list_accounts() {
    begin_rows();
    add_heading("Your own lines");
    const std::vector<int> products = shelf_products(game);
    for (const int product : products) add_house_account(product);
    if (products.empty()) add_card()->add(wrap_label("You aren't selling anything in stores yet."));

    begin_main();
    add_heading("Competitors");
    add_card()->add(wrap_label("A client pays cash every month, and every month you hold the account their brand "
                               "climbs. You will meet them again on the shelf."));
    begin_rows();
    for (const Rival& rival : game.rivals) add_client(rival);
}

void SlotPicker::add_house_account(int product) {
    Column* card = add_card();
    Row* row = card->add(hbox(16));
    row->add(IconView::product(game, product, ART));
    Column* names = row->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(std::string(Db::pname(game.products, product)), FONT_M));
    // An own line is named by the product's id and not by its index, with the prefix in front.
    // This string is both what the slot gets and what current_ is matched against.
    const std::string account = fill("%s%s", HOUSE_ACCOUNT, game.products[product].id);
    // The last argument says whether this slot already holds the account.
    const double worth = house_account_worth(game, product, account == current_);
    names->add(
        wrap_label(fill("Worth %s a month in advertising", fmt_money(worth)), FONT_XS, worth > 0 ? ACCENT : WARN));
    add_pick(card, account);
}

void SlotPicker::add_client(const Rival& rival) {
    Column* card = add_card();
    Row* row = card->add(hbox(16));
    // Without a picture the row simply begins with the name.
    if (PictureView* logo = IconView::art_node("logos", IconView::mark(rival_logo_index(rival)), ART)) row->add(logo);
    Column* names = row->add(vbox(4))->pack(Pack::Centre);
    names->add(wrap_title(rival.name, FONT_M));
    names->add(
        wrap_label(fill("brand %.0f  ·  %s a month in advertising", rival.brand, fmt_money(rival_ad_spend(rival))),
                   FONT_XS, FAINT));
    const std::string account = fill("%s%s", CLIENT_ACCOUNT, rival.name);
    // 0 for the client this slot already serves, 1 for one it would take on, so the fee shown on
    // the selected card is worked out differently from the others.
    const double fee = account_fee(game, rival, account == current_ ? 0 : 1);
    card->add(stat_row("Your fee", fill("%s a month", fmt_money(fee)), GOOD, FONT_M));
    add_pick(card, account);
}

} // namespace

// The class is local to its file, so other code gets the page through this function and sees it
// only as a Page.
Page* make_slot_picker(Shell& shell, int unit_id, int slot) { return make<SlotPicker>(shell, unit_id, slot); }

} // namespace quorvane
