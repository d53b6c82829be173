/*
 * Replacing a file is driven here through refused steps, a process that dies midway and four
 * writers at once, and the file must afterwards hold one whole text, old or new. The function
 * given to refuse_file_steps is state shared by the whole process: it is asked at the steps of a
 * replacement and refuses one by returning true. It must be cleared before the variables it refers
 * to are used up. The remaining tests cover links, passing folders, locks between users, and
 * settings that survive a load and a save.
 */
#include "../own_folder.h"
#include "base/files.h"
#include "base/settings.h"

#include <gtest/gtest.h>

#include <sys/wait.h>
#include <unistd.h>

using namespace quorvane;

namespace {

struct FilesTest : testing::Test {
    // Runs after a failed ASSERT too, so no later test meets a hook whose captured variables are
    // gone.
    void TearDown() override { refuse_file_steps(nullptr); }

    OwnFolder own;
    // Bound to a part of the member above, so it has to stay declared after it.
    const Path& folder = own.path;
};

// Both tests of broken replacements walk this list; a new step is covered only once it stands
// here.
constexpr FileStep STEPS[] = {FileStep::open,  FileStep::write,   FileStep::flush,
                              FileStep::close, FileStep::measure, FileStep::rename};

} // namespace

TEST_F(FilesTest, a_refused_step_leaves_the_old_file_whole) {
    const Path path = folder / "run.json";
    // 3 MiB, long enough that the write step is asked at least three times. With fewer questions
    // skip 2 would refuse nothing and the replacement would succeed.
    const std::string large(3 << 20, 'n');
    ASSERT_TRUE(replace_file(path, "old"));
    for (const FileStep step : STEPS) {
        // Also the second write of a long file, when half of it is on the disk.
        for (int skip = 0; skip < (step == FileStep::write ? 3 : 1); ++skip) {
            int seen = 0;
            // Only questions about this step are counted, since && stops at any other. With skip 1
            // the first write passes, the second is refused and later ones pass again, so exactly
            // one step fails.
            refuse_file_steps([&](FileStep asked) { return asked == step && seen++ == skip; });
            EXPECT_FALSE(replace_file(path, large));
            EXPECT_EQ(read_file(path), "old");
            EXPECT_EQ(list_files(folder).size(), 1u) << "a temporary file was left";
        }
    }
    // The last hook refers to seen and skip, which ended with the loop.
    refuse_file_steps(nullptr);
    EXPECT_TRUE(replace_file(path, large));
    EXPECT_EQ(read_file(path), large);
}

TEST_F(FilesTest, a_process_killed_at_any_step_leaves_one_whole_file) {
    const Path path = folder / "run.json";
    const std::string fresh(2 << 20, 'n');
    for (const FileStep step : STEPS) {
        // The round before ended with the fresh text, so the old one is laid down again.
        ASSERT_TRUE(replace_file(path, "old"));
        const pid_t child = fork();
        if (child == 0) {
            // Set in the child alone; the parent's copy of the hook stays empty, and its own
            // replacement below goes through.
            refuse_file_steps([&](FileStep asked) {
                // _exit runs no destructors, so the replacement gets no chance to tidy up, much as
                // if it had been killed.
                if (asked == step) _exit(7);
                return false;
            });
            replace_file(path, fresh);
            _exit(0);
        }
        int status = 0;
        ASSERT_EQ(waitpid(child, &status, 0), child);
        // 7 proves that the child died at the step; 0 would mean that the step was never asked.
        ASSERT_EQ(WEXITSTATUS(status), 7);
        EXPECT_EQ(read_file(path), "old");
        EXPECT_TRUE(replace_file(path, fresh)) << "the file left behind must not be in the way";
    }
}

TEST_F(FilesTest, programs_that_write_at_once_leave_one_whole_file) {
    const Path path = folder / "run.json";
    std::vector<pid_t> writers;
    for (int writer = 0; writer < 4; ++writer) {
        // fork gives 0 to the child, which falls through to the writing, while the parent notes
        // the number and starts the next.
        if (const pid_t child = fork()) {
            writers.push_back(child);
            continue;
        }
        // Letter and length differ by writer, from 10,000 times a to 13,000 times d, so a mixture
        // of two texts shows.
        for (int round = 0; round < 50; ++round)
            if (!replace_file_quickly(path, std::string(10'000 + 1'000 * writer, static_cast<char>('a' + writer))))
                _exit(1);
        // Without this the child would go on with the loop and fork writers of its own.
        _exit(0);
    }
    for (const pid_t writer : writers) {
        int status = 0;
        ASSERT_EQ(waitpid(writer, &status, 0), writer);
        EXPECT_EQ(status, 0);
    }
    const std::string left = *read_file(path);
    // Whoever came last may win, but the text must consist of its first letter throughout.
    EXPECT_EQ(left, std::string(left.size(), left[0]));
    EXPECT_EQ(list_files(folder).size(), 1u);
}

TEST_F(FilesTest, a_link_is_replaced_and_what_it_led_to_stays) {
    ASSERT_TRUE(replace_file(folder / "kept", "kept"));
    std::filesystem::create_symlink(folder / "kept", folder / "run.json");
    EXPECT_TRUE(replace_file(folder / "run.json", "new"));
    // Writing through the link would have put the new text here.
    EXPECT_EQ(read_file(folder / "kept"), "kept");
    EXPECT_EQ(read_file(folder / "run.json"), "new");
}

// Where everybody may write, somebody could have laid a folder or a link under a name that can be guessed.
TEST_F(FilesTest, a_passing_folder_is_new_and_nobody_else_may_look_into_it) {
    // Both live at the same time, so the second cannot simply take over the name of the first.
    const OwnFolder first, second;
    EXPECT_NE(first.path, second.path);
    EXPECT_TRUE(std::filesystem::is_empty(first.path));
    EXPECT_EQ(std::filesystem::status(first.path).permissions(), std::filesystem::perms::owner_all);
}

TEST_F(FilesTest, a_lock_that_another_user_has_left_lets_nobody_in_twice) {
    using std::filesystem::perms;
    const Path path = folder / "run.lock";
    ASSERT_TRUE(replace_file(path, ""));
    std::filesystem::permissions(path, perms::none);
    // When root runs this, the user taken on below needs a way through both folders.
    for (const Path& way : {folder, folder.parent_path()})
        std::filesystem::permissions(way, perms::all, std::filesystem::perm_options::add);
    const uid_t user = geteuid();
    constexpr uid_t NOBODY = 65534;
    ASSERT_EQ(seteuid(user == 0 ? NOBODY : user), 0); // root may open everything
    {
        // The file has no permissions left, yet the lock must be had, and a second one refused
        // while this one lives. The block releases it before the user changes back.
        const FileLock first(path);
        EXPECT_TRUE(first.ours());
        EXPECT_TRUE(FileLock::held(path));
        EXPECT_FALSE(FileLock(path).ours());
    }
    ASSERT_EQ(seteuid(user), 0);
}

TEST_F(FilesTest, settings_keep_what_they_do_not_know) {
    const Path path = folder / "prefs.cfg";
    replace_file(path, "[future]\nshape=\"round\"\nscale=1.25\nplace=Vector2(3, 4)\n\n[audio]\nmusic=false\nwins=[\"a "
                       "\\\"b\\\"\",\"c\"]\n");
    Settings::Found found;
    Settings settings = Settings::load(path, &found);
    EXPECT_EQ(found, Settings::Found::broken);
    // The fallback is the opposite of what the file says, so only a value really read can pass.
    EXPECT_FALSE(settings.flag("audio", "music", true));
    settings.set("audio", "sfx", true);
    settings.set("career", "count", int64_t{12});
    ASSERT_TRUE(settings.save(path));
    const Settings again = Settings::load(path);
    EXPECT_EQ(again.text("future", "shape", ""), "round");
    // Both lines must come back letter for letter and side by side, though no getter here reads
    // them.
    EXPECT_NE(read_file(path).value_or("").find("scale=1.25\nplace=Vector2(3, 4)\n"), std::string::npos);
    EXPECT_EQ(again.texts("audio", "wins"), (std::vector<std::string>{"a \"b\"", "c"}));
    EXPECT_TRUE(again.flag("audio", "sfx", false));
    EXPECT_EQ(again.whole("career", "count", 0), 12);

    replace_file(path, "[audio]\nmusic=false\nsf");
    EXPECT_FALSE(Settings::load(path, &found).flag("audio", "music", true)) << "a torn line loses only itself";
    EXPECT_EQ(found, Settings::Found::broken);
}
