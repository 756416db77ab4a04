/*
 * Shows an area's cooltime rate on a slider, and can fade and shrink the marker as the camera
 * moves. The state methods show or hide the slider, while Execute runs the base step first and
 * then fades by the position that is current.
 */
#include "game/scenery/screens/TravelStatusUI_GraphicSlot.h"

#include "game/camera/CameraManager.h"
#include "game/economy/TravelElement.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(TravelStatusUI_GraphicSlot)

void TravelStatusUI_GraphicSlot::_InitSlot() {
    _slider->object().show();
    _fadeActive = true;
}

void TravelStatusUI_GraphicSlot::_SetCoolTimeState() {
    // Emptied before it is shown, so the last value doesn't flash up.
    _slider->setValue(0);
    _slider->object().show();
}

void TravelStatusUI_GraphicSlot::_UpdateCooltimeRate() { _slider->setValue(_travelElement->GetCooltimeRate()); }

void TravelStatusUI_GraphicSlot::OnClickChangeCoolTime() {
    _travelElement->ChangeState(TravelElement::E_State::Cooltime, false);
}

void TravelStatusUI_GraphicSlot::Execute(float fElapsed) {
    TravelStatusUI_Slot::Execute(fElapsed);
    if (_canvasGroup && fadeOutOnByDistance) _FadeByDistance();
}

void TravelStatusUI_GraphicSlot::_UpdateScale() {
    TravelStatusUI_Slot::_UpdateScale();
    // The base sets the scale first; this caps it at half the common maximum, so a maximum of 1
    // allows 0.5.
    const float scale = std::min(transform().localScale().x, GlobalFactor::Instance().FollowUIScaleMaxValue * 0.5f);
    if (_canvasGroup) transform().setLocalScale({scale, scale, 1});
}

void TravelStatusUI_GraphicSlot::_FadeByDistance() {
    const float ahead = _targetPosition.z - CameraManager::Instance()->transform().position().z;
    const bool isNear = ahead < GlobalFactor::Instance().FollowUIFadeOutValue;
    // A fade starts only when the marker crosses the limit; otherwise it would start anew each
    // frame.
    if (std::exchange(_fadeActive, isNear) == isNear) return;
    _fadeSeq.kill();
    _fadeSeq = fade(_canvasGroup, isNear ? 1 : 0, 0.3f);
}
