/*
 * Plays the tutorial by looking at the screens twice a second and touching the pixel they ask for.
 * findHint works out the one place to touch, pointedAt hands out its pixel, and follow repeats
 * look and touch until the plan is met. The screens are read anew at each look, since frames run
 * in between.
 */
#include "game/tutorial/Pupil.h"

#include "engine/app/Person.h"
#include "engine/device/Window.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/ui/UIManager.h"
#include "game/ui/WayOut.h"

namespace {

struct Hint {
    Ref<Object> thing;
    Vec2 pixel;
};

// The order is the priority: a story line comes before the guide popup, and both come before the
// hand. While the button of an open story line or popup can't be used yet there is no hint, even
// if a hand is showing.
std::optional<Hint> findHint() {
    const UIManager& screens = UIManager::Instance();
    if (!screens.uiCanvas->enabled()) return std::nullopt;
    if (screens.IsActivated(E_UIType::NarrationUI)) {
        Ref<Button> goOn = screens.GetUI(E_UIType::NarrationUI)->object().find<Button>();
        return goOn->usable() ? std::optional(Hint{&goOn->object(), window().size() * 0.5f}) : std::nullopt;
    }
    if (screens.IsTutorialOn && screens.IsActivated(E_UIType::GuidePopUpUI)) {
        Ref<Button> done = screens.GetUI(E_UIType::GuidePopUpUI)->object().find("closeBtn")->get<Button>();
        return done->usable() ? std::optional(Hint{&done->object(), done->transform().position().xy()}) : std::nullopt;
    }
    if (!screens.tutorialUI || !screens.tutorialUI->IsPlayerHere()) return std::nullopt;
    // A hand counts only at full alpha; one at 0.9 is passed over.
    for (bool is3D : {false, true})
        if (auto hand = screens.tutorialUI->GetActiveGuideHand(is3D))
            if (hand->get<CanvasGroup>()->alpha() == 1) return Hint{hand->Target(), hand->transform().position().xy()};
    return std::nullopt;
}

/// Where the lesson waits for the player to come back from.
bool isElsewhere() {
    const UIManager& screens = UIManager::Instance();
    return screens.IsActivated(E_UIType::CommonPopUpUI) || (screens.tutorialUI && !screens.tutorialUI->IsPlayerHere());
}

int runningPage() {
    auto overlay = UIManager::Instance().tutorialUI;
    return overlay ? overlay->GetCurrrentTutorialId() : -1;
}

} // namespace

std::optional<Vec2> Pupil::pointedAt() {
    std::optional<Hint> hint = findHint();
    return hint ? std::optional(hint->pixel) : std::nullopt;
}

void Pupil::follow(const Plan& plan) {
    constexpr float glance = 0.5f, patience = 180;
    Ref<Object> lastThing;
    int page = runningPage(), taps = 0;
    // An empty plan.taps never equals a number, so then only the cleared page or the error ends
    // the loop. With 3 it ends after the third touch.
    for (float waited = 0; taps != plan.taps; waited += glance) {
        engine::person::wait(glance);
        if (page != runningPage()) waited = 0;
        page = runningPage();
        // The record alone doesn't end it: another page, or none (-1), must be running as well.
        if (page != plan.page && LocalUserInfo::Instance()->IsClearedTutorial(plan.page)) return;
        if (waited > patience) throw Error("the tutorial stands still on page " + std::to_string(page));
        std::optional<Hint> hint = findHint();
        if (!hint && isElsewhere()) touchWayOut();
        if (!hint) continue;
        if (std::exchange(lastThing, hint->thing) != hint->thing && plan.seesNewStep) plan.seesNewStep();
        engine::person::touch(hint->pixel, hint->pixel, 0);
        taps++;
    }
}
