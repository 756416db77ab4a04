#pragma once

#include "engine/ui/ScrollView.h"
#include "game/items/screens/InventorySlot.h"

/// Items in two grids: those that the player has, and below them those still to be found. `item-list` has a slot in
/// each.
class InventoryList : public Component {
public:
    FIELDS(InventoryList, _transInPossession, _transNotInPossession, _middleTitle, _pockets)

    /// Says how many of them the player has. Whoever sells sees only those.
    int SetList(const std::vector<ItemElement*>& items, E_InventoryMode mode = E_InventoryMode::Normal);
    void ScrollToTop() { get<ScrollView>()->setOffset({}); }
    void SelectSlot(int itemId); ///< 0 for none
    /// Moves it up when it lies where cards come up, or beyond.
    void ShowSlot(int itemId);
    void Refresh();
    bool IsSorted() const; ///< false once something is had no more, or only now

private:
    void Fill(Object& grid, const std::vector<int>& ids, E_InventoryMode mode);

    Ref<Object> _transInPossession, _transNotInPossession, _middleTitle;
    OptionalRef<Object> _pockets; ///< what there is room for, while things are sold
    std::vector<Ref<InventorySlot>> _listActive;
};
