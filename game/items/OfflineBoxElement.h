#pragma once

#include "game/Engine.h"

/// A chest in the world, in which travelers put what they find while nobody looks: `offline-box`. A tap on it, or on
/// the bubble above it, opens the window of the finds.
class OfflineBoxElement : public Component {
public:
    FIELDS(OfflineBoxElement, box, fullEffect, moveBox)

    /// Shows it. A full one can't keep still.
    void Init(bool isFull);
    void OpenBox();
    /// What a tap on it does.
    static void ShowFinds();

private:
    void onEnable() override { _Watch(); }
    Routine _Watch();

    Ref<Object> box, fullEffect, moveBox;
};
