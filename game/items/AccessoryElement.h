#pragma once

#include "engine/fields/Found.h"
#include "game/data/tables/AccessoryData.h"
#include "game/items/ItemElement.h"

namespace CSVData {
struct TravelerData;
}

/// Something that travelers wear. Its count is that of the spare copies; who wears the others, the travelers' records
/// say.
///
/// A costume comes with its accessories: whoever has it has a copy of each, which the saved count leaves out. Each
/// change into it brings them along, even when they were sold; the count then stays below 0, so that no change of
/// clothes makes a copy.
class AccessoryElement : public ItemElement {
public:
    using ItemElement::Init;
    void Init(int id, int count) override;
    Phrase GetName() const override { return _tableData->GetLocalName(); }
    int Count() const override;
    std::string GetCount() const override; ///< "2/3" for two spare ones and one that is worn
    Asset<Sprite> GetIcon() const override { return _tableData->GetIcon(); }
    int NewMarkCategory() const;
    void UpdateNewMark() override;
    void RemoveNewMark() override;

    Found<CSVData::AccessoryData> TableData() const { return _tableData; }
    AttachPivotType PartsType() const { return _tableData->parts_type; }
    int TotalCount() const;

    bool IsEquipAble(int actorId) const;
    bool IsEquipActor(int actorId) const;
    /// Whether only some travelers can wear it, and the first of those.
    bool IsOnlyItem() const;
    Found<CSVData::TravelerData> GetOwnerOnlyItem() const;

    /// Takes the place of what the traveler wears there. Nothing happens to one who wears it, or has no such slot.
    void Equip(int actorId);
    void UnEquip(int actorId);

    Found<CSVData::AccessoryData> _tableData;

protected:
    void UpdateData() override;
};
