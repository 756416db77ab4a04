#include "game/economy/LandmarkController.h"

#include "game/economy/LandmarkElement.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(LandmarkController)

void LandmarkController::ShowResult(std::shared_ptr<LandmarkElement> landmark, Ref<Object> targetViewPivot,
                                    bool isLevelUp) {
    UI::UIParamCommonResultLandmarkLevelUp result;
    result.targetType = TargetViewTargetType::LandMark;
    result.targetTr = targetViewPivot;
    result.description = Localization::Instance().GetLocalText(landmark->TableData().local_description);
    result.LandMarkElement = std::move(landmark);
    result.isLevelUp = isLevelUp;
    UIManager::Instance().Show(E_UIType::CommonResultUI, std::move(result));
}
