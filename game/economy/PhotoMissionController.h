#pragma once

#include "engine/math/BigInteger.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// Now and then a traveler wants to be photographed, which pays some time's worth of gold.
class PhotoMissionController : public GameController<PhotoMissionController>, public IGameRoutineUpdate {
public:
    FIELDS(PhotoMissionController)

    void Init() override;
    void Execute(float elapsed) override;

    bool IsActiveMission() const { return _missionActive; }
    double RemainCoolTime() const;
    BigInteger GetRewardValue() const;

    /// Opens the photo mode on a traveler, if any is to be seen.
    void OpenPhotoMission();
    /// Whom to take a picture of: better one who is busy at a spot.
    Ref<Pebblestone::Actor::BaseActor> FindPhotoMissionActor() const;
    /// The picture was saved. The gold takes off at that place, counted from the middle of the screen.
    void MissionComplete(Vec3 effectPos);

private:
    bool _missionActive = false;
    double _coolTime = 0; ///< when the next one comes
};
