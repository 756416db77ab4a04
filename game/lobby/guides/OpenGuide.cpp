/*
 * Passes the id and the callback on to GuidePopUpUI, which calls it as it begins to close; during
 * the one excepted tutorial nothing is shown.
 */
#include "game/lobby/guides/OpenGuide.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

bool openGuide(int guideId, Callback<void()> then) {
    UIManager& screens = UIManager::Instance();
    if (screens.TutorialId() == DefsValue::TutorialValue::TUTORIAL_INVITE_CRAFT_FRIENT_ID) return false;
    screens.Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.guideId = guideId, .endCallBack = std::move(then)});
    return true;
}
