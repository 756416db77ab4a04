/*
 * Holds values in a sorted map and notes in changed_ the key of each one that is set to something
 * new or removed, so that only those need be written. A key in changed_ that values_ no longer has
 * stands for a removal. hasAny and keys rely on the order of the map: keys with the same beginning
 * lie side by side.
 */
#include "engine/store/Store.h"

#include <algorithm>

namespace engine {

Store& store() {
    static Store store;
    return store;
}

Store& settings() {
    static Store settings;
    return settings;
}

const StoredValue* Store::find(std::string_view key) const {
    auto found = values_.find(key);
    return found == values_.end() ? nullptr : &found->second;
}

bool Store::has(std::string_view key) const { return find(key); }

bool Store::flag(std::string_view key, bool otherwise) const { return integer(key, otherwise) != 0; }

int64_t Store::integer(std::string_view key, int64_t otherwise) const {
    const StoredValue* value = find(key);
    auto* integer = value ? std::get_if<int64_t>(value) : nullptr;
    return integer ? *integer : otherwise;
}

double Store::real(std::string_view key, double otherwise) const {
    const StoredValue* value = find(key);
    // An integer is taken as a real too, so 3 gives 3.0; integer() does not take a real in turn.
    if (auto* integer = value ? std::get_if<int64_t>(value) : nullptr) return double(*integer);
    auto* real = value ? std::get_if<double>(value) : nullptr;
    return real ? *real : otherwise;
}

std::string Store::text(std::string_view key, std::string_view otherwise) const {
    const StoredValue* value = find(key);
    auto* text = value ? std::get_if<std::string>(value) : nullptr;
    return text ? *text : std::string(otherwise);
}

void Store::set(std::string_view key, StoredValue value) {
    auto [entry, added] = values_.try_emplace(std::string(key));
    // A new entry holds a default value, so without `added` a key set to just that would not be
    // noted as changed.
    if (!added && entry->second == value) return;
    entry->second = std::move(value);
    changed_.insert(entry->first);
}

void Store::remove(std::string_view key) {
    auto found = values_.find(key);
    if (found == values_.end()) return;
    changed_.insert(found->first);
    values_.erase(found);
}

bool Store::hasAny(std::string_view beginning) const {
    auto first = values_.lower_bound(beginning);
    return first != values_.end() && first->first.starts_with(beginning);
}

std::vector<std::string> Store::keys(std::string_view beginning) const {
    std::vector<std::string> keys;
    for (auto entry = values_.lower_bound(beginning); entry != values_.end() && entry->first.starts_with(beginning);
         ++entry)
        keys.push_back(entry->first);
    return keys;
}

void Store::removeAll(std::string_view beginning) {
    for (const std::string& key : keys(beginning)) remove(key);
}

void Store::move(std::string_view beginning, Store& other, std::string_view newBeginning) {
    // With `a.` to `b.`, `a.x` becomes `b.x`. Within one store the new beginning must not start
    // with the old one, or removeAll takes the moved values away again.
    for (const std::string& key : keys(beginning))
        other.set(std::string(newBeginning) + key.substr(beginning.size()), *find(key));
    removeAll(beginning);
}

void Store::keepOnly(std::span<const std::string_view> beginnings) {
    std::erase_if(values_, [&](const auto& entry) {
        bool isKept =
            std::ranges::any_of(beginnings, [&](auto beginning) { return entry.first.starts_with(beginning); });
        if (!isKept) changed_.insert(entry.first);
        return !isKept;
    });
}

void Store::clear() {
    // Noted one by one, so that the saved values go as well.
    for (auto& entry : values_) changed_.insert(entry.first);
    values_.clear();
}

} // namespace engine
