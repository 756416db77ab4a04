/*
 * Fills a detail panel for one inventory item and turns its buttons into ways to the shop or the
 * crafting screen. SetData decides whether the panel is open at all and keeps the id in _itemId,
 * which the click handlers read later to name the slot to deselect and to choose a shop tab.
 */
#include "game/items/screens/ItemDetailInfo.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/InventorySlot.h"
#include "game/quests/DefsShortcut.h"
#include "game/shop/ShopManager.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/popups/CommonShowHideUI.h"

COMPONENT(ItemDetailInfo)

void ItemDetailInfo::SetData(int itemId) {
    auto material = InventoryController::Instance()->GetMaterialItem(itemId);
    auto accessory = InventoryController::Instance()->GetAccessoryItem(itemId);
    // The test covers both pointers: an id that is neither a material nor an accessory becomes 0,
    // which stands for no item and closes the panel.
    _itemId = material || accessory ? itemId : 0;
    CommonShowHideUI& panel = *get<CommonShowHideUI>();
    if (_itemId == 0) return void(panel.Close());

    const ItemElement& item = *InventoryController::Instance()->GetItem(itemId);
    _icon->setSprite(item.GetIcon());
    _tfName->showPhrase(item.GetName());
    _tfCount->showPlain(isOwned(item) ? "(" + item.GetCount() + ")" : "");
    _btnShortcutShop->setShown(item.IsNotiShopBuy());
    _btnShortcutMaking->setShown(item.IsNotiMakingNpc());
    _btnShortcutBox->setShown(item.IsNotiBoxDrop());

    int dressedId = InventoryController::Instance()->AccessoryHandler().SelectActorId();
    // True just for an accessory of which the player has none, while an actor is selected who is
    // not equipped with it.
    bool isTriedOn = accessory && dressedId && accessory->Count() == 0 && !accessory->IsEquipActor(dressedId);
    _tfMaterialDesc->object().setShown(material || isTriedOn);
    _tfMaterialDesc->showPhrase(material ? material->GetLocalDesc() : "local_acc_tried_on");
    _objMaterial->setShown(material && material->GetGainHappyPoint() != 0);
    if (material) _tfMaterialValue->showPlain("+{0}", material->GetGainHappyPoint());
    auto owner = accessory ? accessory->GetOwnerOnlyItem() : nullptr;
    _objOnlyAccessory->setShown(bool(owner));
    if (owner) {
        _accImageIcon->setSprite(TravelerController::GetGradeMarkImage(owner->grade));
        _tfAccOnlyTarget->show("local_acc_only_item", owner->GetLocalName());
    }

    // An open panel is only refilled, so going from one item to the next does not open it again.
    if (!panel.IsOpen()) panel.Open();
}

void ItemDetailInfo::OnClickUnSelected() { MessageSender::Instance().AccessoryUISelectSlot(_itemId, false); }

void ItemDetailInfo::OnClickShortcutShop() {
    // Read before the slot is deselected, since a SetData call in answer to that message would
    // overwrite _itemId.
    bool isSpecial = _itemId == DefsValue::ConstantValue::SPECIAL_MATERIAL_ID;
    OnClickUnSelected();
    ShopManager::Instance()->OpenShopUI(isSpecial ? ItemShopTabType::Item : ItemShopTabType::Gacha,
                                        isSpecial ? ShopCategoryType::HappyMark : ShopCategoryType::RandomAccBox,
                                        _uiType);
}

void ItemDetailInfo::OnClickShortcutShopBox() {
    OnClickUnSelected();
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Gacha, ShopCategoryType::Accessory, _uiType);
}

void ItemDetailInfo::OnClickShortcutMaking() {
    // The selection stays when OpenCraftUI returns false.
    if (DefsShortcut::OpenCraftUI()) OnClickUnSelected();
}
