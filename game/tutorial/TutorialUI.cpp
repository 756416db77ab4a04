/*
 * Runs the overlay that lessons act through. Show lets the book start a page, Hide ends it and
 * undoes what it changed, and in between the actions call the block and guidance methods here.
 * Touches on other screens pass through a filter that Init installs, which reads the block flag
 * and the allowed tags anew for each control it is asked about. Hands and bubbles come from pools
 * in which a hidden widget counts as free. A routine started by Show gives the page up if the
 * player stays stuck.
 */
#include "game/tutorial/TutorialUI.h"

#include "engine/ui/ScreenEvents.h"
#include "game/camera/CameraManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/lobby/quickmenu/QuickMenuButton.h"
#include "game/platform/LogManager.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/travelers/icons/WorldIconHeartSlot.h"
#include "game/tutorial/screens/Places.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/tutorial/screens/TutorialGuideText.h"
#include "game/tutorial/screens/TutorialRewardBar.h"
#include "game/tutorial/screens/TutorialTipText.h"
#include "game/ui/UIManager.h"

COMPONENT(TutorialUI)

using namespace DefsValue::TutorialValue;

void TutorialUI::Init() {
    tutorialBook->Init(*this);
    screenEvents().setDeafness({this, [this](const Object& control) { return _IsDeaf(control); }});
}

// The filter captures this overlay, so it is taken out together with it.
void TutorialUI::onDestroy() { screenEvents().setDeafness({}); }

void TutorialUI::Show() {
    UIBase::Show();
    UIManager& screens = UIManager::Instance();
    // Whoever shows all screens again doesn't mean to disturb the page that runs.
    if (!tutorialBook->IsTutorialOn()) {
        // Blocks and allowed tags belong to the overlay, not to a page, so what an earlier page
        // left must go before the next one starts.
        ReturnAllTouchsOn();
        screens.IsTutorialOn = false;
        // With no page to start, it leaves before the weather clock is stopped and the watch for
        // dead ends begins; only Hide would start that clock again.
        if (!tutorialBook->CheckStartTutorial(true)) return;
        if (tutorialBook->IsCloseUI()) {
            blockAutoProduce = true;
            BlockAllTouchs();
        }
    }
    // Showing the overlay again during a page starts a new watch, whose count of lost seconds
    // begins at zero.
    _deadEnds = _LeaveDeadEnds();
    WeatherController::Instance()->OnOffUpdateTime(false);
    // This can raise the flag but not lower it. A page that still waits for a screen leaves it off
    // until TutorialWaitUIAction sets it, and a second Show must not undo that.
    screens.IsTutorialOn = screens.IsTutorialOn || !tutorialBook->IsCurrentPageWaitUI();
}

// A screen that stays, or that ignores the back key, doesn't take the player away. With no screen
// active the answer is true.
bool TutorialUI::IsPlayerHere() const {
    return std::ranges::all_of(UIManager::Instance().GetAllActivatedUI(), [&](auto& screen) {
        return screen->stays || !screen->takesBackKey || tutorialBook->LeadsThrough(screen->UI_Type());
    });
}

// The overlay is scaled to nothing instead of hidden, because Hide would end the page while the
// player is only looking elsewhere.
void TutorialUI::Execute(float) { FakeHideOnOff(IsPlayerHere()); }

/// Whether the player is kept from everything, and can do nothing of what the lesson asks for.
bool TutorialUI::_IsDeadEnd() const {
    if (UIManager::Instance().IsActivated(E_UIType::LoadingUI)) return false; // until there is an answer
    // Without a block the player is free to do other things, so that is no dead end. A hand that
    // can be followed or a text that still counts means there is something left to do.
    return _isBlocking && IsPlayerHere() && std::ranges::none_of(_guideHandPool, &TutorialGuideHand::IsFollowable) &&
           std::ranges::none_of(_guideTextPool, &TutorialGuideText::IsCounting);
}

/// Whatever a lesson has not foreseen, it must not keep the player from all else.
Routine TutorialUI::_LeaveDeadEnds() {
    constexpr float patience = 15; // seconds without a moment in which a quick player could have gone on
    // One frame with a way out sets the count back: after 14 lost seconds and one good frame,
    // another 15 must pass.
    for (float lost = 0; lost < patience; co_await nextFrame()) lost = _IsDeadEnd() ? lost + clocks().delta() : 0;
    // The id is read while the page is still the current one. Giving up comes before hiding, so
    // that the page is already ruled out when the overlay is next shown.
    LogManager::SendTutorialCrashEvent(name(), std::to_string(GetCurrrentTutorialId()));
    tutorialBook->GiveUpPage();
    UIManager::Instance().HideUI(UI_Type(), false);
}

// The argument is ignored, and the base class is told false in either case.
void TutorialUI::Hide(bool) {
    tutorialBook->ForceEndTutorialPage(GetCurrrentTutorialId()); // its waits end with this object
    WeatherController::Instance()->OnOffUpdateTime(true);
    ClearGuidance();
    // Gives back the hold on the lobby that CloseAnotherUI took.
    _lobby.release();

    UIManager& screens = UIManager::Instance();
    MoneyDataController::Instance()->SetTutorialOff();
    screens.IsTutorialOn = false;
    if (screens.menuUI) {
        screens.menuUI->ForceUpdateTravelerBookMenu();
        screens.menuUI->alarmNoticeInfo->contentUnlockNotice->CheckOpenEventNotice();
    }
    DecoObjectController::Instance()->ResetStartPosition();
    MessageSender::Instance().MenuAlarmNoticeShowInfo();
    // ClearGuidance has only asked the widgets to close. They are hidden outright before the
    // overlay itself goes, which also makes the pooled ones free for the next page.
    _PutAwayWidgets();
    UIBase::Hide(false);
}

/// They can't finish fading in a hidden overlay, and would be back with the next page.
void TutorialUI::_PutAwayWidgets() {
    for (const Ref<TutorialGuideHand>& hand : _guideHandPool) hand->object().hide();
    for (const Ref<TutorialGuideText>& text : _guideTextPool) text->object().hide();
    tipText->object().hide();
    rewardBar->object().hide();
}

void TutorialUI::LeadBack() {
    if (GamePlayManager::Instance()->PlayMode() != GamePlayMode::Normal) return;
    UIManager::Instance().CloseAndHideUIs({UI_Type()}, {}, false, false);
    CameraManager::Instance()->targetViewController->StopTargetView();
}

// Closing takes the same way out as hiding, so the page ends and the lobby is given back before
// the overlay is destroyed.
void TutorialUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    Hide(false);
    UIManager::Instance().CloseDestory(*this);
}

bool TutorialUI::CheckDecoTutorialOn() const {
    int page = GetCurrrentTutorialId();
    return page >= TUTORIAL_DECO_START && page <= TUTORIAL_DECO_END;
}

bool TutorialUI::CanTouchTargetInTutorial(int actorId) const {
    int page = GetCurrrentTutorialId();
    return actorId == DefsValue::ConstantValue::FIRST_ACTOR_ID ||
           (page != TUTORIAL_HAPPY_LEVEL_UP_ID && page != TUTORIAL_EQUIP_ACCESSORY_ID);
}

Ref<Object> TutorialUI::GetTutorialObj(const std::string& tag, bool isUI, E_UIType type) {
    // Results are remembered by tag alone, so a hit answers without looking at isUI or type. It
    // counts only while the object is active and still bears the tag; otherwise the search is made
    // again.
    Ref<Object>& found = _objsForTutorial[tag];
    if (found && found->active() && found->tag() == tag) return found; // the rows of a list pass their tags on
    if (!isUI) return found = scenes().findTag(tag, Hidden::Include);
    Ref<UIBase> screen = UIManager::Instance().GetUI(type);
    if (!screen) return nullptr;
    found = screen->object().findTag(tag, Hidden::Skip); // rather than the original that a pool copies
    return found ? found : found = screen->object().findTag(tag);
}

void TutorialUI::CloseAnotherUI(std::vector<E_UIType> exceptUIList, LobbyWish lobby) {
    using enum E_UIType;
    UIManager& screens = UIManager::Instance();
    // The overlay has to be on its own list, or it would close itself and end the page.
    exceptUIList.insert(exceptUIList.end(), {TutorialUI, TitleUI, NarrationUI, CommonPopUpUI});
    screens.CloseAndHideUIs(exceptUIList, {}, false, false);
    if (screens.menuUI) screens.menuUI->OnClickCloseMainMenu(false);
    _lobby = screens.lobby.take(lobby);
    CameraManager::Instance()->targetViewController->StopTargetView();
}

// Blocks

/// Hearts and quick shortcuts always answer.
bool TutorialUI::_IsDeaf(const Object& control) const {
    const auto screen = control.findAbove<UIBase>();
    // Controls outside a screen and those of the overlay itself still hear touches, and so does
    // everything while the player is elsewhere.
    if (!_isBlocking || !screen || screen == this || !IsPlayerHere()) return false;
    // The walk goes up through the parents, so a tag on a list row also frees the buttons inside
    // that row.
    for (const Object* above = &control; above; above = above->parentOrScene())
        if (_allowedTags.contains(above->tag())) return false;
    return !control.findAbove<WorldIconHeartSlot>() && !control.findAbove<QuickMenuButton>();
}

void TutorialUI::ReturnAllTouchsOn() {
    _isBlocking = false;
    _allowedTags.clear();
}

// Guidance

void TutorialUI::ShowBlockMask(bool btnOn, Vec2 size, Vec2 pivot, Ref<Object> target, Vec2 offset) {
    tutorialBlockBox->show();
    tutorialBlockBox->transform().setPivot(pivot);
    tutorialBlockBox->transform().setSize(size);
    _boxTarget = target;
    _boxOffset = offset;
    // Places the box at once, so that it isn't seen for a frame around the previous target. It
    // needs the box shown and the target set, hence the order.
    onLateFrame();
    blockMaskBtn->get<Graphic>()->setTouchable(btnOn);
    blockMaskBgImg->setTouchable(btnOn);
    // The action of an earlier box is dropped here, so SetBlockMaskAction has to be called after
    // this method.
    blockMaskBtn->click.removeAll();
}

/// What the box is around may still be sliding in.
void TutorialUI::onLateFrame() {
    if (tutorialBlockBox->shown() && _boxTarget) placeAt(*tutorialBlockBox, middleOf(*_boxTarget), _boxOffset);
}

// The widget comes back still hidden, and so still free: the caller must show it before taking
// another, or both calls return the same one. The original serves only as a pattern, and the pool
// grows to as many copies as were needed at once.
template <class Widget> static Widget& takeFree(std::vector<Ref<Widget>>& pool, const Widget& original) {
    for (const Ref<Widget>& widget : pool)
        if (!widget->object().shown()) return *widget;
    return *pool.emplace_back(original.object().copy(original.object().parent()).template get<Widget>());
}

TutorialGuideHand& TutorialUI::ShowGuideHand(bool is3D, Ref<Object> target, Vec3 offset, Vec2 inverse, float waitTime) {
    TutorialGuideHand& hand = takeFree(_guideHandPool, *guideHand);
    hand.Show(is3D, target, offset, inverse, waitTime);
    return hand;
}

Ref<TutorialGuideHand> TutorialUI::GetActiveGuideHand(bool is3D) const {
    for (const Ref<TutorialGuideHand>& hand : _guideHandPool)
        if (hand->IsLive() && hand->is3DUI == is3D) return hand;
    return nullptr;
}

void TutorialUI::CloseAllGuideHand() {
    for (const Ref<TutorialGuideHand>& hand : _guideHandPool) hand->Close();
}

void TutorialUI::Repoint(Ref<Object> from, Object& to) {
    if (_boxTarget == from) _boxTarget = &to;
    for (const Ref<TutorialGuideHand>& hand : _guideHandPool)
        if (hand->IsLive() && hand->Target() == from) hand->Repoint(to);
}

TutorialGuideText& TutorialUI::PopGuideText() { return takeFree(_guideTextPool, *guideText); }

void TutorialUI::CloseAllGuideText() {
    for (const Ref<TutorialGuideText>& text : _guideTextPool) text->Close();
}

void TutorialUI::ClearGuidance() {
    ReturnAllTouchsOn();
    CloseBlockMask();
    CloseAllGuideHand();
    CloseAllGuideText();
    tipText->Close();
    // Execute may have left the scale at zero, and the next page must not begin invisible.
    FakeHideOnOff(true);
}
