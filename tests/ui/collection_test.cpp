// The founder's garage, homes, display cases, dock and dealership, under the finger.
#include "base/text.h"
#include "business.h"
#include "image/codec.h"
#include "scene/program.h"
#include "simulation/founder/homes.h"
#include "simulation/founder/luxuries.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "ui/collection/collection_room.h"
#include "ui/collection/garage_screen.h"
#include "ui/collection/mansion_screen.h"
#include "ui/collection/showroom_screen.h"
#include "ui/kit/art.h"

#include <array>
#include <cmath>
#include <functional>
#include <map>

namespace quorvane {
namespace {

// Drives the collection pages the way a finger would. The helpers send pointer events to the stage
// and let frames pass, and the tests then compare what the page shows with what the game state
// holds. Positions given to touch, tap and drag are in stage coordinates, so a rectangle taken
// from a widget has to be shifted by that widget's global position first.
class CollectionTest : public BusinessTest {
  protected:
    void SetUp() override {
        BusinessTest::SetUp();
        // Set after the base set-up has run, so that the base cannot replace it.
        game.personal_cash = 1e13;
    }
    // Goes through the catalogue in its own order and skips what is already owned, so a second
    // call for the same category goes on with further pieces. The result holds the ids of this
    // call alone, and fewer than count if the catalogue runs out.
    std::vector<std::string> buy(std::string_view category, size_t count) {
        std::vector<std::string> bought;
        for (const Db::LuxurySpec* piece : luxury_catalogue())
            if (bought.size() < count && Db::luxury_cat(piece->id) == category && !owns_luxury(game, piece->id)) {
                buy_luxury(game, piece->id);
                bought.emplace_back(piece->id);
            }
        return bought;
    }
    // Movement is derived from the previous touch, whichever finger made it, so last_ may be
    // updated only after the event has been sent. The frame that follows lets the page react
    // before the next event.
    void touch(PointerEvent::Kind kind, Vec2 at, int finger = 0) {
        stage.handle(
            PointerEvent{.kind = kind, .touch = true, .finger = finger, .position = at, .movement = at - last_});
        last_ = at;
        frames(1);
    }
    void tap(Vec2 at) {
        frames(60); // whoever taps has seen the page
        touch(PointerEvent::Press, at);
        touch(PointerEvent::Release, at);
        frames();
    }
    // Moves in six equal steps and releases exactly where the last step ended, so the release adds
    // no movement. With a way of {60, 0} the finger is seen at 10, 20 and so on up to 60. Unlike
    // tap, it does not wait before the press.
    void drag(Vec2 from, Vec2 way) {
        touch(PointerEvent::Press, from);
        for (int step = 1; step <= 6; ++step) touch(PointerEvent::Move, from + way * (step / 6.0));
        touch(PointerEvent::Release, from + way);
        frames();
    }
    // rect_of answers in the floor's own coordinates; adding the floor's global position gives the
    // point the stage expects.
    static Vec2 middle_of(const FreeFloor& floor, std::string_view id) {
        return floor.rect_of(id).centre() + floor.global_rect().position();
    }
    // A floor's pieces that a tap on their middle does not take up
    std::string lost_on(FreeFloor& floor) {
        std::string lost, taken;
        // The handler writes into a local of this function. taps is declared after taken and is
        // therefore destroyed before it.
        const Connection taps = floor.item_tapped.connect([&taken](const std::string& id) { taken = id; });
        // Walks a copy of the ids, so a tap that changes the floor's list cannot upset the loop.
        for (const std::string& id : std::vector(floor.ids)) {
            stage.frame(1); // whoever taps has seen the page
            const Vec2 at = middle_of(floor, id);
            for (const auto kind : {PointerEvent::Press, PointerEvent::Release}) touch(kind, at);
            if (taken != id) lost += " " + id;
            // The empty id also reaches the handler above and clears taken, so a tap that hits
            // nothing cannot pass on the strength of an earlier one.
            floor.item_tapped.emit({}); // let go of, it makes room for the next
        }
        return lost;
    }

  private:
    Vec2 last_;
};

TEST_F(CollectionTest, a_car_is_taken_from_the_driveway_to_a_home_and_to_storage) {
    const std::vector<std::string> cars = buy("Cars", 3);
    buy_luxury(game, "beachhouse");
    // Noted after the purchases, so the comparison at the end shows that moving cars about costs
    // nothing.
    const double money = game.personal_cash;
    auto* page = show<GarageScreen>();
    EXPECT_TRUE(says("The driveway  ·  2 of 2 bays used"));
    tap(middle_of(*page->floor, cars[0]));
    EXPECT_EQ(page->_held, cars[0]);
    // The label carries the count from before the move: one car of three. The count below then has
    // to be two.
    press("Beach House  1/3");
    EXPECT_EQ(page->_held, "");
    EXPECT_EQ(cars_in_home(game, "beachhouse").size(), 2u);
    tap(middle_of(*page->floor, cars[2]));
    EXPECT_TRUE(says("Drag it anywhere on this floor"));
    press("To storage");
    EXPECT_EQ(stored_cars(game).size(), 1u);
    press("Storage  1");
    ASSERT_TRUE(page->map->visible());
    stage.frame(1); // the player looks at it
    // The one stored car stands on tile 0, 0. tile_to_screen answers in the map's coordinates,
    // hence the shift.
    tap(page->map->tile_to_screen(0, 0) + page->map->global_rect().position());
    EXPECT_EQ(page->_held, cars[2]);
    EXPECT_FALSE(says("Drag it anywhere on this floor")); // the lock-up keeps its rows
    EXPECT_TRUE(says("Tap a garage above to move it there."));
    press("‹ Back"); // in the middle of a move
    EXPECT_EQ(stored_cars(game).size(), 1u);
    EXPECT_EQ(cars_owned(game).size(), 3u);
    EXPECT_DOUBLE_EQ(game.personal_cash, money);
}

// For each window and floor, pieces are bought one at a time and the floor is opened after each
// purchase, so that a pose is settled while there are few neighbours. Later purchases must not
// shift the earlier poses. After a save and a load, the full floor is tapped through in each of
// the three windows, which makes 27 views in total.
TEST_F(CollectionTest, what_is_bought_one_by_one_is_seen_in_every_window_and_stays_where_it_stands) {
    struct Floor {
        std::string_view category, prefix;
        size_t count;
        std::function<FreeFloor&()> open;
    };
    buy_luxury(game, "home_keep");
    // Starts the garage without cars, so that those on its floor come from the purchases below.
    for (const LuxuryEntry& car : cars_owned(game)) sell_luxury(game, car.id);
    const Floor floors[] = {
        {"Cars", "car_", 22, [this]() -> FreeFloor& { return *show<GarageScreen>("home_keep")->floor; }},
        {"Sea & Air", "sea_", 10, [this]() -> FreeFloor& { return *show<CollectionRoom>("dock")->floor_view; }},
        {"Sea & Air", "air_", 10, [this]() -> FreeFloor& { return *show<CollectionRoom>("hangar")->floor_view; }}};
    const Vec2 windows[] = {{720, 1280}, {2276, 1280}, {720, 1560}};
    for (const Vec2 bought_in : windows)
        for (const Floor& floor : floors) {
            stage.set_size(bought_in);
            // Selling changes game.luxuries, so the loop runs over a copy. The home stays because
            // the garage page is opened for it.
            for (const LuxuryEntry& owned : std::vector(game.luxuries))
                if (owned.id != "home_keep") sell_luxury(game, owned.id);
            std::map<std::string, Pose> before;
            size_t left = floor.count;
            for (const Db::LuxurySpec* piece : luxury_catalogue()) {
                if (left == 0) break;
                // Boats and aircraft share one category, and the id prefix tells them apart.
                if (Db::luxury_cat(piece->id) != floor.category || !piece->id.starts_with(floor.prefix)) continue;
                buy_luxury(game, piece->id);
                --left;
                floor.open(); // the founder goes to look at it
                shell.pop_screen();
                for (const auto& [id, pose] : before) {
                    EXPECT_EQ(game.car_pose.at(id).x, pose.x) << id;
                    EXPECT_EQ(game.car_pose.at(id).y, pose.y) << id;
                }
                // Takes over the newest piece's pose as well, so the next purchase is checked
                // against everything placed so far. A pose that disappears makes the at() above
                // throw.
                before = {game.car_pose.begin(), game.car_pose.end()};
            }
            ASSERT_TRUE(save_game(game, 0));
            ASSERT_TRUE(load_game(game, 0));
            for (const Vec2 window : windows) {
                stage.set_size(window);
                FreeFloor& shown = floor.open();
                // With counts of 22 and 10 this asks for at least ten pieces, so lost_on cannot
                // return an empty string just because the floor was bare.
                EXPECT_GE(shown.ids.size(), std::min<size_t>(floor.count, 10));
                EXPECT_EQ(lost_on(shown), "")
                    << "bought at " << bought_in.x << ", looked at in " << window.x << " by " << window.y;
                shell.pop_screen();
            }
        }
}

TEST_F(CollectionTest, what_is_dragged_lands_where_the_finger_left_it_also_after_a_load) {
    struct Floor {
        std::string_view room;
        std::vector<const char*> pieces;
    };
    const Floor floors[] = {{"dock", {"sea_jet_blue", "sea_wake", "sea_bowrider", "sea_rib"}},
                            {"hangar", {"air_glider", "air_single", "air_twin", "air_turboprop"}}};
    for (const auto& [room, pieces] : floors) {
        for (const char* piece : pieces) buy_luxury(game, piece);
        auto* page = show<CollectionRoom>(room);
        ASSERT_TRUE(page->floor_view);
        const FreeFloor& floor = *page->floor_view;
        // The second drag starts from wherever the first one left the piece, so an error in the
        // stored place would show up there too. Together the two ways add up to {18, 54}.
        for (const Vec2 way : {Vec2{37, 23}, Vec2{-19, 31}}) {
            const Vec2 from = middle_of(floor, pieces[0]);
            drag(from, way);
            // The gap between the piece's middle and the finger's last point; less than one unit
            // is accepted.
            const Vec2 off = middle_of(floor, pieces[0]) - (from + way);
            EXPECT_LT(std::hypot(off.x, off.y), 1) << room;
        }
        EXPECT_FALSE(says("Worth now")) << "a drag is no look";
        tap(middle_of(floor, pieces[1]));
        EXPECT_TRUE(says("Worth now"));
        // A copy, because loading replaces the state that a reference would point into.
        const Pose pose = game.car_pose.at(pieces[0]);
        ASSERT_TRUE(save_game(game, 0));
        ASSERT_TRUE(load_game(game, 0));
        EXPECT_NEAR(game.car_pose.at(pieces[0]).x, pose.x, 1e-9);
        EXPECT_NEAR(game.car_pose.at(pieces[0]).y, pose.y, 1e-9);
        shell.pop_screen();
    }
}

TEST_F(CollectionTest, a_case_shows_its_pieces_page_by_page_and_what_each_is_worth) {
    buy("Watches", 30);
    // Paid 1e6 and now worth 5e5 is a change of -5e5 / 1e6, the -50% looked for below.
    game.luxuries[0].paid = 1e6;
    game.luxuries[0].value = 5e5;
    auto* page = show<CollectionRoom>("watches");
    EXPECT_EQ(page->_shown().size(), 30u);
    const Rect view = page->case_view->global_rect();
    const double zoom = page->case_view->zoom;
    // A refresh must leave the zoom as the player has it.
    page->refresh();
    frames();
    EXPECT_EQ(page->case_view->zoom, zoom);
    Vec2 first;
    // Scans in steps of 4 for points that belong to slot 0; a first still equal to Vec2() means
    // nothing has been found. The row with the first hit is finished before the outer loop stops,
    // so its last hit counts, and 30 is then added both ways.
    for (double y = view.y; y < view.bottom() && first == Vec2(); y += 4)
        for (double x = view.x; x < view.right(); x += 4)
            if (page->case_view->slot_at(Vec2{x, y} - view.position()) == 0) first = {x + 30, y + 30};
    tap(first);
    EXPECT_TRUE(says("-50%")) << first.x << " " << first.y;
    // A second tap on the same piece closes its details again.
    tap(first);
    EXPECT_FALSE(says("-50%"));
    buy("Jewelry", 11); // for ten places
    page = show<CollectionRoom>("jewelry");
    // Eleven jewels at ten to a page leave one for the second page.
    press("›");
    ASSERT_EQ(page->_shown().size(), 1u);
    EXPECT_TRUE(says("2 of 2"));
    // With ten pieces left there is just one page, so the refresh has to fall back to it and show
    // ten pieces instead of an empty second page.
    sell_luxury(game, page->_shown()[0].id); // the page it stood on is gone
    page->refresh();
    frames();
    EXPECT_EQ(page->_shown().size(), 10u);
}

// Probes the centre line of each jewel at 20, 50 and 80 percent of its height, which catches a
// neighbour's area reaching over its top or bottom. piece_rect and slot_at share the case's own
// coordinates, so no shift is needed.
TEST_F(CollectionTest, a_tap_on_a_jewel_means_that_jewel) {
    for (const char* piece : {"jewel_crown", "jewel_solitaire", "jewel_pearls", "jewel_cuban", "tiara", "jewel_lion"})
        buy_luxury(game, piece);
    const RoomCase& vitrine = *show<CollectionRoom>("jewelry")->case_view;
    for (size_t jewel = 0; jewel < 6; ++jewel) {
        const Rect at = vitrine.piece_rect(jewel);
        for (const double down : {0.2, 0.5, 0.8})
            EXPECT_EQ(vitrine.slot_at({at.centre().x, at.y + down * at.h}), static_cast<int>(jewel)) << down << " down";
    }
}

// Places are fractions, and their number depends on how many pieces there are: in the jewelry room
// five pieces get five places but a sixth brings ten, a single watch already gets thirty, and the
// gallery stops at fifteen even for 99 pieces.
TEST(RoomPlaces, fill_the_wall_from_its_middle_and_each_shelf_once) {
    const auto places = [](std::string_view room, int pieces) { return case_places(ROOMS[room], pieces); };
    EXPECT_NEAR(places("gallery", 1)[0].x, 0.524, 1e-9);
    EXPECT_NEAR(places("gallery", 1)[0].y, 0.423, 1e-9);
    EXPECT_NEAR(places("gallery", 4)[0].y, 0.3628, 1e-9);
    EXPECT_EQ(places("gallery", 99).size(), 15u);
    EXPECT_EQ(places("jewelry", 5).size(), 5u);
    EXPECT_EQ(places("jewelry", 6).size(), 10u);
    EXPECT_EQ(places("watches", 1).size(), 30u);
}

TEST_F(CollectionTest, a_home_is_furnished_by_hand_and_stays_so) {
    for (const char* id : {"penthouse", "furn_piano", "furn_sofa_curve"}) buy_luxury(game, id);
    const double money = game.personal_cash;
    auto* page = show<MansionScreen>("penthouse");
    press("Add furniture  (2 in storage)");
    press(std::string(luxury_spec("furn_piano").name));
    ASSERT_EQ(page->sel, 0);
    // More presses than the range allows, in both directions: the size has to stop at 2.2 and then
    // at 0.45.
    for (int i = 0; i < 6; ++i) press("+  Bigger");
    EXPECT_DOUBLE_EQ(*page->plan()[0].k, 2.2);
    for (int i = 0; i < 12; ++i) press("−  Smaller");
    EXPECT_DOUBLE_EQ(*page->plan()[0].k, 0.45);
    press("↔  Flip");
    for (int i = 0; i < 13; ++i) press("⟳"); // 195 degrees
    // Thirteen turns of 15 degrees make 195, which is stored as 195 - 360 = -165 degrees, in
    // radians.
    EXPECT_NEAR(*page->plan()[0].r, -165 * std::acos(-1) / 180, 1e-9);

    const Rect room = page->_room->global_rect();
    const auto at = [&](double x, double y) { return room.position() + Vec2{x * room.w, y * room.h}; };
    // The piano stands at (0.5, 0.55) and is gripped slightly above that point. It moves by the
    // finger's way and does not jump to the finger: 0.5 - 0.2 = 0.3 and 0.55 - 0.1 = 0.45.
    drag(at(0.5, 0.54), Vec2{-0.2 * room.w, -0.1 * room.h});
    EXPECT_NEAR(page->plan()[0].x, 0.3, 1e-6);
    EXPECT_NEAR(page->plan()[0].y, 0.45, 1e-6);
    drag(at(0.3, 0.44), {5000, 5000});
    EXPECT_DOUBLE_EQ(page->plan()[0].x, 0.98);
    // Unlike the limit of 0.98 for x, the lowest y is read back here, because it is checked below
    // against the part of the page that the card leaves open.
    const double lowest = page->plan()[0].y;
    page->select(-1);
    frames();
    const Rect dropped = page->_room->placed(page->plan()[0]).area;
    EXPECT_NEAR(dropped.centre().y, page->open_area().bottom(), 1) << "half of it is hidden by the card";
    // 40 percent down is above the piece's middle and so lies in the half that is still visible.
    tap(room.position() + Vec2{dropped.centre().x - 5, dropped.y + dropped.h * 0.4});
    EXPECT_EQ(page->sel, 0) << "and the other half can be taken";
    ASSERT_TRUE(save_game(game, 0));
    ASSERT_TRUE(load_game(game, 0));
    const DecorEntry piano = game.home_decor.at("penthouse").at(0);
    EXPECT_TRUE(piano.flip);
    EXPECT_DOUBLE_EQ(*piano.k, 0.45);
    EXPECT_DOUBLE_EQ(piano.x, 0.98);
    EXPECT_DOUBLE_EQ(piano.y, lowest);
    EXPECT_DOUBLE_EQ(game.personal_cash, money);

    place_furniture(game, "penthouse", "furn_sofa_curve");
    // The plan is now piano, sofa. Taking the last entry each time removes the sofa and then the
    // piano, and a count of exactly one shows that a piece returns to storage without being
    // doubled.
    for (const char* piece : {"furn_sofa_curve", "furn_piano"}) { // the last one first
        page->select(static_cast<int>(page->plan().size()) - 1);
        frames();
        press("Put it away");
        EXPECT_EQ(std::ranges::count(furniture_unplaced(game), piece), 1);
    }
    EXPECT_EQ(furniture_unplaced(game).size(), 2u);
    // The page still stands for the sold home. Choosing a piece from its drawer must leave both
    // pieces in storage.
    sell_luxury(game, "penthouse"); // taken while its founder stands inside
    page->drawer = true;
    page->refresh();
    frames();
    press(std::string(luxury_spec("furn_piano").name));
    EXPECT_EQ(furniture_unplaced(game).size(), 2u) << "nothing may vanish into a home that is gone";
}

TEST_F(CollectionTest, a_furnished_room_keeps_its_proportions_in_every_window) {
    for (const char* id : {"penthouse", "furn_rug_silk", "furn_armchair"}) buy_luxury(game, id);
    place_furniture(game, "penthouse", "furn_rug_silk");
    place_furniture(game, "penthouse", "furn_armchair");
    game.home_decor["penthouse"][1].x = 0.53;
    auto* page = show<MansionScreen>("penthouse");
    // Left and right edges as shares of the page width, which makes windows of different widths
    // comparable.
    const auto shares = [&](int piece) {
        const Rect area = page->_room->placed(page->plan()[static_cast<size_t>(piece)]).area;
        return std::pair(area.x / page->width(), area.right() / page->width());
    };
    const std::array narrow = {shares(0), shares(1)};
    // A piece is drawn larger the further down the room it stands. At y = 0.5 the factor is (0.72
    // + 0.225) * 0.62 = 0.5859 times the piece's own s.
    const double wide = luxury_spec("furn_armchair").s * (0.72 + 0.45 * page->plan()[1].y) * 0.62;
    EXPECT_NEAR(narrow[1].second - narrow[1].first, wide, 1e-6);
    stage.set_size({2048, 1280});
    frames();
    for (const int piece : {0, 1}) {
        EXPECT_NEAR(shares(piece).first, narrow[static_cast<size_t>(piece)].first, 1e-6);
        EXPECT_NEAR(shares(piece).second, narrow[static_cast<size_t>(piece)].second, 1e-6);
    }
}

TEST_F(CollectionTest, an_empty_room_leads_to_the_whole_shop) {
    show<CollectionRoom>("watches");
    press("Go shopping");
    // Homes are on offer too, so the shop was not narrowed down to watches.
    EXPECT_TRUE(says("HOMES"));
}

TEST_F(CollectionTest, the_wheel_runs_through_stored_furniture) {
    buy_luxury(game, "penthouse");
    buy("Furniture", 30);
    auto* page = show<MansionScreen>("penthouse");
    press("Add furniture  (30 in storage)");
    ScrollArea* strip = all_of<ScrollArea>(*page).at(0);
    for (int notch = 0; notch < 60; ++notch)
        stage.handle(PointerEvent{.kind = PointerEvent::Wheel, .position = strip->global_rect().centre(), .wheel = -1});
    frames();
    // Without this check a strip with nothing to scroll would pass the next line as 0 == 0.
    EXPECT_GT(strip->farthest(), 1000);
    EXPECT_EQ(strip->offset(), strip->farthest());
}

TEST_F(CollectionTest, a_new_piece_is_asked_where_it_shall_stand) {
    for (const char* id : {"beachhouse", "penthouse", "furn_piano"}) buy_luxury(game, id);
    shell.push_screen(make_home_pick(shell, "furn_piano"));
    frames();
    // Two homes offer the same button; the last one belongs to the penthouse.
    ASSERT_TRUE(press_last("Place it here"));
    EXPECT_TRUE(says("Inside City Penthouse"));
    // The button shows that the piece has been placed and is selected. Going back must then leave
    // it in the home, with nothing in storage.
    EXPECT_TRUE(button("Put it away"));
    press("‹ Back");
    EXPECT_TRUE(furniture_unplaced(game).empty());
}

TEST_F(CollectionTest, a_dealers_cars_are_looked_at_and_moved) {
    Unit& dealer = add_unit("dealer");
    // The page and the later checks go by id, because the units are cleared further down and the
    // reference ends with them.
    const int id = dealer.id;
    dealer.slots.at(0).product.set(game.products, "exotic");
    auto* page = show<ShowroomScreen>(id);
    EXPECT_TRUE(says("Exotic on the floor"));
    ASSERT_EQ(page->stock().size(), 4u);
    const auto centre = [&](int spot) {
        const PieceArt car("cars_iso", page->stock()[static_cast<size_t>(spot)]);
        return page->_floor->_spot_rect(spot, car).centre() + page->_floor->global_rect().position();
    };
    tap(centre(2));
    EXPECT_EQ(page->sel, 2);
    EXPECT_TRUE(says("On the floor at"));
    // Far beyond the edge, so the stored x stops at its limit of 0.9, while the car looked at
    // stays number 2.
    drag(centre(3), {5000, 0});
    EXPECT_EQ(page->sel, 2) << "a drag is no look";
    EXPECT_DOUBLE_EQ(showroom_spot(game, id, 3).x, 0.9);
    // The page outlives its showroom here and must say so when it is refreshed.
    game.player().units.clear();
    page->refresh();
    frames();
    EXPECT_TRUE(says("This showroom is not yours any more."));
}

TEST_F(CollectionTest, a_second_finger_pulls_nothing_away_from_the_first) {
    // The first finger holds the piece while a second one presses and moves beside it, which must
    // change nothing. The piece then follows the first finger to the left and stays put when both
    // are lifted, the second finger first. place is a function because the value has to be read
    // anew after each step.
    const auto pull = [&](Vec2 piece, const std::function<double()>& place) {
        const double before = place();
        touch(PointerEvent::Press, piece);
        touch(PointerEvent::Press, piece + Vec2{150, 0}, 1);
        touch(PointerEvent::Move, piece + Vec2{170, 0}, 1);
        EXPECT_DOUBLE_EQ(place(), before);
        touch(PointerEvent::Move, piece + Vec2{-50, 0});
        const double moved = place();
        EXPECT_LT(moved, before);
        touch(PointerEvent::Release, piece + Vec2{170, 0}, 1);
        touch(PointerEvent::Release, piece + Vec2{-50, 0});
        EXPECT_DOUBLE_EQ(place(), moved);
    };
    for (const char* id : {"penthouse", "furn_piano"}) buy_luxury(game, id);
    place_furniture(game, "penthouse", "furn_piano");
    auto* home = show<MansionScreen>("penthouse");
    frames(60); // whoever drags has seen the page
    pull(home->_room->placed(home->plan()[0]).area.centre() + home->_room->global_rect().position(),
         [&] { return home->plan()[0].x; });

    const int dealer = add_unit("dealer").id;
    get_unit(game, dealer)->slots.at(0).product.set(game.products, "exotic");
    auto* hall = show<ShowroomScreen>(dealer);
    frames(60);
    const PieceArt car("cars_iso", hall->stock().at(3));
    pull(hall->_floor->_spot_rect(3, car).centre() + hall->_floor->global_rect().position(),
         [&] { return showroom_spot(game, dealer, 3).x; });
}

TEST_F(CollectionTest, a_dealers_car_stays_on_the_page_in_every_window) {
    const int id = add_unit("dealer").id;
    get_unit(game, id)->slots.at(0).product.set(game.products, "exotic");
    stage.set_size({720, 1000});
    auto* page = show<ShowroomScreen>(id);
    const PieceArt car("cars_iso", page->stock().at(3));
    // The painted car without the empty margin of its picture, in page coordinates. It is worked
    // out anew at each call, because the drags move it.
    const auto body = [&] { return car.body(page->_floor->_spot_rect(3, car)).moved(page->_floor->rect().position()); };
    drag(body().centre() + page->global_rect().position(), {0, -5000});
    EXPECT_NEAR(body().y, 0, 0.5);
    // The stored y has to match where the car stopped and not the 5000 the finger travelled;
    // otherwise the short drag back would first have to use up the excess.
    const double kept = showroom_spot(game, id, 3).y;
    drag(body().centre() + page->global_rect().position(), {0, 20});
    EXPECT_GT(showroom_spot(game, id, 3).y, kept) << "it follows the hand at once from where it stopped";
    set_showroom_spot(game, id, 3, 0.5, 0); // from another window, whose page shows more of the floor
    EXPECT_NEAR(body().y, 0, 0.5);
    drag(body().centre() + page->global_rect().position(), {0, 5000});
    // What is stored and what is shown part ways here: 0.94 is kept, while this low window draws
    // the car higher, clear of the caption.
    EXPECT_DOUBLE_EQ(showroom_spot(game, id, 3).y, 0.94) << "a larger window shows it there";
    EXPECT_LE(body().bottom(), page->open_beside().bottom() + 0.5) << "under the caption nobody could take it";
}

TEST_F(CollectionTest, no_seam_shows_between_the_halls_of_a_showroom) {
    const int id = add_unit("dealer").id;
    for (const Vec2 window : {Vec2{1366, 768}, {1600, 900}, {1920, 1080}, {1921, 1061}, {2560, 1440}, {3440, 1440}}) {
        // The stage is 1280 high in each case and the picture is scaled to the window: 1366 by 768
        // gives a scale of 0.6 and a stage about 2276.7 wide. Such fractions put the joint between
        // two halls off the pixel grid.
        const double scale = window.y / 1280;
        stage.set_size(window / scale);
        show<ShowroomScreen>(id);
        const Image seen = picture_of(stage, scale);
        // One row across the middle is enough, as a gap between halls would let the background
        // colour through there.
        EXPECT_EQ(std::ranges::count(seen.row(seen.height() / 2), Pixel(Ui::BG)), 0) << window.x << " by " << window.y;
    }
}

TEST_F(CollectionTest, a_press_on_a_cars_paint_takes_that_car) {
    const int id = add_unit("dealer").id;
    get_unit(game, id)->slots.at(0).product.set(game.products, "exotic");
    get_unit(game, id)->slots.at(1).product.set(game.products, "car_luxury");
    auto* page = show<ShowroomScreen>(id);
    const std::vector<std::string_view> cars = page->stock();
    ASSERT_EQ(cars.size(), 8u);
    std::vector<Image> paint;
    std::vector<Rect> areas;
    for (size_t spot = 0; spot < cars.size(); ++spot) {
        paint.push_back(*decode_image(*read_packaged(fill("cars_iso/%s.webp", cars[spot]))));
        areas.push_back(page->_floor->_spot_rect(static_cast<int>(spot), PieceArt("cars_iso", cars[spot])));
    }
    // Finds the car seen at a point, from the last spot to the first, because later cars cover
    // earlier ones. The point is scaled to the picture's pixels: 50 into an area 200 wide is pixel
    // 100 of a picture 400 wide. Pixels with an alpha of 128 or less count as see-through, and -1
    // means that no car is there.
    const auto shown_at = [&](Vec2 point) {
        int spot = static_cast<int>(cars.size()) - 1;
        for (; spot >= 0; --spot) {
            const Rect& area = areas[static_cast<size_t>(spot)];
            const Image& car = paint[static_cast<size_t>(spot)];
            if (area.contains(point) && car.at(static_cast<int>((point.x - area.x) / area.w * car.width()),
                                               static_cast<int>((point.y - area.y) / area.h * car.height()))
                                                .a > 128)
                break;
        }
        return spot;
    };
    int pressed = 0, wrong = 0;
    // A grid of 18 rows by 20 columns; points without paint are skipped.
    for (double y = 400; y < 1000; y += 35)
        for (double x = 20; x < 700; x += 35) {
            const int spot = shown_at({x, y});
            if (spot < 0) continue;
            stage.frame(1);
            for (const auto kind : {PointerEvent::Press, PointerEvent::Release})
                touch(kind, page->_floor->global_rect().position() + Vec2{x, y});
            ++pressed;
            wrong += page->sel != spot;
        }
    // Makes sure that the grid really met cars, since no presses would also mean no wrong ones.
    EXPECT_GT(pressed, 50);
    EXPECT_EQ(wrong, 0) << "of " << pressed;
}

TEST_F(CollectionTest, nothing_new_hides_behind_a_neighbour_or_a_card_in_any_window) {
    const int dealer = add_unit("dealer").id;
    get_unit(game, dealer)->slots.at(0).product.set(game.products, "exotic");
    get_unit(game, dealer)->slots.at(1).product.set(game.products, "car_luxury");
    buy("Sea & Air", 12);
    for (const Vec2 window : {Vec2{720, 1280}, Vec2{720, 1560}, Vec2{1153, 1280}, Vec2{2048, 1280}}) {
        stage.set_size(window);
        auto* hall = show<ShowroomScreen>(dealer);
        ASSERT_EQ(hall->stock().size(), 8u);
        for (int spot = 0; spot < 8; ++spot) {
            const PieceArt car("cars_iso", hall->stock()[static_cast<size_t>(spot)]);
            const Rect area = hall->_floor->_spot_rect(spot, car).moved(hall->_floor->rect().position());
            EXPECT_GT(area.y, 0) << window.x;
            // In a narrow window the cars must stay clear of the bottom 125 units; in a wide one
            // the caption is at the left and they must start to the right of it.
            if (window.x < Screen::TWO_COLUMNS)
                EXPECT_LT(area.bottom(), hall->height() - 125) << window.x << " by " << window.y;
            else
                EXPECT_GT(area.x, 574) << "beside the caption";
        }
        shell.pop_screen();

        // Drops the poses from the previous window, so the dock sets its boats out afresh for this
        // one.
        game.car_pose.clear();
        auto* dock = show<CollectionRoom>("dock");
        const std::vector<std::string>& boats = dock->floor_view->ids;
        ASSERT_GT(boats.size(), 3u);
        for (size_t i = 0; i + 1 < boats.size(); ++i) {
            const Rect area = dock->floor_view->rect_of(boats[i]);
            const Rect next = dock->floor_view->rect_of(boats[i + 1]);
            // A boat may overlap the next one if the next reaches further down. Otherwise at most
            // 5 percent of its width may do so: a boat from 100 to 300 needs its neighbour to
            // start at 290 or later.
            EXPECT_TRUE(area.bottom() < next.bottom() || area.right() - 0.05 * area.w <= next.x)
                << boats[i] << " at " << window.x;
        }
        shell.pop_screen();
    }
}

TEST_F(CollectionTest, a_wide_window_shows_a_case_beside_the_cards_and_as_high_as_itself) {
    stage.set_size({2276, 1280});
    buy("Watches", 30);
    const RoomCase& watches = *show<CollectionRoom>("watches")->case_view;
    double cards = 0;
    for (const Panel* card : all_of<Panel>(*shell.content)) cards = std::max(cards, card->global_rect().right());
    // Starts inside out, so the first hit sets both ends. Without a hit the span stays negative
    // and the check at the end fails.
    Span seen{watches.height(), 0};
    for (double y = 0; y < watches.height(); y += 10)
        for (double x = 0; x < watches.width(); x += 10) {
            if (watches.slot_at({x, y}) < 0) continue;
            EXPECT_GT(watches.global_rect().x + x, cards) << "a watch beneath a card";
            seen = {std::min(seen.from, y), std::max(seen.to, y)};
        }
    EXPECT_GT(seen.to - seen.from, 0.6 * watches.height());
}

// Tries 3 views, 6 grids, 4 zooms and 4 directions. A zoom of 0.0 stands for fitting the map to
// the view instead of setting a zoom.
TEST(GarageMap, its_room_covers_the_view_at_every_zoom_and_pan) {
    const Picture room = IconView::art_for("map", "garage_bg");
    ASSERT_TRUE(room);
    for (const Vec2 view : {Vec2{1080, 1400}, Vec2{720, 1000}, Vec2{640, 880}})
        for (const auto& [cols, rows] : {std::pair{1, 1}, {2, 1}, {3, 1}, {4, 3}, {5, 4}, {6, 4}})
            for (const double zoom : {0.0, 0.85, 1.0, 2.4})
                for (const Vec2 way : {Vec2{1, 1}, {-1, 1}, {1, -1}, {-1, -1}}) {
                    GarageMap map;
                    map.set_size(view.x, view.y);
                    map.cols = cols;
                    map.rows = rows;
                    zoom > 0 ? map.set_zoom(zoom) : map.fit();
                    EXPECT_GE(map.zoom, map._min_zoom() - 1e-4);
                    // A single tile is exempt: its fitting zoom may lie below the smallest zoom
                    // allowed.
                    EXPECT_TRUE(cols + rows == 2 || map._min_zoom() <= map._fit_zoom() + 1e-4)
                        << cols << " by " << rows;
                    // Pushes the camera far outside, so that _clamp_cam alone decides where it
                    // ends up.
                    map.cam = way * 99'999;
                    map._clamp_cam();
                    const Vec2 drawn = map._room_px(room);
                    // The room is centred in the view and then shifted by the camera. If it is
                    // drawn 1000 wide in a view of 720, its corner is at -140 and the camera may
                    // move by 140 either way before an edge shows; half a unit is allowed for
                    // rounding.
                    const Vec2 corner = (view - drawn) / 2 + map.cam;
                    EXPECT_LE(corner.x, 0.5);
                    EXPECT_LE(corner.y, 0.5);
                    EXPECT_GE(corner.x + drawn.x, view.x - 0.5);
                    EXPECT_GE(corner.y + drawn.y, view.y - 0.5);
                }
}

} // namespace
} // namespace quorvane
