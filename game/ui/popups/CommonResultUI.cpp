/*
 * Presents a result, grants its rewards and leads back to the lobby. OnOpenStart() fills the
 * screen, turns the camera to the target and holds back the buttons and the back key until
 * _ShowBottomButtons() frees them. Confirming closes the screen and goes through _ReturnToLobby(),
 * while the picture button leads to PictureUI instead. Close() sets `_blockClose`, by which later
 * taps are ignored.
 */
#include "game/ui/popups/CommonResultUI.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Rewards.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/lobby/E_MenuComponent.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

#include <fmt/format.h>

COMPONENT(CommonResultUI)

static UIManager& screens() { return UIManager::Instance(); }

void CommonResultUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto result = param.as<UI::UIParamCommonResultData>();
    // Leaves before anything is granted: a screen that is opened again without data must not give
    // the last rewards a second time.
    if (!result) return;
    _commonResultData = result;
    _icon->setSprite(result->icon);
    _nameText->setText(result->name);
    _descriptionText->setText(result->description);
    tagUIController->object().setShown(!result->hashTagList.empty());
    tagUIController->Init(result->hashTagList);
    _ShowTarget();
    // What an area brings was given when it was opened.
    if (result->targetType != TargetViewTargetType::Travel) DefsFunc::GetRewardList(result->rewardList, true, true);

    constexpr float untilButtons = 2;
    _bottomButtonGroup->hide();
    // Has to be undone on each way out: _ShowBottomButtons() does it after the wait, Close() if
    // that comes sooner.
    screens().SetBlockBackButton(true);
    // A sequence left from an earlier opening would bring the buttons too soon.
    _bottomSequence.kill();
    _bottomSequence = sequence().wait(untilButtons).call(this, &CommonResultUI::_ShowBottomButtons);
}

void CommonResultUI::_ShowTarget() const {
    auto cameras = CameraManager::Instance();
    // Without a controller or a target the camera is left alone.
    if (cameras && cameras->targetViewController && _commonResultData->targetTr)
        cameras->targetViewController->StartOffsetTargetView(
            _commonResultData->targetType, *_commonResultData->targetTr, _commonResultData->targetOffset);
}

void CommonResultUI::_ShowBottomButtons() {
    _bottomButtonGroup->show();
    TweenGroup(*_bottomButtonGroup, "Open").restart();
    screens().SetBlockBackButton(false);
    _ShowPowerUp();
}

/// Each guest makes all others earn more.
void CommonResultUI::_ShowPowerUp() const {
    if (_commonResultData->targetType != TargetViewTargetType::Traveler) return;
    const Localization& texts = Localization::Instance();
    float more = CSVDataManager::Instance().constantData().product_bonus_scale_by_tourist_count;
    // The constant is a fraction: 0.125 becomes "12.5%". Up to seven significant digits are kept,
    // without trailing zeros.
    std::string value = fmt::format("{:.7g}%", more * 100);
    screens().OpenPowerUP("Money_gold", texts.GetLocalText("local_powerup_gold"), value, false);
    screens().OpenPowerUP("Money_heart", texts.GetLocalText("local_powerup_heart"), value, false);
}

void CommonResultUI::OnClickBtnConfirm() {
    if (_blockClose) return;
    Close();
    _ReturnToLobby();
}

void CommonResultUI::_ReturnToLobby() const {
    if (auto cameras = CameraManager::Instance(); cameras && cameras->targetViewController)
        cameras->targetViewController->StopTargetView();
    constexpr int lobbyLearnt = 8;
    // While the tutorial is on and number 8 is not cleared, the menu is not opened and no money
    // flies; only the money update is forced.
    if (screens().IsTutorialOn && !LocalUserInfo::Instance()->IsClearedTutorial(lobbyLearnt))
        return MoneyDataController::Instance()->ForceUpdateRealMoney();
    screens().ShowUI(E_UIType::MenuUI);
    MessageSender::Instance().MenuComponentUpdate(E_MenuComponent::AllShow);
    screens().ShowTopUI(true);
    // They were given when this opened. Now money flies; what can't is not given twice.
    for (const DefsValue::RewardInfo& reward : _commonResultData->rewardList)
        if (DefsFunc::IsFlyingReward(reward.RewardType)) DefsFunc::GetReward(reward, false);
    screens().ClosePowerUp();
}

void CommonResultUI::OnClickBtnPicture() {
    if (_blockClose) return;
    Close();
    // There is no _ReturnToLobby() on this way, so the target view is not stopped here and no
    // money flies.
    screens().Show(E_UIType::PictureUI, UI::UIParamPictureData{.picturePathInType = PicturePathInType::CommonResult});
}

bool CommonResultUI::BackKey() {
    OnClickBtnConfirm();
    return true;
}

void CommonResultUI::Show() {
    UIBase::Show();
    // The counterpart is in OnCloseStart(), which sends true. Change them together.
    MessageSender::Instance().UpdateQuestNoti(false);
}

void CommonResultUI::Close() {
    // Sets the flag and reads its old value in one step, so a second call does nothing.
    if (std::exchange(_blockClose, true)) return;
    // Otherwise the buttons and the power-up lines could still appear after the close.
    _bottomSequence.kill();
    screens().SetBlockBackButton(false);
    UIBase::Close();
}

void CommonResultUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    MessageSender::Instance().UpdateQuestNoti(true);
}

void CommonResultUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    screens().CheckTutorial();
}
