#pragma once

#include "engine/motion/Tween.h"
#include "game/ui/widgets/AutoDisableObj.h"

/// Plays its tweens, and those below it, each time that it is shown.
class AutoDisableObj_Tween : public AutoDisableObj {
public:
    FIELDS(AutoDisableObj_Tween)

protected:
    void onCreate() override { _tweens = object().findAll<Tween>(Hidden::Skip); }
    void onEnable() override;
    void onDisable() override;

private:
    std::vector<Ref<Tween>> _tweens;
};
