#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/AccessoryData.h"
#include "game/items/ItemElement.h"

class AccessoryElement : public ItemElement {
public:
    engine::Found<CSVData::AccessoryData> _tableData;

    /// Whether only some travelers can wear it.
    bool IsOnlyItem() const { return !_tableData->IsAllNormalEquipAble(); }
};
