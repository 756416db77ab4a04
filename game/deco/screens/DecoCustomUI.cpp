/*
 * Binds the panel to one selected decoration between SetTarget and RemoveTarget. The slider, the
 * build buttons and drags hand their changes to DecoObjectController, and the element's
 * onUpdateData brings the buttons up to date. While a target is set, the late frame moves the
 * follower to the decoration's point on the screen.
 */
#include "game/deco/screens/DecoCustomUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/Slider.h"
#include "game/camera/CameraManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/deco/DecoModeController.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(DecoCustomUI)

static DecoObjectController& decorations() { return *DecoObjectController::Instance(); }

void DecoCustomUI::SetTarget(DecoObjectElement& element) {
    RemoveTarget();
    object().show();
    buttons->show();
    // The slider is set while _element is still null, so OnChangeRotation returns early and
    // doesn't write the value back. It runs against the rotation: 90 becomes (180 - 90) / 360 =
    // 0.25 and is shown as -90°.
    _rotSlider->setValue((180 - element.Edited().rotation) / 360);
    _rotValue->showPlain("{0}°", -int(element.Edited().rotation));
    _element = &element;
    element.onUpdateData.set({this, &DecoCustomUI::_OnUpdateElement});
    _OnUpdateElement();
    onLateFrame();
    play(object(), "Open");
}

void DecoCustomUI::RemoveTarget() {
    if (auto element = std::exchange(_element, nullptr)) element->onUpdateData.removeAll();
    _grip.reset(); // the other hand may take up something else
    object().hide();
}

void DecoCustomUI::_OnUpdateElement() {
    const bool isBuilt = _element->IsBuild();
    // A decoration that is already built can be applied again only after a change; one not yet
    // built needs just IsBuildAble.
    buildBtn->setInteractable(_element->IsBuildAble() && (!isBuilt || _element->IsChangeData()));
    unBuildBtn->setInteractable(isBuilt && !_element->IsHealingProduct() && !UIManager::Instance().IsDecoTutorialOn());
    spotBtn->setShown(_element->Object()->IsSpot());
    _objDeactiveSpot->setShown(!_element->Edited().isInteractive);
}

Vec2 DecoCustomUI::_ScreenPoint() const {
    return CameraManager::Instance()->mainCamera()->toScreen(_element->Edited().position).xy();
}

void DecoCustomUI::onLateFrame() {
    if (!_element) return;
    const Vec2 seen = _ScreenPoint();
    follower->transform().setPosition({seen.x, seen.y, 0});
}

// Moving

bool DecoCustomUI::takesDrag(const Pointer& pointer) {
    return _element && pointer.primary && follower->transform().covers(pointer.pressPosition);
}

void DecoCustomUI::onBeginDrag(const Pointer& pointer) {
    // Keeps the offset so that the decoration doesn't jump to the finger: with its point at (200,
    // 300) and a press at (210, 340), the grip is (-10, -40), and a pointer at (310, 340) casts
    // the ray through (300, 300).
    _grip = _ScreenPoint() - pointer.pressPosition;
    buttons->hide();
    CameraManager::Instance()->targetViewController->SetPauseTargetCamera(true);
}

void DecoCustomUI::onDrag(const Pointer& pointer) {
    // A drag that outlives its target has no grip any more and moves nothing.
    if (!_grip) return;
    decorations().CheckDecoRaycast(CameraManager::Instance()->mainCamera()->rayAt(pointer.position + *_grip), false);
}

void DecoCustomUI::onEndDrag(const Pointer&) {
    buttons->show();
    CameraManager::Instance()->targetViewController->SetPauseTargetCamera(false);
}

// Turning

void DecoCustomUI::_Turn(float steps) { _rotSlider->setValue(_rotSlider->value() + steps / 360); }

void DecoCustomUI::OnChangeRotation() {
    if (!_element) return;
    // Rounds to whole degrees and undoes the mapping of SetTarget: 0.25 gives 90 - 180 = -90,
    // which goes out as a rotation of 90.
    const int shown = int(std::round(_rotSlider->value() * 360)) - 180;
    _rotValue->showPlain("{0}°", shown);
    decorations().UpdateSelectObjectRotation(float(-shown));
}

// Buttons

void DecoCustomUI::OnClickBuild() {
    if (!_element) return;
    const int area = DecoModeController::Instance()->SelectedAreaId();
    _element->IsBuild() ? decorations().ApplySelectObjectData(area) : decorations().UpdateSelectObjectBuild(area);
    if (UIManager::Instance().TutorialId() == DefsValue::TutorialValue::TUTORIAL_DECO_END) OnClickClose();
}

void DecoCustomUI::OnClickUnBuild() { decorations().UpdateSelectObjectUnBuild(); }
void DecoCustomUI::OnClickClose() { decorations().UnSelectDecoObject(false); }

void DecoCustomUI::OnClickInteractive() {
    if (_element) _element->ChangeInteractiveSpot();
}
