/*
 * Draws one item and reports taps on it. SetData fills in what stays fixed for the item and ends
 * in Refresh, which redraws what changes: ownership, count and frame. A tap doesn't select the
 * slot itself; it fills the sell basket or sends a message, and the screen answers through
 * SelectSlot.
 */
#include "game/items/screens/InventorySlot.h"

#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/Words.h"

COMPONENT(InventorySlot)

bool isOwned(const ItemElement& item) {
    auto* accessory = dynamic_cast<const AccessoryElement*>(&item);
    return (accessory ? accessory->TotalCount() : item.Count()) > 0;
}

ItemElement& InventorySlot::Item() const { return *InventoryController::Instance()->GetItem(_itemId); }
AccessoryElement* InventorySlot::Accessory() const { return dynamic_cast<AccessoryElement*>(&Item()); }

void InventorySlot::SetData(int itemId, E_InventoryMode mode) {
    _itemId = itemId;
    _invenMode = mode;
    // Slots are filled anew with other items, so an earlier selection must be gone before Refresh
    // draws the frame.
    _bSelect = false;
    const ItemElement& item = Item();
    const AccessoryElement* accessory = Accessory();
    object().setName("item" + std::to_string(itemId));
    _icon->setSprite(item.GetIcon());
    _tfName->showPhrase(item.GetName());
    _notiShortcut->setShown(item.IsNotiShopBuy() || item.IsNotiMakingNpc());

    int category = accessory ? accessory->NewMarkCategory() : MaterialElement::NEW_MARK_CATEGORY;
    _newMark->setShown(isOwned(item) && LocalUserInfo::Instance()->IsInventoryNewMark(category, itemId));

    // Whatever is no accessory is taken for a material here, which the static_cast relies on.
    int gain = accessory ? 0 : static_cast<const MaterialElement&>(item).GetGainHappyPoint();
    _tfGainValue->object().parent()->setShown(gain != 0);
    _tfGainValue->showPlain("{0}", gain);

    auto owner = accessory ? accessory->GetOwnerOnlyItem() : nullptr;
    _onlyTargetItem->object().setShown(bool(owner));
    if (owner) _onlyTargetItem->setSprite(TravelerController::GetGradeMarkImage(owner->grade));
    Refresh();
}

void InventorySlot::Refresh() {
    const ItemElement& item = Item();
    bool owned = isOwned(item);
    _bg->setStyle(owned ? "slot" : "row");
    _icon->setColor(owned ? white : _iconNotInColor);
    if (_invenMode == E_InventoryMode::Sell) {
        int picked = InventoryController::Instance()->AccessoryHandler().GetSellCount(_itemId);
        // With 3 copies free, 1 picked and 5 in total this reads 2/5. Sell mode needs an
        // accessory, since Accessory() is null for a material.
        _tfCount->showPlain("<color=#F14141>{0}</color>/{1}", item.Count() - picked, Accessory()->TotalCount());
        ShowFrame(picked > 0);
    } else {
        _tfCount->showPlain(owned ? item.GetCount() : "");
        ShowFrame(_bSelect);
    }
}

void InventorySlot::SelectSlot(bool isSelected) {
    // Without this, selecting the same slot again would clear its new mark and redraw it for
    // nothing.
    if (isSelected == _bSelect) return;
    _bSelect = isSelected;
    if (isSelected) {
        Item().RemoveNewMark();
        _newMark->hide();
    }
    Refresh();
}

void InventorySlot::ShowFrame(bool isShown) {
    // Played only when the frame appears, so that repeated refreshes of a selected slot don't
    // restart it.
    if (isShown && !_selectObject->shown()) play(*_selectObject, "Select");
    _selectObject->setShown(isShown);
}

void InventorySlot::OnSelectItem() {
    if (_invenMode == E_InventoryMode::Sell)
        InventoryController::Instance()->AccessoryHandler().AddSellItem(_itemId);
    else
        MessageSender::Instance().AccessoryUISelectSlot(_itemId, !_bSelect);
}
