#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"
#include "game/data/SerializableDictionary.h"

// What the player owns, makes, and has not looked at yet.

ENUM(CraftSlotState, NotOpen, ReadyCraft, Crafting, Complete)
ENUM(CostumeResetState, ResetOnGoing, CanReset)

namespace DataObject {

struct LocalInventroyItem {
    int id = 0;
    int cnt = 0;
    std::string bCnt; ///< the count of items that grow beyond any number

    FIELDS(LocalInventroyItem, id, cnt, bCnt)
};

struct LocalInventroyList {
    int AccessoryAccumulationCount = 0; ///< ever had, for quests
    int CostumeAccumulationCount = 0;
    engine::RecordList<LocalInventroyItem> list;

    FIELDS(LocalInventroyList, AccessoryAccumulationCount, CostumeAccumulationCount, list)
};

struct LocalInventoryItemNew {
    SerializableDictionary<int, bool> list; ///< by item id

    FIELDS(LocalInventoryItemNew, list)
};

struct LocalIventoryNewItemCategory {
    SerializableDictionary<int, LocalInventoryItemNew> category;

    void Add(int part, int id);
    bool Remove(int part, int id); ///< false when there was no such mark
    bool IsMarked(int part) const;
    bool IsMarked(int part, int id) const;
    bool IsAnyMarked() const;

    FIELDS(LocalIventoryNewItemCategory, category)
};

struct LocalCraftInfo {
    int id = 0; ///< of the recipe
    CraftSlotState currentState{};
    double craftStartTime = 0;

    FIELDS(LocalCraftInfo, id, currentState, craftStartTime)
};

/// A place to craft at.
struct LocalCraftInfoItem {
    int level = -1;
    int slotIdx = -1;
    bool isOpen = false;
    LocalCraftInfo data;

    FIELDS(LocalCraftInfoItem, level, slotIdx, isOpen, data)
};

struct LocalCraftInfoList {
    engine::RecordList<LocalCraftInfoItem> infoList;

    FIELDS(LocalCraftInfoList, infoList)
};

struct LocalCostumeCraftData {
    int slotIdx = 0;
    CostumeResetState currentState = CostumeResetState::CanReset;
    std::vector<int> conditionAccList;
    std::string goldBigIntCondition = "0";
    double resetStartTime = 0;

    FIELDS(LocalCostumeCraftData, slotIdx, currentState, conditionAccList, goldBigIntCondition, resetStartTime)
};

struct LocalCostumeCraftList {
    engine::RecordList<LocalCostumeCraftData> infoList;

    FIELDS(LocalCostumeCraftList, infoList)
};

/// A price paid for an item, for the server's log.
struct LogUseItemData {
    E_GetItemPrice priceType{};
    int priceId = 0;
    std::string priceIdStr;
    int priceCount = 0;
    std::string priceCountStr;

    FIELDS(LogUseItemData, priceType, priceId, priceIdStr, priceCount, priceCountStr)
};

struct LogUseItemDataList {
    std::string item_countstr;
    std::vector<LogUseItemData> dataList;

    FIELDS(LogUseItemDataList, item_countstr, dataList)
};

} // namespace DataObject
