/*
 * Owns the player's decorations in one map by idx and keeps a second map from id to lists that
 * refer to them. AddObject fills both and RemoveObjectWithId empties both, so an element must
 * never leave one without the other. The counts are worked out from the elements at each call,
 * which is why building or unbuilding a copy needs no call here.
 */
#include "game/deco/DecoObjectInventory.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/framework/MessageSender.h"
#include "game/state/DecoDataInfo.h"

int DecoObjectInventoryWithID::BuildCount() const {
    return int(std::ranges::count_if(_listCustomElement, [](auto& copy) { return copy->IsBuild(); }));
}

Ref<DecoObjectElement> DecoObjectInventoryWithID::GetFirstDecoObjectElement() const {
    auto found = std::ranges::find_if(_listCustomElement, [](auto& copy) { return !copy->IsBuild(); });
    return found == _listCustomElement.end() ? nullptr : *found;
}

const DecoObjectInventoryWithID& DecoObjectInventory::GetDecoObjectInventoryWithID(int id) const {
    // An unknown id gets this shared empty entry, so callers can ask for counts without a check,
    // and a mere question adds nothing to the map.
    static const DecoObjectInventoryWithID none;
    auto found = _dicCustomElementToId.find(id);
    return found == _dicCustomElementToId.end() ? none : found->second;
}

Ref<DecoObjectElement> DecoObjectInventory::GetDecoObjectElement(int idx) {
    auto found = _dicCustomElement.find(idx);
    return found == _dicCustomElement.end() ? nullptr : &found->second;
}

static bool standsIn(const DecoObjectElement& copy, int areaId) {
    return copy.IsBuild() && (areaId == DecoObjectInventory::everywhere || copy.BuildAreaId() == areaId);
}

std::vector<Ref<DecoObjectElement>> DecoObjectInventory::Built(int areaId) {
    std::vector<Ref<DecoObjectElement>> built;
    for (auto& [idx, copy] : _dicCustomElement)
        if (standsIn(copy, areaId)) built.push_back(&copy);
    return built;
}

int DecoObjectInventory::BuildCount(int areaId) const {
    return int(std::ranges::count_if(_dicCustomElement, [&](auto& entry) {
        // Healing products are left out of the count, yet Built() returns them; its size can
        // therefore be larger than this number.
        return standsIn(entry.second, areaId) && !entry.second.IsHealingProduct();
    }));
}

Ref<DecoObjectElement> DecoObjectInventory::AddObject(const DataObject::LocalDecoObjectData& saved) {
    if (!CSVDataManager::Instance().GetDecoObjectData(saved.id)) return nullptr;
    // An idx that is already there keeps its element unchanged, and that one is returned. The
    // references in the lists rely on std::map, which does not move its elements when others are
    // added or erased.
    auto [entry, isNew] = _dicCustomElement.try_emplace(saved.idx, saved);
    if (isNew) _dicCustomElementToId[saved.id]._listCustomElement.push_back(&entry->second);
    return &entry->second;
}

void DecoObjectInventory::RemoveObjectWithId(int id, int count) {
    auto& copies = _dicCustomElementToId[id]._listCustomElement;
    if (count <= 0) count = int(copies.size());
    DecoDataInfo::Instance()->RemoveDecoObjectInventory(id, count);
    // Going backwards takes the newest first and keeps the indices still to come valid after an
    // erase. With copies A, B (built), C and a count of 2, C goes, B is skipped and A goes. If too
    // few are in the bag, the loop ends at the front of the list.
    for (size_t i = copies.size(); i-- > 0 && count > 0;) {
        if (copies[i]->IsBuild()) continue;
        _dicCustomElement.erase(copies[i]->Idx());
        copies.erase(copies.begin() + ptrdiff_t(i));
        count--;
    }
    MessageSender::Instance().GetDecoObject(id);
}

void DecoObjectInventory::ClearAllData() {
    _dicCustomElementToId.clear();
    _dicCustomElement.clear();
}
