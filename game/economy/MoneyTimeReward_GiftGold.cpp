/*
 * Lets a gold gift come due after a wait measured by the server's clock, and pays it out when
 * claimed. Execute moves the state from CoolTime to RewardAble, which brings the small whale and
 * the quick button. OpenUI fixes the amount in _giftGold, and GetGiftGold puts the chosen amount
 * there and goes back to CoolTime. That change of state, in UpdateChangeState, sends the big whale
 * off with the gold. The saved lastGiftGold carries the wait across sessions.
 */
#include "game/economy/MoneyTimeReward_GiftGold.h"

#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/DefsColor.h"
#include "game/data/definitions/DefsIcon.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/EnvironmentObjectController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/QuickButton.h"
#include "game/economy/SkillController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/WASServerClient.h"
#include "game/quests/QuestController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/WorldIconInfo.h"

static constexpr int questBeforeFirstGift = 3;

static int giftCoolTime() { return CSVDataManager::Instance().constantData().gold_box_cool; }

// Falls below zero once the gift is due. With a last gift at 1000 and a wait of 600, it gives 100
// at 1500 and -100 at 1700.
static double secondsUntilGift() {
    return LocalUserInfo::Instance()->User.lastGiftGold + giftCoolTime() - GameTimer::Instance().CurrentTime();
}

static void saveLastGift(double time) {
    LocalUserInfo::Instance()->User.lastGiftGold = time;
    LocalUserInfo::Instance()->SaveLocalUserData();
}

void MoneyTimeReward_GiftGold::Init() {
    _CheckGiftGold();
    // Dropping old listeners first keeps a second Init from handling each message twice.
    _messages.StopListening();
    _messages.Listen(eMESSAGE_CODE::MenuNoticeQuestRewardComplete, this,
                     &MoneyTimeReward_GiftGold::_OnQuestRewardComplete);
}

// Writes _eState directly, so neither whale nor listeners react here. A wait that ended long ago
// is still announced, because Execute then makes the change through ChangeRewardState.
void MoneyTimeReward_GiftGold::_CheckGiftGold() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    const GameTimer& timer = GameTimer::Instance();
    _bSyncTime = timer.IsSyncTimeServer();
    _eState = _bSyncTime && player.IsClearedQuest(questBeforeFirstGift) ? E_RewardState::CoolTime : E_RewardState::None;
    // A saved 0 means no gift is recorded. Left as it is, the wait would count as long over, so a
    // full one starts now.
    if (_eState == E_RewardState::CoolTime && player.User.lastGiftGold == 0) saveLastGift(timer.CurrentTime());
}

void MoneyTimeReward_GiftGold::Execute() {
    // The server's time may arrive after Init. The check is repeated until it has run once with
    // that time.
    if (!_bSyncTime && GameTimer::Instance().IsSyncTimeServer()) _CheckGiftGold();
    if (_eState == E_RewardState::CoolTime && secondsUntilGift() <= 0) ChangeRewardState(E_RewardState::RewardAble);
}

/// The first one needs no wait.
void MoneyTimeReward_GiftGold::_OnQuestRewardComplete() {
    const GameTimer& timer = GameTimer::Instance();
    if (_eState != E_RewardState::None || !timer.IsSyncTimeServer()) return;
    // Without this the next Execute would run _CheckGiftGold, put the state back to CoolTime and
    // announce the same gift again.
    _bSyncTime = true;
    // The handler is not told which quest was finished, so it looks for the one that matters.
    if (!LocalUserInfo::Instance()->IsClearedQuest(questBeforeFirstGift)) return;
    // Dates the last gift back by a full wait. At 5000 with a wait of 600 it saves 4400, so the
    // gift is due now and still due after a restart.
    saveLastGift(timer.CurrentTime() - giftCoolTime());
    ChangeRewardState(E_RewardState::RewardAble);
}

int MoneyTimeReward_GiftGold::RemainCoolTime() const { return BigInteger(secondsUntilGift()).toInt(); }

bool MoneyTimeReward_GiftGold::IsRewardAble() const {
    return _eState == E_RewardState::RewardAble && WASServerClient::Instance().IsConnectNetwork();
}

BigInteger MoneyTimeReward_GiftGold::GetGoldValueBySkill(int nSec) const {
    return MoneyDataController::Instance()->GetGoldPerSecond() * nSec;
}

BigInteger MoneyTimeReward_GiftGold::GetGoldValue(int nSec) const {
    double talent = BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::IncreaseGoldGiftReward);
    double skill = SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseGoldBoxReward);
    // The bonus is taken as a whole percentage, multiplied in before the division. Talent 0.5 and
    // skill 1.5 make 225, so a base of 1000 gives 2250.
    return GetGoldValueBySkill(nSec) * BigInteger((talent + 1) * 100 * skill) / 100;
}

void MoneyTimeReward_GiftGold::Reckon() {
    _giftGold = GetGoldValue(CSVDataManager::Instance().constantData().gold_box_reward_scale);
}

bool MoneyTimeReward_GiftGold::OpenUI() {
    if (!isOnlineOrTell() || !IsRewardAble()) return false;
    Reckon();
    UIManager::Instance().Show(E_UIType::MoneyRewardUI_GiftGold);
    return true;
}

bool MoneyTimeReward_GiftGold::GetGiftGold(const BigInteger& amount) {
    // Zero means nothing is on offer, or that it has been paid already, which stops a second
    // claim.
    if (_giftGold == 0) return false;
    saveLastGift(GameTimer::Instance().CurrentTime());
    // ChangeRewardState reaches UpdateChangeState, which reads _giftGold for the big whale. The
    // chosen amount must be in place before that call and may be cleared only after it.
    _giftGold = amount;
    ChangeRewardState(E_RewardState::CoolTime);
    _giftGold = 0;
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::OpenGoldBox, 0);
    return true;
}

void MoneyTimeReward_GiftGold::UpdateChangeState(E_RewardState preState, E_RewardState curState) {
    EnvironmentObjectController& sky = *EnvironmentObjectController::Instance();
    if (curState == E_RewardState::RewardAble) {
        SendAddWorldIconSlot();
    } else if (preState == E_RewardState::RewardAble) {
        sky.DisappearMiniWhale();
        sky.AppearBigWhale(_giftGold);
        // Without a camera manager the whale still comes, just without the camera move.
        if (auto cameras = CameraManager::Instance()) cameras->cameraMoveController->MoveWhaleCameraView();
    }
}

void MoneyTimeReward_GiftGold::SendAddWorldIconSlot() {
    EnvironmentObjectController& sky = *EnvironmentObjectController::Instance();
    sky.AppearMiniWhale();
    MessageSender::Instance().AddWorldIconSlot(WorldIcon::E_IconType::GoldBox, sky.GetMiniWhale(),
                                               {this, [this](Ref<WorldIconSlot>) { OpenUI(); }});
}

void MoneyTimeReward_GiftGold::UpdateQuickButton() {
    constexpr QuickButton button{DefsValue::E_QuickMenuType::MoneyRewardGiftGold, 1, DefsIcon::ICON_GIFT_GOLD,
                                 DefsColor::QUICK_BUTTON_BG_GIFT_GOLD};
    // ChangeRewardState stores the new state before it calls this, so the button follows the new
    // state and goes away when the gift is claimed.
    button.offer(_eState == E_RewardState::RewardAble, {this, [this] { OpenUI(); }});
}
