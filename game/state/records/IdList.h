#pragma once

#include <algorithm>

// Lists of ids that have each once.

template <class List, class Id> bool contains(const List& list, const Id& id) {
    return std::find(list.begin(), list.end(), id) != list.end();
}

/// False when it was there already.
template <class List, class Id> bool addOnce(List& list, const Id& id) {
    if (contains(list, id)) return false;
    list.push_back(id);
    return true;
}
