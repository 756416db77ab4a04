#pragma once

#include "game/framework/Singleton.h"

/// Now and then a traveler wants to be photographed.
class PhotoMissionController : public Pebblestone::SingletonMB<PhotoMissionController> {
public:
    FIELDS(PhotoMissionController)

    bool _missionActive = false;

    void OpenPhotoMission() {}
};
