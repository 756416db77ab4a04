#include "game/scenery/screens/TravelStatusUI_Slot.h"

#include "game/economy/TravelElement.h"

void TravelStatusUI_Slot::Init(TravelElement& element) {
    if (_travelElement) _travelElement->onUpdateInfo.remove(this, &TravelStatusUI_Slot::_OnUpdateInfo);
    _travelElement = &element;
    _uiStatus = E_Status::E_Cooltime;
    element.onUpdateInfo.add(this, &TravelStatusUI_Slot::_OnUpdateInfo);
    SetTargetPosition(element.GetTravelPosition() + _positionOffset);
    _InitSlot();
    _UpdatePosition();
    _OnUpdateInfo();
}

void TravelStatusUI_Slot::Execute(float fElapsed) {
    if (!_travelElement) return;
    const E_Status status = _travelElement->IsCooltime() ? E_Status::E_Cooltime : E_Status::E_Wait;
    if (std::exchange(_uiStatus, status) != status)
        status == E_Status::E_Cooltime ? _SetCoolTimeState() : _SetWaitState();
    else if (status == E_Status::E_Cooltime)
        _UpdateCooltimeRate();
    WorldPositionFollow::Execute(fElapsed);
}
