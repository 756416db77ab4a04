#pragma once

#include "game/framework/loop/GameController.h"

/// The decorations that the player has, and those that stand on the island.
class DecoObjectController : public GameController<DecoObjectController> {
public:
    FIELDS(DecoObjectController)

    int placeLevel = 1; // unbuilt

    bool IsBuildEndDecoObject(int, int, int) const { return false; } // unbuilt
    /// Whether something stands on the island that this special guest comes for.
    bool IsInviteVipTraveler(int) const { return false; }  // unbuilt
    void StartDecoMode() {}                                // unbuilt
    void ExitDecoCustomMode() {}                           // unbuilt
    bool CheckDecoObjectBuild(int) const { return false; } // unbuilt
    void ShowPreviewNextPlace() {}                         // unbuilt
    /// Takes it up to be edited.
    void SelectDecoObject(Object&) {} // unbuilt
    /// Gives how many did not fit in; with `immediateGold` these are paid in gold.
    int AddDecoObject(int, int, bool) { return 0; }             // unbuilt
    void AddMaxExtendDecoToReward(int) {}                       // unbuilt
    int GetDecoObjectCount(int) const { return 0; }             // unbuilt
    int GetUnbuiltCount(int) const { return 0; }                // unbuilt
    void RemoveObjectWithId(int, int) {}                        // unbuilt
    int CurrentBuildCount() const { return 0; }                 // unbuilt
    int CustomPlaceLevel() const { return 0; }                  // unbuilt
    int MaxInviteCount() const { return 3; }                    // unbuilt
    bool IsCustomOpen() const { return false; }                 // unbuilt
    bool IsHaveBuildAbleDecoObject(int) const { return false; } // unbuilt
    void ChangeStartPosition(Vec3) {}                           // unbuilt
    void ResetStartPosition() {}                                // unbuilt
};
