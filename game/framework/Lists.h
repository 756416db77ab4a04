#pragma once

#include <algorithm>
#include <iterator>

// Lists that have each thing once.

template <class List, class T> bool contains(const List& list, const T& one) {
    return std::find(std::begin(list), std::end(list), one) != std::end(list);
}

/// False when it was there already.
template <class List, class T> bool addOnce(List& list, const T& one) {
    if (contains(list, one)) return false;
    list.push_back(one);
    return true;
}
