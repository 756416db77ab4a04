#pragma once

#include "game/Engine.h"

/// A chest in the world that stands for what was found while the player was away: `offline-box`. A tap on it opens the
/// window of the finds.
class OfflineBoxElement : public Component {
public:
    FIELDS(OfflineBoxElement, fullEffect, moveBox)

    /// Shows it. A full one can't keep still.
    void Init(bool isFull);
    void OpenBox() { object().hide(); }

private:
    Ref<Object> fullEffect, moveBox;
};
