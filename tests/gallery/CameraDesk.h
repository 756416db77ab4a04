#pragma once

#include "game/Engine.h"

/// Does with the camera what features of the game do with it.
class CameraDesk : public Component {
public:
    FIELDS(CameraDesk)
    OPERATIONS(CameraDesk, meet, menu, decorate, ride, openPlace, sparkle, mark, home)

    void meet(); ///< the first traveler
    void menu();
    void decorate(); ///< the next area
    void ride();     ///< on the first traveler, or down again
    void openPlace();
    void sparkle();
    void mark(); ///< writes down all views that were marked, for a place's PlaceCameraData
    void home();

private:
    int _area = 0, _places = 1;
};
