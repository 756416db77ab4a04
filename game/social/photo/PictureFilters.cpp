/*
 * Ties each photo filter to what produces its effect: the frame chooser, a camera feature or a
 * post effect. IsOn asks that source instead of a flag of its own, so a button shows what is
 * really on. Depth of field alone also has a strength, which travels between slider, lens and
 * settings. The camera manager has to exist before a filter that works on the camera is used.
 */
#include "game/social/photo/PictureFilters.h"

#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/camera/PostEffectController.h"
#include "game/camera/TargetViewCamera.h"
#include "game/framework/MessageSender.h"
#include "game/social/photo/PictureUI_Frame.h"

COMPONENT(PictureFilter_Frame)
COMPONENT(PictureFilter_DepthOfField)
COMPONENT(PictureFilter_LineRender)
COMPONENT(PictureFilter_FilmGrain)
COMPONENT(PictureFilter_ColorAdjustments)
COMPONENT(PictureFilter_BlackAndWhite)

static CameraManager& lens() { return *CameraManager::Instance(); }
static PostEffectController& postEffects() { return *lens().get<PostEffectController>(); }

bool PictureFilter_Frame::IsOn() const { return pictureUI_Frame->selected() != PictureUI_Frame::none; }

void PictureFilter_Frame::_Switch(bool isActive) {
    if (!isActive) pictureUI_Frame->Close();
}

void PictureFilter_Frame::_Apply(bool isActive) {
    // Goes round _Set, whose switching off would close the chooser and drop the frame. The first
    // tap also takes frame 0, so _Remember finds a selection and lights the button.
    pictureUI_Frame->ShowOrHide();
    _Remember(isActive);
}

static constexpr const char* focalLengthKey = "Filter_Value_DepthOfField";
static float usualFocalLength() { return lens().targetViewController->CurrentTargetViewCamera().bokehFocalLength; }

void PictureFilter_DepthOfField::Open() {
    const TargetViewController& view = *lens().targetViewController;
    bool isOffered =
        lens().PossibleBokeh() && view.IsTargetView() && view.targetData.targetType == TargetViewTargetType::Traveler;
    object().setShown(isOffered);
    // Where the effect isn't offered, its setting and the lens stay as they are.
    if (!isOffered) return;
    float focalLength = settings().has(focalLengthKey) ? float(settings().integer(focalLengthKey)) : usualFocalLength();
    MessageSender::Instance().UpdatePictureFilterValueControl(_filterType, focalLength);
    _Set(settings().flag("Filter_DepthOfField"));
    lens().SetBokehFocalLength(focalLength);
}

// PossibleBokeh comes first, so that the feature isn't touched where bokeh is impossible.
bool PictureFilter_DepthOfField::IsOn() const { return lens().PossibleBokeh() && lens().bokehFeature->enabled(); }
void PictureFilter_DepthOfField::_Switch(bool isActive) {
    lens().ToggleBokeh(isActive);
    // Init and the reset come here even for a filter that isn't offered, so the feature may be
    // absent.
    if (lens().bokehFeature) lens().bokehFeature->showsBlades = isActive;
}

void PictureFilter_DepthOfField::OnClickBtnFilterReset() {
    // Puts the lens back but leaves the stored length, which the next Open takes up again.
    lens().SetBokehFocalLength(usualFocalLength());
    _Set(false);
}

void PictureFilter_DepthOfField::OnClickBtnFilterResetByControlValue() {
    MessageSender::Instance().UpdatePictureFilterValueControl(_filterType, usualFocalLength());
}

void PictureFilter_DepthOfField::OnFillValueChanged(float value) {
    float focalLength = value * TargetViewCamera::MaxBokehFocalLength;
    lens().SetBokehFocalLength(focalLength);
    // The fraction is cut off: were the maximum 250, a slider at 0.25 would give the lens 62.5 and
    // the settings 62.
    settings().set(focalLengthKey, int(focalLength));
}

bool PictureFilter_LineRender::IsOn() const { return lens().outlineFeature->enabled(); }
void PictureFilter_LineRender::_Switch(bool isActive) { lens().ToggleOutline(isActive); }

bool PictureFilter_FilmGrain::IsOn() const { return postEffects().filmGrain().enabled(); }
void PictureFilter_FilmGrain::_Switch(bool isActive) { postEffects().filmGrain().setEnabled(isActive); }

bool PictureFilter_ColorAdjustments::IsOn() const { return postEffects().colorAdjustments().enabled(); }
void PictureFilter_ColorAdjustments::_Switch(bool isActive) { postEffects().colorAdjustments().setEnabled(isActive); }

bool PictureFilter_BlackAndWhite::IsOn() const { return lens().blackAndWhiteFeature->enabled(); }
void PictureFilter_BlackAndWhite::_Switch(bool isActive) { lens().ToggleBlackAndWhite(isActive); }
