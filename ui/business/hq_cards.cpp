// A headquarters: what the founder takes home, and who sits on its posts.

#include "base/text.h"
#include "catalogue/people.h"
#include "simulation/business/shelves.h"
#include "simulation/company/executives.h"
#include "simulation/founder/tax.h"
#include "simulation/state/format.h"
#include "simulation/state/posts.h"
#include "ui/business/unit_cards.h"
#include "ui/kit/art.h"
#include "ui/kit/sfx.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace quorvane {

using namespace Ui;

void _salary_card(const Business& hq) {
    UnitScreen& page = hq.page;
    Game& game = page.game;
    const double cap = salary_cap(game);
    Column* card = page.add_card();
    card->add(heading("Your salary"));
    Row* sums = card->add(hbox());
    const auto add_sum = [&](const char* caption, double amount, double size, Colour colour, TextAlign align) {
        Column* sum = sums->add(vbox(2))->pack(Pack::End);
        sum->add(label(caption, FONT_XS, FAINT, align))->wide();
        sum->add(label(fmt_money(amount), size, colour, align))->wide();
    };
    add_sum("Per month", game.salary, FONT_XL, LINK, TextAlign::Left);
    add_sum("A year", game.salary * 12, FONT_M, TEXT, TextAlign::Right);
    // A cap of zero would divide by zero, so the divisor is at least 1.
    card->add(meter(game.salary / std::max(cap, 1.0), LINK));

    // A tenth of the cap, rounded to the nearest 10,000 and never less than that. A cap of
    // 1,230,000 gives steps of 120,000; one of 40,000 would round to 0 and gives 10,000.
    const double step = std::max(10'000.0, std::round(cap * 0.1 / 10'000) * 10'000);
    card->add(stepper(game.salary, step, page.then_refresh([&game](double amount) { set_salary(game, amount); }),
                      {.formatter = fmt_money, .max = cap}));
    // What follows goes into the card returned here, which need not be the one above.
    card = page.go_on_beside(card);
    // A projection: it taxes twelve months at the present salary, not what has been drawn so far.
    const Levy tax = tax_on_income(game.salary * 12);
    card->add(stat_row(fill("Tax on a year of it, due in April (%.0f%%)", tax.rate * 100), fmt_money(tax.due),
                       game.salary > 0 ? BAD : MUTED));
    card->add(stat_row("Board will allow", fill("%s a month", fmt_money(cap)), MUTED));
    card->add(
        wrap_label(fill("Capped at %.0f%% of trailing revenue from customers, so a salary is something the business "
                        "supports rather than a tap into the treasury. Every dollar you take is a dollar not building "
                        "the next store, but it is also a dollar that no bankruptcy takes.",
                        Db::SALARY_CAP_SHARE * 100),
                   FONT_XS, FAINT));
}

namespace {

// What the role does, with the strength at which its holder does it.
std::string _exec_desc(const Db::ExecutiveSpec& role, double delivered) {
    // Swaps the catalogue's percentage inside the text for the delivered one, to a tenth of a
    // percent. An effect of 0.1 and a delivered 0.083 turn "10%" into "8.3%". This works only
    // while the text spells the number exactly as it is formatted here, so change the effect and
    // the description together.
    if (role.effect <= 0 || delivered <= 0) return std::string(role.desc);
    return replaced(role.desc, fill("%.0f%%", role.effect * 100), number_text(std::round(delivered * 1000) / 10) + "%");
}

// A face, and beside it the name and what the person is like.
Column* add_person(Column* card, const Candidate& person, double face, Colour colour) {
    Row* row = card->add(hbox(14));
    row->add(IconView::avatar(person.face, face, person.name.empty() ? "?" : std::string(left(person.name, 1))))
        ->fit_y(Fit::Begin);
    Column* text = row->add(vbox(4))->pack(Pack::Centre);
    text->add(wrap_title(person.name.empty() ? "Somebody" : person.name, FONT_M));
    text->add(wrap_label(fill("%s  ·  %d years in the job", person.trait_name, person.years), FONT_XS, colour));
    // Returned so that the caller can add lines below the name, as add_candidate() does with the
    // verdict on skill.
    return text;
}

// --- Who holds the post ---

void add_holder(Column* card, const Company& co, const UnitSlot& post) {
    // The post must hold a known role; _exec_slot() checks that before it calls this.
    const Db::ExecutiveSpec& role = Db::EXECUTIVES[post.product.id()];
    Row* head = card->add(hbox(12));
    head->add(pill(std::string(role.short_name), LINK));
    head->add(wrap_title(std::string(role.name), FONT_M))->fit_y(Fit::Centre);
    card->add(wrap_label(_exec_desc(role, exec_effect(co, role.id)), FONT_XS, FAINT));
    card->add(separator());
    card->add(heading("Runs for you"));
    card->add(wrap_label(std::string(role.manages), FONT_S, ACCENT));

    // The role is set on the copy before the salary is asked for, because a default candidate does
    // not carry this post's role.
    Candidate holder = post.hire.value_or(Candidate{}); // an unknown one asks what is usual
    holder.role = role.id;
    card->add(stat_row("Salary", fill("%s a month", fmt_money(candidate_salary(co, holder))), BAD));
    card->add(
        wrap_label("Scales with company revenue: the bigger the business, the more the chair bills.", FONT_XS, FAINT));
    // A post can have a role but no known person. It then shows the role and the salary without a
    // face.
    if (!post.hire) return;
    card->add(separator());
    add_person(card, holder, 56, WARN);
    card->add(wrap_label(holder.desc, FONT_XS, FAINT));
}

// --- Who could ---

void add_candidate(const Business& hq, int slot, Column* card, const Candidate& person) {
    // A skill of 1 is the middle: 1.1 reads "better than most", 1.0 "about as well as anyone", and
    // 0.9 "adequately".
    const char* merit = person.skill >= 1.3    ? "far better than most"
                        : person.skill >= 1.08 ? "better than most"
                        : person.skill >= 0.95 ? "about as well as anyone"
                                               : "adequately";
    // The distance from 1 is handed over as if it were money, so 1.1 is coloured like a gain of 10
    // and 0.9 like a loss of 10. The salary below turns the sign round, because there a higher
    // demand is the worse one.
    const Colour colour = money_color(100 * (person.skill - 1));
    add_person(card, person, 96, FAINT)->add(wrap_label(fill("Does the job %s", merit), FONT_S, colour));
    card->add(meter(person.skill / 1.5, colour, 8));
    card->add(wrap_label(person.desc));
    card->add(stat_row("Wants", fill("%s a month", fmt_money(candidate_salary(hq.co, person))),
                       money_color(100 * (1 - person.ask))));
    if (person.ask > person.skill) card->add(wrap_label("Asks for more than the skill adds.", FONT_XS, WARN));
    // The person is captured by value, since the shortlist is gone by the time the button is
    // pressed.
    const auto hire = [&page = hq.page, slot, person] {
        Sfx::play("cash");
        appoint(page.game, page.unit_id, slot, person);
        // Both are reset, so the page goes back from the candidates to the posts and not to the
        // list of roles.
        page._open_role.clear();
        page._exec_open = -1;
    };
    at_foot(card->add(buy_button(fill("Hire %s", split(person.name, ' ').front()), hq.page.then_refresh(hire))))
        ->set_deliberate(); // whoever held the post is gone
}

void add_role(const Business& hq, int slot, Column* card, const Db::ExecutiveSpec& role) {
    UnitScreen& page = hq.page;
    // Taken by this very post: free_roles() has already dropped the roles that other posts hold.
    const bool taken = hq.slot(slot).product == role.id;
    Row* row = card->add(hbox(12));
    row->add(pill(std::string(role.short_name), taken ? LINK : FAINT));
    Column* names = row->add(vbox(2))->pack(Pack::Centre);
    names->add(wrap_label(std::string(role.name), FONT_S, taken ? TEXT : MUTED));
    names->add(label(fill("%s a month", fmt_money(exec_salary(hq.co, role.id))), FONT_XS, FAINT));
    // Works as a switch: pressing the role whose candidates are open closes them, and pressing
    // another moves on to that one.
    const auto look = [&page, id = role.id] { page._open_role = page._open_role == id ? "" : id; };
    Button* door = nav_button(taken ? "Seated" : "See who is available", page.then_refresh(look), true);
    door->set_disabled(taken)->fit_y(Fit::Centre);
    if (!page.two_columns()) row->add(door);
    // Zero for a free role makes _exec_desc() keep the catalogue's figure, as nobody delivers
    // anything yet.
    card->add(wrap_label(_exec_desc(role, taken ? exec_effect(hq.co, role.id) : 0), FONT_XS, FAINT));
    // On a phone the holder's own part of the card, right above, has said it.
    if (!taken || page.two_columns()) card->add(wrap_label(std::string(role.manages), FONT_XS, ACCENT));
    // The door was made above but is added to the card in one place only: here at the foot in two
    // columns, or else in the row with the name.
    if (page.two_columns()) at_foot(card->add(door));
}

// The roles that the post may have: those that no other post holds.
std::vector<std::string_view> free_roles(const Business& hq, int slot) {
    std::vector<std::string_view> roles;
    for (const std::string_view role : Db::EXECUTIVE_ORDER) {
        const auto held =
            std::ranges::find_if(hq.unit.slots, [&](const UnitSlot& post) { return post.product == role; });
        // The role that this post holds itself stays in the list. If post 2 has a role, it is
        // offered there, marked as seated, and is missing from the list of post 1.
        if (held == hq.unit.slots.end() || held - hq.unit.slots.begin() == slot) roles.push_back(role);
    }
    return roles;
}

bool shows_candidates(const Business& hq, int slot, std::string_view role) {
    // The role already seated here never opens a shortlist, even if it is still the one kept in
    // _open_role.
    return !role.empty() && hq.page._open_role == role && !(hq.slot(slot).product == role);
}

Button* vacate_button(const Business& hq, int slot) {
    return danger_button("Leave the post vacant", hq.page.then_refresh([&page = hq.page, slot] {
               page._exec_open = -1;
               // An empty product is what marks a post as vacant, and the page tests for the same
               // when it decides whether to offer this button.
               assign_slot(page.game, page.unit_id, slot, "");
           }))
        ->set_deliberate();
}

Button* close_button(const Business& hq) {
    return small_button("Close", hq.page.then_refresh([&page = hq.page] { page._exec_open = -1; }));
}

// The list inside the post's own card, with the candidates right below the role they are for.
// _appointment() offers the same choice as a page with a card for each entry.
void add_appointment(const Business& hq, int slot, Column* card) {
    card->add(separator());
    Row* head = card->add(hbox());
    head->add(heading("Appoint"))->fit_y(Fit::Centre);
    head->add(spacer());
    head->add(close_button(hq));

    for (const std::string_view role : free_roles(hq, slot)) {
        add_role(hq, slot, card, Db::EXECUTIVES[role]);
        if (!shows_candidates(hq, slot, role)) continue;
        for (const Candidate& person : exec_shortlist(hq.page.game, role)) {
            Column* candidate = Ui::card(PANEL_HI);
            card->add(card_root(candidate));
            add_candidate(hq, slot, candidate, person);
        }
        card->add(separator());
    }
    if (!hq.slot(slot).product.empty()) card->add(vacate_button(hq, slot));
}

} // namespace

void _appointment(const Business& hq) {
    UnitScreen& page = hq.page;
    // Needs an open post: the slot is used at once to look up its role, so -1 must not get here.
    const int slot = page._exec_open;
    const std::string& role = page._open_role;
    // Decides what the whole page shows: the candidates for one role, or the roles to choose from.
    const bool chosen = shows_candidates(hq, slot, role);
    Row* head = page.body->add(hbox());
    std::string post = fill("Post %d", slot + 1);
    head->add(title(chosen ? fill("%s  ·  %s", post, Db::EXECUTIVES[role].name) : post, FONT_M))->fit_y(Fit::Centre);
    head->add(spacer());
    if (chosen)
        head->add(small_button("Other roles", page.then_refresh([&page] { page._open_role.clear(); })));
    else if (!hq.slot(slot).product.empty())
        head->add(vacate_button(hq, slot))->set_size_of_text(FONT_S)->set_min_height(TAP_S);
    head->add(close_button(hq));
    if (chosen)
        for (const Candidate& person : exec_shortlist(page.game, role))
            add_candidate(hq, slot, page.add_card(), person);
    else
        for (const std::string_view id : free_roles(hq, slot)) add_role(hq, slot, page.add_card(), Db::EXECUTIVES[id]);
}

void _exec_slot(const Business& hq, int slot, Column* card) {
    UnitScreen& page = hq.page;
    const UnitSlot& post = hq.slot(slot);
    // Goes by whether the catalogue knows the role, which makes the lookup in add_holder() valid.
    const bool filled = Db::EXECUTIVES.has(post.product.id());
    card->add(label(fill("Post %d", slot + 1), FONT_S, MUTED));
    if (filled)
        add_holder(card, hq.co, post);
    else
        card->add(label("Vacant", FONT_M, MUTED));
    // On a headquarters that is not the player's the card ends here, with the holder shown and
    // nothing to press.
    if (!hq.mine) return;
    if (page._exec_open == slot) return add_appointment(hq, slot, card);

    // Only opens the choice. The present holder stays until a candidate is hired or the post is
    // vacated, whereas the button to fire acts at once.
    const auto open = page.then_refresh([&page, slot] { page._exec_open = slot; });
    if (!filled) {
        card->add(nav_button("Appoint someone", open, true));
        return;
    }
    Row* choices = at_foot(card->add(hbox(8)));
    choices->add(small_button("Replace", open))->wide();
    choices
        ->add(sell_button("Fire them",
                          page.then_refresh([&page, slot] { dismiss_exec(page.game, page.unit_id, slot); }), true))
        ->set_deliberate()
        ->wide();
}

} // namespace quorvane
