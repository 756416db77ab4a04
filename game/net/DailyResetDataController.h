#pragma once

#include "game/framework/Singleton.h"

/// Which features still have to begin their day anew. The server keeps it, so that no device does it twice.
class DailyResetDataController : public Pebblestone::SingletonMB<DailyResetDataController> {
public:
    FIELDS(DailyResetDataController)

    void GetDailyResetData() {}
};
