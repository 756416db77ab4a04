#pragma once

#include "game/Engine.h"
#include "game/state/records/DecoRecords.h"

/// The decorations that are being made, one for each recipe.
class SavedDecoMaking {
public:
    static constexpr const char* DECO_MAKING = "DecoMaking";

    DataObject::LocalDecoMakingInfoList DecoMaking;

    void SaveDecoMakingData();
    /// Follows the table of recipes, and the recipes that the player owns.
    void SetDecoMakingData();
    Found<DataObject::LocalDecoMakingInfoItem> GetDecoMakingData(int recipeId);
    void UpdateDecoMakingDataInfo(int recipeId, DecoMakingSlotState newState);
    bool IsMaking() const { return IsInProductionMaking() || IsCompleteMaking(); }
    bool IsInProductionMaking() const;
    bool IsCompleteMaking() const;
};
