#include "game/economy/LandmarkElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/economy/SkillController.h"

void LandmarkElement::Init(const CSVData::LandmarkData& row, int level) {
    _tableData = &row;
    _skillElement = SkillController::MakeSkillElement(row.skill_id);
    SetLevel(level);
}

/// The highest level has nothing to look forward to.
void LandmarkElement::SetLevel(int level) {
    _level = level;
    CSVDataManager& tables = CSVDataManager::Instance();
    ::SkillElement& skill = *_skillElement;
    if (auto now = tables.GetSkillLevelData(_tableData->skill_group_id, level)) {
        skill.effectValue = now->effect_value;
        skill.changeCoolTime = now->change_cooltime;
    }
    auto next = tables.GetSkillLevelData(_tableData->skill_group_id, level + 1);
    skill.nextEffectValue = next ? next->effect_value : skill.effectValue;
    skill.nextChangeCoolTime = next ? next->change_cooltime : skill.changeCoolTime;
}
