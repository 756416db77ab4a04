#pragma once

#include "game/deco/DecoObjectElement.h"

#include <map>

/// All copies of one decoration, in the order in which they came.
class DecoObjectInventoryWithID {
public:
    const std::vector<Ref<DecoObjectElement>>& GetElementList() const { return _listCustomElement; }
    int TotalCount() const { return int(_listCustomElement.size()); }
    int BuildCount() const;
    int CurrentCount() const { return TotalCount() - BuildCount(); } ///< in the bag
    Ref<DecoObjectElement> GetFirstDecoObjectElement() const;        ///< of those

private:
    friend class DecoObjectInventory;
    std::vector<Ref<DecoObjectElement>> _listCustomElement;
};

/// The decorations that the player owns. Nothing is counted along: each number is read from the copies.
class DecoObjectInventory {
public:
    static constexpr int everywhere = -1;

    const DecoObjectInventoryWithID& GetDecoObjectInventoryWithID(int id) const;
    Ref<DecoObjectElement> GetDecoObjectElement(int idx);
    std::vector<Ref<DecoObjectElement>> Built(int areaId = everywhere);
    /// How many stand there, without those that don't count against the limit.
    int BuildCount(int areaId = everywhere) const;

    /// None for an id that the table lacks. It knows no limit.
    Ref<DecoObjectElement> AddObject(const DataObject::LocalDecoObjectData& saved);
    /// The newest of those in the bag, also from the save; all of them for a count of 0.
    void RemoveObjectWithId(int id, int count);
    void ClearAllData();

private:
    std::map<int, DecoObjectElement> _dicCustomElement;
    std::map<int, DecoObjectInventoryWithID> _dicCustomElementToId;
};
