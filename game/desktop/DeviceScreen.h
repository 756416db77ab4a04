#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

/// What a phone would show over the game. It covers all screens, and the back key is its alone.
class DeviceScreen : public Component {
public:
    FIELDS(DeviceScreen)
    OPERATIONS(DeviceScreen, Close)

    virtual void Close() { object().destroy(); }

protected:
    void onCreate() override;
    void onFrame() override;
    void onDestroy() override { _backKey.release(); }

private:
    Hold _backKey;
};
