/*
 * Checks that a deed of the player reaches the quest that asks for it, and that the main quests of
 * the game's own table can be done in their order. For the first part, deeds() lists actions with
 * their terms, and moves() sets up a fresh beginner quest for one deed, performs it and compares
 * the counts. The deeds run one after another in the same world, so each has to find something the
 * earlier ones left undone. The later tests perform no deeds: they walk the main quest table and
 * compare its rows with the other tables.
 */
#include "game/data/tables/BeginnerQuestData.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/data/tables/QuestData.h"
#include "game/data/tables/QuestDataInfo.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/PhotoMissionController.h"
#include "game/minigames/MiniGameController.h"
#include "game/quests/DefsShortcut.h"
#include "game/quests/EventQuestElement.h"
#include "game/quests/QuestHandler.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/quests/dream/Dreams.h"
#include "game/social/SocialController.h"
#include "tests/game/travelers/RosterTest.h"

#include <set>

namespace {

using Term = DefsQuest::E_QuestTermType;

/// A deed of the player, and the term for which its feature reports it.
struct Deed {
    Term term;
    int conditionId;
    std::function<void()> does;
};

// Holds the world in which the deeds run. The member initializers of quests and series run before
// the constructor body, so the beginner series is already in the world when its saved state is set
// to Running. The 10^30 gold keeps costs from stopping a deed.
class QuestTermsTest : public RosterTest {
protected:
    QuestTermsTest() {
        world.add<SocialController>();
        player.BeginnerQuestInfo.state = SavedBeginnerQuest::Running;
        startWith({2});
        money.AddGold(BigInteger(10).power(30), true);
    }

    std::vector<Deed> deeds();

    /// A beginner quest counts every kind of term, those about what is held too.
    bool moves(const Deed& deed) {
        // The target of 2,000,000,000 still fits a 32-bit int and is far beyond what one deed
        // adds, so the quest does not fill up and stop counting.
        GivenRows<CSVData::BeginnerQuestData> rows{"id,type,quest_type,condition_id,quest_clear_count\n46,1," +
                                                   enumName(deed.term) + "," + std::to_string(deed.conditionId) +
                                                   ",2000000000\n"};
        player.BeginnerQuestInfo = {.state = SavedBeginnerQuest::Running};
        series.SetQuest();
        BeginnerQuestElement& quest = series.beginnerQuestList.front();
        // A big quest counts what the player holds, up to its target. With 10^30 gold in hand a
        // smaller target could be full from the start and 5 more gold would show no change, so the
        // target is set to 10^99.
        if (quest.IsBig()) quest.InitEventQuestElement(BigInteger(10).power(99));
        auto count = [&] { return quest.IsBig() ? quest.BigIntCount() : BigInteger(quest.Count()); };
        BigInteger before = count();
        deed.does();
        bool hasMoved = count() > before;
        // The elements must go before the rows they were built from, which end with this function.
        // The count is compared first because quest refers into this list.
        series.beginnerQuestList.clear();
        return hasMoved;
    }

    QuestController& quests = *QuestController::Instance();
    BeginnerQuestController& series = world.add<BeginnerQuestController>();
};

/// A feature adds its deeds here, and takes them out of `onlyReported` below.
std::vector<Deed> QuestTermsTest::deeds() {
    using enum DefsQuest::E_QuestTermType;
    auto raiseArea = [this] { areas.GetTravelElement(1)->UpgradeLevel(); };
    auto raiseCamp = [this] {
        money.AddHeart(camp.NeedHeart(), true);
        camp.LevelUpEnvLevel();
    };
    // Each use names another traveler, since one who is already happy might have no level left to
    // gain. The id is copied into the inner function because that runs long after this call has
    // returned.
    auto cheerUp = [this](int id) {
        return [this, id] {
            travelers.InviteNormalTravelerFree(id);
            items.AddMaterialItem(10001, 5000, false);
            travelers.GetActor(id)->HappinessLevel().GiftMaterial(10001, 5000);
        };
    };
    auto invite = [this](int id) { return [this, id] { travelers.InviteNormalTravelerFree(id); }; };
    auto get = [this](int id) { return [this, id] { items.AddItem(id, 1, false); }; };
    // The two costume deeds take the last and the last but one costume, so the second does not
    // hand out one that the player already owns.
    const auto& costumes = CSVDataManager::Instance().CostumeData();
    // The order matters where deeds build on each other: area 2 opens before area 3. New deeds
    // should use travelers, items and areas that no earlier deed has used up.
    return {{TravelAreaUpgrade, 1, raiseArea},
            {TravelAreaUpgradeCount, -1, raiseArea},
            {TravelAreaOpen, 2, [this] { areas.GetTravelElement(2)->OpenTravel(0); }},
            {TravelAreaOpenCount, -1, [this] { areas.GetTravelElement(3)->OpenTravel(0); }},
            {EnvironmentLevel, -1, raiseCamp},
            {TravelerInvitation, -1, invite(3)},
            {InviteEpicTraveler, 6, invite(6)},
            {IncreaseHappyLevelPoint, -1, cheerUp(4)},
            {MoreHappyLevel1, -1, cheerUp(5)},
            {MoreHappyLevel2, -1, cheerUp(7)},
            {MoreHappyLevel3, -1, cheerUp(8)},
            {HappyLevel, -1, cheerUp(9)},
            {RestTravelerCount, -1, [this] { travelers.SetHidden(2, true); }},
            {DecoInviteTraveler, -1, [] { TravelerInviteController::Instance()->SetGuests({3}); }},
            {GetAccessoryCount, -1, get(CSVDataManager::Instance().GetRandomAccessoryId())},
            {GetNewDecoRecipe, -1, get(CSVDataManager::Instance().GetRandomDecoRecipeData())},
            {GetCostumeCount, -1, get(costumes.back()->id)},
            {CollectCostumesCount, -1, get(costumes.at(costumes.size() - 2)->id)},
            {NeedMaterial, 10002, get(10002)},
            {NeedGoldScale, -1, [this] { money.AddGold(5, true); }},
            {NeedHeartScale, -1, [this] { money.AddHeart(5, true); }},
            {ObservationMission, -1, [this] { money.HeartBoosting.StartBoosting(60); }},
            {UsingRainbowCoin, -1,
             [this] {
                 // The coins are added first because the player needs them to spend, and it is the
                 // spending that this term is about.
                 money.AddRainbowCoin(2, true);
                 money.UseRainbowCoin(2, true);
             }},
            {TalentLevelCount, -1,
             [this] {
                 money.AddFreeRuby(1000, true);
                 for (TalentElement& talent : camp.GetTalentElements()) talent.LevelUp();
             }},
            {OnGamePlay, -1, [this] { quests.Execute(60); }},
            {AchieveMainQuest, -1, [this] { quests.QuestHandler()->GetQuestReward(true); }},
            {GetDreamPictureCount, -1,
             [this] {
                 player.CheckDreamPicture();
                 // The search is marked as running by hand, so that the deed needs neither a
                 // cookie nor Dreams::start.
                 player.GetLocalDreamPictureSlotData(0)->isFindingPicture = true;
                 Dreams::collect(0);
             }},
            {GetDecoMakingCount, -1,
             [this] { // making needs an island
                 // The total is raised before the report, in the order in which a finished making
                 // would leave it for a quest that reads it.
                 deco.DecoMaking.makingTotalCount++;
                 quests.UpdateQuest(GetDecoMakingCount, 0);
             }},
            {MiniGamePlayCount, -1, [this] {
                 player.GetMiniGameData(1).playLimit = 1;
                 MiniGameController::SpendPlay(MiniGame_Type::Fish);
             }}};
}

} // namespace

TEST_F(QuestTermsTest, EveryTermMovesItsQuest) {
    using enum DefsQuest::E_QuestTermType;
    // Their deeds need a world, a server or a screen: here the report stands for them.
    const Term onlyReported[]{AcquisitionOfHearts, CameraMission,         OpenGoldBox,         OpenGoldBoxAD,
                              CraftSuccess,        GetMaterial,           SellAccessory,       DailyAttendance,
                              UsingAdPoint,        GetHealingPointReward, PlayMiniFishingGame, DecoMaking,
                              ApplyNewTheme,       AssignDecoObject,      SharePicture,        UseTimeTicket,
                              OpenMaterialBox,     UsingGoldTicket,       UsingHeartTicket,    GetFreeRuby,
                              HelpHealingPoint,    HarvestHealingPoint,   VisitFriendIsland};
    const Term unreadable[]{DecoPlacement, DecoPlaceExpand, RegisterInterestFriend}; // they need an island or friends

    camp.Init();
    // Area 1 gets a high level, while areas 2 and 3 are unlocked but left for the deeds to open.
    area(1, 50);
    for (int id : {2, 3}) area(id, 0).UpdateLockState(true);
    wait(0.1f);
    quests.Init();
    quests.SyncData();
    // The deeds are collected after the quests have started. Terms that are only reported join at
    // the end with condition id 0, the same id that their report carries.
    std::vector<Deed> all = deeds();
    for (Term term : onlyReported) all.push_back({term, 0, [this, term] { quests.UpdateQuest(term, 0); }});

    // The unreadable terms count as seen from the start, which excuses them from the check below
    // without a deed.
    std::set<Term> seen(std::begin(unreadable), std::end(unreadable));
    for (const Deed& deed : all) {
        EXPECT_TRUE(moves(deed)) << enumName(deed.term);
        seen.insert(deed.term);
    }
    // A term that the table uses but no list above names fails here, so a new kind of quest cannot
    // be added without a deed or a stated exception.
    for (const CSVData::QuestDataInfo* inUse : CSVDataManager::Instance().QuestDataInfo())
        EXPECT_TRUE(seen.contains(inUse->quest_type)) << enumName(inUse->quest_type);
}

TEST_F(QuestTermsTest, NoMainQuestAsksForWhatComesLaterOrWasNeededBefore) {
    using enum DefsQuest::E_QuestTermType;
    // Both numbers are written here by hand and not read from the tables, so they have to change
    // together with the game's progress.
    constexpr int campLevelOfIsland = 7, areaOfGames = 4;
    int openAreas = 0, campLevel = 0;
    bool hasCrafter = false;
    CSVDataManager& tables = CSVDataManager::Instance();
    // The loop plays the table in its order and keeps the areas, the camp level and the crafter
    // reached so far. Each quest is judged by what the quests before it have brought.
    for (const CSVData::QuestData* quest : tables.QuestData()) {
        SCOPED_TRACE(quest->id);
        switch (quest->quest_type) {
        // Area quests must name 1, 2, 3 and so on without a gap. The counter goes up even if the
        // check fails, so later rows are judged by the number of area quests met.
        case TravelAreaOpen: EXPECT_EQ(quest->condition_id, ++openAreas); break;
        case EnvironmentLevel:
            // Opening the newest area already took this camp level, so a quest that asks for no
            // more would be done before it begins. If the area needs 5, the quest has to ask for
            // at least 6.
            EXPECT_GT(quest->condition_count, tables.GetTravelAreaData(openAreas)->environment_level);
            campLevel = quest->condition_count;
            // The row of the level below is the one from which the last step is taken. For a quest
            // that asks for level 7 it is row 6, and its area must already be open.
            EXPECT_LE(tables.GetEnvironmentLevelData(campLevel - 1)->area_id, openAreas);
            break;
        case HappyLevel: EXPECT_GT(quest->condition_count, tables.GetTravelAreaData(openAreas)->happy_level); break;
        case TravelAreaUpgrade: EXPECT_LE(quest->condition_id, openAreas); break;
        // Once the crafter has been invited the flag stays true, whichever travelers later quests
        // ask for.
        case InviteEpicTraveler: hasCrafter |= quest->condition_id == constants.craft_traveler_id; break;
        case CraftSuccess: EXPECT_TRUE(hasCrafter); break;
        case MiniGamePlayCount: EXPECT_GE(openAreas, areaOfGames); break;
        case TravelerInvitation:
            // The limit of invitations is asked for the progress at this quest, so the last open
            // area is set by hand before the question.
            areas._lastOpenId = openAreas;
            EXPECT_LE(quest->condition_count, travelers.NormalTravelerInviteMaxCount());
            break;
        case DecoPlacement:
        case DecoMaking:
        case GetDecoMakingCount:
        case DecoInviteTraveler:
        case DecoPlaceExpand: EXPECT_GE(campLevel, campLevelOfIsland); break;
        default: break;
        }
    }
}

TEST_F(QuestTermsTest, EveryMainQuestLeadsToItsPlaceOrExplainsItself) {
    world.add<PhotoMissionController>();
    world.add<AttendanceController>();
    CSVDataManager& tables = CSVDataManager::Instance();
    // A guide is looked up only for quests without a shortcut. A quest type with neither fails, as
    // its player would not learn where to go.
    for (const CSVData::QuestData* quest : tables.QuestData())
        EXPECT_TRUE(DefsShortcut::IsShortCutQuest(quest->quest_type, quest->condition_id) ||
                    tables.GetQuestDataInfo(quest->quest_type)->linked_guide_info_id)
            << enumName(quest->quest_type);
}
