/*
 * Gives a material its row from one of two tables, chosen by the id alone, and answers for name,
 * icon and new mark from it. Init has to come first, and the name and the icon need one of the two
 * rows to be found.
 */
#include "game/items/MaterialElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/MaterialData.h"
#include "game/state/LocalUserInfo.h"

void MaterialElement::Init(int id, int count) {
    ItemElement::Init(id, count);
    // The border id itself still belongs to the ordinary table; event materials begin one above
    // it.
    if (id > DefsValue::ConstantValue::CHECK_EVENT_MATERIAL_ID)
        _eventTableData = CSVDataManager::Instance().GetEventMaterialData(id);
    else
        _tableData = CSVDataManager::Instance().GetMaterialData(id);
    // Materials of an event leave here, as both notices below concern ordinary ones.
    if (!_tableData) return;
    _bNotiShopBuy = id == DefsValue::ConstantValue::SPECIAL_MATERIAL_ID;
    _bNotiBoxDrop = _tableData->boxdrop_rate != 0;
}

Phrase MaterialElement::GetName() const {
    return _eventTableData ? _eventTableData->GetLocalName() : _tableData->GetLocalName();
}
Asset<Sprite> MaterialElement::GetIcon() const {
    return _eventTableData ? _eventTableData->Icon() : _tableData->GetIcon();
}
// Event materials have no description here and give no happy points.
Phrase MaterialElement::GetLocalDesc() const { return _tableData ? _tableData->local_desc : ""; }
int MaterialElement::GetGainHappyPoint() const { return _tableData ? _tableData->gain_happy_point : 0; }

void MaterialElement::UpdateNewMark() {
    // No mark is set for what the bag doesn't show, since the player couldn't look at it there.
    const bool isInBag = _tableData && _tableData->inventory_show;
    if (isInBag) LocalUserInfo::Instance()->AddInventoryNewMark(NEW_MARK_CATEGORY, _id);
}
void MaterialElement::RemoveNewMark() { LocalUserInfo::Instance()->RemoveInventoryNewMark(NEW_MARK_CATEGORY, _id); }
