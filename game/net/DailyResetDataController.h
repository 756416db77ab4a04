#pragma once

#include "game/framework/loop/GameController.h"
#include "game/state/records/DailyRecords.h"

#include <optional>

ENUM(DailyResetDataType, CheckShop, LimitedMainEvent, GachaBox, DailyRequestQuest, MiniGamePlayLimit,
     DreamPictureAdLimit, CheckOneDayPackage)

/// Which features still have to begin their day anew. The island's ledger knows it, so that no device does it twice.
class DailyResetDataController : public GameController<DailyResetDataController> {
public:
    FIELDS(DailyResetDataController)

    std::optional<DataObject::DailyResetData> dailyResetData; ///< none before the server has told

    bool IsDue(DailyResetDataType type) const; ///< nothing is before the server has told
    void GetDailyResetData();
    void ChangeDailyResetData(DailyResetDataType type); ///< the feature has begun its day

private:
    void _Take(DataObject::DailyResetData resets);
    void _Upload();
};
