#pragma once

#include "game/Engine.h"
#include "game/framework/localization/Phrase.h"

/// What a traveler is like, in a few words beside each other: `hash-tags` of the kit.
class HashTagController : public Component {
public:
    FIELDS(HashTagController, originTagUI)

    void Init(const std::vector<Phrase>& tagStrList);

private:
    Ref<Object> originTagUI; ///< the first, of which the others are copies
};
