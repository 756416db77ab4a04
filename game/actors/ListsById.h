#pragma once

#include "game/actors/ActorTypes.h"

#include <deque>

/// A list for each id, in the order in which the ids came. Nothing is twice in a list.
template <class T> class ListsById {
public:
    using List = std::vector<T>;

    bool has(int id) const { return std::ranges::count(_lists, id, &Entry::first); }
    /// Empty when there is none.
    const List& of(int id) const {
        static const List none;
        auto found = std::ranges::find(_lists, id, &Entry::first);
        return found == _lists.end() ? none : found->second;
    }
    /// Begins one when there is none.
    List& operator[](int id) {
        auto found = std::ranges::find(_lists, id, &Entry::first);
        return found == _lists.end() ? _lists.emplace_back(id, List()).second : found->second;
    }
    /// To walk over while its members come and go; without those that have ended.
    List copyOf(int id) const {
        List living = of(id);
        std::erase(living, nullptr);
        return living;
    }

    void add(int id, const T& one) { addOnce((*this)[id], one); }
    bool remove(int id, const T& one) { return has(id) && std::erase((*this)[id], one); }
    void clear() { _lists.clear(); }

    std::vector<int> ids() const {
        std::vector<int> all;
        for (const Entry& entry : _lists) all.push_back(entry.first);
        return all;
    }

private:
    using Entry = std::pair<int, List>;
    std::deque<Entry> _lists;
};
