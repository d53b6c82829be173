// The program, its machine and its window, as far as they can be seen without a display.
#include "../own_folder.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "scene/device.h"
#include "scene/program.h"
#include "scene/scene.h"
#include "scene/sound.h"
#include "scene/watchdog.h"
#include "scene/window.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdlib>
#include <fstream>
#include <memory>
#include <thread>

#include <SDL.h>
#include <fcntl.h>
#include <pwd.h>
#include <sys/stat.h>
#include <unistd.h>

using namespace quorvane;

// Checks the program's arguments, streams and folders, its watchdog, the window's events and
// timing, the file dialog and the sound players. Input takes the real path: a test pushes SDL
// events into the queue, and the window's pump turns them into the program's own events for a
// callback or a stage. What would end or upset the process, such as closed streams or a blocking
// sound device, runs in a child judged by its exit code and error output. Arguments, PATH and
// SDL's audio settings belong to the whole process, so the order of steps matters.
TEST(Program, keeps_its_own_options_from_the_user_arguments) {
    const OwnFolder own;
    const Path folder = own.path / "data";
    std::string words[] = {"quorvane", "--smoke", "--data=" + path_text(folder), "--offscreen", "--play=3"};
    char* values[5];
    for (int i = 0; i < 5; ++i) values[i] = words[i].data();
    take_arguments(5, values);
    EXPECT_EQ(user_arguments(), (std::vector<std::string>{"--smoke", "--play=3"}));
    EXPECT_TRUE(has_argument("--smoke"));
    EXPECT_FALSE(has_argument("--play"));
    EXPECT_TRUE(launch_options().offscreen);
    EXPECT_FALSE(launch_options().headless);
    EXPECT_EQ(data_folder(), folder);
}

TEST(Program, never_plays_in_the_players_saves_where_another_folder_was_asked_for) {
    const OwnFolder own;
    const std::string folder = path_text(own.path / "data");
    const Path before = data_folder();
    struct Case {
        std::vector<std::string> words;
        std::optional<int> code;
        std::vector<std::string> arguments;
    };
    // No code means that the program goes on, 2 that it refuses and 0 that it has shown its help.
    // --database begins like --data but is passed on, while --data followed by another option has
    // no folder; with --help after it, the help wins over the complaint.
    const Case cases[] = {{{"--smoke", "--data", folder, "--play"}, {}, {"--smoke", "--play"}},
                          {{"--data=" + folder, "--database"}, {}, {"--database"}},
                          {{"--data"}, 2, {}},
                          {{"--data", ""}, 2, {}},
                          {{"--data="}, 2, {}},
                          {{"--data", "--headless"}, 2, {}},
                          {{"--data", "--help"}, 0, {}}};
    // Taken by copy because the arguments are handed over as writable pointers, which the constant
    // table cannot give.
    for (Case c : cases) {
        std::vector<char*> values{c.words[0].data()}; // the program's own name
        for (std::string& word : c.words) values.push_back(word.data());
        // An earlier case may have moved the data folder; without this a refused one could not be
        // seen to leave it alone.
        set_data_folder(before);
        LogCapture log;
        testing::internal::CaptureStdout();
        const auto code = take_arguments(int(values.size()), values.data());
        const std::string told = testing::internal::GetCapturedStdout();
        const std::string name = quorvane::fill("%s %s", c.words[0], c.words.back());
        EXPECT_EQ(code, c.code) << name;
        EXPECT_EQ(path_text(data_folder()), c.code ? path_text(before) : folder) << name;
        EXPECT_EQ(std::ranges::count(told, '\n'), code == 0 ? 3 : 0) << name;
        EXPECT_EQ(log.contains("--data needs a folder"), code == 2) << name;
        // The user arguments are looked at only where the program goes on, for after a refusal
        // they may still be those of an earlier case.
        EXPECT_EQ(code ? std::vector<std::string>() : user_arguments(), c.arguments) << name;
    }
}

// A system call that opens a file gets the lowest free number. If streams 0 to 2 are filled again,
// the next file opened gets a number above 2; if one were left free, a save file could become the
// error stream. The empty writes fail on a closed stream or one opened for reading alone, so they
// check that 1 and 2 can be written to.
TEST(Program, what_it_opens_never_takes_the_place_of_a_closed_stream) {
    for (const std::vector<int>& closed : std::vector<std::vector<int>>{{0}, {1}, {2}, {0, 1, 2}})
        EXPECT_EXIT(
            {
                for (const int stream : closed) close(stream);
                fill_closed_streams();
                const bool apart = open("/", O_RDONLY) > 2;
                const bool written = write(1, "", 0) == 0 && write(2, "", 0) == 0;
                std::_Exit(apart && written ? 0 : 1);
            },
            testing::ExitedWithCode(0), "")
            << closed.front() << " of " << closed.size();
}

// The folder is printed through the error log because an exit test compares only the error output.
// It must begin with the home from the system's user database, the one source left without HOME.
// Removing it without its contents fails on a folder that is not empty, which is how existing
// saves survive.
TEST(Program, finds_the_players_saves_without_being_told_of_a_home) {
    EXPECT_EXIT( // in a process of its own, whose surroundings may change
        {
            unsetenv("HOME");
            unsetenv("XDG_DATA_HOME");
            char name[] = "quorvane";
            char* values[] = {name};
            take_arguments(1, values);
            log_error(path_text(data_folder()));
            std::error_code error;
            std::filesystem::remove(data_folder(), error); // unless somebody plays here
            std::_Exit(0);                                 // without the other tests' ends
        },
        testing::ExitedWithCode(0), std::string("ERROR: ") + getpwuid(getuid())->pw_dir + "/.*Quorvane");
}

TEST(Program, finds_packaged_files) {
    EXPECT_TRUE(has_packaged("fonts/Inter-Variable.ttf"));
    EXPECT_FALSE(has_packaged("fonts/missing.ttf"));
    EXPECT_EQ(read_packaged("fonts/Inter-Variable.ttf", 64)->size(), 64u);
    EXPECT_FALSE(read_packaged("fonts")) << "a folder is no file";
}

// The loop never gives control back, so the end must come from outside it. The volatile flag keeps
// the compiler from reasoning the loop away. The pattern also fixes the order: first the message,
// then the tidying, with other lines allowed between.
TEST(Program, is_ended_by_the_watchdog_also_while_it_computes) {
    EXPECT_EXIT(
        {
            arm_watchdog(0.02, "the harness hangs", [] { log_error("and is tidied up"); });
            for (const volatile bool hangs = true; hangs;) {
            }
        },
        testing::ExitedWithCode(2), "the harness hangs(.|\n)*tidied up");
}

TEST(Window, fits_its_canvas_into_any_size) {
    struct Case {
        int width, height;
        double scale, canvas_width, canvas_height;
    };
    // The scale is the smaller of width / 720 and height / 1280. For 1000 × 640 these are about
    // 1.39 and 0.5, so the canvas is 1000 / 0.5 = 2000 by 640 / 0.5 = 1280 units and never falls
    // below 720 × 1280.
    const Case cases[] = {{720, 1280, 1, 720, 1280},    {1153, 1280, 1, 1153, 1280}, {2048, 1280, 1, 2048, 1280},
                          {720, 3000, 1, 720, 3000},    {360, 640, 0.5, 720, 1280},  {1080, 2340, 1.5, 720, 1560},
                          {1000, 640, 0.5, 2000, 1280}, {600, 640, 0.5, 1200, 1280}};
    Window window({.display = Display::Offscreen});
    int notices = 0;
    window.resized.connect_forever([&] { ++notices; });
    for (const Case& c : cases) {
        window.set_size(c.width, c.height);
        window.pump([](const InputEvent&) {});
        EXPECT_DOUBLE_EQ(window.scale(), c.scale) << c.width << " × " << c.height;
        EXPECT_DOUBLE_EQ(window.size().x, c.canvas_width);
        EXPECT_DOUBLE_EQ(window.size().y, c.canvas_height);
    }
    // Eight sizes are set, but the first is the one the window already has.
    EXPECT_EQ(notices, 7) << "the first size was there from the start";
}

TEST(Window, takes_pictures_off_screen_and_none_when_headless) {
    const auto draw = [](Canvas& canvas) { canvas.fill({0, 0, 100, 100}, Colour("#2563eb")); };
    {
        Window window({.display = Display::Offscreen});
        const auto picture = window.capture(draw);
        ASSERT_TRUE(picture);
        EXPECT_EQ(picture->width(), 720);
        EXPECT_EQ(picture->at(99, 99), Pixel(Colour("#2563eb")));
        // The fill covers 0 to 99, so x = 100 must keep the black of an empty picture.
        EXPECT_EQ(picture->at(100, 99), Pixel(0, 0, 0));
    }
    Window headless({.display = Display::Headless});
    EXPECT_FALSE(headless.can_capture());
    EXPECT_FALSE(headless.capture(draw));
}

TEST(Window, counts_at_least_a_sixtieth_for_each_frame_without_pacing) {
    Window window({.display = Display::Offscreen, .developer = true});
    const auto start = std::chrono::steady_clock::now();
    double sum = 0;
    for (int i = 0; i < 600; ++i) sum += window.next_frame();
    // At least 600 / 60 = 10 seconds are counted, with a little room for rounding, though the loop
    // itself must end in less than 5.
    EXPECT_GE(sum, 9.999);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5));
}

TEST(Window, tells_what_the_player_does_in_canvas_units) {
    Window window({.display = Display::Offscreen});
    window.set_size(1440, 2560);
    // The new size counts once it has been pumped: 1440 × 2560 gives a scale of 2 and a canvas of
    // 720 × 1280.
    window.pump([](const InputEvent&) {});
    const auto push = [](auto change) {
        SDL_Event event{};
        change(event);
        SDL_PushEvent(&event);
    };
    // SDL gives a finger's place as a fraction of the window, but the mouse's in window units. So
    // 0.5 and 0.25 become 360 and 320 on the canvas, while the mouse at 100, 300 is halved to 50,
    // 150.
    const auto finger = [&](Uint32 type, SDL_FingerID id, float x, float y) {
        push([&](SDL_Event& e) {
            e.type = type;
            e.tfinger.fingerId = id;
            e.tfinger.x = x;
            e.tfinger.y = y;
        });
    };
    push([](SDL_Event& e) {
        e.type = SDL_MOUSEBUTTONDOWN;
        e.button.button = SDL_BUTTON_LEFT;
        e.button.x = 100;
        e.button.y = 300;
    });
    finger(SDL_FINGERDOWN, 77, 0.5f, 0.25f);
    finger(SDL_FINGERDOWN, 42, 1, 1);
    finger(SDL_FINGERUP, 77, 0.5f, 0.25f);
    finger(SDL_FINGERMOTION, 42, 0, 1);
    finger(SDL_FINGERDOWN, 99, 0, 0);
    std::vector<PointerEvent> told;
    // std::get throws if something other than a pointer event is told, which fails the test.
    window.pump([&](const InputEvent& event) { told.push_back(std::get<PointerEvent>(event)); });
    ASSERT_EQ(told.size(), 6u);
    EXPECT_EQ(told[0].position, (Vec2{50, 150}));
    EXPECT_EQ(told[0].button, PointerEvent::Left);
    EXPECT_EQ(told[1].position, (Vec2{360, 320}));
    // Fingers get the lowest free number in place of SDL's own: 77 becomes 0 and 42 becomes 1.
    // Once 77 is lifted, 99 takes over 0 while 42 keeps 1. The first entry stands for the mouse
    // and is not compared.
    const int fingers[] = {0, 0, 1, 0, 1, 0};
    for (size_t i = 1; i < 6; ++i) EXPECT_EQ(told[i].finger, fingers[i]) << i;
}

TEST(Window, fingers_that_the_desktop_took_away_press_nothing_when_the_next_one_comes) {
    for (const int taken : {1, 2, 3}) { // some desktops keep the last to themselves
        Window window({.display = Display::Offscreen});
        Stage stage(window.size());
        int bought = 0, others = 0, pinched = 0;
        auto* column = stage.root().add<Column>(0);
        column->add<Button>("Buy", [&] { ++bought; })->set_min_height(200);
        column->add<Button>("Other", [&] { ++others; })->set_min_height(200);
        column->add<Drawing>([](Canvas&, Vec2) {}, [&](PointerEvent&) { ++pinched; })->tall();
        stage.layout();
        // Takes y in canvas units: 100 is meant for Buy, 300 for Other and 900 for the drawing
        // below them.
        const auto finger = [&](Uint32 type, SDL_FingerID id, double y, float pressure) {
            SDL_Event event{};
            event.type = type;
            event.tfinger.fingerId = id;
            event.tfinger.x = 0.5f;
            event.tfinger.y = float(y / window.size().y);
            event.tfinger.pressure = pressure;
            SDL_PushEvent(&event);
        };
        const auto frame = [&] {
            window.pump([&](const InputEvent& event) { stage.handle(event); });
            stage.frame(1);
        };
        // A whole tap comes first, lifted with a pressure of 0. Its count is then wiped, so that
        // only the taps that follow the lost fingers are judged.
        finger(SDL_FINGERDOWN, 0, 300, 1);
        finger(SDL_FINGERUP, 0, 300, 0);
        frame();
        others = 0;
        // One finger goes down on Buy and the remaining ones on the drawing, and no lift follows:
        // this is how it looks when the desktop takes them.
        finger(SDL_FINGERDOWN, 0, 100, 1);
        for (int id = 1; id < taken; ++id) finger(SDL_FINGERDOWN, id, 900, 1);
        frame();
        // The fingers have just touched the drawing; from here on it must hear nothing more of
        // them.
        pinched = 0;
        for (int tap = 1; tap <= 2; ++tap) {
            if (tap == 1) {
                // The late lift still carries a pressure of 1, unlike the true lifts here with 0,
                // and the same finger number is pressed again right after it. Taken for a real
                // lift, it would press Buy.
                finger(SDL_FINGERUP, 0, 100, 1); // only now, and only this one
                SDL_Delay(5);                    // as on a busy machine
            }
            finger(SDL_FINGERDOWN, 0, 300, 1);
            frame();
            finger(SDL_FINGERUP, 0, 300, 0);
            frame();
            EXPECT_EQ(bought, 0) << taken;
            EXPECT_EQ(others, tap) << taken;
        }
        EXPECT_EQ(pinched, 0) << taken;

        // Two quick taps beside a resting finger, while a frame takes long
        finger(SDL_FINGERDOWN, 0, 300, 1);
        // This finger lies on Other as well, and the events up to its lift reach the window in a
        // single pump. A tap must be neither merged with the next nor lost because another finger
        // is down.
        finger(SDL_FINGERDOWN, 1, 350, 1);
        finger(SDL_FINGERUP, 0, 300, 0);
        finger(SDL_FINGERDOWN, 0, 300, 1);
        finger(SDL_FINGERUP, 0, 300, 0);
        finger(SDL_FINGERUP, 1, 350, 0);
        frame();
        // Two taps from the loop and the two quick ones; lifting the resting finger adds none.
        EXPECT_EQ(others, 4) << taken;
    }
}

TEST(Window, two_taps_within_a_slow_frame_both_count) {
    Window window({.display = Display::Offscreen});
    // The four events share one finger number and arrive in one pump, so the second press must not
    // be taken for a continuation of the first.
    for (const Uint32 type : {SDL_FINGERDOWN, SDL_FINGERUP, SDL_FINGERDOWN, SDL_FINGERUP}) {
        SDL_Event event{};
        event.type = type;
        event.tfinger.pressure = 1; // which SDL 2.32 tells for a lifted finger, too
        SDL_PushEvent(&event);
    }
    int released = 0;
    window.pump([&](const InputEvent& event) {
        if (std::get<PointerEvent>(event).kind == PointerEvent::Release) ++released;
    });
    EXPECT_EQ(released, 2);
}

TEST(Window, a_key_held_down_goes_on_typing_but_closes_one_page) {
    Window window({.display = Display::Offscreen});
    int back = 0;
    const Connection gone_back = app_events().back.connect([&] { ++back; });
    // Three keys with one press and two repeats each make nine events. Backspace is told three
    // times, Escape once, and the signal to go back is given once in all.
    for (const SDL_Keycode key : {SDLK_ESCAPE, SDLK_AC_BACK, SDLK_BACKSPACE})
        for (const int times_before : {0, 1, 2}) {
            SDL_Event event{};
            event.type = SDL_KEYDOWN;
            event.key.keysym.sym = key;
            event.key.repeat = times_before > 0;
            SDL_PushEvent(&event);
        }
    std::vector<Key> told;
    window.pump([&](const InputEvent& event) { told.push_back(std::get<KeyEvent>(event).key); });
    EXPECT_EQ(told, (std::vector{Key::Escape, Key::Backspace, Key::Backspace, Key::Backspace}));
    EXPECT_EQ(back, 1);
}

TEST(Window, is_drawn_again_when_the_system_lost_its_picture_or_moved_the_focus) {
    Window window({.display = Display::Offscreen});
    window.take_lost(); // the first picture
    // Taking the mark also clears it: the mouse entering comes right after the lost focus and must
    // find nothing left to redraw.
    const std::pair<SDL_WindowEventID, bool> cases[] = {
        {SDL_WINDOWEVENT_MOVED, false},       {SDL_WINDOWEVENT_EXPOSED, true},    {SDL_WINDOWEVENT_RESTORED, true},
        {SDL_WINDOWEVENT_FOCUS_GAINED, true}, {SDL_WINDOWEVENT_FOCUS_LOST, true}, {SDL_WINDOWEVENT_ENTER, false}};
    for (const auto& [what, lost] : cases) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = what;
        SDL_PushEvent(&event);
        window.pump([](const InputEvent&) {});
        EXPECT_EQ(window.take_lost(), lost) << "window event " << int(what);
    }
}

TEST(Window, answers_a_pause_at_once) {
    Window window({.display = Display::Offscreen});
    int paused = 0, resumed = 0;
    const Connection one = app_events().paused.connect([&] { ++paused; });
    const Connection two = app_events().resumed.connect([&] { ++resumed; });
    SDL_Event event{};
    event.type = SDL_APP_WILLENTERBACKGROUND;
    SDL_PushEvent(&event);
    // No pump has run yet, so the signal must be sent while the event is being pushed. A system
    // that suspends the program may leave it no further frame in which to react.
    EXPECT_EQ(paused, 1) << "before any frame";
    // Longer than a sixtieth, so that time spent in the background would show in the frame below.
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    event.type = SDL_APP_DIDENTERFOREGROUND;
    SDL_PushEvent(&event);
    window.pump([](const InputEvent&) {});
    EXPECT_EQ(resumed, 1);
    EXPECT_DOUBLE_EQ(window.next_frame(), 1.0 / 60) << "time in the background does not count";
}

TEST(Window, leaves_out_the_time_that_the_machine_slept) {
    Window window({.display = Display::Offscreen});
    std::this_thread::sleep_for(std::chrono::milliseconds(200));
    // The first frame is counted from the making of the window, so the sleep above falls into it.
    EXPECT_GE(window.next_frame(), 0.2) << "a slow frame counts in full";
    std::this_thread::sleep_for(std::chrono::milliseconds(2100));
    // A gap of 2.1 seconds is taken for sleep and replaced by the shortest frame, where 0.2
    // seconds still counted in full. Without this, a game would leap ahead on waking.
    EXPECT_DOUBLE_EQ(window.next_frame(), 1.0 / 60);
}

#ifdef __linux__
TEST(FileDialog, answers_with_a_later_frame) {
    const OwnFolder own;
    const Path& folder = own.path;
    // Puts a script in the place of the dialog program; it must be executable to be found and
    // started.
    const auto pretend = [&](const std::string& script) {
        const Path program = folder / "zenity";
        std::ofstream(program) << "#!/bin/sh\n" << script << "\n";
        std::filesystem::permissions(program, std::filesystem::perms::owner_all);
    };
    const std::string path = std::getenv("PATH");
    // Only this folder is searched, so an installed dialog cannot open. The scripts manage without
    // PATH, as the shell is named in full and echo and exit are built into it.
    setenv("PATH", folder.c_str(), 1);
    struct Case {
        std::string script;
        bool chosen;
        std::vector<std::string> paths;
    };
    // The title comes back as it was given: nothing in it is run.
    const Case cases[] = {{"echo \"/home/me/$2\"", true, {"/home/me/--title=Your photo; $(exit 3)"}},
                          {"echo \"$3\"", true, {"--file-filter=Pictures | *.png *.PNG *.jpg *.JPG"}},
                          {"exit 1", false, {}}};
    for (const Case& c : cases) {
        pretend(c.script);
        ASSERT_TRUE(has_file_dialog());
        std::optional<bool> chosen;
        std::vector<std::string> paths;
        choose_file("Your photo; $(exit 3)", {"Pictures", {"*.png", "*.jpg"}}, [&](bool ok, const auto& found) {
            chosen = ok;
            paths = found;
        });
        // The answer comes through polling, not from choose_file itself. The limit of 2000 rounds,
        // at least 2 seconds of sleep, turns a missing answer into a failure and not a hang.
        for (int i = 0; i < 2000 && !chosen; ++i) {
            poll_file_dialog();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(chosen, c.chosen);
        EXPECT_EQ(paths, c.paths);
    }
    std::filesystem::remove(folder / "zenity");
    EXPECT_FALSE(has_file_dialog());
    setenv("PATH", path.c_str(), 1);
}
#endif

namespace {

// The sound device is a pipe: it answers when somebody begins to read.
Path open_late_device() {
    // The alarm's signal ends the process after 60 seconds, which an exit test sees as a wrong
    // ending.
    alarm(60);                // who waits for it waits for ever
    // Writing to a pipe without a reader would otherwise kill the process, and is_heard closes its
    // end while the player may still be writing.
    signal(SIGPIPE, SIG_IGN); // when nobody reads any more
    const Path pipe = data_file("sound");
    // Opening a pipe for writing blocks until somebody opens it for reading, which makes it a
    // device that keeps its user waiting.
    mkfifo(pipe.c_str(), 0600);
    // SDL's disk driver writes the sound to a file, here the pipe. The settings must be made
    // before the device is opened, and the short delay lets it write faster than the sound would
    // play.
    SDL_setenv("SDL_AUDIODRIVER", "disk", 1);
    SDL_setenv("SDL_DISKAUDIOFILE", pipe.c_str(), 1);
    SDL_setenv("SDL_DISKAUDIODELAY", "1", 1);
    return pipe;
}

// Opening the pipe is what lets the waiting device go on. Silence is written as zeros, so the
// first other byte proves a sound. The search gives up after LONG bytes, eight seconds of 44100 ×
// 4 = 176400 bytes, or when the writer closes. A read may bring less than was asked for, so only
// the bytes that came are looked at.
bool is_heard(const Path& pipe) {
    constexpr size_t SECOND = 44100 * 4, LONG = 8 * SECOND;
    const int reader = open(pipe.c_str(), O_RDONLY);
    std::vector<char> part(SECOND);
    ssize_t got = 0;
    bool heard = false;
    for (size_t all = 0; !heard && all < LONG && (got = read(reader, part.data(), part.size())) > 0; all += size_t(got))
        heard = std::any_of(part.begin(), part.begin() + got, [](char byte) { return byte != 0; });
    close(reader);
    return heard;
}

// The child has a data folder with the pipe in it, which must go before the exit, as nothing after
// that line runs.
[[noreturn]] void leave(int code) {
    remove_folder(data_folder());
    std::exit(code); // the sanitizer looks for leaks
}

} // namespace

TEST(Sound, nobody_waits_for_a_device_that_answers_late_or_never) {
    // In this style the child starts the program afresh and does not copy the running one, so it
    // also loads the sounds below again.
    GTEST_FLAG_SET(death_test_style, "threadsafe"); // each in a program that has asked for no device yet
    const SoundRef music = load_sound("audio/music_main.mp3"), card = load_sound("audio/sfx_card.mp3");
    ASSERT_TRUE(music && card);
    // Exit codes apart from 0, 1 and 2, so that an ordinary end or failure is not taken for a
    // result.
    constexpr int HEARD = 3, SILENT = 4, NEVER = 5;
    // Plays, and perhaps stops, before anybody reads the pipe, so that the request is older than
    // the device. Music and ambience must then still begin, while a stopped track or a short
    // effect must stay silent.
    const auto late = [](SoundPlayer::Kind kind, const SoundRef& sound, bool stopped) {
        const Path pipe = open_late_device();
        auto player = std::make_unique<SoundPlayer>(kind);
        player->play(sound);
        if (stopped) player->stop();
        const bool heard = is_heard(pipe);
        // std::exit does not destroy local objects, so the player is ended by hand before the
        // process leaves.
        player.reset();
        leave(heard ? HEARD : SILENT);
    };
    EXPECT_EXIT(late(SoundPlayer::Music, music, false), testing::ExitedWithCode(HEARD), "");
    EXPECT_EXIT(late(SoundPlayer::Ambience, card, false), testing::ExitedWithCode(HEARD), "");
    EXPECT_EXIT(late(SoundPlayer::Music, music, true), testing::ExitedWithCode(SILENT), "");
    EXPECT_EXIT(late(SoundPlayer::Effect, card, false), testing::ExitedWithCode(SILENT), "")
        << "it would come too late";
    // Nobody ever reads this pipe. The player is destroyed at the end of its own statement, and if
    // that waited for the device, the alarm would end the child before it could leave with NEVER.
    EXPECT_EXIT(
        {
            open_late_device();
            SoundPlayer(SoundPlayer::Music).play(music);
            leave(NEVER);
        },
        testing::ExitedWithCode(NEVER), "");
    // The style holds for the whole test program, so it is set back for the tests that follow.
    GTEST_FLAG_SET(death_test_style, "fast");
}

TEST(Sound, each_player_holds_one_sound) {
    // SDL's dummy driver takes the sound and plays it nowhere, so the test needs no sound card.
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
    EXPECT_EQ(load_sound("audio/missing.mp3"), nullptr);
    const SoundRef card = load_sound("audio/sfx_card.mp3"), music = load_sound("audio/music_main.mp3");
    ASSERT_TRUE(card && music);
    SoundPlayer effect(SoundPlayer::Effect), other(SoundPlayer::Effect), ambience(SoundPlayer::Ambience),
        track(SoundPlayer::Music);
    // An effect asked for before the device is ready is dropped, not kept for later, so it has to
    // be played again until it takes.
    for (int i = 0; i < 10000 && !effect.playing(); ++i) { // until the device has answered
        effect.play(card);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    ambience.play(card);
    track.play(music);
    EXPECT_TRUE(effect.playing() && ambience.playing() && track.playing());
    EXPECT_FALSE(other.playing());
    track.stop();
    // Playing nothing ends what this player held. The ambience holds the same sound and must go
    // on, as a player's state is its own.
    effect.play(nullptr);
    EXPECT_TRUE(ambience.playing());
    EXPECT_FALSE(effect.playing() || track.playing());
    // An ambience decodes beside the game, and may be left before it sounds.
    for (int visit = 0; visit < 2; ++visit) {
        // The stop comes at once, most likely before decoding is done, and the player must be
        // silent straight away. The second visit shows that the first left nothing behind that
        // would start late.
        ambience.play(load_sound("audio/sfx_casino_amb.mp3"));
        ambience.stop();
        EXPECT_FALSE(ambience.playing());
    }
}
