/*
 * Keeps the healing plants of the island on show, the player's own or a friend's, in one list that
 * each load replaces. Execute lets them ripen. GetHealingPointReward harvests with the server's
 * consent, and Help waters a friend's plant without sending the same help twice. The harvest and
 * the season's rewards share the saved HealingPoint record, in which rewardRound is the round to
 * be harvested next and lastRound the last one the server has counted. BeginDay ends the season
 * once its saved time has passed.
 */
#include "game/social/HealingPointController.h"

#include "engine/store/Store.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/rules/Calendar.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/MailDataController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/Social_AddPoint.h"
#include "game/net/records/Social_HelpFriend.h"
#include "game/net/records/Social_UserTag.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Rewards.h"
#include "game/social/HealingPointElement.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/TravelerParams.h"

#include <algorithm>

COMPONENT(HealingPointController)

/// The end of the season is saved in seconds since the year 1.
static constexpr double secondsBefore1970 = 62'135'596'800;

static bool knowsPlants() {
    return LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_DECO_END);
}

void HealingPointController::Init() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    player.SetHealingPointData();
    LoadHomeHealingPoint();
    // Until the tutorial is done the load above leaves the list empty, so the message has to
    // trigger it later.
    if (!knowsPlants()) _messages.Listen(eMESSAGE_CODE::TutorialClear, this, &HealingPointController::_OnTutorialClear);
}

void HealingPointController::Release() {
    _messages.StopListening();
    healingPointElementDic.clear();
}

void HealingPointController::Execute(float) {
    for (size_t index = 0; index < healingPointElementDic.size(); index++) healingPointElementDic[index]->Execute();
}

// The plants

void HealingPointController::_OnTutorialClear() {
    // Plants that are loaded already stay as they are. LoadHomeHealingPoint checks the tutorial
    // itself, so the end of a different one changes nothing.
    if (healingPointElementDic.empty()) LoadHomeHealingPoint();
}

void HealingPointController::LoadHomeHealingPoint() {
    healingPointElementDic.clear();
    if (!DecoObjectController::Instance()->IsCustomOpen() || !knowsPlants()) return;
    for (const auto& record : LocalUserInfo::Instance()->HealingPoint.objectList) {
        // An object id stands for one plant: of two records with the same id the first wins.
        if (GetHealingPointElementData(record.objectId)) continue;
        healingPointElementDic.emplace_back(std::make_shared<HealingPointElement>(record))->Init();
    }
}

void HealingPointController::LoadFriendHealingPoint(const DataObject::LocalHealingPointData& healingPointData) {
    healingPointElementDic.clear();
    // Help sends this round with its request, so a friend's plants must be loaded before one is
    // watered.
    _friendsRound = healingPointData.rewardRound;
    for (const auto& record : healingPointData.objectList) {
        auto row = CSVDataManager::Instance().GetDecoObjectData(record.objectId);
        if (!row || row->func_type != DecoObjectFuncType::Healing_Product) continue;
        if (GetHealingPointElementData(record.objectId)) continue;
        healingPointElementDic.emplace_back(std::make_shared<HealingPointElement_Friend>(record))->Init();
    }
}

int HealingPointController::FirstPlantId() const {
    return healingPointElementDic.empty() ? 0 : healingPointElementDic.front()->Id();
}

HealingPointController::Plant HealingPointController::GetHealingPointElementData(int objectId) const {
    auto found = std::ranges::find(healingPointElementDic, objectId, &HealingPointElement::Id);
    return found == healingPointElementDic.end() ? nullptr : *found;
}

// Goes through up to three steps: the player's social data, a name if there is none yet, then the
// helpers of the current round. The window opens after the last answer, and the id is carried
// along instead of the plant, which may be gone by then.
void HealingPointController::OpenHealingPointRecoveryUI(int objectId) {
    if (!GetHealingPointElementData(objectId)) return;
    SocialController::Instance()->CheckSocialInfos([objectId] {
        SocialController& social = *SocialController::Instance();
        if (!social.IsRegistSocialData()) return UIManager::Instance().Show(E_UIType::NickNameUI);
        social.LoadHelpMeListByCurrentRound([objectId] {
            UIManager::Instance().Show(E_UIType::HealingPointRecoveryUI, UI::UIParamHealingPointRecoveryData{objectId});
        });
    });
}

Routine HealingPointController::GetHealingPointReward(Plant plant, Callback<void()> completeAction) {
    // Ripeness is tested first, so an unripe plant does not set the flag. While one harvest waits
    // for its answer, a second call ends here and the round is not sent twice.
    if (!plant->IsRipe() || std::exchange(_isHarvesting, true)) co_return;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    DataObject::LocalHealingPointData& saved = player.HealingPoint;
    WAS::Object::Social_AddPoint request;
    request.rnds = saved.rewardRound;
    // Points are claimed for a round the server has not counted yet. With lastRound 4 and
    // rewardRound 5 they are sent; with 5 and 5 the request goes out without them.
    if (saved.lastRound < saved.rewardRound) request.point = plant->NormalProductionPoint() + plant->HelpProducePoint();
    Reply reply = co_await askServer(WAS::ServerAPI::SOCIAL_ADD_POINT, request);
    // Cleared before the answer is judged, so that a failed harvest can be tried again.
    _isHarvesting = false;
    if (!reply) co_return;
    if (reply["user_tag"].type() != Json::Type::Object) co_return UIManager::Instance().ShowNetworkUnstablePop();

    auto mine = fromJson<WAS::Object::Social_UserTag>(reply["user_tag"]);
    // From here on the server has answered with the player's row. The round moves on by one, while
    // the last round and the total are taken from the server instead of being added up here.
    saved.rewardRound++;
    saved.lastRound = mine.last_rnds;
    saved.cumulativeHealingPoint = mine.point;
    plant->UpdateHealingPointState(HealingPointState::InProduction);
    MessageSender::Instance().UpdateSocialAlarm();
    completeAction();

    Callback<void()> celebrate{this, [this, id = plant->Id()] { _CelebrateHarvest(id); }};
    // The first harvest shows a guide and celebrates through its callback; later ones celebrate at
    // once. The exchange sets the flag before the save below, which therefore includes it.
    if (std::exchange(saved.isFirstComplete, true))
        celebrate();
    else
        openGuide(33, celebrate);
    player.SaveHealingPointData();
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::HarvestHealingPoint, 0);
    player.DoImmediatelyUpdateUserData();
}

void HealingPointController::_CelebrateHarvest(int objectId) {
    const auto& copies =
        DecoObjectController::Instance()->DecoObjectInventory().GetDecoObjectInventoryWithID(objectId).GetElementList();
    // Without a built copy there is no place to start from, and the effect gets a zero vector.
    Vec3 start =
        copies.empty() ? Vec3() : CameraManager::Instance()->mainCamera()->toScreen(copies.front()->Position());
    MessageSender::Instance().ItemAcquireIconEffect(DefsValue::E_UnlockNoticeType::HealingPoint, 0, start, 12, false,
                                                    0.4f, {});
}

/// Whose plant was to be watered last, until the server has said that it was.
static constexpr const char* unansweredHelp = "unansweredHelp";

static bool hasHelpedToday(const Reply& social, int userIdx) {
    return std::ranges::any_of(social["help_record"].items(),
                               [&](const Json& row) { return row["user_idx"].integer() == userIdx; });
}

Routine HealingPointController::Help(int userIdx, Plant plant) {
    SocialController& social = *SocialController::Instance();
    // Looks the user up afresh on each call, so the second check sees what changed while the
    // server was being asked.
    auto isKnown = [&social, userIdx] {
        const SocialUser user = social.GetSocialUserData(userIdx);
        return user && user->IsHelp();
    };
    if (!plant->IsGrowing()) co_return toast("local_social_error_help_friend_help_not_required");
    if (isKnown()) co_return toast("local_social_error_help_friend_already");
    WAS::Object::Social_HelpFriend request;
    request.behelped_user_idx = userIdx;
    request.rnds = _friendsRound;
    bool isDone = false;
    // The last help for this friend never got a confirmed answer, so it may have counted. The
    // server's record of the day decides whether to send it again.
    if (store().integer(unansweredHelp) == userIdx) {
        const Reply told = co_await askServer(WAS::ServerAPI::SOCIAL_INFO, WAS::Object::BaseRequest());
        if (!told || isKnown()) co_return; // a double tap is heard of here
        isDone = hasHelpedToday(told, userIdx);
    }
    // Written before the request and removed after its success. If the answer is lost or the game
    // ends in between, the next attempt finds the mark and asks first. There is one mark, so
    // helping another friend replaces it.
    store().set(unansweredHelp, userIdx);
    // A help that the server has already recorded skips the request but still gets the bookkeeping
    // below, which was missed the first time.
    if (!isDone && !co_await askServer(WAS::ServerAPI::SOCIAL_HELP_FRIEND, request)) co_return;
    store().remove(unansweredHelp);
    // Must come before the toast, whose count is to include this help.
    social.AddHelpUser(userIdx);
    MailDataController::Instance()->RequestMailInfo(true);
    const int most = CSVDataManager::Instance().constantData().social_daily_help_count;
    toastPhrase(Phrase("local_common_remark", Phrase("local_social_reward_confirm_mailbox"),
                       Phrase::plain("{0}/{1}", social.HelpCount(), most)));
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::HelpHealingPoint, 0);
}

// The season

void HealingPointController::CumulativeReward(Callback<void()> startAction, Callback<void()> completeAction) {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (!player.IsCumulativeRewardCurrentStep()) return;
    startAction();
    // Despite its name this is a number, the step to be paid. It is read before
    // UpdateCumulativeReward moves on to the next one, and the row of the old step is what gets
    // paid.
    const int step = player.HealingPoint.isCumulativeRewardCurrentStep;
    auto row = CSVDataManager::Instance().GetHealingPointCumulativeRewardDataByCurrentStep(step);
    player.UpdateCumulativeReward(step + 1);
    DefsFunc::GetSocialReward(row->reward_type, row->reward_id, row->reward_amount);
    completeAction();
}

Phrase HealingPointController::GetSeasonRemainTime() {
    constexpr int day = int(GameTimer::ONE_DAY);
    int left = std::max(0, int(DefsFunc::GetNextResetTime() - GameTimer::Instance().CurrentTime()));
    // Days are rounded down: two and a half days show as 2. At exactly one day or less a clock is
    // shown, and a time already past counts as zero.
    return left > day ? Phrase("local_social_healing_point_reset_desc", left / day)
                      : Phrase::time(left, TimeStyle::Clock);
}

void HealingPointController::BeginDay() {
    // False on the first call after the controller is made, true on later ones, when the day has
    // changed during play.
    const bool isMidnight = std::exchange(_hasBegun, true);
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // The saved time counts from the year 1 and the clock from 1970, so the offset is taken off
    // here and added again on saving. A saved 0 lies far in the past and starts a new season at
    // once.
    if (GameTimer::Instance().CurrentTime() < player.User.healingPointResetTime - secondsBefore1970) return;
    player.ResetCumulativeReward();
    player.User.healingPointResetTime = DefsFunc::GetNextResetTime() + secondsBefore1970;
    player.SaveLocalUserData();
    if (isMidnight) SocialController::Instance()->LoadRanking(Urgency::Unseen);
}
