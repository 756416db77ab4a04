#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// One row per mini game.
struct MiniGameData {
    int id = 0;
    MiniGame_Type gametype{};         ///< the game: Wait 0, Fish 1, Pudding 2, InTheDark 3, CardMatch 4, ShootingStar 5
    UnlockCondition open_condition{}; ///< Area_Open or Traveler
    int open_condition_value = 0;     ///< the travel-area id (Area_Open) or the traveler id (Traveler) of the condition
    int oneday_play_limit = 0;        ///< plays per day
    int ad_reward_rate = 0;           ///< mini-game coins granted for watching an ad after a game

    FIELDS(MiniGameData, id, gametype, open_condition, open_condition_value, oneday_play_limit, ad_reward_rate)
};

} // namespace CSVData
