#pragma once

#include "game/items/AccessoryDressRoom.h"
#include "game/items/AccessoryElement.h"
#include "game/items/AccessorySellBasket.h"
#include "game/items/ItemShelf.h"

/// Every accessory there is, with the room where they are tried on and the basket in which they are sold.
class AccessoryHandler : public AccessoryDressRoom, public AccessorySellBasket {
public:
    void Init();

    Found<AccessoryElement> GetAccessoryItem(int id);
    ItemShelf<AccessoryElement>& GetAccessoryElements() { return _dicAccessoryElement; }
    /// The accessories for one part of the body, in the order of lists.
    std::vector<AccessoryElement*> GetAccessoryDicToParts(AttachPivotType partsType);
    /// Of these, what the traveler may wear.
    std::vector<AccessoryElement*> GetAccerrosyElementList(AttachPivotType partsType, int actorId);
    /// Whether there is a spare one that the traveler could wear there.
    bool IsEquippedToWearAccesrroy(AttachPivotType partsType, int actorId) const;

private:
    ItemShelf<AccessoryElement> _dicAccessoryElement;
};
