/*
 * Shows the season's points against the next reward step and lets the player claim it. Init draws
 * the whole panel, while Execute renews only the remaining time and has to be called regularly by
 * the owner. A claim goes to the controller with two callbacks, one to present the reward and one
 * to draw the panel again.
 */
#include "game/social/screens/SocialManage_HealingPoint.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/framework/time/GameTimer.h"
#include "game/social/HealingPointController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/words/Playing.h"

#include <cmath>

COMPONENT(SocialManage_HealingPoint)

/// The last one, once all are paid.
static Found<CSVData::HealingPointAchievementRewardData> nextSeasonStep() {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto next = tables.GetHealingPointCumulativeRewardDataByCurrentStep(
        LocalUserInfo::Instance()->HealingPoint.isCumulativeRewardCurrentStep);
    return next ? next : tables.GetHealingPointCumulativeRewardLastData();
}

void SocialManage_HealingPoint::Init() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    auto step = nextSeasonStep();
    int points = player.HealingPoint.cumulativeHealingPoint;
    // Both sides are converted because integer division would drop the fraction: 150 of 200 points
    // gives 0.75 instead of 0.
    pointBar->setValue(float(points) / float(step->need_point));
    pointText->showPlain("{0} / {1}", points, step->need_point);
    itemIcon->setSprite(DefsFunc::GetSocialRewardIcon(step->reward_type, step->reward_id));
    alarmIconObj->setShown(player.IsCumulativeRewardCurrentStep());
    rewardCompleteObj->setShown(player.IsCumulativeRewardEnd());
    // Forgets the last second drawn, so that the call below writes the time at once.
    _shownSecond = 0;
    Execute();
}

void SocialManage_HealingPoint::Execute() {
    double second = std::floor(GameTimer::Instance().CurrentTime());
    // Stores the new second and compares the old one: at 41.2 and again at 41.9 the floor is 41,
    // so the second call leaves the text alone.
    if (std::exchange(_shownSecond, second) == second) return;
    resetText->showPhrase(HealingPointController::GetSeasonRemainTime());
}

void SocialManage_HealingPoint::OnClickBtnGuide() { UIManager::Instance().Show(E_UIType::HealingPointRewardGuideUI); }

void SocialManage_HealingPoint::OnClickBtnReward() {
    HealingPointController::Instance()->CumulativeReward({this, &SocialManage_HealingPoint::_PresentReward},
                                                         {this, &SocialManage_HealingPoint::Init});
}

void SocialManage_HealingPoint::_PresentReward() {
    // Read from the player's step counter, so this shows the claimed reward only while the counter
    // still points to it.
    auto step = nextSeasonStep();
    bool isItem = step->reward_type == SocialRewardType::Item;
    // Rewards other than items and decorations open no presentation.
    if (!isItem && step->reward_type != SocialRewardType::Deco) return;
    auto type = isItem ? DefsValue::E_RewardType::Item : DefsValue::E_RewardType::Deco;
    rewardUI->show();
    rewardSlot->RewardInit(type, step->reward_id, step->reward_amount);
    rewardName->showPhrase(DefsFunc::GetRewardName(type, step->reward_id));
    play(*rewardUI, "Open");
}
