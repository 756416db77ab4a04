#pragma once

#include "game/ui/widgets/HashTagUI.h"

/// What a traveler is like, in a few words beside each other: `hash-tags` of the kit.
class HashTagController : public Component {
public:
    FIELDS(HashTagController, originTagUI, _maxWidth)

    /// A longer word gets more of the width.
    void Init(const std::vector<std::string>& tagStrList);

private:
    Ref<HashTagUI> originTagUI; ///< the first, of which the others are copies
    float _maxWidth = 500;      ///< of all together
};
