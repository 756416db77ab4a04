/*
 * Runs the result screen from its opening to the way back to the lobby. Opening picks the panel
 * for the kind of target, fills in the description, points the camera and starts two timers, one
 * for the bonus notices and one for the buttons. Rewards are handed out on opening, except for a
 * travel area, and confirming only lets them fly. The back key is held until the buttons appear,
 * and closing ends whatever still waits.
 */
#include "game/rewards/screens/CommonResultUI.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/Layout.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/LandmarkElement.h"
#include "game/economy/MoneyDataController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/screens/CommonResultUI_Base.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialGate.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"
#include "game/ui/words/Holds.h"

COMPONENT(CommonResultUI)

static UIManager& screens() { return UIManager::Instance(); }

// Null where there is no camera manager, so callers have to check it.
static Ref<TargetViewController> targetView() {
    auto cameras = CameraManager::Instance();
    return cameras ? cameras->targetViewController : nullptr;
}

// Opening

static UI::Given<UI::UIParamCommonBaseResultData> resultIn(const UI::UIParam& param) {
    // The landmark kind is tried first; a param of neither kind gives an empty result.
    if (auto landmark = param.as<UI::UIParamCommonResultLandmarkLevelUp>()) return landmark;
    return param.as<UI::UIParamCommonResultData>();
}

void CommonResultUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    auto result = resultIn(param);
    if (!result) return;
    _commonResultData = result;
    // The panel comes first, as it knows both delays that are used below.
    const CommonResultUI_Base& panel = _ShowPanel(param);
    _ShowDescription();
    _ShowPowerUpAfter(panel.GetPowerUpDelayTime(), param);
    _ShowButtonsAfter(panel.GetBottomButtonOpenDelayTime());
    _ShowTarget();
    // What an area brings was given when it was opened.
    if (result->targetType != TargetViewTargetType::Travel) DefsFunc::GetRewardList(result->rewardList, true, true);
}

CommonResultUI_Base& CommonResultUI::_ShowPanel(const UI::UIParam& param) {
    // The target type is the index into the list, so the order of the panels must follow the
    // enumeration; at() throws for a type without a panel.
    Ref<CommonResultUI_Base> wanted = _commonResultUI_Bases.at(size_t(_commonResultData->targetType));
    for (const Ref<CommonResultUI_Base>& panel : _commonResultUI_Bases) panel->object().setShown(panel == wanted);
    wanted->Init(param);
    return *wanted;
}

void CommonResultUI::_ShowDescription() {
    _descriptionText->showPhrase(_commonResultData->description);
    // The new text has to be laid out before its reach is read, or the hints would be worked out
    // from the height of the former one.
    Layout::arrangeChanged();
    _descriptionScroll->setOffset({});
    // Nobody has scrolled yet, so the hints are brought up to date by hand.
    OnClickBtnScroll();
}

void CommonResultUI::OnClickBtnScroll() {
    constexpr float unnoticed = 1;
    // Pulling beyond an end counts as being at that end. With a reach of 300, offset 0 shows the
    // lower shadow and the arrow, 150 adds the upper shadow, and 299.5 leaves only the upper one,
    // as half a unit is not noticed. The reach must not be negative, which clamp doesn't allow.
    float reach = _descriptionScroll->reach().y, above = std::clamp(_descriptionScroll->offset().y, 0.f, reach);
    _descTopShadowObj->setShown(above > unnoticed);
    _descBottomShadowObj->setShown(reach - above > unnoticed);
    _descArrowObj->setShown(reach - above > unnoticed);
}

void CommonResultUI::_ShowTarget() const {
    const UI::UIParamCommonBaseResultData& result = *_commonResultData;
    // A result without a target leaves the camera where it is.
    if (result.targetTr && targetView())
        targetView()->StartOffsetTargetView(result.targetType, *result.targetTr, result.targetOffset);
}

static void tellBonus(const std::string& icon, const std::string& descKey, float scale, bool bForce) {
    screens().OpenPowerUP(icon, descKey, Phrase::percent(scale), bForce);
}

/// Each traveler makes all others earn more, and so does a landmark that was levelled or won.
static void tellBonuses(const UI::UIParam& param) {
    const CSVData::ConstantData& constants = CSVDataManager::Instance().constantData();
    if (auto landmark = param.as<UI::UIParamCommonResultLandmarkLevelUp>()) {
        // A landmark that was neither levelled nor comes from the gatcha tells of no bonus.
        if (landmark->isLevelUp || landmark->LandMarkElement->TableData().is_gatcha)
            tellBonus("Money_gold", "local_powerup_gold", constants.product_bonus_scale_by_envirionment_level, true);
    } else if (resultIn(param)->targetType == TargetViewTargetType::Traveler) {
        tellBonus("Money_gold", "local_powerup_gold", constants.product_bonus_scale_by_tourist_count, false);
        tellBonus("Money_heart", "local_powerup_heart", constants.product_bonus_scale_by_tourist_count, false);
    }
}

void CommonResultUI::_ShowPowerUpAfter(float delay, const UI::UIParam& param) {
    // Ends the timer of an earlier opening, which would otherwise tell its bonuses during this
    // one.
    _powerUpSequence.kill();
    // The param is captured by copy, as the call comes after OnOpenStart has returned.
    _powerUpSequence = sequence().wait(delay).call(this, [param] { tellBonuses(param); });
}

void CommonResultUI::_ShowButtonsAfter(float delay) {
    _bottomButtonGroup->hide();
    // Set back while hidden, so that the buttons start from the beginning of their tweens when
    // they are shown.
    _bottomTweens.reset();
    // Without buttons there is nothing to confirm with, so the back key waits for the same moment.
    _backKey = blockBackKey();
    _bottomSequence.kill();
    _bottomSequence = sequence().wait(delay).call(this, [this] {
        _bottomButtonGroup->show();
        _bottomTweens.restart();
        _backKey.release();
    });
}

void CommonResultUI::Show() {
    UIBase::Show();
    _SetCameraClip(false, true);
}

// Going on

void CommonResultUI::OnClickBtnConfirm(bool isBackKey) {
    if (_blockClose) return;
    // The back key doesn't close here, since BackKey goes on to UIBase::BackKey right after this.
    if (!isBackKey) Close();
    if (targetView()) targetView()->StopTargetView();
    _ReturnToLobby();
}

/// The first tutorial brings the lobby back by itself.
void CommonResultUI::_ReturnToLobby() const {
    // In this case no reward flies and the power-up notice isn't closed from here.
    if (screens().IsTutorialOn && !LocalUserInfo::Instance()->KnowsTheCamp())
        return MoneyDataController::Instance()->ForceUpdateRealMoney();
    _FlyRewards();
    screens().ClosePowerUp();
}

static void logRubies(TargetViewTargetType from, int count) {
    // Other kinds of targets log nothing.
    auto log = [&](const char* occasion) { LogManager::OnAnalyticsLogEvent("Ruby_Get", occasion, count); };
    if (from == TargetViewTargetType::Traveler) log("InviteTraveler");
    if (from == TargetViewTargetType::Travel) log("CreateTravelArea");
    if (from == TargetViewTargetType::LandMark) log("CreateLandmark");
}

/// All of them have been given. Money only flies now; anything else would be given a second time.
void CommonResultUI::_FlyRewards() const {
    for (const DefsValue::RewardInfo& reward : _commonResultData->rewardList) {
        // Rubies are logged on confirming, once for each ruby reward in the list, with its count.
        if (reward.RewardType == DefsValue::E_RewardType::Ruby)
            logRubies(_commonResultData->targetType, reward.RewardCount);
        if (DefsFunc::IsFlyingReward(reward.RewardType)) DefsFunc::GetReward(reward, false);
    }
}

/// The photo lies over it, so that whoever waits for its end goes on when the player has come back and confirmed.
void CommonResultUI::OnClickBtnPicture() {
    if (_blockClose) return;
    UIManager::Instance().Show(E_UIType::PictureUI,
                               UI::UIParamPictureData{.picturePathInType = PicturePathInType::CommonResult});
}

bool CommonResultUI::BackKey() {
    // Confirming comes first, so the camera is let go and the rewards fly before the base class
    // handles the key.
    OnClickBtnConfirm(true);
    return UIBase::BackKey();
}

void CommonResultUI::Close() {
    if (!_blockClose) UIBase::Close();
}

/// Also when somebody else closes it, the back key has to work again.
void CommonResultUI::OnCloseStart(bool bForceHide) {
    // Set before anything else, so that further taps on confirm or photo, and further calls of
    // Close, do nothing while it closes.
    _blockClose = true;
    // Neither bonuses nor buttons may turn up once the screen is closing.
    _powerUpSequence.kill();
    _bottomSequence.kill();
    // The timer that would have released the key has just been killed, so it must be done here.
    _backKey.release();
    UIBase::OnCloseStart(bForceHide);
}

void CommonResultUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    // The tutorial is looked at only after the base class has finished closing.
    CheckTutorial();
}
