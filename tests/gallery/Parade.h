#pragma once

#include "game/Engine.h"

/// Shows the models of all travelers, a dozen at a time.
class Parade : public Component {
public:
    FIELDS(Parade, travelers)
    OPERATIONS(Parade, next, turn)

    void next(); ///< the next dozen, from the front
    void turn(); ///< the same from the other side

protected:
    void onStart() override { show(); }

private:
    void show();

    Ref<Object> travelers; ///< where they stand

    int first_ = 0;
    float facing_ = 160;
};
