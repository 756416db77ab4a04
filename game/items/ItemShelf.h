#pragma once

#include "engine/fields/Found.h"
#include "engine/math/BigInteger.h"

#include <map>

class ItemElement;

/// Gives an element what the save has of it.
void restoreCount(ItemElement& element);

/// The elements of one kind by their ids. Each is made when it is first asked for, with the count that is saved.
template <class Element> class ItemShelf : public std::map<int, Element> {
public:
    /// None when the table has no row for it.
    template <class Row> engine::Found<Element> get(int id, engine::Found<Row> row) {
        if (!row) return nullptr;
        auto [place, isNew] = this->try_emplace(id);
        if (isNew) {
            place->second.Init(id);
            restoreCount(place->second);
        }
        return &place->second;
    }
};
