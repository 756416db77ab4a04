// Actions that open, close and wait for other screens.

#include "game/deco/screens/DecoModeUI.h"
#include "game/items/screens/CraftUI.h"
#include "game/lobby/MenuUI.h"
#include "game/travelers/icons/SpecialTravelerUI.h"
#include "game/tutorial/NarrationDialogueInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/actions/TutorialBasicAction.h"
#include "game/ui/E_MenuComponent.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/TravelerParams.h"

namespace Fernhollow::Tutorial {

/// Leaves only these screens, and of the lobby only these parts.
class TutorialUIAction : public TutorialInstantAction {
public:
    FIELDS(TutorialUIAction, openUIs, menuUIs)

private:
    void Do() override {
        int parts = 0;
        // The parts are bit flags joined into one number. An empty list gives 0, so no part of the
        // lobby is wished for and the quest notice is off as well.
        for (E_MenuComponent part : menuUIs) parts |= int(part);
        Overlay().CloseAnotherUI(openUIs,
                                 {.parts = parts, .questNotice = (parts & int(E_MenuComponent::NoticeInfo)) != 0});
    }

    std::vector<E_UIType> openUIs;
    std::vector<E_MenuComponent> menuUIs;
};
COMPONENT(TutorialUIAction)

class TutorialShowUIAction : public TutorialInstantAction {
public:
    FIELDS(TutorialShowUIAction, uiType, openDelay)

private:
    void Do() override {
        // The type is copied into the callback, which therefore needs nothing of the action when
        // the delay is over.
        After(openDelay, [type = uiType] { UIManager::Instance().Show(type); });
    }

    E_UIType uiType{};
    float openDelay = 0;
};
COMPONENT(TutorialShowUIAction)

/// Waits until a screen, or a page of the main menu, has opened or closed: `waitToOpen` seconds at most, unless that is
/// below 0.
class TutorialWaitUIAction : public TutorialBasicAction {
public:
    FIELDS(TutorialWaitUIAction, waitOpenUI, waitUItype, isBaseMenuCheck, mainMenuType, bottomButtonIdx, waitToOpen,
           delayActions, delayToAction)

private:
    void Perform() override { Wait(); }

    // There are three ways to wait, depending on the screen. All of them then go through the same
    // ending, which starts delayActions even if the time ran out before the screen came.
    Routine Wait() {
        UIManager& screens = UIManager::Instance();
        // A popup that only lies below another one has not been closed.
        auto matches = [&] { return waitOpenUI ? screens.IsActivated(waitUItype) : !screens.IsOpen(waitUItype); };
        if (waitUItype == E_UIType::DecoModeUI) {
            co_await until(matches);
            // For this screen waitToOpen is no limit: the wait before it has no end, and this is a
            // pause after it, 20 seconds unless set otherwise.
            if (waitToOpen > 0) co_await gameSeconds(waitToOpen);
            // The screen may be gone when its closing was awaited, hence the check.
            if (auto screen = screens.GetUI<DecoModeUI>(waitUItype)) screen->ForceToSelectMainMenu(bottomButtonIdx);
        } else if (waitUItype == E_UIType::MenuUI && isBaseMenuCheck) {
            // When a menu page is to open, the menu itself must be there before it can be asked
            // about its pages. Only the second wait has the limit.
            co_await until(matches);
            co_await WithinLimit([&] { return screens.menuUI->IsOpenBaseMenu(mainMenuType) == waitOpenUI; });
        } else {
            co_await WithinLimit(matches);
        }
        if (delayToAction > 0) co_await engineSeconds(delayToAction);
        // Even when the screen was there from the start, the actions begin no earlier than the
        // next frame.
        co_await endOfFrame();
        co_await nextFrame();
        // Show leaves this flag off for a page that first waits for a screen. From here on the
        // game no longer counts as free, and the actions below find it set.
        screens.IsTutorialOn = true;
        startAll(delayActions);
        EndAction();
    }

    // The condition is taken by value so that it lives as long as this routine. What it refers to
    // belongs to Wait, which stays suspended meanwhile.
    Routine WithinLimit(std::function<bool()> holds) {
        // Begun at game time 100 with a limit of 20, it gives up at 120. A limit of 0 checks once
        // and goes on; below 0 there is no end. The caller isn't told whether the condition came
        // true.
        const double end = clocks().game() + double(waitToOpen);
        while (!holds() && (waitToOpen < 0 || clocks().game() < end)) co_await nextFrame();
    }

    bool waitOpenUI = true;
    E_UIType waitUItype{};
    bool isBaseMenuCheck = false;
    E_MainMenuType mainMenuType{};
    int bottomButtonIdx = 0;
    float waitToOpen = 20, delayToAction = 0;
    Actions delayActions;
};
COMPONENT(TutorialWaitUIAction)

class TutorialGuidePopUpAction : public TutorialBasicAction {
public:
    FIELDS(TutorialGuidePopUpAction, guidInfoId, isNormalGuide, step, maxStep, nextTutorialActions)

    void EndAction() override {
        TutorialBasicAction::EndAction();
        StartAfterFrame(nextTutorialActions);
    }

private:
    // Returns with the action still open; it ends when the popup calls back.
    void Perform() override {
        UI::UIParamGuideData guide{.guideId = guidInfoId, .endCallBack = {this, &TutorialBasicAction::EndAction}};
        // A normal guide keeps the default step values of the parameters.
        if (!isNormalGuide) {
            guide.tutorialStep = step;
            guide.tutorialMaxStep = maxStep;
        }
        UIManager::Instance().Show(E_UIType::GuidePopUpUI, guide);
    }

    int guidInfoId = 0;
    bool isNormalGuide = false;
    int step = 0, maxStep = 0;
    Actions nextTutorialActions;
};
COMPONENT(TutorialGuidePopUpAction)

/// Tells a line of the story and waits until it is read; or closes the one that is being told.
class TutorialNarrationAction : public TutorialBasicAction {
public:
    FIELDS(TutorialNarrationAction, doNarration, info, nextTutorialActions)

    void EndAction() override {
        TutorialBasicAction::EndAction();
        // An action that only closes the narration doesn't start nextTutorialActions.
        if (doNarration) StartAfterFrame(nextTutorialActions);
    }

private:
    void Perform() override {
        if (!doNarration) {
            UIManager::Instance().Close(E_UIType::NarrationUI);
            // Ends right after asking for the close, without waiting until the screen is gone.
            return EndAction();
        }
        // The screen gets its own copy of info, and the action ends once the narration has
        // finished closing.
        UIManager::Instance().Show(
            {.uiType = E_UIType::NarrationUI,
             .uiDataParamObject =
                 UI::UIParamNarrationInfo{std::make_shared<DefsCustomDics::NarrationDialogueInfo>(info)},
             .callBackCloseEnd = {this, [this](UIBase&) { EndAction(); }}});
    }

    bool doNarration = true;
    DefsCustomDics::NarrationDialogueInfo info;
    Actions nextTutorialActions;
};
COMPONENT(TutorialNarrationAction)

/// Gives the crafting screen the slot that is finished for free, or takes it away.
class TutorialForceCraftAction : public TutorialInstantAction {
public:
    FIELDS(TutorialForceCraftAction, isStart)

private:
    void Do() override {
        // If the crafting screen isn't there, nothing happens.
        if (auto screen = UIManager::Instance().GetUI<CraftUI>(E_UIType::CraftUI))
            isStart ? screen->ShowTutorialSlot() : screen->CloseTutorialSlot();
    }

    bool isStart = true;
};
COMPONENT(TutorialForceCraftAction)

} // namespace Fernhollow::Tutorial
