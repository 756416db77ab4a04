/*
 * Ties an item id to its row among the etc items and takes name and icon from there. Both need
 * Init to have found the row, which a caller can check through TableData.
 */
#pragma once

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ItemData.h"
#include "game/items/ItemElement.h"

/// A ticket, a pass, a key.
class ShopItemElement : public ItemElement {
public:
    using ItemElement::Init;
    void Init(int id, int count) override {
        ItemElement::Init(id, count);
        _tableData = CSVDataManager::Instance().GetEtcData(id);
    }
    Phrase GetName() const override { return _tableData->GetLocalName(); }
    Asset<Sprite> GetIcon() const override { return _tableData->GetIcon(); }
    Found<CSVData::ItemData> TableData() const { return _tableData; }

private:
    Found<CSVData::ItemData> _tableData;
};
