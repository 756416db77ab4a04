/*
 * Lets the player send travelers to rest and call them back by clicking their cards. Show collects
 * those at rest into _hiddenIds, _Fill draws both lists, and a click goes to _Toggle, which asks
 * TravelerController for the change and draws again. _hiddenIds keeps the order of the clicks
 * until the next Show rebuilds it.
 */
#include "game/travelers/screens/TravelerBookUI_HideTravelerPanel.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/screens/TravelerCard.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TravelerBookUI_HideTravelerPanel)

static std::vector<int> thoseWhoMayRest(bool isHide) {
    std::vector<int> ids;
    for (const auto& [id, actor] : TravelerController::Instance()->travelerDic)
        if (actor->TableData().can_hide && actor->LocalData->isHide == isHide) ids.push_back(id);
    return ids;
}

void TravelerBookUI_HideTravelerPanel::Show() {
    using DefsValue::TutorialValue::TUTORIAL_HIDE_ACTOR;
    object().show();
    _hiddenIds = thoseWhoMayRest(true);
    std::ranges::reverse(_hiddenIds);
    _Fill();
    play(object(), "ShowPanel");
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Opening the panel is enough to complete this tutorial.
    if (!player.IsClearedTutorial(TUTORIAL_HIDE_ACTOR)) player.ClearTutorial(TUTORIAL_HIDE_ACTOR);
}

void TravelerBookUI_HideTravelerPanel::_Fill() {
    auto show = [this](Object& first, const std::vector<int>& ids) {
        showSlots(first, int(ids.size()), [&](Object& slot, int index) {
            // Copied, because the click callback outlives the list: the one of awake travelers is
            // a temporary that ends with _Fill.
            const int id = ids[size_t(index)];
            const bool isGuest = DecoDataInfo::Instance()->IsInviteTraveler(id);
            TravelerCard& card = *slot.get<TravelerCard>();
            card.Show(*CSVDataManager::Instance().GetTravelerData(id), {this, [this, id] { _Toggle(id); }});
            // A guest's card looks faint but has the same click as the others; whether the change
            // is made is up to SetHidden.
            card.SetFaint(isGuest);
            slot.find("decoIslandMark")->setShown(isGuest);
        });
    };
    // This list is read anew from the records, while the one below keeps its own order.
    show(*travelerSlot, thoseWhoMayRest(false));
    show(*hiddenSlot, _hiddenIds);
    txt_hideActorCnt->showPlain("{0}", LocalUserInfo::Instance()->GetHideTravelerCount());
}

void TravelerBookUI_HideTravelerPanel::_Toggle(int travelerId) {
    TravelerController& travelers = *TravelerController::Instance();
    // Erasing nothing means the traveler was awake and is now to rest. With {7, 3} a click on 5
    // gives {5, 7, 3}, and one on 7 then gives {5, 3}.
    const bool isHide = std::erase(_hiddenIds, travelerId) == 0;
    if (!travelers.SetHidden(travelerId, isHide)) return toast("local_hide_tip_decoisland");
    if (isHide) _hiddenIds.insert(_hiddenIds.begin(), travelerId);
    travelers.CheckHappyLevelAlarm();
    _Fill();
}
