#pragma once

#include "engine/fields/Fields.h"

#include <algorithm>

/// A small dictionary that is saved as its keys and its values, in the order in which they came.
template <class Key, class Value> struct SerializableDictionary {
    std::deque<Key> m_keys;
    std::deque<Value> m_values;

    size_t size() const { return m_keys.size() == m_values.size() ? m_keys.size() : 0; }

    /// None when the key is not there.
    const Value* find(const Key& key) const {
        size_t place = placeOf(key);
        return place < size() ? &m_values[place] : nullptr;
    }
    Value& operator[](const Key& key) {
        if (size() == 0) clear(); // of a damaged one nobody knows what belongs to what
        size_t place = placeOf(key);
        if (place == size()) {
            m_keys.push_back(key);
            m_values.emplace_back();
        }
        return m_values[place];
    }
    void erase(const Key& key) {
        size_t place = placeOf(key);
        if (place == size()) return;
        m_keys.erase(m_keys.begin() + ptrdiff_t(place));
        m_values.erase(m_values.begin() + ptrdiff_t(place));
    }
    void clear() {
        m_keys.clear();
        m_values.clear();
    }

    FIELDS(SerializableDictionary, m_keys, m_values)

private:
    size_t placeOf(const Key& key) const {
        return size_t(std::find(m_keys.begin(), m_keys.begin() + ptrdiff_t(size()), key) - m_keys.begin());
    }
};
