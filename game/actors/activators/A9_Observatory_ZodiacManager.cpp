#include "game/actors/activators/A9_Observatory_ZodiacManager.h"

#include "engine/motion/Sequence.h"
#include "game/actors/ActorTypes.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/scenery/TravelPlace.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(A9_Observatory_ZodiacManager)

void A9_Observatory_ZodiacManager::onCreate() {
    _Show(startZodiac);
    _messages.Listen(this, &A9_Observatory_ZodiacManager::_OnAppear);
}

int A9_Observatory_ZodiacManager::_PlaceId() const { return object().findAbove<TravelPlace>()->PlaceId(); }

void A9_Observatory_ZodiacManager::_OnAppear(const Message::TravelObjectAppear& message) {
    auto area = CSVDataManager::Instance().GetTravelAreaData(message.id);
    if (!area || area->place_id != _PlaceId()) return;
    _messages.StopListening();
    message.appearMotion ? _ScheduleChange() : _Change();
}

void A9_Observatory_ZodiacManager::UpdateDayTime(float time) {
    if (time >= 1 && TravelAreaController::Instance()->IsOpenedTravelPlace(_PlaceId())) _Change();
}

void A9_Observatory_ZodiacManager::_Show(Ref<Object> zodiac) {
    for (Object* child : object().children()) child->setShown(zodiac == child);
}

void A9_Observatory_ZodiacManager::_ScheduleChange() {
    _isChangePending = true;
    _zodiacSeq.kill();
    _zodiacSeq = sequence().wait(worldDice().range(showMinTime, showMaxTime)).call(this, [this] {
        _isChangePending = false;
        _Change();
    });
}

void A9_Observatory_ZodiacManager::_Change() {
    if (_isChangePending) return;
    _Show(nullptr);
    if (WeatherController::Instance()->dayTime < 1 || object().children().empty()) return;
    _Show(anyOf(object().children()));
    _ScheduleChange();
}
