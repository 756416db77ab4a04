#pragma once

#include "engine/math/Color.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// A shortcut in the lobby, for as long as something can be had.
struct QuickButton {
    DefsValue::E_QuickMenuType type;
    int id;
    const char* icon; ///< of the lobby's atlas
    Color background;

    void offer(bool isOffered, const Callback<void()>& onClick) const;
};
