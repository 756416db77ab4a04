/*
 * Runs one timed boost whose messages and saved end time come from the derived class.
 * StartBoosting sets or extends the end and saves it, UpdatePlayMode takes it up again in Normal
 * mode, and Execute stops the boost once no time remains. The flag _bBoosting keeps start and stop
 * from being told twice in a row.
 */
#include "game/economy/production/BoostingHandler.h"

#include "game/data/Enumerations.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/state/LocalUserInfo.h"

double BoostingHandler::RemainBoostingTime() const { return _boostingEndTime - GameTimer::Instance().CurrentTime(); }

void BoostingHandler::StartBoosting(float seconds) {
    constexpr float untilPopupsHaveGone = 0.5f;
    // One that has run out during a visit is still on, but has nothing left to add to.
    double now = GameTimer::Instance().CurrentTime();
    // With 100 seconds left, 60 more make 160; with none left, the 60 count from now.
    _boostingEndTime = (_bBoosting ? std::max(_boostingEndTime, now) : now) + double(seconds);
    if (!std::exchange(_bBoosting, true))
        GamePlayManager::Instance()->CallAfterDelay(untilPopupsHaveGone, {this, &BoostingHandler::_Announce});
    _SavedEndTime() = _boostingEndTime;
    LocalUserInfo::Instance()->SaveLocalData(false, 0);
}

void BoostingHandler::_Announce() {
    // The boost may have been stopped while the delayed call was waiting.
    if (!_bBoosting) return;
    _Tell(true);
    if (auto weather = WeatherController::Instance()) _rainbow = weather->HoldWeather(DefsValue::WeatherType::Rainbow);
}

void BoostingHandler::StopBoosting() {
    if (!std::exchange(_bBoosting, false)) return;
    _Tell(false);
    _rainbow.release();
}

void BoostingHandler::UpdatePlayMode(GamePlayMode mode) {
    if (mode == GamePlayMode::VisitFriend) _rainbow.release();
    if (mode != GamePlayMode::Normal) return;
    _boostingEndTime = _SavedEndTime();
    if (RemainBoostingTime() <= 0) return;
    _bBoosting = true;
    _Announce();
}

void BoostingHandler::Execute() {
    if (_bBoosting && RemainBoostingTime() <= 0) StopBoosting();
}
