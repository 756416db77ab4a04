#pragma once

#include "engine/store/StoredValue.h"

#include <map>
#include <set>
#include <span>
#include <string_view>
#include <vector>

namespace engine {

/// Small values by name, which are there again when the program next starts. What a frame changed is written at its
/// end, all of it or nothing.
class Store {
public:
    bool has(std::string_view key) const;

    // `otherwise` is for a key that is not there, or holds something else.
    bool flag(std::string_view key, bool otherwise = false) const;
    int64_t integer(std::string_view key, int64_t otherwise = 0) const;
    double real(std::string_view key, double otherwise = 0) const;
    std::string text(std::string_view key, std::string_view otherwise = "") const;

    void set(std::string_view key, StoredValue value);
    void remove(std::string_view key);
    void clear();

    // All whose keys begin like that
    bool hasAny(std::string_view beginning) const;
    std::vector<std::string> keys(std::string_view beginning) const;
    void removeAll(std::string_view beginning);
    void move(std::string_view beginning, Store& other, std::string_view newBeginning);
    void keepOnly(std::span<const std::string_view> beginnings); ///< and nothing else

private:
    friend class StoreFile;
    const StoredValue* find(std::string_view key) const;

    std::map<std::string, StoredValue, std::less<>> values_;
    std::set<std::string, std::less<>> changed_; ///< since it was written
};

/// What belongs to the player, and goes when the player leaves.
Store& store();
/// What belongs to the device: choices and hints that stay whoever plays.
Store& settings();

} // namespace engine
