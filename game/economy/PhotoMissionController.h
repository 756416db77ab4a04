#pragma once

#include "game/framework/loop/GameController.h"

/// Now and then a traveler wants to be photographed.
class PhotoMissionController : public GameController<PhotoMissionController> {
public:
    FIELDS(PhotoMissionController)

    bool _missionActive = false;

    void OpenPhotoMission() {} // unbuilt
};
