#pragma once

#include "game/data/tables/BaseItemData.h"

namespace CSVData {

/// Recipe items (item ids 40001 to 50000) that unlock a making recipe.
struct DecoRecipeData : BaseItemData {
    int linked_making_id = 0;     ///< the making row it unlocks
    int duplicate_gold_scale = 0; ///< gold paid for a recipe the player already owns
    int offlinedrop_rate = 0;     ///< weight of the recipe in offline treasure drops
    int onlinedrop_rate = 0;      ///< weight of the recipe in online treasure drops
    int skilldrop_rate = 0;       ///< weight of the recipe in the random recipe draw
    uint8_t showing = 0;
    float boxdrop_rate_min = 0; ///< derived at load: start of the recipe's draw range
    float boxdrop_rate_max = 0; ///< derived at load: end of the recipe's draw range (exclusive)
    int order = 0;              ///< place of the recipe in lists

    FIELDS(DecoRecipeData, linked_making_id, duplicate_gold_scale, offlinedrop_rate, onlinedrop_rate, skilldrop_rate,
           showing, order)
};

} // namespace CSVData
