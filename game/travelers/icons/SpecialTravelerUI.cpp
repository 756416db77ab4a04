/*
 * Puts buttons over travelers, at most one each: a slot is taken from the pool only if no active
 * one belongs to that traveler. It has TravelerController check for such travelers at the start.
 */
#include "game/travelers/icons/SpecialTravelerUI.h"

#include "game/actors/BaseActor.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

COMPONENT(SpecialTravelerUI)

void SpecialTravelerUI::_Init() {
    if (auto travelers = TravelerController::Instance()) travelers->CheckSpecialTravelers();
}

void SpecialTravelerUI::_InitEvent() {
    _messages.Listen(eMESSAGE_CODE::TravelOpen, this, &SpecialTravelerUI::_OnTravelOpen);
}

/// Areas bring places to craft at.
void SpecialTravelerUI::_OnTravelOpen() { LocalUserInfo::Instance()->SetCraftData(); }

void SpecialTravelerUI::ShowSpecialTravelerUI(BaseActor& traveler) {
    if (!GetSpecialTravelerSlotUI(traveler)) _GetGraphicSlot<SpecialTravelerUI_Slot>().Init(traveler);
}

// Compares actors by address, and passes over pool objects of another kind, for which the cast
// gives null.
Ref<SpecialTravelerUI_Slot> SpecialTravelerUI::GetSpecialTravelerSlotUI(const BaseActor& traveler) const {
    for (const Ref<IPoolObject>& shown : _graphicPool->GetActiveList())
        if (auto slot = shown.as<SpecialTravelerUI_Slot>(); slot && slot->Traveler().get() == &traveler) return slot;
    return nullptr;
}
