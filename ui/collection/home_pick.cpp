// Comes up after furniture was bought: in which home shall it stand?
#include "base/text.h"
#include "catalogue/luxuries.h"
#include "simulation/founder/homes.h"
#include "ui/collection/mansion_screen.h"
#include "ui/collection/piece_art.h"
#include "ui/kit/pages.h"
#include "ui/kit/screen.h"

namespace quorvane {

using namespace Ui;

namespace {

// Asks for a home for one piece of furniture, with a card for each home owned, or a way to the
// shop if there is none. Leaving by the back button or the storage button places nothing.
class HomePick : public Screen {
  public:
    HomePick(Shell& shell, std::string_view furniture) : Screen(shell), piece_(furniture) {}

    void refresh() override {
        // The offset goes back to end_rebuild(), so nothing in between may return early.
        const int offset = begin_rebuild();
        begin_head();
        Column* card = add_card();
        card->add(hbox())->add(back_button([this] { shell.pop_screen(); }));
        Row* row = card->add(hbox(16));
        row->add(piece_view(piece_, 128, 128));
        Column* told = row->add(vbox(4))->pack(Pack::Centre);
        told->add(wrap_title(piece_name(piece_)));
        told->add(wrap_label("Yours. Where should it stand?", FONT_XS));

        tell_and_press([this] { add_homes(); },
                       [this] {
                           begin_beside();
                           add_card()->add(button("Leave it in storage for now", [this] { shell.pop_screen(); }));
                       });
        end_rebuild(offset);
    }

  private:
    void add_homes() {
        begin_rows();
        // Counted after begin_rows(), so that only the homes' cards can change it. An unchanged
        // count means that no home is owned.
        const int before = body->child_count();
        for (const LuxuryEntry& owned : game.luxuries)
            if (Db::luxury_cat(owned.id) == "Homes") add_home(owned.id);
        if (body->child_count() == before) add_homeless();
    }

    void add_home(const std::string& home) {
        Column* card = add_card();
        Row* row = card->add(hbox(16));
        row->add(piece_view(home, 96, 96));
        Column* told = row->add(vbox(4))->pack(Pack::Centre);
        told->add(wrap_title(piece_name(home), FONT_M));
        // Looked up with find(), as [] would add an empty entry to the game just by drawing. A
        // home without an entry counts 0 pieces.
        const auto decor = game.home_decor.find(home);
        const auto pieces = decor == game.home_decor.end() ? 0 : std::ssize(decor->second);
        told->add(wrap_label(fill("%s standing", counted(pieces, "piece")), FONT_XS, GOLD));
        // Keeps a copy of the id, because the button outlives this call.
        card->add(tinted_button("Place it here", GOLD, [this, home] { place(home); }));
    }

    void add_homeless() {
        Column* card = add_card();
        card->add(wrap_label("You do not own a home yet, so it waits in storage. Buy any home and the piece will be "
                             "there to stand."));
        card->add(buy_button("Shop for a home", [this] {
            // Taken out of the page first: popping may destroy it together with this closure, and
            // the shell is needed once more.
            Shell& around = shell;
            around.pop_screen();
            around.push_screen(make_luxury_screen(around, "Homes"));
        }));
    }

    void place(const std::string& home) {
        Shell& around = shell;
        // Placed before the new page is made, so that its plan() already counts the piece. The
        // last entry is selected: a plan of 4 gives 3. `home` and `piece_` belong to this page, so
        // both are used before it is popped.
        place_furniture(game, home, piece_);
        auto* inside = make<MansionScreen>(around, home);
        inside->sel = static_cast<int>(inside->plan().size()) - 1;
        around.pop_screen();
        around.push_screen(inside);
    }

    // An own copy, since the text behind the view given to the constructor may be gone when a
    // button is pressed.
    const std::string piece_;
};

} // namespace

Page* make_home_pick(Shell& shell, std::string_view furniture) { return make<HomePick>(shell, furniture); }

} // namespace quorvane
