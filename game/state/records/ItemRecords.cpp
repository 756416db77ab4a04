/*
 * Keeps the marks of new items in two levels, first by part and then by id. Add creates a part
 * when needed, and Remove leaves it behind even when empty.
 */
#include "game/state/records/ItemRecords.h"

namespace DataObject {

void LocalIventoryNewItemCategory::Add(int part, int id) { category[part].list[id] = true; }
bool LocalIventoryNewItemCategory::Remove(int part, int id) {
    // Looks before using the brackets, which would create a missing part.
    if (!category.find(part) || !category[part].list.find(id)) return false;
    category[part].list.erase(id);
    return true;
}

bool LocalIventoryNewItemCategory::IsMarked(int part) const {
    const LocalInventoryItemNew* items = category.find(part);
    // An emptied part still exists, so its size decides.
    return items && items->list.size() > 0;
}
bool LocalIventoryNewItemCategory::IsMarked(int part, int id) const {
    const LocalInventoryItemNew* items = category.find(part);
    const bool* mark = items ? items->list.find(id) : nullptr;
    // A stored false counts as no mark.
    return mark && *mark;
}
bool LocalIventoryNewItemCategory::IsAnyMarked() const {
    return std::ranges::any_of(category.m_keys, [this](int part) { return IsMarked(part); });
}

} // namespace DataObject
