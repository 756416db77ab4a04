/*
 * Switches effects that live in the one volume profile of the CameraManager, so a change made
 * through one controller shows for the others too. Smoothing belongs to the controller's own
 * camera and tone mapping to the renderer. While enabled, it is listed with the CameraManager.
 */
#include "game/camera/PostEffectController.h"

#include "engine/render/Renderer.h"
#include "game/camera/CameraManager.h"
#include "game/camera/GraphicManager.h"

COMPONENT(PostEffectController)

template <class Effect> static Effect& _GetPostEffect() {
    Object& profile = CameraManager::Instance()->volumeProfile();
    // Added switched off, so that merely asking for an effect doesn't change the picture.
    if (!profile.get<Effect>()) profile.add<Effect>().setEnabled(false);
    return *profile.get<Effect>();
}

Bloom& PostEffectController::bloom() const { return _GetPostEffect<Bloom>(); }
Vignette& PostEffectController::vignette() const { return _GetPostEffect<Vignette>(); }
WhiteBalance& PostEffectController::whiteBalance() const { return _GetPostEffect<WhiteBalance>(); }
ColorAdjustments& PostEffectController::colorAdjustments() const { return _GetPostEffect<ColorAdjustments>(); }
FilmGrain& PostEffectController::filmGrain() const { return _GetPostEffect<FilmGrain>(); }

void PostEffectController::onEnable() {
    if (auto cameras = CameraManager::Instance()) cameras->AddPostEffectController(this);
}

void PostEffectController::onDisable() {
    if (CameraManager::CheckInstance()) CameraManager::Instance()->RemovePostEffectController(this);
}

// Leaves bloom as it is, which UpdateSpecialEffects decides.
void PostEffectController::InfoInit() const {
    UpdatePostEffectSetting();
    filmGrain().setEnabled(false);
    colorAdjustments().setEnabled(false);
}

void PostEffectController::UpdatePostEffectSetting() const {
    // Vignette and white balance go off whatever the settings say.
    vignette().setEnabled(false);
    whiteBalance().setEnabled(false);
    TargetCamera().smoothing = GraphicManager::Instance().graphicOption().SmoothsEdges();
    renderer().quality.toneMapping =
        GraphicManager::Instance().graphicOption().HasGraphicOption(GraphicOptionFlag::Tonemapping);
}

void PostEffectController::UpdateSpecialEffects() const {
    const GraphicOption& option = GraphicManager::Instance().graphicOption();
    bloom().setEnabled(option.IsSpecialEffect);
    // Set here as well as in UpdatePostEffectSetting, so either call alone brings the smoothing up
    // to date.
    TargetCamera().smoothing = option.SmoothsEdges();
}
