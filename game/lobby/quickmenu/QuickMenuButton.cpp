/*
 * Dresses a shortcut from a message and keeps its reward up to date while it is open. SetData must
 * come before Open, because it settles whether photoMission is shown, and that tells Open whether
 * to follow the gold.
 */
#include "game/lobby/quickmenu/QuickMenuButton.h"

#include "engine/motion/TweenGroup.h"
#include "engine/ui/ScreenDrawing.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/PhotoMissionController.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"

COMPONENT(QuickMenuButton)

void QuickMenuButton::SetData(const QuickMenuParam& param) {
    _quickMenuType = param.QuickMenuType;
    _quickId = param.QuickId;
    _onAction = param.OnClickEvent;
    _imgIcon->setSprite(ResourceManager::LoadSpriteFromAtlas(param.IconPath, param.IconName));
    // Shows the mark named like the type and hides its siblings; a type without a mark shows none.
    for (Object* mark : _EtcIconObj->children()) mark->setShown(mark->name() == enumName(_quickMenuType));
    photoMission->setShown(param.GetItem);
    object().setName(enumName(_quickMenuType) + "Btn");
}

void QuickMenuButton::Open() {
    screenDrawing().showWhole(object());
    TweenGroup(object(), "Open").restart();
    if (!photoMission->shown()) return;
    // The reward is read anew at each change of gold or of the travelers' yield.
    for (eMESSAGE_CODE code : {eMESSAGE_CODE::UpdateGold, eMESSAGE_CODE::TravelUpdateTotalProductGold})
        _messages.Listen(code, this, &QuickMenuButton::_ShowReward);
    MoneyDataController::Instance()->onUpdateGold.add(this, &QuickMenuButton::_ShowReward);
    _ShowReward();
}

void QuickMenuButton::Close() {
    _messages.StopListening();
    // This handler isn't among _messages, so StopListening doesn't reach it.
    if (photoMission->shown())
        MoneyDataController::Instance()->onUpdateGold.remove(this, &QuickMenuButton::_ShowReward);
    object().hide();
}

void QuickMenuButton::_ShowReward() {
    missionRewardText->showPlain("{0}", PhotoMissionController::Instance()->GetRewardValue());
}
