/*
 * Runs the bag screen: a tab decides which items are listed, and the mode decides whether a tap
 * selects an item or puts it in the sell basket. Changes of tab or mode both pass through SetMode,
 * which drops the selection, rebuilds the list and scrolls to its top. Messages about basket,
 * items and materials redraw the list while the selection is kept.
 */
#include "game/items/screens/InventoryUI.h"

#include "game/data/rules/Icons.h"
#include "game/data/tables/MaterialData.h"
#include "game/items/InventoryController.h"
#include "game/items/ItemLists.h"
#include "game/items/screens/InventoryList.h"
#include "game/items/screens/ItemDetailInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/params/ValueParams.h"
#include "game/ui/widgets/buttons/MoveFuncButton.h"

COMPONENT(InventoryUI)

static constexpr int materialsTab = 0;

static std::vector<ItemElement*> itemsOfTab(int tab) {
    InventoryController& inventory = *InventoryController::Instance();
    std::vector<ItemElement*> items;
    if (tab == materialsTab) {
        for (auto& [id, material] : inventory.GetMaterialItemDic())
            if (material.TableData() && material.TableData()->inventory_show) items.push_back(&material);
    } else {
        // Tab 0 holds the materials, so accessory tabs count from one: tab 1 asks for menu index
        // 0.
        AttachPivotType part = DefsFunc::GetConvertMenuIndexToParts(tab - 1);
        for (AccessoryElement* accessory : inventory.AccessoryHandler().GetAccessoryDicToParts(part))
            if (accessory->TableData()->visible) items.push_back(accessory);
    }
    return items;
}

void InventoryUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto origin = param.as<UI::UIParamPreMenuType>();
    E_UIType from = origin ? origin->uiType : E_UIType::MenuUI;
    keep(hideLobby(BannerAd::Stays));

    bool isToSell = from == E_UIType::QuestUI;
    // No tab has this index, so the call below can't return early, even if the bag was last closed
    // on the same tab.
    _currentSelectIndex = -1;
    // Selling needs an accessory tab, so the tab is chosen before the mode.
    _OnSelectMainMenu(isToSell ? 1 : materialsTab);
    if (isToSell) InventorySellMode();

    Listen(&InventoryUI::_OnAccessoryUISelectSlot);
    Listen(eMESSAGE_CODE::AccessoryAddSell, &InventoryUI::_OnBasketChange);
    Listen(eMESSAGE_CODE::AccessoryRemoveSell, &InventoryUI::_OnBasketChange);
    for (auto code :
         {eMESSAGE_CODE::AccessorySellComplete, eMESSAGE_CODE::AddAccessoryItem, eMESSAGE_CODE::MaterialChange})
        Listen(code, &InventoryUI::_RefreshList);
}

void InventoryUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    // _invenMode outlives the closing; without this the next opening would start in sell mode.
    if (_invenMode == E_InventoryMode::Sell) InventoryNormalMode();
    LocalUserInfo::Instance()->RemoveInventoryNewMarkCategory(_currentSelectIndex);
}

void InventoryUI::_OnTabChange() {
    auto isOn = [](const Ref<Toggle>& tab) { return tab->isOn(); };
    // While one toggle gives way to another, none or two may be on for a moment. Only a single one
    // is a choice.
    if (std::ranges::count_if(_menuTab, isOn) == 1)
        _OnSelectMainMenu(int(std::ranges::find_if(_menuTab, isOn) - _menuTab.begin()));
}

void InventoryUI::_OnSelectMainMenu(int index) {
    if (index == _currentSelectIndex) return;
    // Clears the new marks of the tab being left, not of the one being opened, so they stay
    // visible while the player looks. The index changes before setOn, so if the toggle leads back
    // here, the check above ends it.
    LocalUserInfo::Instance()->RemoveInventoryNewMarkCategory(std::exchange(_currentSelectIndex, index));
    _menuTab[size_t(index)]->setOn(true);
    _tabTitle->showPhrase(index == materialsTab
                              ? "local_bag_materials"
                              : DefsFunc::GetAccCategoryTitle(DefsFunc::GetConvertMenuIndexToParts(index - 1)));
    SetMode(_invenMode);
}

void InventoryUI::SetMode(E_InventoryMode mode) {
    _invenMode = mode;
    if (mode == E_InventoryMode::Normal) InventoryController::Instance()->AccessoryHandler().CloseSellUI();
    _itemSellUI->setShown(mode == E_InventoryMode::Sell);
    mode == E_InventoryMode::Sell ? _funcButtonPanel->DoHideBackButton() : _funcButtonPanel->DoShowBackButton();
    _selectedId = 0;
    _RefreshList();
    _inventoryList->ScrollToTop();
}

void InventoryUI::_RefreshList() {
    bool isForSale = _currentSelectIndex != materialsTab;
    // Materials are listed in normal mode even while selling, because a slot in sell mode reads
    // accessory counts.
    int owned =
        _inventoryList->SetList(itemsOfTab(_currentSelectIndex), isForSale ? _invenMode : E_InventoryMode::Normal);
    _sellButtonObj->setShown(isForSale && owned > 0 && _invenMode == E_InventoryMode::Normal);
    // SetList has reset the selection in the slots, so it is put back here.
    Select(_selectedId);
}

void InventoryUI::Select(int itemId) {
    _selectedId = itemId;
    _inventoryList->SelectSlot(itemId);
    _itemDetailInfo->SetData(itemId);
    // The buttons move by the height of the details while an item is selected, and back to 0
    // without one.
    _funcButtonPanel->DoSetOffsetY(itemId ? _itemDetailInfo->transform().size().y : 0);
}

void InventoryUI::_OnAccessoryUISelectSlot(const Message::AccessoryUISelectSlot& slot) {
    Select(slot.IsSelected ? slot.AccId : 0);
    if (slot.IsSelected) _inventoryList->ShowSlot(slot.AccId);
}

// Picking changes the counts shown but not which items are listed, so the slots are redrawn where
// they are.
void InventoryUI::_OnBasketChange() { _inventoryList->Refresh(); }
