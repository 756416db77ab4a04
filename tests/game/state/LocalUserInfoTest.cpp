/*
 * Runs the whole save through storing, loading, damage, reset, a server's copy and a sudden kill.
 * The tests put texts under store keys such as JsonDev3_Quest or change the player directly, load,
 * and then compare the fields and the keys that are left. They share the store and the player of
 * StateTest, so loops over several saves clear the store before each case. The kill test differs:
 * a forked child plays on a store file, and its parent kills it and reads that file.
 */
#include "engine/fields/Json.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"
#include "tests/TestFolder.h"
#include "tests/game/state/StateTest.h"

#include <csignal>
#include <fmt/format.h>
#include <random>
#include <sys/wait.h>
#include <thread>

namespace {

class LocalUserInfoTest : public StateTest {
protected:
    /// Starts the game again with what is in the store.
    void startAgain() {
        // Changes that are still only in memory have to reach the stores before load() reads them.
        saveStores();
        load();
    }
};

/// Changes every part of the save in every frame, all by the same number.
class BusyPlayer : public Component {
public:
    FIELDS(BusyPlayer)

    static int frame() { return LocalUserInfo::Instance()->Quest.questId; }
    /// Whether all parts are of the same frame.
    static bool isWhole() {
        // The quest id is the reference. After three frames it is 3, and then gold and rainbow
        // coins must be "3", item 10001 must be there three times, area 1 and the happiness must
        // be at level 3, and the decorations extended by 3.
        const LocalUserInfo& player = *LocalUserInfo::Instance();
        const DecoDataInfo& deco = *DecoDataInfo::Instance();
        std::string number = std::to_string(frame());
        auto item = LocalUserInfo::Instance()->GetInventoryItem(10001);
        // At frame 0 no number was written yet. The parts then hold whatever a new player has,
        // which need not agree, so this counts as whole.
        return frame() == 0 ||
               (player.User.gold == number && player.UserMoney.rainbowCoin == number && item && item->cnt == frame() &&
                player.GetLocalTravelAreaLevel(1) == frame() && player.Traveler.HappyAccumulationLevel == frame() &&
                deco.DecoObjectInventory.extend == frame());
    }

private:
    void onFrame() override {
        LocalUserInfo& player = *LocalUserInfo::Instance();
        // Has to come first: frame() reads the quest id, so the lines below write the number that
        // this line has just raised.
        player.SaveQuestData(frame() + 1, 0, false);
        player.UpdateInventoryData(10001, frame());
        player.SaveLocalTravelData(1, frame());
        player.User.gold = player.UserMoney.rainbowCoin = std::to_string(frame());
        player.SaveUserMoneyData();
    }
    // Some parts change only here, after onFrame(). A save written between the two steps would
    // hold two different numbers, and isWhole() would notice.
    void onLateFrame() override {
        LocalUserInfo& player = *LocalUserInfo::Instance();
        player.Traveler.HappyAccumulationLevel = frame();
        player.SaveTravelerData(true);
        player.SaveLocalUserData();
        // Adds one instead of setting the number, so a frame that is lost or counted twice for the
        // decorations alone would show in later frames as well.
        DecoDataInfo::Instance()->AddDecoExtend(1);
    }
};
COMPONENT(BusyPlayer)

} // namespace

TEST_F(LocalUserInfoTest, ANewPlayerIsFoundAgain) {
    load();
    EXPECT_TRUE(player.IsFirstLoginUser());
    player.FirstUserSetting();
    player.SaveLocalUserData();
    startAgain();
    EXPECT_FALSE(player.IsFirstLoginUser());
    // Three fields are joined with spaces, so a single comparison shows them all when it fails.
    EXPECT_EQ(player.User.gold + " " + player.User.heart + " " + player.User.openBoxPointInfo, "100 0 0_0");
    EXPECT_EQ(player.UserMoney.freeDia + " " + player.UserMoney.rainbowCoin + " " + player.User.rainbowCoin, "0 1 1");
    EXPECT_TRUE(player.IsHaveTraveler(1));
    EXPECT_FALSE(player.NeedsServerCopy());
}

// Each case sets one text for Travel beside a good Quest. The quest must always be read, and of
// Travel whatever can still be understood.
TEST_F(LocalUserInfoTest, DamagedTextsCostNothingThatWasGood) {
    struct Case {
        const char *name, *text;
        int trainType; ///< that is found
        bool isDamaged;
    };
    for (const Case& c : {
             // A field of the wrong type or out of range costs only itself, so the train type 2
             // beside it is found. A text that ends too early is lost as a whole: "cut" gives 0
             // although its 2 stands before the end. Unknown names, null and an empty text are no
             // damage.
             Case{"whole", R"({"TravelAreaTrainType":2})", 2},
             Case{"of another version", R"({"trains":[1],"TravelAreaTrainType":2,"TravelAreaList":null})", 2},
             Case{"wrong types", R"({"TravelAreaList":{"id":"x"},"TravelAreaTrainType":2})", 2, true},
             Case{"too large", R"({"TravelAccumulationLevel":1e99,"TravelAreaTrainType":2})", 2, true},
             Case{"cut", R"({"TravelAreaTrainType":2,"TravelAreaLi)", 0, true},
             Case{"no record", "[2]", 0, true},
             Case{"no text", "\x01\xff", 0, true},
             Case{"empty", "", 0},
         }) {
        SCOPED_TRACE(c.name);
        // Otherwise a damaged text kept from the case before would still be there.
        store().clear();
        store().set("JsonDev3_Quest", R"({"questId":7})");
        store().set("JsonDev3_Travel", c.text);
        load();
        EXPECT_EQ(player.Quest.questId, 7);
        EXPECT_EQ(player.Travel.TravelAreaTrainType, c.trainType);
        // A damaged text is kept unchanged under a key of its own. For the other cases that key
        // has to read as empty.
        EXPECT_EQ(store().text("JsonDev3_Travel_damaged"), c.isDamaged ? c.text : "");
        EXPECT_EQ(player.NeedsServerCopy(), c.isDamaged);

        // Removed before the second start, so that finding it again could only mean that the text
        // for Travel was still damaged.
        store().remove("JsonDev3_Travel_damaged");
        startAgain();
        EXPECT_EQ(player.Travel.TravelAreaTrainType, c.trainType);
        EXPECT_FALSE(store().has("JsonDev3_Travel_damaged")) << "it was mended";
    }
}

// The same broken text is set for each bucket. Losing UserMoney or Inventory makes the player need
// the server's copy, while losing Wandering does not.
TEST_F(LocalUserInfoTest, AsksTheServerForWhatItHas) {
    for (auto [bucket, isThere] : {std::pair{"UserMoney", true}, {"Inventory", true}, {"Wandering", false}}) {
        SCOPED_TRACE(bucket);
        store().clear();
        store().set(SaveBuckets::keyOf(bucket), "{");
        load();
        EXPECT_EQ(player.NeedsServerCopy(), isThere);
    }
}

// Turns keys of the old form into the list of saved parts. The number in the middle of a key is
// compared with user_idx, here 5, so the puzzle texts with 4 and 9 do not appear. Where an event
// has both an unsent and a sent text, as 20486006 does, the unsent one with two dice wins. An
// event with only a sent text is listed as arrived.
TEST_F(LocalUserInfoTest, WhatEarlierVersionsHadYetToSendStillArrives) {
    store().set("JsonDev3_User", R"({"user_idx":5,"isNotDailyRequestSave":true})");
    for (auto& [key, text] : std::initializer_list<std::pair<const char*, const char*>>{
             {"Event_Unsent_5_20486006", R"({"dice":2})"},
             {"Sent_Event_Unsent_5_20486006", R"({"dice":1})"},
             {"Sent_Event_Unsent_5_20486007", R"({"dice":7})"},
             {"Puzzle_Unsent_4_6", R"({"id":6})"},
             {"Puzzle_Unsent_5_6", R"({"id":6,"puzzleInfoList":["1"]})"},
             {"Puzzle_Unsent_9_6", R"({"id":6})"}}) // before the server has lost its players
        store().set(key, std::string(text));
    // Flags carry no text. The preset keeps the number from its key as its id, and the other flags
    // give the id 0.
    store().set("presetNotUploaded3", true);
    store().set("decorationsNotUploaded", true);
    load();
    std::string parts;
    for (const DataObject::LocalPart& part : SavedParts::Instance().Parts.list)
        parts += fmt::format("{} {} {}{}\n", part.api, part.id, part.text,
                             SavedParts::Instance().IsPartUnsent(part.api.c_str(), part.id) ? "" : " has arrived");
    // Lines of parts without a text end with a space, since the format puts one before the text.
    // An editor that trims line ends would break this comparison.
    EXPECT_EQ(parts, R"(user_event/cu_user_event 20486006 {"dice":2}
user_event/cu_user_event 20486007 {"dice":7} has arrived
personal_event/update 6 {"id":6,"puzzleInfoList":["1"]}
deco/insert_preset 3 
deco_info/update_deco 0 
daily_quest/cu_daily_quest 0 
)");
    startAgain();
    // Still six after a second load, as the old keys were taken over once and not added again.
    EXPECT_EQ(SavedParts::Instance().Parts.list.size(), 6u);
    EXPECT_FALSE(store().hasAny("Puzzle_Unsent_") || store().hasAny("decorations"));
}

// Between a reset and the next load the player in memory is empty, and saving it must not replace
// what the store holds.
TEST_F(LocalUserInfoTest, NothingIsSavedBetweenAResetAndTheNextLoad) {
    load();
    player.User.gold = "70";
    player.SaveLocalUserData();
    player.LocalDataReset();
    EXPECT_EQ(player.User.gold, "");
    // Must have no effect: if it wrote the empty gold, the 70 would be gone after the next start.
    player.SaveLocalUserData();
    startAgain();
    EXPECT_EQ(player.User.gold, "70");

    player.SaveTokenRewardData(1, 2, 3);
    // Brings the token reward into the stores first, so that DeleteAll() has to remove it there
    // and not just from memory.
    saveStores();
    player.DeleteAll();
    player.SaveLocalUserData();
    EXPECT_EQ(saved("User"), "");
    startAgain();
    EXPECT_TRUE(player.IsFirstLoginUser());
    EXPECT_EQ(player.GetTokenRewardCnt(1, 2), 0) << "the season was the other player's, too";
}

TEST_F(LocalUserInfoTest, TheServersCopyBringsASaveAndNoAccount) {
    load();
    player.User.guid = "theirs";
    player.User.move_code = "secret";
    player.User.gold = "5000";
    player.SaveQuestData(30, 1, false);
    player.SaveTokenMissionData(1, 1, 5, false);
    std::string copy = player.GetLocalStringData();
    EXPECT_EQ(copy.find("theirs"), std::string::npos) << "visitors would read it";
    EXPECT_EQ(copy.find("secret"), std::string::npos);

    // Assigning the whole record also empties the gold, so the 5000 expected below can only come
    // from the copy.
    player.User = {.guid = "mine", .move_code = "my secret"};
    player.SaveQuestData(2, 0, false);
    player.SaveTokenMissionData(1, 1, 9, false);
    // Added after the copy was taken, so it has to vanish when the copy is applied.
    player.DailyRequestQuest.slots.push_back({.slot_id = 1});
    // An empty, null or cut copy must leave the player as he is, here at quest 2.
    for (const char* none : {"", "{}", "null", "{\"Quest\":"}) player.SetLocalStringData(none);
    EXPECT_EQ(player.Quest.questId, 2);

    player.SetLocalStringData(copy);
    // Starting again shows that the copy was also written to the store, not only put into memory.
    startAgain();
    EXPECT_EQ(player.User.gold, "5000");
    EXPECT_EQ(player.User.guid + " " + player.User.move_code, "mine my secret");
    EXPECT_EQ(player.Quest.questId, 30);
    EXPECT_EQ(player.GetTokenMission(1, 1)->count, 5) << "the season comes along";
    EXPECT_TRUE(player.DailyRequestQuest.slots.empty());

    player.SetLocalStringData(R"({"Quest":{"questId":4}})");
    EXPECT_EQ(player.Quest.questId, 4);
    EXPECT_TRUE(player.IsHaveTraveler(1)) << "what an older copy lacks begins anew";
}

// Texts of other players are read into separate objects. Account fields are emptied, entries with
// impossible values are dropped one by one, and a text that is no record gives a null result.
TEST_F(LocalUserInfoTest, OfAPlayerWhoIsVisitedOnlyWhatCanBeShownIsTaken) {
    auto visited = LocalUserInfo::ConvertLocalStringData(
        R"({"User":{"guid":"g","move_code":"m","uuid":"u","gold":"7"},"Traveler":{"Travelers":[{"id":1},{"id":-9}]}})");
    EXPECT_EQ(visited->User.guid + visited->User.move_code + visited->User.uuid, "");
    EXPECT_EQ(visited->User.gold, "7");
    EXPECT_EQ(visited->Traveler.Travelers.size(), 1u);
    EXPECT_FALSE(LocalUserInfo::ConvertLocalStringData("nonsense"));

    // Of three objects only the first stays: the second lies at 1e30, and the third has a negative
    // id.
    auto island = DecoDataInfo::ConvertLocalStringData(
        R"({"DecoObjectInventory":{"listObject":[{"id":1,"pos":{"x":3}},{"id":1,"pos":{"x":1e30}},{"id":-9}]}})");
    EXPECT_EQ(island->DecoObjectInventory.listObject.size(), 1u);

    // The first object lacks isBuild and the 12,000 after it have it. Of these 12,001 only 1001
    // may be left.
    std::string crowd = R"({"DecoObjectInventory":{"listObject":[{"id":1})";
    for (int i = 0; i < 12'000; i++) crowd += R"(,{"id":1,"isBuild":true})";
    island = DecoDataInfo::ConvertLocalStringData(crowd + "]}}");
    EXPECT_EQ(island->DecoObjectInventory.listObject.size(), 1001u) << "a visitor would wait for a quarter of a minute";
}

// The child writes its frame number into a pipe after each frame, and the parent kills it at a
// random moment within 10 milliseconds. What the file then holds must be of one single frame, and
// no older than the last number told.
TEST_F(LocalUserInfoTest, WhenItIsKilledThePlayerLosesOneFrameAtMost) {
    // One file serves all rounds, so each round goes on from the save that the round before left.
    const auto file = testFolder() / "killed.db";
    // The fixed seed gives the same row of delays in each run, though the moment of the kill still
    // depends on the system.
    std::mt19937 random(1);
    for (int round = 0; round < 100; round++) {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        pid_t child = fork();
        // The child must never leave this block, or it would go on to run the rest of the tests a
        // second time.
        if (child == 0) {
            StoreFile saved(file);
            load();
            world.add<BusyPlayer>();
            for (;;) {
                runFrame(0.01f, Drawing::Off);
                int frame = BusyPlayer::frame();
                // Tells the number only after runFrame() has returned, so a number in the pipe
                // stands for a finished frame. _exit() skips the exit handlers and static
                // destructors that the child has inherited from the test program.
                if (write(pipes[1], &frame, sizeof frame) < 0) _exit(1);
            }
        }
        // While the parent held this end open, the pipe would not end with the child, and the loop
        // that reads the remaining numbers would wait forever.
        close(pipes[1]);
        int last = 0, told = 0;
        // Blocks until the first frame is done, so the kill never comes before there is something
        // to compare. The 4 is the size of an int.
        ASSERT_EQ(read(pipes[0], &last, sizeof last), 4) << "it never played";
        std::this_thread::sleep_for(std::chrono::microseconds(random() % 10'000));
        kill(child, SIGKILL);
        while (read(pipes[0], &told, sizeof told) == 4) last = told;
        close(pipes[0]);
        // Waits until the child is gone before the file is opened again, and leaves no zombie
        // behind in any round.
        waitpid(child, nullptr, 0);

        StoreFile saved(file);
        load();
        EXPECT_TRUE(BusyPlayer::isWhole());
        EXPECT_GE(BusyPlayer::frame(), last);
        // The kill may fall between the end of a frame and the write to the pipe. If 41 was the
        // last number told, the file may hold 41 or 42.
        EXPECT_LE(BusyPlayer::frame(), last + 1);
    }
}
