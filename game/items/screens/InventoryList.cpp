/*
 * Splits the given items into an owned and a missing grid and gathers the filled slots of both in
 * one list. Selecting, scrolling, refreshing and the sort check walk that list, so they work on
 * what the last SetList put there.
 */
#include "game/items/screens/InventoryList.h"

#include "game/items/InventoryController.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(InventoryList)

int InventoryList::SetList(const std::vector<ItemElement*>& items, E_InventoryMode mode) {
    std::vector<int> owned, missing;
    for (const ItemElement* item : items) (isOwned(*item) ? owned : missing).push_back(item->Id());
    // Emptied before the grids are filled, so that the lower grid and the middle title hide as
    // well.
    if (mode == E_InventoryMode::Sell) missing.clear();
    // Fill appends to this list for both grids, so the old slots must go first.
    _listActive.clear();
    Fill(*_transInPossession, owned, mode);
    Fill(*_transNotInPossession, missing, mode);
    _middleTitle->setShown(!missing.empty());
    if (_pockets) _pockets->setShown(mode == E_InventoryMode::Sell);
    return int(owned.size());
}

void InventoryList::Fill(Object& grid, const std::vector<int>& ids, E_InventoryMode mode) {
    grid.setShown(!ids.empty());
    showSlots(*grid.children().front(), int(ids.size()), [&](Object& slot, int index) {
        _listActive.push_back(slot.get<InventorySlot>());
        _listActive.back()->SetData(ids[size_t(index)], mode);
    });
}

void InventoryList::SelectSlot(int itemId) {
    for (const Ref<InventorySlot>& slot : _listActive) slot->SelectSlot(slot->ItemId() == itemId);
}

void InventoryList::ShowSlot(int itemId) {
    for (const Ref<InventorySlot>& slot : _listActive)
        if (slot->ItemId() == itemId) get<ScrollView>()->bringIn(slot->object());
}

bool InventoryList::IsSorted() const {
    // Compares ownership now with the grid the slot was put in: an item that fell from 1 to 0
    // still lies in the upper grid, which gives false.
    return std::ranges::all_of(_listActive, [this](const Ref<InventorySlot>& slot) {
        const ItemElement& item = *InventoryController::Instance()->GetItem(slot->ItemId());
        return isOwned(item) == slot->object().isBelow(*_transInPossession);
    });
}

void InventoryList::Refresh() {
    for (const Ref<InventorySlot>& slot : _listActive) slot->Refresh();
}
