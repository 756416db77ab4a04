/*
 * Saves to real files, ends the saving in various ways (in order, by a kill, with a shortened log,
 * by damage, on a full disk) and checks what a new start finds. The stores are shared by the whole
 * program and a StoreFile ties them to a file while it lives, so inner blocks close one before the
 * next opens. saveFrame() writes a pattern that follows from the frame number alone, and
 * frameFound() uses this to tell a whole frame from a mixture.
 */
#include "engine/store/Store.h"

#include "engine/store/StoreFile.h"
#include "tests/Misspell.h"
#include "tests/TestFolder.h"

#include <csignal>
#include <fstream>
#include <gtest/gtest.h>
#include <limits>
#include <random>
#include <sys/resource.h>
#include <sys/wait.h>
#include <thread>

using namespace engine;

namespace {

class StoreTest : public testing::Test {
protected:
    const std::filesystem::path folder = testFolder() / "store", file = folder / "saved.db",
                                log = folder / "saved.db-wal";

    StoreTest() { std::filesystem::create_directories(folder); }
    ~StoreTest() override {
        // The stores outlive the test, and the next one has to find them empty.
        store().clear();
        settings().clear();
        std::filesystem::remove_all(folder);
    }
};

/// Changes everything in one frame, so that half of it would show.
void saveFrame(int64_t frame) {
    std::string number = std::to_string(frame);
    for (int i = 0; i < 20; i++) {
        std::string text;
        // The lengths change with the frame as well as the contents. In frame 10 bucket 2 gets 70
        // + 100 = 170 repeats of "10" after the number itself.
        for (int64_t j = 0; j < frame * 7 % 900 + i * 50; j++) text += number;
        store().set("bucket" + std::to_string(i), number + text);
    }
    settings().set("frame", frame);
    saveStores();
}

/// The frame that the stores hold, -1 when they hold parts of several.
int64_t frameFound() {
    int64_t frame = settings().integer("frame");
    // The copy has to be taken first, because the next line overwrites the store with what the
    // frame should hold, and saves it. Frame 0 means that nothing was saved yet, and is not
    // compared.
    Store found = store();
    saveFrame(frame);
    for (int i = 0; i < 20; i++)
        if (std::string key = "bucket" + std::to_string(i); frame && found.text(key) != store().text(key)) return -1;
    return frame;
}

/// As long as it lives, no file grows beyond that size.
class FullDisk {
public:
    explicit FullDisk(rlim_t largest) {
        getrlimit(RLIMIT_FSIZE, &before_);
        // Only the soft limit is lowered; the hard one stays, or the destructor could not raise it
        // again.
        const rlimit now{largest, before_.rlim_max};
        setrlimit(RLIMIT_FSIZE, &now);
    }
    ~FullDisk() {
        setrlimit(RLIMIT_FSIZE, &before_);
        signal(SIGXFSZ, handler_);
    }

private:
    // Runs before the body of the constructor, so the signal is ignored before the limit holds.
    // Otherwise a write beyond it would end the process instead of failing. The destructor goes
    // the other way: first the limit, then the handler.
    sighandler_t handler_ = signal(SIGXFSZ, SIG_IGN);
    rlimit before_;
};

} // namespace

TEST_F(StoreTest, FindsEverythingAgainWhenItStartsAnew) {
    const double largest = std::numeric_limits<double>::max();
    // The length is given because the text has a zero byte inside, where a plain C string would
    // end.
    const std::string text("caf\u00e9 \0 {\"a\":1}", 16);
    {
        StoreFile saved(file);
        store().set("yes", true);
        store().set("count", std::numeric_limits<int64_t>::min());
        store().set("time", largest);
        store().set("volume", 0.1f);
        store().set("record", text);
        store().set("gone", 1);
        settings().set("hint", 1);
        saveStores();
        // Comes after the last saveStores(), and the value still has to be gone at the next start.
        store().remove("gone");
    }
    StoreFile saved(file);
    EXPECT_TRUE(store().flag("yes"));
    EXPECT_EQ(store().integer("count"), std::numeric_limits<int64_t>::min());
    EXPECT_EQ(store().real("time"), largest);
    // Stored as a double, the float has to come back exactly when narrowed again.
    EXPECT_EQ(float(store().real("volume")), 0.1f);
    EXPECT_EQ(store().text("record"), text);
    EXPECT_FALSE(store().has("gone"));

    EXPECT_EQ(store().integer("gone", -1), -1) << "not there";
    EXPECT_EQ(store().integer("record", -1), -1) << "of another kind";
    EXPECT_EQ(store().real("yes"), 1);

    store().clear();
    EXPECT_FALSE(store().has("record"));
    EXPECT_EQ(settings().integer("hint"), 1) << "stays whoever plays";
}

TEST_F(StoreTest, KeepsWholeFramesWhenItIsKilled) {
    // A fixed seed, so the rounds are the same in each run.
    std::mt19937 random(1);
    for (int round = 0; round < 20; round++) {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        pid_t child = fork();
        if (child == 0) {
            StoreFile saved(file);
            // Goes on from the frame that the last round left, so the numbers keep rising across
            // the kills.
            for (int64_t frame = settings().integer("frame") + 1;; frame++) {
                saveFrame(frame);
                // The number is sent after the frame is saved, so whatever the parent reads has to
                // be in the file.
                if (write(pipes[1], &frame, sizeof frame) < 0) _exit(1);
            }
        }
        // With this end still open in the parent, reading after the kill would wait forever
        // instead of finding the end of the pipe.
        close(pipes[1]);
        int64_t told = 0, last = 0;
        for (int frames = int(random() % 50) + 1; frames > 0; frames--)
            ASSERT_EQ(read(pipes[0], &told, sizeof told), 8);
        kill(child, SIGKILL);
        while (read(pipes[0], &last, sizeof last) == 8) told = last;
        close(pipes[0]);
        // The child has to be gone before its file is opened here.
        waitpid(child, nullptr, 0);

        StoreFile saved(file);
        // It may be more than was told, as the kill can fall between saving a frame and sending
        // its number.
        EXPECT_GE(frameFound(), told);
    }
}

TEST_F(StoreTest, KeepsWholeFramesWhenThePlugIsPulled) {
    auto copies = folder / "copies";
    {
        StoreFile saved(file);
        for (int frame = 1; frame <= 10; frame++) saveFrame(frame);
        // Copied while the file is still open, so the log holds what an orderly end might have
        // cleared away.
        std::filesystem::create_directories(copies);
        std::filesystem::copy_file(file, copies / "file");
        std::filesystem::copy_file(log, copies / "log");
    }
    // The disk got the log up to any place.
    auto size = std::filesystem::file_size(copies / "log");
    int64_t before = 10;
    for (auto left = size; left > size / 20; left -= size / 20) {
        // Both files are put back each time, since opening and checking them in the last round has
        // changed them.
        std::filesystem::copy_file(copies / "file", file, std::filesystem::copy_options::overwrite_existing);
        std::filesystem::copy_file(copies / "log", log, std::filesystem::copy_options::overwrite_existing);
        std::filesystem::resize_file(log, left);
        StoreFile saved(file);
        int64_t found = frameFound();
        EXPECT_GE(found, 0);
        // A shorter log may only lose frames, and -1 would be a mixture. The last check makes sure
        // that the cuts really did cost frames.
        EXPECT_LE(found, before);
        before = found;
    }
    EXPECT_LT(before, 3);
}

TEST_F(StoreTest, PutsADamagedFileAsideAndBeginsAFreshOne) {
    // Opening with fstream keeps the rest of the file, so the bytes are changed in place; ofstream
    // empties it first.
    const std::pair<const char*, std::function<void()>> damages[] = {
        {"no database", [&] { std::ofstream(file) << std::string(5000, '?'); }},
        {"cut", [&] { std::filesystem::resize_file(file, std::filesystem::file_size(file) / 2); }},
        {"overwritten", [&] { std::fstream(file).seekp(5000) << std::string(9000, '?'); }},
        {"of an unknown format", [&] { std::fstream(file).seekp(47) << char(9); }},
        {"not to be written", [&] { std::fstream(file).seekp(18) << char(9); }},
        {"with another column", [&] { misspell(file, "value)", "vxlue)"); }},
        {"with a senseless schema", [&] { misspell(file, "WITHOUT", "WITHOUX"); }},
    };
    for (auto& [name, damage] : damages) {
        SCOPED_TRACE(name);
        {
            StoreFile saved(file);
            saveFrame(7);
        }
        damage();
        // Removes what an earlier damage left, so that the check below speaks of this one.
        std::filesystem::remove(file.string() + ".damaged");
        {
            StoreFile saved(file);
            EXPECT_FALSE(store().has("bucket0"));
            EXPECT_TRUE(std::filesystem::exists(file.string() + ".damaged"));
            // Another number than before the damage, so that the old contents cannot pass for the
            // new.
            saveFrame(3);
        }
        StoreFile saved(file);
        EXPECT_EQ(frameFound(), 3);
    }
}

// The message of the error when the file cannot be opened, or nothing when it can; in that case it
// is closed again on return.
static std::string faultOfOpening(const std::filesystem::path& file) try {
    StoreFile saved(file);
    return "";
} catch (const Error& fault) {
    return fault.what();
}

TEST_F(StoreTest, BelongsToOneGameAtATime) {
    {
        StoreFile saved(file);
        saveFrame(7);
        EXPECT_TRUE(faultOfOpening(file).starts_with("The game is running already"));
        // The failed second opening must not have disturbed the first, which goes on saving.
        saveFrame(8);
    }
    StoreFile saved(file);
    EXPECT_EQ(frameFound(), 8);
}

TEST_F(StoreTest, NamesTheFolderThatCannotBeWrittenAndKeepsItsFile) {
    {
        StoreFile saved(file);
        saveFrame(7);
    }
    std::string atStart, inPlay;
    {
        // With a limit of 0 no file can take a single byte.
        FullDisk full(0);
        atStart = faultOfOpening(file);
    }
    StoreFile saved(file);
    EXPECT_EQ(frameFound(), 7);
    saved.failing.add(Callback<void(std::string)>([&](const std::string& text) { inPlay += text; }));
    {
        FullDisk full(0);
        saveFrame(8);
        saveFrame(9);
    }
    const std::string plainWords = "Nothing can be saved in the folder " + folder.string() + ".";
    EXPECT_TRUE(atStart.starts_with(plainWords)) << atStart;
    // Two saves fail, but the last place where the words occur has to be the very beginning, so
    // they were told once.
    EXPECT_EQ(inPlay.rfind(plainWords), 0) << "once: " << inPlay;
}

TEST_F(StoreTest, GoesOnInTheRoomThatItHasOnAFullDisk) {
    auto saveSome = [] {
        for (int frame = 1; frame <= 50; frame++) saveFrame(frame);
    };
    {
        StoreFile saved(file);
        saveSome();
    }
    {
        StoreFile saved(file);
        saved.failing.add(Callback<void(std::string)>([&](const std::string& text) { ADD_FAILURE() << text; }));
        // Makes sure that the log exists before its size is asked for, as file_size() throws for a
        // missing file.
        saveFrame(1);
        // Neither file may outgrow the larger of the two, so the same fifty frames have to fit
        // into room that is already there.
        FullDisk full(std::max(std::filesystem::file_size(file), std::filesystem::file_size(log)));
        saveSome();
    }
    StoreFile saved(file);
    EXPECT_EQ(frameFound(), 50);
}

TEST_F(StoreTest, BeginsOnAFullDiskWhereItWasKilled) {
    const auto killed = folder / "killed";
    {
        StoreFile saved(file);
        for (int frame = 1; frame <= 50; frame++) saveFrame(frame);
        // Taken while the file is open, the copy looks like what a kill leaves. Without the
        // recursive option the files are copied but not the folders, so the copy does not descend
        // into itself.
        std::filesystem::copy(folder, killed);
    }
    FullDisk full(std::filesystem::file_size(killed / "saved.db-wal"));
    StoreFile saved(killed / "saved.db");
    EXPECT_EQ(frameFound(), 50);
}

TEST_F(StoreTest, ANewFileSoonHasRoomForWhatItsLogHolds) {
    StoreFile saved(file);
    const auto before = std::filesystem::file_size(file);
    auto hasRoom = [&] { return std::filesystem::file_size(file) > before; };
    for (int frame = 1; frame <= 50; frame++) saveFrame(frame);
    // Nothing more is saved while waiting; the file has to have grown within about ten seconds.
    for (int i = 0; i < 1000 && !hasRoom(); i++) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_TRUE(hasRoom());
}
