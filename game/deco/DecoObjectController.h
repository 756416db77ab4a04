#pragma once

#include "game/framework/Singleton.h"

/// The decorations that the player has, and those that stand on the island.
class DecoObjectController : public Pebblestone::SingletonMB<DecoObjectController> {
public:
    FIELDS(DecoObjectController)

    void StartDecoMode() {}
    void ExitDecoCustomMode() {}
    bool CheckDecoObjectBuild(int) const { return false; }
    void ShowPreviewNextPlace() {}
    void SelectDecoObject(Object&) {} ///< to edit it
    /// Gives how many did not fit in; with `immediateGold` these are paid in gold.
    int AddDecoObject(int, int, bool) { return 0; }
    void AddMaxExtendDecoToReward(int) {}
    int MaxInviteCount() const { return 0; }
};
