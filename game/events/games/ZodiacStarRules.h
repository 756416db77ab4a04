#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;

ENUM(Event_Zodiac_Star_State, NotOpen, Opened, EndOpen)

/// The row of fixed rewards. On a board a star is reached by stages; elsewhere it is bought with the main material.
class ZodiacStarRules {
public:
    using Star = CSVData::EventShootingStarZodiacRewardData;

    static Event_Zodiac_Star_State GetZodiacStarState(int eventId, int starIdx, int canGetCount);
    static int GetZodiacStarRewardCount(int eventId, int starIdx); ///< how often it was claimed
    /// Only notes that the star was claimed.
    static void GetZodiacStarReward(int eventId, int starIdx);
    /// The first claims of all stars together earn the decoration.
    static void NoteZodiacStar(const Star& star);

    static bool CanClaimZodiacStar(const Star& star);
    /// Pays for it, and gives it.
    static DefsValue::EventRewardInfo ClaimZodiacStar(const Star& star);
    static bool _IsCanGetEventZodiacStarReward(const CurrentEventInfo& eventInfo);
};
