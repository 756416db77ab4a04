/*
 * Brings the tutorial into step with the player's progress and then opens or resumes it.
 * CheckTutorial leaves if everything is over, lets catchUp clear and reward the pages that
 * progress has passed, and only then looks for a page to start. It can be called repeatedly: a
 * page that is recorded as cleared isn't rewarded again, and a running page that catchUp doesn't
 * end is left alone.
 */
#include "game/tutorial/TutorialGate.h"

#include "game/actors/BaseActor.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/loop/Main.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

using namespace DefsValue::TutorialValue;

/// The pages on decorating are the last; after them there is nothing more to learn.
static bool isOver(UIManager& screens) {
    // TUTORIAL_END_ID_CHECK bounds the range and isn't asked itself. Once all in it are cleared,
    // the flag is dropped and an open overlay closed, so this does more than answer.
    for (int page = TUTORIAL_DECO_END; page < TUTORIAL_END_ID_CHECK; page++)
        if (!LocalUserInfo::Instance()->IsClearedTutorial(page)) return false;
    screens.IsTutorialOn = false;
    if (screens.IsOpen(E_UIType::TutorialUI)) screens.Close(E_UIType::TutorialUI, false, false);
    return true;
}

/// What the player would have been given on that page.
static void giveReward(int page) {
    constexpr int acorn = 10001, clover = 10002, yarn = 10013;
    InventoryController& items = *InventoryController::Instance();
    switch (page) {
    case TUTORIAL_OPEN_TREASURE_BOX_1_ID: return items.AddMaterialItem(acorn, 100, false);
    case TUTORIAL_OPEN_TREASURE_BOX_2_ID: return items.AddMaterialItem(clover, 5, false);
    case TUTORIAL_OPEN_TREASURE_BOX_END_ID: return items.AddMaterialItem(yarn, 1, false);
    case TUTORIAL_HAPPY_LEVEL_UP_ID:
        // Only an actor at happiness level 0 or below is given the acorns; one that has risen
        // already brings no reward.
        if (auto actor = TravelerController::Instance()->GetFirstActor();
            actor && actor->HappinessLevel().GetHappinessLevel() <= 0) {
            items.AddMaterialItem(acorn, 60, false);
            actor->HappinessLevel().GiftMaterial(acorn, 60);
        }
        return;
    case TUTORIAL_DO_CRAFT_ID:
        if (!items.IsHaveItem(TUTORIAL_ACCESSORY_ID)) items.AddAccessoryItem(TUTORIAL_ACCESSORY_ID, 1, true);
        return;
    default: return;
    }
}

/// False when it was cleared already.
static bool clear(int page) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // This check is what keeps a reward from being given twice, however often the same progress is
    // found.
    if (player.IsClearedTutorial(page)) return false;
    player.ClearTutorial(page);
    giveReward(page);
    return true;
}

/// Clears the pages that the player's progress has left behind. True when the running one was among them, and has
/// ended.
static bool catchUp(UIManager& screens, int runningPage) {
    struct Passed {
        bool applies;
        int first, last;
        bool endsClearedPage;
    };
    const TravelAreaController& areas = *TravelAreaController::Instance();
    const Passed all[] = {
        {LocalUserInfo::Instance()->BaseCamp.envLevel >= 8, TUTORIAL_DECO_START, TUTORIAL_DECO_END, true},
        {areas.IsOpenedTravelArea(4), TUTORIAL_OPEN_TREASURE_BOX_1_ID, TUTORIAL_QUEST_INFO + 1, true},
        {areas.IsOpenedTravelArea(3), TUTORIAL_OPEN_TREASURE_BOX_2_ID, TUTORIAL_OPEN_TREASURE_BOX_END_ID, false}};
    // Only the first entry that applies is used. At camp level 8 with areas 3 and 4 open, just the
    // decorating pages are cleared.
    auto passed = std::ranges::find_if(all, &Passed::applies);
    if (passed == std::end(all)) return false;
    bool hasEnded = false;
    for (int page = passed->first; page <= passed->last; page++) {
        // endsClearedPage is about a running page that was cleared before: true ends it as well,
        // false ends it only if this call has cleared it.
        bool mayEnd = clear(page) || passed->endsClearedPage;
        if (!mayEnd || page != runningPage) continue;
        screens.tutorialUI->tutorialBook->ForceEndTutorialPage(page);
        hasEnded = true;
    }
    return hasEnded;
}

void CheckTutorial() {
    auto player = LocalUserInfo::Instance();
    if (!player || !player->KnowsTheCamp()) return;
    UIManager& screens = UIManager::Instance();
    if (Main::Instance().isTutorialSkip || isOver(screens)) return;
    int runningPage = screens.TutorialId();
    if (catchUp(screens, runningPage)) runningPage = -1;
    // Asked again because catchUp may have cleared the last pages that were still open.
    if (isOver(screens) || runningPage != -1) return;
    screens.IsTutorialOn = false;
    // An overlay that is open already is shown only if a page can start. The question itself
    // starts none.
    if (!screens.IsOpen(E_UIType::TutorialUI))
        screens.Show(E_UIType::TutorialUI);
    else if (screens.tutorialUI->tutorialBook->CheckStartTutorial(false))
        screens.tutorialUI->Show();
}
