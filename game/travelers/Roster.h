#pragma once

#include "game/Engine.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// Actors by the ids of their travelers, in the order in which they came:
///     for (const auto& [id, actor] : roster) …
class Roster {
public:
    using Entry = std::pair<int, Ref<Pebblestone::Actor::BaseActor>>;

    /// None for a traveler who is not in it.
    Ref<Pebblestone::Actor::BaseActor> find(int id) const {
        auto entry = std::ranges::find(_entries, id, &Entry::first);
        return entry == _entries.end() ? nullptr : entry->second;
    }
    bool contains(int id) const { return std::ranges::count(_entries, id, &Entry::first) > 0; }
    /// As the last, unless the id is there already.
    void add(int id, Ref<Pebblestone::Actor::BaseActor> actor) {
        if (!contains(id)) _entries.emplace_back(id, actor);
    }
    void erase(int id) {
        std::erase_if(_entries, [id](const Entry& entry) { return entry.first == id; });
    }
    void clear() { _entries.clear(); }

    int size() const { return int(_entries.size()); }
    bool empty() const { return _entries.empty(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

private:
    std::vector<Entry> _entries;
};
