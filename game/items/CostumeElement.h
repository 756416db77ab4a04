/*
 * Ties an inventory item to its costume row. Init looks the row up by id, and the name and icon
 * are read from it unchecked, so they need an id that the table has.
 */
#pragma once

#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/items/ItemElement.h"

/// Another look of one traveler. The player has it once, or not.
class CostumeElement : public ItemElement {
public:
    using ItemElement::Init;
    void Init(int id, int count) override {
        ItemElement::Init(id, count);
        _tableData = CSVDataManager::Instance().GetCostumeData(id);
    }
    Phrase GetName() const override { return _tableData->GetLocalName(); }
    Asset<Sprite> GetIcon() const override { return _tableData->GetIcon(); }
    Found<CSVData::CostumeData> TableData() const { return _tableData; }

private:
    Found<CSVData::CostumeData> _tableData;
};
