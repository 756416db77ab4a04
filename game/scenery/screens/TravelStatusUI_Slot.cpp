/*
 * Places a marker over an open area, fills its bar each frame from the area's cooltime rate, and
 * fades it out when it is far ahead of the camera. Init has to come before the first Execute,
 * which reads the element unchecked.
 */
#include "game/scenery/screens/TravelStatusUI_Slot.h"

#include "game/camera/CameraManager.h"
#include "game/economy/TravelElement.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(TravelStatusUI_Slot)

void TravelStatusUI_Slot::Init(const TravelElement& element) {
    _travelElement = &element;
    SetTargetPosition(element.GetTravelPosition() + _positionOffset);
    _UpdatePosition();
}

void TravelStatusUI_Slot::Execute(float fElapsed) {
    _slider->setValue(_travelElement->GetCooltimeRate());
    WorldPositionFollow::Execute(fElapsed);
    _FadeByDistance();
}

void TravelStatusUI_Slot::_UpdateScale() {
    WorldPositionFollow::_UpdateScale();
    // Caps the scale the base has just set: with a maximum of 1, 0.8 becomes 0.5.
    const float scale = std::min(transform().localScale().x, GlobalFactor::Instance().FollowUIScaleMaxValue * 0.5f);
    transform().setLocalScale({scale, scale, 1});
}

void TravelStatusUI_Slot::_FadeByDistance() {
    const float ahead = _targetPosition.z - CameraManager::Instance()->transform().position().z;
    // Measured along z alone, so a marker behind the camera counts as near too.
    const bool isNear = ahead < GlobalFactor::Instance().FollowUIFadeOutValue;
    if (std::exchange(_fadeActive, isNear) == isNear) return;
    _fadeSeq.kill();
    _fadeSeq = fade(_canvasGroup, isNear ? 1 : 0, 0.3f);
}
