/*
 * Fills the book with two lists, travelers who are here and those yet to come, and sets the counts
 * and alarms around them. OnOpenStart arranges the screen and calls SetData, which rebuilds
 * everything from the tables and the player's records, and runs again when favorites change or the
 * panel for resting is done. That panel and the list take turns on the screen.
 */
#include "game/travelers/screens/TravelerBookUI.h"

#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/screens/TravelerBookUI_HideTravelerPanel.h"
#include "game/travelers/screens/TravelerUI_TravelerCountInfo.h"
#include "game/travelers/screens/TravelerUI_TravelerSlot.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(TravelerBookUI)

void TravelerBookUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideTopBar());
    auto opened = param.as<UI::UIParamTravelerBook>();
    // An opening without book parameters counts as direct. Just then does the book hide the lobby
    // itself.
    const bool isDirect = !opened || opened->pathInType == TravelerBookPathInType::Direct;
    if (isDirect) keep(hideLobby());
    hideBtnObj->setShown(isDirect &&
                         LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_DECO_END));
    hideTravelerPanel->object().hide();
    travelerListPanel->show();
    SetData();
    // Done here and not in SetData, so that marking a favorite does not throw the player back to
    // the start of the list.
    travelers->setOffset({});
    Listen(eMESSAGE_CODE::TravelerFavoriteChange, &TravelerBookUI::SetData);
}

/// Those that `isFirst` picks, then the rarer ones, then by id.
static void showInBookOrder(Object& firstSlot, CSVData::Rows<CSVData::TravelerData> rows, bool (*isFirst)(int id)) {
    // False sorts before true and the grade is negated, so a picked traveler of grade 2 with id 9,
    // (false, -2, 9), comes before an unpicked one of grade 4 with id 3, (true, -4, 3).
    std::ranges::sort(rows, {},
                      [isFirst](auto row) { return std::tuple(!isFirst(row->id), -int(row->grade), row->id); });
    showSlots(firstSlot, int(rows.size()),
              [&](Object& slot, int index) { slot.get<TravelerUI_TravelerSlot>()->Init(*rows[size_t(index)]); });
}

void TravelerBookUI::SetData() {
    CSVDataManager& tables = CSVDataManager::Instance();
    CSVData::Rows<CSVData::TravelerData> here, toCome;
    // Each row goes into exactly one list, so nobody appears twice.
    for (auto row : tables.TravelerData())
        (TravelerController::Instance()->IsHaveTraveler(row->id) ? here : toCome).push_back(row);
    showInBookOrder(*invitedSlot, here, [](int id) { return LocalUserInfo::Instance()->IsFavoriteTraveler(id); });
    // Among those yet to come, the ones that can be got now take the place that favorites have
    // above.
    showInBookOrder(*notInvitedSlot, toCome, TravelerUI_TravelerSlot::HasWayToGet);
    notInvitedTitle->setShown(!toCome.empty());
    travelerCntInfo->DoShowInfo();
    favoriteCntTxt->setText(std::to_string(LocalUserInfo::Instance()->Traveler.FavoritTravelerIdList.size()) + "/" +
                            std::to_string(tables.constantData().favorite_traveler_max_count));
    _AlarmUpdate();
}

void TravelerBookUI::_AlarmUpdate() {
    const TravelerController& roster = *TravelerController::Instance();
    bool hasLetter = false, hasGift = false;
    for (const auto& [id, actor] : roster.travelerDic) {
        // One traveler with a letter is enough, and later ones can't clear the flag again.
        hasLetter |= roster.IsTravelerLetterAlarm(*actor);
        hasGift |= bool(roster.GetTravelerMaterialAlarmItem(*actor));
    }
    letterAlarmObj->setShown(hasLetter);
    giftAlarmObj->setShown(hasGift);
}

void TravelerBookUI::LeaveFor(E_UIType screen, UI::UIParam param) {
    Close();
    // `param` is moved from here, so nothing may read it after this.
    UIManager::Instance().Show(screen, std::move(param));
}

// Letting travelers rest

void TravelerBookUI::OnClickShowCharacterHidePanel() {
    travelerListPanel->hide();
    hideTravelerPanel->Show();
}

void TravelerBookUI::OnClickHidePanelDone() {
    hideTravelerPanel->object().hide();
    travelerListPanel->show();
    // Who rests may have changed in the panel, so lists, counts and alarms are drawn again.
    SetData();
}
