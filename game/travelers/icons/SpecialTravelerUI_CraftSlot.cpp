/*
 * Adds crafting to the button over a traveler: a tap opens CraftUI for that traveler, and two
 * marks tell of work going on and work done. The base slot handles place and visibility.
 */
#include "game/travelers/icons/SpecialTravelerUI_CraftSlot.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/CraftData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(SpecialTravelerUI_CraftSlot)

/// The tutorial points at it, whatever becomes of the connection.
bool SpecialTravelerUI_CraftSlot::_NeedsServer() const {
    // The base keeps the answer in _isOffered, so clearing the tutorial takes effect at the next
    // network check.
    return LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_DO_CRAFT_ID);
}

void SpecialTravelerUI_CraftSlot::OnClickCraft() {
    UIManager::Instance().Show(E_UIType::CraftUI, UI::UIParamCraftData{.baseActor = Traveler(), .isDirect = true});
}

void SpecialTravelerUI_CraftSlot::Execute(float fElapsed) {
    SpecialTravelerUI_Slot::Execute(fElapsed);
    // Adds up the time between calls, so the marks are renewed about once a second.
    if ((_passedTime += fElapsed) < 1) return;
    _passedTime = 0;
    _UpdateMarks();
}

void SpecialTravelerUI_CraftSlot::_UpdateMarks() {
    bool crafting = false, finished = false;
    for (const auto& slot : LocalUserInfo::Instance()->Craft.infoList) {
        const DataObject::LocalCraftInfo& craft = slot.data;
        if (craft.currentState == CraftSlotState::Complete) finished = true;
        if (crafting || craft.currentState != CraftSlotState::Crafting) continue;
        // A craft counts as finished once its time is over, even if its state is still Crafting:
        // with a craft_time of 60, it is being made at 45 and finished at 60. One without a table
        // row counts as finished too.
        auto row = CSVDataManager::Instance().GetCraftDataById(craft.id);
        (row && GameTimer::Instance().CurrentTime() - craft.craftStartTime < row->craft_time ? crafting : finished) =
            true;
    }
    craftingMarkObj->setShown(crafting);
    craftEndMarkObj->setShown(finished);
}
