/*
 * Starts a photo mission when its wait is over, picks a traveler for the picture and pays gold for
 * the result. Execute raises _missionActive once the server's time, the quest and the connection
 * allow it. OpenPhotoMission points the camera at a traveler and opens the picture screen.
 * MissionComplete sets the next start time, lowers the flag and pays. That time is saved but the
 * flag is not, so an unfinished mission comes up again after a restart.
 */
#include "game/economy/PhotoMissionController.h"

#include "engine/math/Random.h"
#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/quests/QuestController.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/TravelerParams.h"

COMPONENT(PhotoMissionController)

using Pebblestone::Actor::BaseActor;

static bool knowsPhotoMissions() { return LocalUserInfo::Instance()->IsClearedQuest(6); }

void PhotoMissionController::Init() { _coolTime = LocalUserInfo::Instance()->User.photoMissionCooltime; }

// _coolTime is a point in time, not a length. With 9000 stored, 600 seconds remain at 8400, and
// the result is negative once the mission is due.
double PhotoMissionController::RemainCoolTime() const { return _coolTime - GameTimer::Instance().CurrentTime(); }

void PhotoMissionController::Execute(float) {
    // The server's time has to be known before RemainCoolTime is asked, as the stored time is
    // compared with that clock. An active mission stays active until it is completed.
    if (_missionActive || !GameTimer::Instance().IsSyncTimeServer() || RemainCoolTime() > 0) return;
    if (!knowsPhotoMissions() || !WASServerClient::Instance().IsConnectNetwork()) return;
    _missionActive = true;
    MessageSender::Instance().PhotoMissionActive();
}

Ref<BaseActor> PhotoMissionController::FindPhotoMissionActor() const {
    std::vector<Ref<BaseActor>> seen, atSpots;
    for (const auto& [id, traveler] : TravelerController::Instance()->travelerDic) {
        auto saved = LocalUserInfo::Instance()->GetLocalTravelerData(id);
        // A traveler without saved data counts as visible; only a saved hide flag leaves one out.
        if (!traveler || (saved && saved->isHide)) continue;
        seen.push_back(traveler);
        if (traveler->IsOrderAction()) atSpots.push_back(traveler);
    }
    // Travelers at spots are in both lists, and the smaller list wins when it has any. With five
    // visible and two at spots, the choice is between those two.
    const auto& best = atSpots.empty() ? seen : atSpots;
    return best.empty() ? nullptr : best[size_t(dice().below(int(best.size())))];
}

void PhotoMissionController::OpenPhotoMission() {
    // Kept for the whole method, because the pick is random and a second call could name someone
    // else.
    Ref<BaseActor> traveler = FindPhotoMissionActor();
    if (!traveler) return;
    UIManager& screens = UIManager::Instance();
    TargetViewController& view = *CameraManager::Instance()->targetViewController;
    // Tells the picture screen whether it was reached without the detail screen, asked before the
    // view changes.
    bool isDirect = !screens.IsActivated(E_UIType::TargetViewDetailUI);
    view.StartTargetView(TargetViewTargetType::Traveler, traveler->object(),
                         traveler->get<AstarAI>()->targetViewOffset);
    screens.Show(E_UIType::PictureUI, UI::UIParamPictureData{PicturePathInType(isDirect)});
    traveler->ForceReleaseLOD();
}

BigInteger PhotoMissionController::GetRewardValue() const {
    float skill = SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseCameraMissionReward);
    float talent = float(BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::IncreaseCameraMissionReward));
    float seconds = skill * (talent + 1) * CSVDataManager::Instance().constantData().camera_mission_reward_scale;
    // The seconds are cut to a whole number. Skill 1.25, talent 0.5 and a scale of 100 make 187.5,
    // which pays 187 seconds of production.
    return MoneyDataController::Instance()->GetGoldPerSecond() * int(seconds);
}

void PhotoMissionController::MissionComplete(Vec3 effectPos) {
    // Stops a second payment for one mission. Without a connection the mission stays active and
    // can be completed later.
    if (!_missionActive || !WASServerClient::Instance().IsConnectNetwork()) return;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    _coolTime =
        GameTimer::Instance().CurrentTime() + double(CSVDataManager::Instance().constantData().camera_mission_cool);
    // Kept in the saved data too, since Init reads it back; otherwise a restart would bring back
    // the old start time.
    player.User.photoMissionCooltime = _coolTime;
    player.SaveLocalData(false, 0);
    // Lowered before the messages below, so whoever asks IsActiveMission while handling them gets
    // the new answer.
    _missionActive = false;
    QuestController::Instance()->UpdateQuest(DefsQuest::E_QuestTermType::CameraMission, 0);

    // Worked out once, so the icons and the log carry the same amount.
    BigInteger gold = GetRewardValue();
    MessageSender::Instance().MoneyAcquireIconEffect(DefsValue::E_MoneyType::Gold, gold, effectPos, 5, true, true,
                                                     true);
    MessageSender::Instance().PhotoMissionDeactive();
    InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::Picture,
                                                    DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Gold, 0, gold),
                                                    {{.priceType = E_GetItemPrice::Picture}}, "0");
}
