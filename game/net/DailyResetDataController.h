#pragma once

#include "game/framework/Singleton.h"

ENUM(DailyResetDataType, CheckShop, LimitedMainEvent, GachaBox, DailyRequestQuest, MiniGamePlayLimit,
     DreamPictureAdLimit, CheckOneDayPackage, PuzzleBox)

/// Which features have begun the day. The island's ledger knows it, so that none does it twice, whichever device it is
/// played on, and none waits for the network.
class DailyResetDataController : public Pebblestone::SingletonMB<DailyResetDataController> {
public:
    FIELDS(DailyResetDataController)

    /// Yes once a day, to whoever then begins it.
    static bool Begin(DailyResetDataType type);
    /// Whether it would be. Not before the server has told the time.
    static bool IsDue(DailyResetDataType type);

private:
    void onLateFrame() override;

    bool _isUnsent = false;
};
