/*
 * Lists the season's reward steps from the data table, one row for each entry, and marks those
 * already paid. The row count and the row contents come from the same table, so each index is
 * valid there. The reset text takes its number from the constants.
 */
#include "game/social/screens/HealingPointRewardGuideUI.h"

#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(HealingPointRewardGuideUI)

static void fillSeasonStep(Object& row, int index) {
    const auto& step = *CSVDataManager::Instance().HealingPointAchievementRewardData()[size_t(index)];
    row.find("icon")->get<Image>()->setSprite(DefsFunc::GetSocialRewardIcon(step.reward_type, step.reward_id));
    row.find("titleTxt")
        ->get<LocalFont>()
        ->show("local_healing_point_reward_guide_slot_desc", step.step, step.need_point);
    row.find("amountTxt")->get<LocalFont>()->showPlain("×{0}", step.reward_amount);
    // The player's counter names the step not yet paid, hence the strict comparison: at 3, steps 1
    // and 2 are marked as paid and step 3 is not.
    row.find("paidObj")->setShown(step.step < LocalUserInfo::Instance()->HealingPoint.isCumulativeRewardCurrentStep);
}

void HealingPointRewardGuideUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    CSVDataManager& tables = CSVDataManager::Instance();
    resetDescText->show("local_healing_point_reward_guide_reset_desc", tables.constantData().ranked_condition_step);
    steps->show(int(tables.HealingPointAchievementRewardData().size()), fillSeasonStep);
}
