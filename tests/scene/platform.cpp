// The program, its machine and its window, as far as they can be seen without a display.
#include "base/files.h"
#include "scene/device.h"
#include "scene/program.h"
#include "scene/sound.h"
#include "scene/window.h"

#include <gtest/gtest.h>

#include <chrono>
#include <cstdlib>
#include <fstream>
#include <thread>

using namespace quorvane;

// Checks the program's options and packaged files, an offscreen and a headless window, the file
// dialog and a sound player without a sound. A new window size is followed by a pump before the
// scale and canvas are read. The dialog is answered by a shell script found through PATH, and the
// test polls until its callback has run. Options, data folder and PATH belong to the whole
// process, so what one test sets stays for the next unless it is put back.
TEST(Program, keeps_its_own_options_from_the_user_arguments) {
    const Path folder = std::filesystem::temp_directory_path() / "quorvane_test_data";
    std::string words[] = {"quorvane", "--smoke", "--data=" + path_text(folder), "--offscreen", "--play=3"};
    char* values[5];
    // The pointers lead into the strings of words, which must therefore live as long as the
    // arguments are read.
    for (int i = 0; i < 5; ++i) values[i] = words[i].data();
    take_arguments(5, values);
    EXPECT_EQ(user_arguments(), (std::vector<std::string>{"--smoke", "--play=3"}));
    EXPECT_TRUE(has_argument("--smoke"));
    // An option is matched as a whole word: --play=3 does not count as --play.
    EXPECT_FALSE(has_argument("--play"));
    EXPECT_TRUE(launch_options().offscreen);
    EXPECT_FALSE(launch_options().headless);
    EXPECT_EQ(data_folder(), folder);
    std::filesystem::remove_all(folder);
}

TEST(Program, finds_packaged_files) {
    EXPECT_TRUE(has_packaged("fonts/Inter-Variable.ttf"));
    EXPECT_FALSE(has_packaged("fonts/missing.ttf"));
    EXPECT_EQ(read_packaged("fonts/Inter-Variable.ttf", 64)->size(), 64u);
    EXPECT_FALSE(read_packaged("fonts")) << "a folder is no file";
}

TEST(Window, fits_its_canvas_into_any_size) {
    struct Case {
        int width, height;
        double scale, canvas_width, canvas_height;
    };
    // The scale is the smaller of width / 720 and height / 1280. For 1080 × 2340 these are 1.5 and
    // about 1.83, so 1.5 is taken and the canvas is 720 × 1560: one side keeps its base length and
    // the other grows.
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
    // Of the eight cases the first equals the size the window starts with, so it gives no notice.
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
        // The filled square ends before x = 100: pixel 99 is the last one in colour and the next
        // is still black.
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
    // 600 frames of at least 1/60 add up to 10, less a little for rounding. That they take under 5
    // real seconds shows that nothing waits between them.
    EXPECT_GE(sum, 9.999);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(5));
}

#ifdef __linux__
TEST(FileDialog, answers_with_a_later_frame) {
    const Path folder = std::filesystem::temp_directory_path() / "quorvane_test_dialog";
    std::filesystem::create_directories(folder);
    const auto pretend = [&](const std::string& script) {
        const Path program = folder / "zenity";
        std::ofstream(program) << "#!/bin/sh\n" << script << "\n";
        std::filesystem::permissions(program, std::filesystem::perms::owner_all);
    };
    const std::string path = std::getenv("PATH");
    // With this folder alone in PATH, the script is found and an installed zenity is not.
    setenv("PATH", folder.c_str(), 1);
    struct Case {
        std::string script;
        bool chosen;
        std::vector<std::string> paths;
    };
    // The title comes back as it was given: nothing in it is run.
    const Case cases[] = {{"echo \"/home/me/$2\"", true, {"/home/me/--title=Your photo; $(exit 3)"}}, {"exit 1", false, {}}};
    for (const Case& c : cases) {
        pretend(c.script);
        ASSERT_TRUE(has_file_dialog());
        // Stays empty until the callback runs, which tells a dialog not yet answered from one that
        // was cancelled.
        std::optional<bool> chosen;
        std::vector<std::string> paths;
        choose_file("Your photo; $(exit 3)", {"Pictures", {"*.png", "*.jpg"}}, [&](bool ok, const auto& found) {
            chosen = ok;
            paths = found;
        });
        for (int i = 0; i < 2000 && !chosen; ++i) {
            poll_file_dialog();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(chosen, c.chosen);
        EXPECT_EQ(paths, c.paths);
    }
    std::filesystem::remove_all(folder);
    // The folder in PATH is gone, so no dialog program can be found. PATH is put back only after
    // this check.
    EXPECT_FALSE(has_file_dialog());
    setenv("PATH", path.c_str(), 1);
}
#endif

TEST(Sound, is_silent_without_a_file) {
    EXPECT_EQ(load_sound("sound/missing.mp3"), nullptr);
    SoundPlayer player(SoundPlayer::Effect);
    player.play(nullptr);
    EXPECT_FALSE(player.playing());
}
