/*
 * Binds the shared boost to hearts: the end is kept in the user's boostingEndTime, start and stop
 * go out as heart messages, and each start or extension also updates the ObservationMission
 * quests.
 */
#include "game/economy/production/HeartBoostingHandler.h"

#include "game/framework/MessageSender.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"

double& HeartBoostingHandler::_SavedEndTime() const { return LocalUserInfo::Instance()->User.boostingEndTime; }

void HeartBoostingHandler::_Tell(bool isBoosting) const {
    isBoosting ? MessageSender::Instance().HeartBoostingStart() : MessageSender::Instance().HeartBoostingStop();
}

void HeartBoostingHandler::StartBoosting(float seconds) {
    BoostingHandler::StartBoosting(seconds);
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::ObservationMission, 0);
}
