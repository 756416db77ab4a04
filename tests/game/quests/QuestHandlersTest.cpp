/*
 * Runs the quest handlers against small tables written in each test and checks what they count,
 * pay and save. A test usually puts its rows in place, calls start() so that the handlers load
 * them, reports deeds by term and then claims rewards. Rows therefore have to stand before
 * start(), and a test that restarts the game has to call start() again. Claims are often repeated
 * on purpose, because a second claim must pay nothing. The results are read from the money, the
 * saved player data and the alarms.
 */
#include "game/data/tables/AchievementData.h"
#include "game/data/tables/BeginnerQuestData.h"
#include "game/data/tables/DecoQuestData.h"
#include "game/data/tables/EventTokenMissionData.h"
#include "game/deco/screens/MenuDecoQuestButton.h"
#include "game/quests/AchievementHandler.h"
#include "game/quests/CustomizeQuestHandler.h"
#include "game/quests/TokenEventtHandler.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/state/DecoDataInfo.h"
#include "tests/game/quests/QuestsTest.h"

namespace {

// Achievements need the extra step column, which orders the quests of one term. Main and deco
// quests use questRows, whose header has no step.
const std::string questColumns = "id,quest_type,condition_id,condition_count,reward_type,reward_count,need_dia,step\n";
std::string questRows(const char* rows) {
    return "id,quest_type,condition_id,condition_count,reward_type,reward_count,need_dia\n" + std::string(rows);
}

} // namespace

TEST_F(QuestsTest, AMainQuestPaysOnceAndTheNextBeginsFromTheGamesState) {
    GivenRows<CSVData::QuestData> rows{questRows("1,CraftSuccess,-1,3,Ruby,4,0\n2,TravelAreaUpgrade,1,15,Ruby,10,0\n")};
    start();
    int rubies = money().GetTotalRuby();
    report(Term::CraftSuccess, 2);
    // With two of three crafts done this claim changes nothing, and the count of 2 has to survive
    // the restart.
    chain().GetQuestReward(false);
    restart();
    start();
    EXPECT_EQ(chain().GetQuest()->Count(), 2);
    report(Term::CraftSuccess, 5);
    // The count stops at its target: 2 + 5 is saved as 3.
    EXPECT_EQ(player->Quest.count, 3);

    chain().GetQuestReward(false);
    EXPECT_EQ(player->Quest.questId, 2);
    // The first area already stands at level 20, above the 15 asked for, so the new quest can be
    // claimed without a report.
    EXPECT_TRUE(chain().GetQuest()->IsRewardWaiting());
    // The first claim pays and ends the chain. The later ones, the forced one included, find
    // nothing to pay, so the total grows by 4 + 10 = 14.
    for (bool forced : {false, false, true}) chain().GetQuestReward(forced);
    report(Term::TravelAreaUpgrade, 1, 1);
    restart();
    start();
    chain().GetQuestReward(false);
    EXPECT_TRUE(chain().IsAllDone());
    EXPECT_EQ(money().GetTotalRuby(), rubies + 14);
}

TEST_F(QuestsTest, SkippingCostsWhatIsLeft) {
    GivenRows<CSVData::QuestData> rows{questRows("1,CraftSuccess,-1,10,Ruby,1,100\n2,CraftSuccess,-1,1,Ruby,1,0\n")};
    start();
    // The reports add up to 0, 3 and 9 of 10 crafts. The price falls with the count from 100 to 70
    // and then to 11, one more than a plain tenth of 100.
    for (auto [more, price] : {std::pair{0, 100}, {3, 70}, {6, 11}}) {
        report(Term::CraftSuccess, more);
        EXPECT_EQ(chain().NeedDia(), price);
    }
    money().AddFreeDia(10, true);
    chain().ForceDiaClear();
    // Ten dia do not cover the price of 11, so the quest stays and nothing is taken.
    EXPECT_EQ(player->Quest.questId, 1);
    money().AddFreeDia(5, true);
    // The first call pays 11 of the 15 dia and moves on to quest 2. The second must not clear
    // quest 2, whose need_dia is 0, and the 4 dia left stay untouched.
    for (int i = 0; i < 2; i++) chain().ForceDiaClear();
    EXPECT_EQ(player->Quest.questId, 2);
    EXPECT_FALSE(player->Quest.isRewardComplete);
    EXPECT_EQ(money().GetTotalDia(), 4);
}

TEST_F(QuestsTest, AClearQuestDoesNotStopTheClockOfAnother) {
    GivenRows<CSVData::QuestData> main{questRows("1,OnGamePlay,-1,1,Ruby,1,0\n")};
    GivenRows<CSVData::AchievementData> ladder{questColumns + "1,OnGamePlay,-1,4,Ruby,1,0,1\n"};
    start();
    quests().Execute(59.9f);
    EXPECT_EQ(chain().GetQuest()->Count(), 0);
    // The first of these minutes fills the main quest, whose target is 1. The achievement has to
    // go on counting to 4 although the main quest is waiting for its claim.
    for (int minute = 0; minute < 4; minute++) quests().Execute(60);
    EXPECT_EQ(quests().AchivementHandler()->GetCompleteAchievement(Term::OnGamePlay)->Count(), 4);
}

TEST_F(QuestsTest, AchievementsClimbInTheOrderOfTheirSteps) {
    // The rows stand in reverse: id 2 is step 1 with a target of 10, id 1 is step 2 with a target
    // of 20. The climb has to follow step, not id or row order.
    GivenRows<CSVData::AchievementData> ladder{questColumns +
                                               "1,GetMaterial,-1,20,Ruby,7,0,2\n2,GetMaterial,-1,10,Ruby,1,0,1\n"};
    // A negative saved count must not hold the player back. If -3 were kept, the report of 12
    // would reach only 9 and miss the first target of 10.
    player->SaveAchievementData(0, Term::GetMaterial, -3, false);
    start();
    int rubies = money().GetTotalRuby();
    AchievementHandler& achievements = *quests().AchivementHandler();
    report(Term::GetMaterial, 12);
    EXPECT_TRUE(isAlarm(E_AlarmType::Achievement));
    EXPECT_TRUE(achievements.GetRewardQuest(Term::GetMaterial));
    EXPECT_FALSE(achievements.GetRewardQuest(Term::GetMaterial));
    // The 2 left over from 12 - 10 are not carried into the next step, which starts at 0.
    EXPECT_EQ(achievements.GetCompleteAchievement(Term::GetMaterial)->Count(), 0);
    report(Term::GetMaterial, 20);
    for (int i = 0; i < 2; i++) achievements.GetRewardQuest(Term::GetMaterial);
    EXPECT_EQ(money().GetTotalRuby(), rubies + 8);
    EXPECT_FALSE(isAlarm(E_AlarmType::Achievement));
}

TEST_F(QuestsTest, AFinishedLadderStaysFinishedWhenItsCountFalls) {
    GivenRows<CSVData::AchievementData> ladder{questColumns + "1,MiniGamePlayCount,-1,2,Ruby,1,0,1\n"};
    // The save says finished but holds a count of 0, below the target of 2. One more play must
    // neither reopen the ladder nor show less than the full 2.
    player->SaveAchievementData(2, Term::MiniGamePlayCount, 0, true);
    start();
    report(Term::MiniGamePlayCount);
    EXPECT_TRUE(player->GetAchievementData(Term::MiniGamePlayCount)->isRewardComplete);
    EXPECT_EQ(quests().AchivementHandler()->GetCompleteAchievement(Term::MiniGamePlayCount)->Count(), 2);
}

TEST_F(QuestsTest, DecoQuestsCountOneAtATimeAndEndWithTheirPresents) {
    GivenRows<CSVData::DecoQuestData> rows{questRows("1,DecoMaking,-1,1,Ruby,1,0\n2,ApplyNewTheme,3,1,Ruby,1,0\n")};
    start();
    CustomizeQuestHandler& deco = *quests().CustomizeQuestHandler();
    // This theme would fit quest 2, but quest 1 is still the current one, so the report is lost.
    // The next report counts with id 77 because a condition of -1 takes any id.
    report(Term::ApplyNewTheme, 1, 3);
    report(Term::DecoMaking, 1, 77);
    deco.GetQuestReward(false);
    // Quest 2 asks for theme 3, so theme 2 does not count. The two claims that follow must leave
    // one quest complete and the final presents closed.
    report(Term::ApplyNewTheme, 1, 2);
    deco.GetQuestReward(false);
    deco.GetAllCompleteReward();
    EXPECT_EQ(deco.CompleteQuestCount(), 1);
    EXPECT_FALSE(deco.IsGetAllCompleteReward());

    report(Term::ApplyNewTheme, 1, 3);
    deco.GetQuestReward(false);
    EXPECT_TRUE(isAlarm(E_AlarmType::DecoQuest));
    itemLog();
    // The presents are claimed twice but arrive once: the log holds as many entries as the reward
    // list.
    for (int i = 0; i < 2; i++) deco.GetAllCompleteReward();
    EXPECT_EQ(itemLog().size(), deco.GetRewardInfoList().size());
    EXPECT_FALSE(isAlarm(E_AlarmType::DecoQuest));
}

TEST_F(QuestsTest, NewQuestsOfTheIslandBringTheirButtonBack) {
    Object& button = testTemplate("island-quests", "<object><MenuDecoQuestButton/><progress-bar name='_questGage'/>"
                                                   "<object name='_disableButton'/></object>")
                         ->make(world);
    DecoDataInfo::Instance()->SaveDecoQuestData(1, 1, true);
    DecoDataInfo::Instance()->SaveDecoQuestAllCompleteReward(true);
    // Quests are started again on each call, because the button has to judge by the rows that are
    // in place now.
    auto isShown = [&] {
        start();
        button.get<MenuDecoQuestButton>()->CheckActiveButton();
        return button.shown();
    };
    GivenRows<CSVData::DecoQuestData> before{questRows("1,DecoMaking,-1,1,Ruby,1,0\n")};
    EXPECT_FALSE(isShown());
    // Quest 1 and the final presents are saved as taken, which hid the button. Quest 2 has no
    // saved claim, so the button must return.
    GivenRows<CSVData::DecoQuestData> now{questRows("1,DecoMaking,-1,1,Ruby,1,0\n2,DecoMaking,-1,1,Ruby,1,0\n")};
    EXPECT_TRUE(isShown());
}

TEST_F(QuestsTest, AnEventQuestKeepsItsTargetAndTakesWhatItAskedFor) {
    BigInteger target = money().GetGoldPerSecond() * 5, before = money().GetTotalGold();
    money().UseGold(before, true);
    EventQuestElement gold, acorns;
    gold.Init(1, 0, 5, Term::NeedGoldScale, -1, false);
    EXPECT_FALSE(gold.IsClearQuest());
    // The target was fixed by Init from the income of that moment. A target worked out again after
    // this area opens could differ from the one noted above.
    openArea(2, 50);
    money().AddGold(target + 7, true);
    gold.UpdateQuest(1, 0, false);
    // The player holds target + 7, but the count stops at the target. The claim then takes just
    // that amount and leaves 7.
    EXPECT_EQ(gold.BigIntCount(), target);
    EXPECT_EQ(gold.GetQuestRate(), 0);
    gold.GetRewardQuest();
    EXPECT_EQ(money().GetTotalGold(), 7);

    inventory().AddItem(10001, 12, false);
    acorns.Init(2, 0, 10, Term::NeedMaterial, 10001, false);
    // Init already looks at the inventory, so 12 held of 10 asked is clear without an update. The
    // claim leaves 12 - 10 = 2.
    EXPECT_TRUE(acorns.IsClearQuest());
    acorns.GetRewardQuest();
    EXPECT_EQ(inventory().GetItemCount(10001), 2);
}

TEST_F(QuestsTest, EachTokenMissionIsRewardedOnce) {
    GivenRows<CSVData::EventTokenMissionData> rows{"id,event_id,order,mission_cond_type,mission_cond_value\n"
                                                   "1,30,2,TravelAreaOpenCount,1\n2,30,1,TravelAreaOpenCount,1\n"};
    money().TokenFactory.currEventID = 30;
    money().TokenFactory.currEventMissionDatas = CSVDataManager::Instance().EventTokenMissionDatas(30);
    start();
    TokenEventtHandler& missions = *quests().TokenEventtHandler();
    missions.Init();
    ASSERT_EQ(missions.GetTokenEventElements().size(), 2u);
    TokenEventElement& last = missions.GetTokenEventElements().back();
    // One open area satisfies both missions, so both wait for a claim. Claiming the last must not
    // mark the first as rewarded.
    EXPECT_TRUE(missions.GetRewardMission(last));
    EXPECT_FALSE(missions.GetRewardMission(last));
    EXPECT_TRUE(player->GetTokenMission(30, 1)->isRewardComplete);
    EXPECT_TRUE(missions.GetTokenEventElements().front().IsRewardWaiting());
}

TEST_F(QuestsTest, BeginnerStepsCountAheadAndAClaimIsSavedAtOnce) {
    GivenRows<CSVData::BeginnerQuestData> rows{
        "id,type,quest_type,quest_clear_count,reward_type,reward_count\n"
        "46,1,AcquisitionOfHearts,2,Ruby,1\n47,1,AcquisitionOfHearts,3000,Ruby,1\n"};
    auto& saved = player->BeginnerQuestInfo;
    saved = {.state = SavedBeginnerQuest::Running,
             .questInfoList = {"nonsense", "9_0_True_0", "46_0_False_0", "47_1\u00a0200_false_0"}};
    BeginnerQuestController& series = world->add<BeginnerQuestController>();
    start();
    series.SetQuest();
    ASSERT_EQ(series.beginnerQuestList.size(), 2u);
    report(Term::AcquisitionOfHearts, 1800);
    series.Execute(0);
    EXPECT_EQ(saved.questInfoList.size(), 4u) << "hearts are saved once a minute";

    // Quest 47 is full at 1200 + 1800 = 3000, yet it cannot be claimed before quest 46, which
    // stands ahead of it.
    EXPECT_FALSE(series.GetQuestReward(series.beginnerQuestList[1]));
    EXPECT_TRUE(series.GetQuestReward(series.beginnerQuestList[0]));
    EXPECT_FALSE(series.GetQuestReward(series.beginnerQuestList[0]));
    // The claim writes the whole list at once, which also drops the two unusable entries. Quest 46
    // is saved with 2, its target, not with the 1800 reported.
    EXPECT_EQ(saved.questInfoList, (std::vector<std::string>{"46_2_False_1", "47_3000_True_0"}));
    EXPECT_TRUE(isAlarm(E_AlarmType::BeginnerQuest));
    EXPECT_TRUE(series.GetQuestReward(series.beginnerQuestList[1]));
    EXPECT_EQ(saved.state, SavedBeginnerQuest::Finished);
}
