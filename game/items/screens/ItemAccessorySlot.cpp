/*
 * Adds wearing to the inventory slot: the worn look, the equip and unequip buttons, and trying on
 * by tap. What is worn is asked of the dress room for its selected traveler at each Refresh, so
 * SetActor must have named that traveler before the slots are filled.
 */
#include "game/items/screens/ItemAccessorySlot.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"

COMPONENT(ItemAccessorySlot)

static AccessoryDressRoom& dressRoom() { return InventoryController::Instance()->AccessoryHandler(); }

void ItemAccessorySlot::Refresh() {
    InventorySlot::Refresh();
    AccessoryElement& accessory = *Accessory();
    // SetData reads the mark before it calls Refresh, so it still shows now and is gone the next
    // time the slot is filled.
    accessory.RemoveNewMark(); // it is seen this once
    bool isWorn = accessory.IsEquipActor(dressRoom().SelectActorId());
    if (isWorn) _bg->setStyle("slot-worn");
    _objEquipMark->setShown(isWorn);
    // Needs a free copy: if others wear all of them, Count() is 0 and the button stays away.
    _btnEquip->setShown(_bSelect && !isWorn && accessory.Count() > 0);
    _btnUnEquip->setShown(_bSelect && isWorn && !accessory.IsOnlyItem());

    bool isTaught = accessory.Id() == DefsValue::TutorialValue::TUTORIAL_ACCESSORY_ID;
    object().setTag(isTaught ? "Tag_TutorialAccessoryBtn" : "");
    _btnEquip->setTag(isTaught ? "Tag_TutorialAccessoryEquipBtn" : "");
}

void ItemAccessorySlot::OnSelectItem() {
    // Read before the message goes out, as its receiver may flip _bSelect. A tap on a selected
    // slot only deselects it.
    bool isTriedOn = !_bSelect;
    if (isTriedOn) dressRoom().PreviewEquipAccessory(ItemId());
    InventorySlot::OnSelectItem();
    if (isTriedOn) OnClickEquip();
}

void ItemAccessorySlot::OnClickEquip() { dressRoom().EquipAccessory(ItemId()); }

void ItemAccessorySlot::OnClickUnEquip() {
    dressRoom().UnEquipAccessory(ItemId());
    MessageSender::Instance().AccessoryUISelectSlot(ItemId(), false);
}
