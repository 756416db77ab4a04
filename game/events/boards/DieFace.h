#pragma once

#include "game/Engine.h"

/// The side of a die on a button: `die-face`.
class DieFace : public Component {
public:
    FIELDS(DieFace, pips)
    void show(int value);

private:
    std::vector<Ref<Object>> pips; ///< seven, from the upper left one on
};
