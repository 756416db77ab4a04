#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/BaseItemData.h"
#include "game/data/tables/Rows.h"

namespace CSVData {

/// Recipe items (item ids 40001 to 50000) that unlock a making recipe.
struct DecoRecipeData : BaseItemData {
    int linked_making_id = 0;     ///< the making row it unlocks
    int duplicate_gold_scale = 0; ///< gold paid for a recipe the player already owns
    int offlinedrop_rate = 0;     ///< weight of the recipe in offline treasure drops
    int onlinedrop_rate = 0;      ///< weight of the recipe in online treasure drops
    int skilldrop_rate = 0;       ///< weight of the recipe in the random recipe draw
    uint8_t showing = 0;
    int order = 0; ///< place of the recipe in lists

    /// What the recipe makes; it gives the recipe its looks.
    engine::Found<DecoObjectData> GetDecoObjectData() const;
    Phrase GetLocalName() const override;
    engine::Asset<engine::Sprite> GetIcon() const override;
    std::string GetIconPath() const override;
    std::string GetIconName() const override;
    int GetDecoGrade() const;
    DecoObjectType GetDecoObjectType() const;

    FIELDS(DecoRecipeData, linked_making_id, duplicate_gold_scale, offlinedrop_rate, onlinedrop_rate, skilldrop_rate,
           showing, order)
};

} // namespace CSVData
