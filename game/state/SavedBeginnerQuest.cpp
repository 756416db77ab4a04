/*
 * Decides once whether the player is offered the beginner quests, and removes their controller
 * when they are not running. The state leaves NotStarted on the first save; later saves store the
 * record as it is.
 */
#include "game/state/SavedBeginnerQuest.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/time/GameTimer.h"
#include "game/platform/LogManager.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/state/LocalUserInfo.h"

static bool hasTheReward() {
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The ticket counts as well as the traveler, but an inventory entry with a count of 0 does
    // not.
    auto ticket = player.GetInventoryItem(constants.playtime_traveler_ticket_id);
    return player.IsHaveTraveler(constants.playtime_eventreward_traveler_id) || (ticket && ticket->cnt > 0);
}

void SavedBeginnerQuest::SaveBeginnerQuestData() {
    namespace LogToken = DefsValue::LogToken;
    if (BeginnerQuestInfo.state == NotStarted) {
        bool offered = !hasTheReward();
        // The whole record is replaced, so the type has to be carried over; other fields start
        // afresh.
        BeginnerQuestInfo = {.state = offered ? Running : NotOffered,
                             .startTime = offered ? GameTimer::Instance().CurrentTime() : 0,
                             .type = BeginnerQuestInfo.type};
        LogManager::SimpleEvent(offered ? LogToken::BEGINNER_QUEST_START : LogToken::BEGINNER_QUEST_NOT);
    }
    LocalUserInfo::Instance()->AddSaveList(BEGINNER_QUEST, false);
}

void SavedBeginnerQuest::CheckBeginnerQuest() {
    // Settled first, because the check below would otherwise destroy the controller of a player
    // whose quests are about to start.
    if (BeginnerQuestInfo.state == NotStarted) SaveBeginnerQuestData();
    auto controller = BeginnerQuestController::Instance();
    if (controller && BeginnerQuestInfo.state != Running) controller->object().destroy();
}
