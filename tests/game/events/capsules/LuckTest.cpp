/*
 * Simulates 400 players with fixed seeds and records the visit in which each one gets the prize in
 * question. Before a player starts, the material and the progress of the previous one are cleared,
 * because all of them share the one running event. A visit collects what lookIn brings and spends
 * it until the fee can't be paid. outcomeOf then turns the recorded visits into a median and a
 * share, which are held against limits.
 */
#include "game/data/tables/EventCapsuleStepData.h"
#include "game/data/tables/EventConstantData.h"
#include "tests/game/events/EventsTest.h"

/// Players who come twice a day for a fortnight: how far they get with the lotteries and the capsules.
class LuckTest : public EventsTest {
protected:
    static constexpr int visits = 28, players = 400;

    /// The visit in which half of the players have it, and the share of those who ever do.
    struct Outcome {
        int usual;
        float share;
    };
    // Takes a copy because it sorts. With 400 players the median is the value at index 200, and
    // visits after the 28th count as not reached.
    static Outcome outcomeOf(std::vector<int> reached) {
        std::ranges::sort(reached);
        return {reached[reached.size() / 2],
                float(std::ranges::count_if(reached, [](int visit) { return visit <= visits; })) /
                    float(reached.size())};
    }
};

TEST_F(LuckTest, TheBestTicketsComeInTheCourseOfTheFortnight) {
    for (int id : {17, 27}) {
        start(id, 14 * 86400);
        int fee = Events::tables().GetEventConstantData(id)->base_fee;
        std::vector<int> first, second;
        for (int player = 1; player <= players; player++) {
            dice().reseed(uint64_t(player));
            events().SetEventLotteryBoxInfo(id);
            // Takes away exactly what is held, so the player starts with nothing.
            Events::changeItem(events().GetEventMainMaterialId(id), -Events::materialOf(id));
            int best = 0;
            // Visit 29 stands for never: it sorts behind all real visits and fails the comparison
            // in outcomeOf.
            first.push_back(visits + 1);
            second.push_back(visits + 1);
            for (int visit = 1; visit <= visits; visit++) {
                lookIn(id);
                // The fee is taken after the ticket is drawn, in the loop's last part. The first
                // ticket of grade 1 sets the entry in first, and later ones go to second.
                for (; Events::materialOf(id) >= fee; Events::changeItem(events().GetEventMainMaterialId(id), -fee))
                    if (events().GetEventLotteryTicket(id).grade == 1) (best++ ? second : first).back() = visit;
            }
        }
        auto [usualFirst, shareFirst] = outcomeOf(first);
        auto [usualSecond, shareSecond] = outcomeOf(second);
        EXPECT_GE(usualFirst, 5);
        EXPECT_GE(shareFirst, 0.9f);
        EXPECT_GE(usualSecond, 14);
        EXPECT_GE(shareSecond, 0.45f);
    }
}

TEST_F(LuckTest, TheLetterIsWholeInTheSecondWeek) {
    start(10, 14 * 86400);
    std::vector<int> whole;
    for (int player = 1; player <= players; player++) {
        dice().reseed(uint64_t(player));
        auto& event = *Events::running(10);
        event.duplicateCheckDic.clear();
        Events::changeItem(90101, -Events::materialOf(10));
        int pieces = 0, visit = 1;
        // Goes on for twice the fortnight, so that late players get their real visit instead of
        // being cut off at the limit.
        for (; visit <= 2 * visits && pieces < 10; visit++) {
            lookIn(10);
            events().SetGachaPongCapsule(10, true);
            auto& capsules = event.record<DataObject::EventTypeGachaPongData>().currentGachaCapsuleList;
            for (int number = 0; auto& capsule : capsules) {
                // Asked again for each capsule, since the fee belongs to the current step and may
                // change while capsules are opened.
                int fee = events().GetCurrentCapsuleStepData(10)->try_fee_material;
                if (Events::materialOf(10) < fee) break;
                Events::changeItem(90101, -fee);
                // numIdx is set to the capsule's place in the list before the call uses it. The
                // comparison adds 1 for a piece of the letter and 0 otherwise.
                pieces += events().GetGachaPongCapsuleReward(10, capsule.numIdx = number++).rewardId == 90172;
            }
        }
        // The loop has counted one further by now: a letter finished in visit 15 leaves 16 here.
        // Without ten pieces the result is 56, which counts as not reached.
        whole.push_back(visit - 1);
    }
    auto [usual, share] = outcomeOf(whole);
    EXPECT_GE(usual, 14);
    EXPECT_GE(share, 0.85f);
}
