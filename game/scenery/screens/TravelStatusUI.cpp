/*
 * Keeps one marker for each open area and a single badge for the first area that can be opened.
 * Both are set up in _Init; later, each TravelObjectAppear message marks its area and moves the
 * badge on. Once no area is left to open, the badge is hidden and no longer executed.
 */
#include "game/scenery/screens/TravelStatusUI.h"

#include "game/economy/TravelAreaController.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/scenery/screens/TravelStatusUI_Open.h"
#include "game/scenery/screens/TravelStatusUI_Slot.h"

COMPONENT(TravelStatusUI)

void TravelStatusUI::_Init() {
    if (auto areas = TravelAreaController::Instance())
        for (TravelElement& element : areas->GetTravelList()) _Mark(element.GetAreaId());
    _FindNextToOpen();
}

void TravelStatusUI::_InitEvent() {
    _messages.Listen(this, &TravelStatusUI::_OnTravelObjectAppear);
    _messages.Listen(this, &TravelStatusUI::_OnTravelOpenUIActive);
    // The badge's look depends on what the player can pay, so a change of gold refreshes it
    // directly.
    _messages.Listen(eMESSAGE_CODE::ChangeGold, _openUI.get(), &TravelStatusUI_Open::OnUpdateInfo);
}

void TravelStatusUI::_Mark(int areaId) {
    Found<TravelElement> element = TravelAreaController::Instance()->GetTravelElement(areaId);
    // Unknown, closed and already marked areas are passed over, so an area that appears twice
    // still gets one marker.
    if (!element || !element->IsOpen() || std::ranges::count(_marked, areaId)) return;
    _marked.push_back(areaId);
    _GetGraphicSlot<TravelStatusUI_Slot>().Init(*element);
}

void TravelStatusUI::_FindNextToOpen() {
    if (auto areas = TravelAreaController::Instance())
        for (TravelElement& element : areas->GetTravelList())
            if (element.IsOpenAble()) return _openUI->SetInfo(element);
    _bAllOpenState = true;
    _openUI->object().hide();
}

void TravelStatusUI::_OnTravelObjectAppear(const Message::TravelObjectAppear& appeared) {
    _Mark(appeared.id);
    _FindNextToOpen();
}

void TravelStatusUI::_OnTravelOpenUIActive(const Message::TravelOpenUIActive& wish) {
    // Without this check, a wish to show the badge would bring it back with no area left to offer.
    if (!_bAllOpenState) _openUI->object().setShown(wish.bActive);
}

void TravelStatusUI::Execute(float fElapsed) {
    BaseWorldPositionUI::Execute(fElapsed);
    if (!_bAllOpenState) _openUI->Execute(fElapsed);
}
