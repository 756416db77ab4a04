#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Engine.h"

/// Goes away for a moment, so that what it shows can change unseen, and comes back.
class ResetTweenBox : public Component {
public:
    FIELDS(ResetTweenBox, rectTr, canvasGroup, outScaleValue, outAlphaValue, outScaleDuration, outAlphaDuration,
           inScaleValue, inAlphaValue, inScaleDuration, inAlphaDuration)

    /// `outAction` is called as it begins to go, `inAction` as it begins to come back.
    void ResetTweenStart(Callback<void()> outAction, Callback<void()> inAction);

protected:
    void onCreate() override;
    void onEnable() override { _Reset(); }
    void onDisable() override { _sequence.kill(); }

private:
    void _Reset();

    // Else those of its own object
    OptionalRef<Object> rectTr;
    OptionalRef<CanvasGroup> canvasGroup;
    Vec3 outScaleValue{0.8f, 0.8f, 0.8f}, inScaleValue{1, 1, 1};
    float outAlphaValue = 0, outScaleDuration = 0.15f, outAlphaDuration = 0.15f;
    float inAlphaValue = 1, inScaleDuration = 0.25f, inAlphaDuration = 0.15f;
    Motion _sequence;
};
