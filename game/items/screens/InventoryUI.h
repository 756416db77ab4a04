#pragma once

#include "engine/ui/Toggle.h"
#include "game/framework/messages/ItemMessages.h"
#include "game/items/screens/InventorySlot.h"
#include "game/ui/UIBase.h"

class InventoryList;
class ItemDetailInfo;
class MoveFuncButton;

/// The player's bag: materials on the first tab and accessories on the others, where they can be sold, too.
class InventoryUI : public UIBase {
public:
    FIELDS(InventoryUI, _menuTab, _tabTitle, _inventoryList, _funcButtonPanel, _sellButtonObj, _itemDetailInfo,
           _itemSellUI)
    OPERATIONS(InventoryUI, _OnTabChange, InventorySellMode, InventoryNormalMode)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;

    void _OnTabChange();
    void InventorySellMode() { SetMode(E_InventoryMode::Sell); }
    void InventoryNormalMode() { SetMode(E_InventoryMode::Normal); }

private:
    void _OnSelectMainMenu(int index);
    void SetMode(E_InventoryMode mode);
    void _RefreshList();
    void Select(int itemId);
    void _OnAccessoryUISelectSlot(const Message::AccessoryUISelectSlot& slot);
    void _OnBasketChange();

    std::vector<Ref<Toggle>> _menuTab;
    Ref<LocalFont> _tabTitle;
    Ref<InventoryList> _inventoryList;
    Ref<ItemDetailInfo> _itemDetailInfo;
    Ref<MoveFuncButton> _funcButtonPanel;
    Ref<Object> _sellButtonObj, _itemSellUI;

    int _currentSelectIndex = -1; ///< of the tab, which is also the category of its new marks
    int _selectedId = 0;
    E_InventoryMode _invenMode = E_InventoryMode::Normal;
};
