// Does a boat or an aircraft of the collection land where the finger lets go of it, and stay there?
#include "scene/program.h"
#include "shell/main_scene.h"
#include "simulation/run/new_game.h"
#include "simulation/saves/load.h"
#include "simulation/saves/save.h"
#include "tools/probes/pages.h"
#include "tools/probes/probes.h"
#include "ui/collection/collection_room.h"

#include <array>
#include <cmath>

namespace quorvane {

namespace {

constexpr double TOLERANCE = 2.5; // pixels

// A room and exactly six pieces to put in it. move_about drags the first piece on the floor and
// taps the second, so a room needs at least two.
struct Room {
    std::string_view id;
    std::array<std::string_view, 6> pieces;
};
constexpr std::array<Room, 2> ROOMS_TRIED = {{
    {"dock", {"sea_jet_blue", "sea_wake", "sea_bowrider", "sea_rib", "sea_dayboat", "sea_runabout_red"}},
    {"hangar", {"air_glider", "air_single", "air_twin", "air_heli_light", "air_turboprop", "air_jet_mid"}},
}};

std::string point_text(Vec2 point) { return fill("%.0f,%.0f", point.x, point.y); }
std::string pose_text(const Pose* pose) { return pose ? fill("%.3f,%.3f", pose->x, pose->y) : "nothing"; }

PointerEvent touch(PointerEvent::Kind kind, Vec2 position) {
    return {.kind = kind, .touch = true, .position = position};
}
// The press goes straight to the floor, in the floor's own coordinates. Moves and the release go
// through in_window.
void press(FreeFloor& floor, Vec2 at) {
    PointerEvent event = touch(PointerEvent::Press, at);
    floor.pointer(event);
}
// Takes a point on the floor and adds the floor's place in the window, as window_pointer is given
// window coordinates: with the floor at 0,120 the point 37,23 becomes 37,143.
void in_window(FreeFloor& floor, PointerEvent::Kind kind, Vec2 at) {
    PointerEvent event = touch(kind, floor.global_rect().position() + at);
    floor.window_pointer(event);
}
// Press, six even moves, release. On a way of 37,23 the third move stands at 18.5,11.5 from the
// start. All of it is sent without waiting for a frame, so callers must wait before they look at
// the result.
void drag(FreeFloor& floor, Vec2 from, Vec2 to) {
    constexpr int STEPS = 6;
    press(floor, from);
    for (int step = 1; step <= STEPS; ++step)
        in_window(floor, PointerEvent::Move, from + (to - from) * (double(step) / STEPS));
    in_window(floor, PointerEvent::Release, to);
}

// Takes each room through the same course: fill it, drag a piece twice, tap another, save and
// load. Failures are gathered rather than ending the run, so one report names them all and the
// exit code follows from whether there are any.
class Dragging {
  public:
    explicit Dragging(Main& shell) : shell_(shell), game_(shell.game) {}

    Task<> run() {
        new_game(game_, 909);
        game_.configured = true;
        co_await frames(8);
        for (const Room& room : ROOMS_TRIED) co_await check(room);
        if (failures_.empty())
            say("=== DRAG OK (free placement, tap intact, survived a save) ===");
        else
            say("=== DRAG FAIL (%d) ===", failures_.size());
        for (const std::string& failure : failures_) say("  - %s", failure);
        quit(failures_.empty() ? 0 : 1);
    }

  private:
    // Puts the current room in front, so room_ must be set before the first call. The inner text
    // is filled first and handed on as a value, so a percent sign in it is not read as a pattern.
    template <class... Values> void fail(std::string_view pattern, const Values&... values) {
        failures_.push_back(quorvane::fill("%s: %s", room_, quorvane::fill(pattern, values...)));
    }
    // Points into the game's own table, so it must not be kept across a load or a clear.
    const Pose* pose_of(const std::string& piece) const {
        const auto pose = game_.car_pose.find(piece);
        return pose == game_.car_pose.end() ? nullptr : &pose->second;
    }

    Task<> check(const Room& room) {
        room_ = room.id;
        // Removes the pieces and positions of the room before, so that the drag starts without any
        // stored pose.
        game_.luxuries.clear();
        game_.car_pose.clear();
        for (const std::string_view piece : room.pieces)
            if (!buy_piece(game_, piece)) fail("no such item: %s", piece);
        co_await frames(8);
        auto* page = make<CollectionRoom>(shell_, room.id);
        shell_.push_screen(page);
        co_await frames(8);
        FreeFloor* floor = page->floor_view;
        if (!floor) fail("room has no free floor -- still a lattice?");
        std::string moved = floor ? floor->ids.front() : "";
        if (floor && floor->rect_of(moved).w <= 0) {
            fail("%s draws nothing", moved);
            // The empty name skips the drag and the save, but the screen is still popped on the
            // way out.
            moved.clear();
        }
        if (!moved.empty()) co_await move_about(*floor, moved);
        // A copy, because loading replaces the table that pose_of points into. Without a stored
        // pose it takes -2,-2 as a mark, and the comparison after the load can then report the
        // loss.
        const Pose before = pose_of(moved) ? *pose_of(moved) : Pose{-2, -2};
        // The floor belongs to this page and is not used after this.
        shell_.pop_screen();
        co_await frames(8);
        if (moved.empty()) co_return;

        save_game(game_);
        load_game(game_);
        co_await frames(8);
        const Pose* after = pose_of(moved);
        // The limit of 0.001 is in the pose's own units, not in pixels like TOLERANCE.
        if (!after || std::abs(after->x - before.x) > 0.001 || std::abs(after->y - before.y) > 0.001)
            fail("the position did not survive a save: %s -> %s", pose_text(&before), pose_text(after));
        say("%s: pose %s survived save as %s", room_, pose_text(&before), pose_text(after));
    }

    // By how many pixels the piece misses the place where it was dropped.
    Task<double> move_by(FreeFloor& floor, std::string_view piece, Vec2 way) {
        // Grabs the piece at its centre, so the centre should land exactly where the finger lets
        // go. Asked for 137,123 and landed at 138,125, it is off by 2.2 pixels, which is within
        // TOLERANCE.
        const Vec2 from = floor.rect_of(piece).centre();
        const Vec2 asked = from + way;
        drag(floor, from, asked);
        co_await frames(8);
        const Vec2 landed = floor.rect_of(piece).centre();
        const double off = std::hypot(landed.x - asked.x, landed.y - asked.y);
        say("%s: %s grabbed at %s -> asked %s, landed %s (off by %.1fpx)", room_, piece, point_text(from),
            point_text(asked), point_text(landed), off);
        co_return off;
    }

    Task<> move_about(FreeFloor& floor, std::string_view piece) {
        constexpr Vec2 FIRST_WAY{37, 23};
        constexpr Vec2 SECOND_WAY{-19, 31};
        const double first = co_await move_by(floor, piece, FIRST_WAY);
        if (first > TOLERANCE)
            fail("%s landed %.1fpx from where it was dropped -- that is a snap, not free placement", piece, first);
        // Starts from where the first move ended, in another direction, so a piece that moves
        // freely just once is found out too.
        const double second = co_await move_by(floor, piece, SECOND_WAY);
        if (second > TOLERANCE) fail("second move off by %.1fpx", second);

        std::string opened;
        const Connection tapped = floor.item_tapped.connect([&opened](const std::string& id) { opened = id; });
        // Another piece than the one that was dragged, which is the first on the floor. Press and
        // release fall on the same point with no move between, so this must count as a tap and not
        // as a drag.
        const std::string other = floor.ids[1];
        const Vec2 at = floor.rect_of(other).centre();
        press(floor, at);
        in_window(floor, PointerEvent::Release, at);
        co_await frames(8);
        if (opened != other) fail("a tap no longer opens an item (got '%s')", opened);
    }

    Main& shell_;
    Game& game_;
    std::string room_;
    std::vector<std::string> failures_;
};

Task<> probe(Main& shell) {
    // Lives in this task for as long as run waits for frames, which keeps its room and its
    // failures alive until the report.
    Dragging dragging(shell);
    co_await dragging.run();
}

} // namespace

void DragProbe::run(Main& shell) { stage().start(probe(shell)); }

} // namespace quorvane
