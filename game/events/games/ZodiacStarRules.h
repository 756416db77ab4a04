#pragma once

#include "engine/fields/Found.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

struct CurrentEventInfo;

ENUM(Event_Zodiac_Star_State, NotOpen, Opened, EndOpen)

/// The row of fixed rewards. On a board a star is reached by stages; elsewhere it is bought with the main material.
class ZodiacStarRules {
public:
    static Event_Zodiac_Star_State GetZodiacStarState(int eventId, int starIdx, int canGetCount);
    static int GetZodiacStarRewardCount(int eventId, int starIdx); ///< how often it was claimed
    /// Only notes a claim: the caller grants and saves.
    static void GetZodiacStarReward(int eventId, int starIdx);

    static bool CanClaimZodiacStar(const CSVData::EventShootingStarZodiacRewardData& star);
    static bool _IsCanGetEventZodiacStarReward(const CurrentEventInfo& eventInfo);
};
