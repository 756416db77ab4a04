#pragma once

#include "game/framework/pool/BaseObject.h"

/// What a weather brings with it. It stays above the ground that the camera looks at; its tweens "ChangeIn" and
/// "ChangeOut" and its emitters let it come and go.
class WeatherEffect : public BaseObject {
public:
    FIELDS(WeatherEffect, fallsOnIslands)

    bool fallsOnIslands = false; ///< it begins above those that float, too, and not only above the sea

    void ChangeIn();
    void ChangeOut();

private:
    void onLateFrame() override;
};
