#include "game/quests/AchievementElement.h"

#include "game/data/tables/AchievementData.h"

AchievementElement::AchievementElement(CSVData::Rows<CSVData::AchievementData> ladder)
    : _ladder(std::move(ladder)) {
    std::ranges::stable_sort(_ladder, {}, &CSVData::AchievementData::step);
}

void AchievementElement::Init(int step, int count, bool bRewardComplete) {
    _step = std::clamp(step, 0, int(_ladder.size()) - 1);
    const CSVData::AchievementData& row = AchievementData();
    QuestElement::Init(row.id, count, row.condition_count, row.quest_type, row.condition_id, bRewardComplete);
}

/// Here the traveler who was there from the start counts too. What is done stays done when decorations are put away.
void AchievementElement::_CheckCount() {
    QuestElement::_CheckCount();
    if (QuestType() == E_QuestTermType::TravelerInvitation) _count++;
    if (IsRewardComplete()) _count = MaxCount();
}
