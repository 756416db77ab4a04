#pragma once

#include "game/framework/localization/LocalFont.h"

/// The level of the base camp, and what the next one adds. Its tweens "Start" and "End" turn it to a new level.
class BaseCampLevelInfo : public Component {
public:
    FIELDS(BaseCampLevelInfo, levelTxt, nextLevel, nextLevelTxt, nextValueTxt, _delayTime)

    void SetLevelData();
    void UpdateLevelUp();

private:
    void onDisable() override;
    Routine _CoLevelUp();

    Ref<LocalFont> levelTxt, nextLevelTxt, nextValueTxt;
    Ref<Object> nextLevel;
    float _delayTime = 0.5f;
    Routine _turning;
};
