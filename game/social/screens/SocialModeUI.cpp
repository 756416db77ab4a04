/*
 * Shows the player who is visited, with healing points and bookmark, and a button for each growing
 * plant that has a place on the island. Opening fills the screen first and then starts to listen;
 * from there on, messages redraw the host or the buttons. The social content and the view of a
 * single traveler exclude each other, and the back key closes the latter before it leads home.
 */
#include "game/social/screens/SocialModeUI.h"

#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/messages/SocialMessages.h"
#include "game/social/HealingPointController.h"
#include "game/social/HealingPointElement.h"
#include "game/social/SocialController.h"
#include "game/social/VisitFriendController.h"
#include "game/social/screens/SocialModeUI_FuncSlot.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(SocialModeUI)

static SocialUserData& visitedPlayer() { return *VisitFriendController::Instance()->OtherUserTag(); }

void SocialModeUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _ShowContent(false);
    _ShowHost();
    _ShowHelpButtons();
    Listen(&SocialModeUI::_OnSetSocialTargetView);
    Listen(eMESSAGE_CODE::ChangeBookmark, &SocialModeUI::_ShowHost);
    Listen(eMESSAGE_CODE::UpdateHealingPointState, &SocialModeUI::_RefreshHelpButtons);
}

void SocialModeUI::Execute(float elapsed) {
    for (auto& slot : _activeSlot) slot->Execute(elapsed);
}

bool SocialModeUI::BackKey() {
    _objTargetViewContent->shown() ? CloseTargetView() : OnClickGoToHome();
    return true;
}

void SocialModeUI::_ShowHost() {
    SocialUserData& host = visitedPlayer();
    // Assigned, not added: whoever sets it last gets the updates. That is why OnClickInfo calls
    // this method again once its screen has closed.
    host.onUpdate = {this, &SocialModeUI::_ShowHost};
    _profile->SetData(host);
    _healingPointText->showPlain("{0}", host.Point());
    _bookMarkOnObj->setShown(host.IsBookMark());
    _RefreshHelpButtons();
}

void SocialModeUI::_ShowHelpButtons() {
    auto growing = HealingPointController::Instance()->Plants();
    // A plant without a place is left out, as Refresh could not position its button.
    std::erase_if(growing, [](const auto& plant) {
        return !plant->IsGrowing() || !VisitFriendController::Instance()->PlaceOf(plant->Id());
    });
    if (growing.empty()) toast("local_social_error_help_friend_help_not_required"); // or visitors look for what to do
    // Without this, a second opening would add the slots to those of the first, and Refresh would
    // reach plants that are no longer shown.
    _activeSlot.clear();
    showSlots(*_originSlot, int(growing.size()), [&](Object& slot, int index) {
        _activeSlot.emplace_back(slot.get<SocialModeUI_FuncSlot>())->SetElement(growing[size_t(index)]);
    });
}

// The list itself is not rebuilt. A plant that has ripened since the opening keeps its button,
// which changes its icon and moves up.
void SocialModeUI::_RefreshHelpButtons() {
    for (auto& slot : _activeSlot) slot->Refresh();
}

void SocialModeUI::_ShowContent(bool isTargetView) {
    _objSocialContent->setShown(!isTargetView);
    _objTargetViewContent->setShown(isTargetView);
    play(isTargetView ? "TargetShow" : "MainShow");
}

void SocialModeUI::_OnSetSocialTargetView(const Message::SetSocialTargetView& view) {
    _ShowContent(true);
    // The actor's id serves as the key into the table of travelers.
    _targetNameText->showPhrase(CSVDataManager::Instance().GetTravelerData(view.actor->actorId)->GetLocalName());
}

void SocialModeUI::CloseTargetView() {
    _ShowContent(false);
    CameraManager::Instance()->ToggleBokeh(false);
    CameraManager::Instance()->targetViewController->StopTargetView();
}

void SocialModeUI::OnClickGoToHome() { VisitFriendController::Instance()->ReturnHome(); }
void SocialModeUI::OnClickInfo() {
    // Its rows listen to the players they show, also to this one.
    UIManager::Instance().Show(
        {.uiType = E_UIType::SocialManageUI, .callBackCloseEnd = {this, [this](UIBase&) { _ShowHost(); }}});
}

// The icon is not touched here: it follows when ChangeBookmark arrives and runs _ShowHost.
void SocialModeUI::OnClickBtnBookMark() {
    const SocialUserData& host = visitedPlayer();
    SocialController& social = *SocialController::Instance();
    host.IsBookMark() ? social.DeleteBookmark(host.UserIdx()) : social.AddBookmark(host.UserIdx());
}
