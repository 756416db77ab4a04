#include "game/framework/developer/HeadStart.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/QuestData.h"
#include "game/framework/time/GameTimer.h"
#include "game/quests/QuestTerms.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/state/LocalUserInfo.h"

using DefsQuest::E_QuestTermType;

/// The first that asks for an area or a level of the camp which the player has yet to reach.
static int firstQuestAhead() {
    const auto& quests = CSVDataManager::Instance().QuestData();
    for (const CSVData::QuestData* row : quests) {
        bool isMilestone =
            row->quest_type == E_QuestTermType::TravelAreaOpen || row->quest_type == E_QuestTermType::EnvironmentLevel;
        if (isMilestone && QuestTerms::stateOf(row->quest_type, row->condition_id) < row->condition_count)
            return row->id;
    }
    return quests.back()->id;
}

/// At the camp the quests of the first tutorials are done, and none of those that follow them.
static int firstQuestAfterCamp() {
    const auto& quests = CSVDataManager::Instance().QuestData();
    return (*std::ranges::find(quests, E_QuestTermType::EnvironmentLevel, &CSVData::QuestData::quest_type))->id + 1;
}

/// One picture after the other.
static void dream(int pieces) {
    for (const CSVData::DreamPictureData* picture : CSVDataManager::Instance().DreamPictureDatas())
        for (int piece = 1; piece <= CSVData::DreamPictureData::pieces && pieces-- > 0; piece++)
            LocalUserInfo::Instance()->OpenDreamPicturePiece(picture->id, piece);
}

void HeadStart::quests(Stage stage) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.SaveQuestData(stage == Stage::Camp ? firstQuestAfterCamp() : firstQuestAhead(), 0, false);

    if (!player.Attendance.normalRewardList.empty()) player.Attendance.normalRewardList.front().getReward = 1;
    player.Attendance.getRewardTime = GameTimer::Instance().StartCurrentDayTime();
    player.SaveAttendanceData();

    if (stage >= Stage::Week) dream(stage == Stage::Week ? 14 : 58);
    if (stage == Stage::Month) player.BeginnerQuestInfo.state = SavedBeginnerQuest::Finished;
    player.SaveBeginnerQuestData();
    DailyRequestQuestController::Instance()->ForceReallocateDailyQuest();
    player.DoImmediatelyUpdateUserData();
}
