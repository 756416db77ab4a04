#pragma once

#include "game/state/records/ItemRecords.h"

/// The places where accessories and costumes are made.
class SavedCrafts {
public:
    static constexpr const char* CRAFT = "Craft";
    static constexpr const char* COSTUME_CRAFT = "CostumeCraft";

    DataObject::LocalCraftInfoList Craft;
    DataObject::LocalCostumeCraftList CostumeCraft;

    void SaveCraftData();
    /// Makes a record for each slot of the table. Those without a condition are open.
    void SetCraftData();
    void UpdateCraftDataInfo(int slotIdx, CraftSlotState newState);
    /// Mends what doubles or other tables have left, and completes it.
    void CheckCraftData();

    void SetCostumeCraftInfoData();
};
