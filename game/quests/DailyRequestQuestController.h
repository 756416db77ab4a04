#pragma once

#include "game/framework/Singleton.h"

/// What travelers ask for each day.
class DailyRequestQuestController : public Pebblestone::SingletonMB<DailyRequestQuestController> {
public:
    FIELDS(DailyRequestQuestController)

    void LoadDailyRequestServerData() {}
    void SaveDailyRequestServerData(bool, bool) {}
    void CheckNextDay() {}
};
