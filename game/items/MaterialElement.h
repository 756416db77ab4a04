#pragma once

#include "engine/fields/Found.h"
#include "game/items/ItemElement.h"

namespace CSVData {
struct EventMaterialData;
struct MaterialData;
} // namespace CSVData

/// What is given to travelers and made into other things, or what an event hands out.
class MaterialElement : public ItemElement {
public:
    static constexpr int NEW_MARK_CATEGORY = 0;

    MaterialElement() = default;
    MaterialElement(int id, int count) { Init(id, count); }

    using ItemElement::Init;
    void Init(int id, int count) override;
    Phrase GetName() const override;
    Asset<Sprite> GetIcon() const override;
    Phrase GetLocalDesc() const;
    int GetGainHappyPoint() const;
    void UpdateNewMark() override;
    void RemoveNewMark() override;

    /// None for those of an event.
    Found<CSVData::MaterialData> TableData() const { return _tableData; }

    bool isDoubleItem = false; ///< a lucky find

private:
    Found<CSVData::MaterialData> _tableData;
    Found<CSVData::EventMaterialData> _eventTableData;
};
