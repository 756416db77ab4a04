#include "game/economy/production/HeartBoostingHandler.h"

#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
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

void HeartBoostingHandler::ViewAd() {
    if (IsBoosting()) _viewAdStartTime = GameTimer::Instance().CurrentTime();
}

void HeartBoostingHandler::CheckFocusViewAd() {
    if (!IsBoosting() || _viewAdStartTime == 0) return;
    double watched = GameTimer::Instance().CurrentTime() - std::exchange(_viewAdStartTime, 0);
    if (watched > 0) BoostingHandler::StartBoosting(float(watched));
}
