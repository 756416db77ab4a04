#include "game/state/Unsent.h"

#include "engine/store/Store.h"

#include <algorithm>

/// How the keys begin under which each part marks what it has changed.
static constexpr const char* marks[] = {"decorationsNotUploaded", "presetNotUploaded", "Event_Unsent_",
                                        "Puzzle_Unsent_"};

bool Unsent::any() {
    return std::ranges::any_of(marks, [](const char* mark) { return engine::store().hasAny(mark); });
}

void Unsent::forget() {
    for (const char* mark : marks) engine::store().removeAll(mark);
}

void Unsent::putAside(const std::string& beginning) {
    for (const char* mark : marks) engine::store().move(mark, engine::settings(), beginning + mark);
}
