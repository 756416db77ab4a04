#include "game/economy/SkillController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/SkillData.h"
#include "game/economy/SkillElement.h"
#include "game/economy/SkillTexts.h"

COMPONENT(SkillController)

std::shared_ptr<SkillElement> SkillController::MakeSkillElement(int skillId) {
    const CSVData::SkillData& row = *CSVDataManager::Instance().GetSkillData(skillId);
    auto skill = std::make_shared<SkillElement>();
    skill->effectType = row.skill_effect_type;
    skill->localDescKey = row.skill_effect_local;
    skill->acquireId = row.acquire_id;
    skill->SetCoolTime(row.skill_cooltime);
    return skill;
}

/// While nobody has a skill of the type.
float SkillController::GetSkillEffectValue(DefsValue::E_SkillEffectType type) const {
    return DefsFunc::IsSkillAmount(type) ? 0 : 1; // unbuilt
}
