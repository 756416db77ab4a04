#pragma once

#include "game/Engine.h"

/// Shows every accessory on a traveler who may wear it, then every costume, twenty at a time.
class Fitting : public Component {
public:
    FIELDS(Fitting, travelers)
    OPERATIONS(Fitting, next, turn)

    void next();
    void turn();

private:
    void onStart() override { show(); }
    void show();

    Ref<Object> travelers;
    int first_ = 0;
    float facing_ = 160;
};
