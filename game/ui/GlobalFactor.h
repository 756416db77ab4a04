#pragma once

#include "engine/motion/Ease.h"
#include "game/framework/Singleton.h"

/// Numbers that the screens are tuned with. It stands on their canvas.
class GlobalFactor : public Pebblestone::Singleton<GlobalFactor> {
public:
    FIELDS(GlobalFactor, MoneyAcquireIconTimeScale, MoneyAcquireIconEaseType, ItemAcquireIconTimeScale,
           ItemAcquireIconEaseType, DefalutCameraScaleOffset, DefalutCameraAlphaValue, FollowUIScaleMinValue,
           FollowUIScaleMaxValue, FollowUIFadeOutValue, ScreenChangeQuestInfoTimer)

    // How rewards fly, and for how many seconds
    float MoneyAcquireIconTimeScale = 1;
    Ease MoneyAcquireIconEaseType = Ease::Linear;
    float ItemAcquireIconTimeScale = 1;
    Ease ItemAcquireIconEaseType = Ease::Linear;

    // What follows a point of the world
    float DefalutCameraScaleOffset = 95; ///< for the size of the tutorial's hand
    float DefalutCameraAlphaValue = 65;  ///< it fades where its depth and the field of view add up to less
    float FollowUIScaleMinValue = 0.5f, FollowUIScaleMaxValue = 1;
    float FollowUIFadeOutValue = 100; ///< the distance at which the marker of an area fades

    int ScreenChangeQuestInfoTimer = 180; ///< seconds until the lobby shows its quests once more
};
