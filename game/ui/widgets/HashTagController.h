#pragma once

#include "game/Engine.h"

/// What a traveler is like, in a few words beside each other: `hash-tags` of the kit.
class HashTagController : public Component {
public:
    FIELDS(HashTagController, originTagUI)

    /// A longer word gets more of the room.
    void Init(const std::vector<std::string>& tagStrList);

private:
    Ref<Object> originTagUI;
};
