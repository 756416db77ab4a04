/*
 * Covers two things in one record: the production state of each plant, and the reward track with
 * its points and current step. Plants change on the device alone. Points go to the server first,
 * and its total is stored when the reply arrives. Changes to the points or the step also refresh
 * the social alarm.
 */
#include "game/state/SavedHealingPoints.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/Social_AddPoint.h"
#include "game/state/LocalUserInfo.h"

using Plant = DataObject::LocalHealingPointObjectData;

void SavedHealingPoints::SaveHealingPointData() { LocalUserInfo::Instance()->AddSaveList(HEALING_POINT, false); }

void SavedHealingPoints::SetHealingPointData() {
    CSVDataManager& tables = CSVDataManager::Instance();
    HealingPoint.objectList.removeIf([&](const Plant& plant) { return !tables.GetDecoObjectData(plant.objectId); });
    // Plants that are already listed keep their state; only missing ones are added.
    for (auto* row : tables.GetDecoObjectDataByFuncType(DecoObjectFuncType::Healing_Product))
        HealingPoint.objectList.findOrAdd(&Plant::objectId, row->id);
    SaveHealingPointData();
}

Found<Plant> SavedHealingPoints::GetHealingPointData(int objectId) {
    return HealingPoint.objectList.find(&Plant::objectId, objectId);
}

void SavedHealingPoints::UpdateHealingPointData(int objectId, HealingPointState newState) {
    auto plant = GetHealingPointData(objectId);
    if (!plant) return;
    plant->currentState = newState;
    plant->startTime = 0;
    if (newState == HealingPointState::InProduction)
        plant->startTime = GameTimer::Instance().CurrentTime() +
                           CSVDataManager::Instance().constantData().social_healing_product_cooltime;
    if (newState == HealingPointState::Complete) HealingPoint.productionTotalCount++;
    SaveHealingPointData();
}

// Rewards of the season

static Routine addPoints(LocalUserInfo& player, WAS::Object::Social_AddPoint request) {
    Reply reply = co_await fetch(WAS::ServerAPI::SOCIAL_ADD_POINT_CONFIRM, request);
    // Without a reply the stored total stays as it was, and nothing is sent again here.
    if (!reply) co_return;
    // The server's total replaces the local one instead of being added to it.
    player.HealingPoint.cumulativeHealingPoint = int(reply["user_tag"]["point"].integer());
    player.SaveHealingPointData();
    MessageSender::Instance().UpdateSocialAlarm();
}

void SavedHealingPoints::SetCumulativeHealingPoint(int point) {
    WAS::Object::Social_AddPoint request;
    request.point = point;
    request.rnds = HealingPoint.rewardRound;
    // Nobody waits for the routine, so the total may still be the old one when this returns.
    addPoints(*LocalUserInfo::Instance(), request);
}

void SavedHealingPoints::UpdateCumulativeReward(int rewardStep) {
    HealingPoint.isCumulativeRewardCurrentStep = rewardStep;
    SaveHealingPointData();
    MessageSender::Instance().UpdateSocialAlarm();
}
void SavedHealingPoints::ResetCumulativeReward() {
    // Cleared before the step is set, because UpdateCumulativeReward saves the record and
    // refreshes the alarm, and both should see the 0.
    HealingPoint.cumulativeHealingPoint = 0;
    UpdateCumulativeReward(1);
}

bool SavedHealingPoints::IsCumulativeRewardEnd() const {
    auto last = CSVDataManager::Instance().GetHealingPointCumulativeRewardLastData();
    // The step names the next reward to take, so with a last step of 5 the track ends at 6. An
    // empty table counts as ended.
    return !last || HealingPoint.isCumulativeRewardCurrentStep > last->step;
}
bool SavedHealingPoints::IsCumulativeRewardCurrentStep() const {
    auto next = CSVDataManager::Instance().GetHealingPointCumulativeRewardDataByCurrentStep(
        HealingPoint.isCumulativeRewardCurrentStep);
    // Past the last step there is no row, and the answer is false. With 100 points needed, exactly
    // 100 is enough.
    return next && HealingPoint.cumulativeHealingPoint >= next->need_point;
}
