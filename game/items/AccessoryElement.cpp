/*
 * Counts the copies of one accessory and moves them between the spare ones and the travelers.
 * Equip and UnEquip change the traveler's record and the count together, so the total stays the
 * same. Count adds the copies that owned costumes bring, worked out anew at each call and not
 * saved. Slot and wearer checks read the table row, which Init leaves null for an unknown id.
 */
#include "game/items/AccessoryElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/framework/MessageSender.h"
#include "game/items/Costumes.h"
#include "game/items/InventoryController.h"
#include "game/items/ItemLists.h"
#include "game/state/LocalUserInfo.h"

void AccessoryElement::Init(int id, int count) {
    ItemElement::Init(id, count);
    _tableData = CSVDataManager::Instance().GetAccessoryData(id);
    if (!_tableData) return;
    _bNotiBoxDrop = _tableData->boxdrop_rate != 0;
}

// A saved count of -1 with one owned costume that brings the accessory gives 0 spare copies; -2
// gives -1, which is raised to 0.
int AccessoryElement::Count() const { return std::max(_count + Costumes::CopiesOf(*this), 0); }
std::string AccessoryElement::GetCount() const { return Phrase::plain("{0}/{1}", Count(), TotalCount()).text(); }

void AccessoryElement::UpdateData() { MessageSender::Instance().AccessoryChange(_id, Count()); }

/// That of its tab in the bag. The menu index knows nothing of the last one.
int AccessoryElement::NewMarkCategory() const {
    constexpr int lastTab = 5;
    return PartsType() == AttachPivotType::Custom1 ? lastTab : DefsFunc::GetConvertPartsToMenuIndex(PartsType()) + 1;
}
void AccessoryElement::UpdateNewMark() { LocalUserInfo::Instance()->AddInventoryNewMark(NewMarkCategory(), _id); }
void AccessoryElement::RemoveNewMark() { LocalUserInfo::Instance()->RemoveInventoryNewMark(NewMarkCategory(), _id); }

int AccessoryElement::TotalCount() const {
    int total = Count();
    for (DataObject::LocalTravelerData& traveler : LocalUserInfo::Instance()->Traveler.Travelers)
        total += traveler.GetAccId(PartsType()) == _id;
    return total;
}

bool AccessoryElement::IsEquipAble(int actorId) const {
    auto targets = _tableData->equip_target();
    if (!targets || targets->empty()) return true;
    // An id below CHECK_EPIC_ID passes without being listed when the row admits all normal ones.
    // Any other has to be in the list.
    if (actorId < DefsValue::ConstantValue::CHECK_EPIC_ID && _tableData->IsAllNormalEquipAble()) return true;
    return std::ranges::count(*targets, actorId);
}

bool AccessoryElement::IsEquipActor(int actorId) const {
    auto traveler = LocalUserInfo::Instance()->GetLocalTravelerData(actorId);
    return traveler && traveler->GetAccId(PartsType()) == _id;
}

bool AccessoryElement::IsOnlyItem() const {
    auto targets = _tableData->equip_target();
    return targets && !targets->empty() && !_tableData->IsAllNormalEquipAble();
}

Found<CSVData::TravelerData> AccessoryElement::GetOwnerOnlyItem() const {
    // front() is reached only with a list that has entries, since IsOnlyItem is false for a
    // missing or empty one.
    return IsOnlyItem() ? CSVDataManager::Instance().GetTravelerData(_tableData->equip_target()->front()) : nullptr;
}

void AccessoryElement::Equip(int actorId) {
    auto traveler = LocalUserInfo::Instance()->GetLocalTravelerData(actorId);
    if (!traveler || !traveler->GetLocalTravelerAccData(PartsType()) || IsEquipActor(actorId)) return;
    // What is worn goes back first: UnEquip compares the record with its own id, so after
    // ChangeAccId it would do nothing and that copy would be lost.
    if (auto worn = InventoryController::Instance()->GetAccessoryItem(traveler->GetAccId(PartsType())))
        worn->UnEquip(actorId);
    traveler->ChangeAccId(PartsType(), _id);
    AddItem(-1, false);
}

void AccessoryElement::UnEquip(int actorId) {
    if (!IsEquipActor(actorId)) return;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.GetLocalTravelerData(actorId)->ChangeAccId(PartsType(), 0);
    player.Inventory.AccessoryAccumulationCount--; // it comes back, and isn't one more
    AddItem(1, false);
}
