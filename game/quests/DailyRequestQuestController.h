#pragma once

#include "game/framework/loop/GameController.h"

/// What travelers ask for each day.
class DailyRequestQuestController : public GameController<DailyRequestQuestController> {
public:
    FIELDS(DailyRequestQuestController)

    void LoadDailyRequestServerData() {}           // unbuilt
    void SaveDailyRequestServerData(bool, bool) {} // unbuilt
    void OpenDailyRequestUI() {}                   // unbuilt
    void CheckNextDay() {}                         // unbuilt
};
