#pragma once

#include "engine/render/Camera.h"
#include "engine/render/effects/Bloom.h"
#include "engine/render/effects/ColorAdjustments.h"
#include "engine/render/effects/FilmGrain.h"
#include "engine/render/effects/Vignette.h"
#include "engine/render/effects/WhiteBalance.h"
#include "game/Engine.h"

/// Stands on a camera whose picture has effects, and switches them as the player's settings say. All such cameras
/// share the same ones.
class PostEffectController : public Component {
public:
    FIELDS(PostEffectController)

    Camera& TargetCamera() const { return *get<Camera>(); }

    // One that is missing is added, switched off.
    Bloom& bloom() const;
    Vignette& vignette() const;
    WhiteBalance& whiteBalance() const;
    ColorAdjustments& colorAdjustments() const;
    FilmGrain& filmGrain() const;

    /// Sets the effects for the start: the filters for photos are off, too.
    void InfoInit() const;
    void UpdatePostEffectSetting() const;
    void UpdateSpecialEffects() const;

private:
    void onEnable() override;
    void onDisable() override;
};
