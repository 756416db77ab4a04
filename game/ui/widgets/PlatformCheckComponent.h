#pragma once

#include "game/Engine.h"

/// Is seen on Apple's devices alone with `_ios`, and else on all others alone.
class PlatformCheckComponent : public Component {
public:
    FIELDS(PlatformCheckComponent, _ios)

protected:
    void onStart() override;

private:
    bool _ios = false;
};
