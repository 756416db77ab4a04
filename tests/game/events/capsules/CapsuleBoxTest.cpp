/*
 * Lets capsules fall, shakes them and takes them out in the two glasses, with a new seed for each
 * board. The tree is emptied to the last capsule, while the ball is refilled after each one taken.
 * After each phase of movement the bodies must still be inside the glass.
 */
#include "game/events/capsules/CapsuleBox.h"

#include "engine/math/Random.h"
#include "tests/engine/ui/ScreenTest.h"

/// The glasses of both machines with real bodies in them. CAPSULE_BOARDS asks for more than a few.
class CapsuleBoxTest : public ScreenTest {
protected:
    // Text that is no number becomes 0, and then no board is played.
    static int boards() { return std::getenv("CAPSULE_BOARDS") ? std::atoi(std::getenv("CAPSULE_BOARDS")) : 25; }
    static std::vector<CapsuleBox::Content> full() {
        std::vector<CapsuleBox::Content> contents;
        for (int number = 1; number <= 16; number++) contents.push_back({number, {}});
        return contents;
    }
    // A fatal check in here leaves just this helper, so callers wrap it in ASSERT_NO_FATAL_FAILURE
    // to stop as well.
    static void expectAllInside(const CapsuleBox& box) {
        for (auto& capsule : box.All())
            ASSERT_TRUE(box.IsInside(capsule->Place())) << capsule->Place().x << " " << capsule->Place().y;
    }
};

TEST_F(CapsuleBoxTest, TheTreeGivesOneAfterAnotherUntilItIsEmpty) {
    CapsuleBox& box = *build("<tree-glass/>").get<CapsuleBox>();
    for (int board = 1; board <= boards() && !HasFatalFailure(); board++) {
        SCOPED_TRACE(board);
        dice().reseed(uint64_t(board));
        box.Lay(full());
        // Odd boards are shaken and even ones settle as laid, so both kinds of pile are tried.
        if (board % 2) box.Shake();
        frame(180);
        while (!box.All().empty()) {
            ASSERT_NO_FATAL_FAILURE(expectAllInside(box));
            // -1 means that the capsule is at no exit. The next one must have reached one by now,
            // or the player would be stuck.
            ASSERT_NE(box.Next()->exitSlotIdx, -1) << box.All().size() << " are left, and none at an exit";
            box.TakeOut(*box.Next());
            frame(60);
        }
    }
}

TEST_F(CapsuleBoxTest, TheBallKeepsItsCapsulesHoweverOftenItIsShaken) {
    CapsuleBox& box = *build("<ball-glass/>").get<CapsuleBox>();
    for (int board = 1; board <= boards() && !HasFatalFailure(); board++) {
        SCOPED_TRACE(board);
        dice().reseed(uint64_t(board));
        box.Lay(full());
        frame(120);
        for (int turn = 0; turn < 6; turn++) {
            box.Shake();
            frame(54);
            ASSERT_NO_FATAL_FAILURE(expectAllInside(box));
            box.TakeOut(*box.Lowest());
            // Replaces the capsule just taken, so the count stays at 16 for the next shake.
            box.Add({0, {}});
            frame(60);
        }
        EXPECT_EQ(box.All().size(), 16u);
    }
}
