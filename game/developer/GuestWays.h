#pragma once

#include "game/Engine.h"

/// Draws where guests are going, and the land that they stroll about.
class GuestWays : public Component {
public:
    FIELDS(GuestWays)
    OPERATIONS(GuestWays, Show)

    void Show(bool shown);

private:
    Routine _DrawAll();
    static void _DrawSphere(Vec3 middle, float range);

    Routine _drawing;
};
