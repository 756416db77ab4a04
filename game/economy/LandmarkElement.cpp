/*
 * Holds one landmark's level and carries it into its skill. SetLevel is the centre: it reads the
 * rows of the current and the next level, and from them come the skill's values, the price and
 * whether the highest level is reached. Init must run first, since the other methods use the table
 * row and skill it sets.
 */
#include "game/economy/LandmarkElement.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/SkillController.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/world/LandmarkObject.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"

void LandmarkElement::Init(const CSVData::LandmarkData& row, int level, double lastUseSkillTime) {
    _tableData = &row;
    _skillElement = SkillController::MakeSkillElement(row.skill_id);
    _skillElement->SetOwner(DefsValue::E_SkillOwner::LandMark, row.id);
    // Needs the row and the skill from above, and gives the skill its cooldown before that is
    // started with the time of last use.
    SetLevel(level);
    _skillElement->Init(lastUseSkillTime);
    if (auto skills = SkillController::Instance()) skills->AddSkillEffect(_skillElement);
}

/// The highest level has nothing to look forward to.
void LandmarkElement::SetLevel(int level) {
    _level = level;
    CSVDataManager& tables = CSVDataManager::Instance();
    ::SkillElement& skill = *_skillElement;
    auto now = tables.GetSkillLevelData(_tableData->skill_group_id, level);
    _hasLevelData = bool(now);
    if (now) {
        skill.effectValue = now->effect_value;
        skill.changeCoolTime = now->change_cooltime;
        skill.Update();
    }
    // The lack of a next row is what makes a level the highest. With rows up to 5, level 4 takes
    // its price from row 5; at level 5 the next values equal the current ones, so NextIncrease
    // gives 0.
    auto next = tables.GetSkillLevelData(_tableData->skill_group_id, level + 1);
    _bMaxLevel = !next;
    skill.nextEffectValue = next ? next->effect_value : skill.effectValue;
    skill.nextChangeCoolTime = next ? next->change_cooltime : skill.changeCoolTime;
    // At the highest level the price of the last step remains, so ask IsMaxLevel before using it.
    if (!next) return;
    _priceType = next->price_type;
    _priceValue = next->price_value;
}

void LandmarkElement::LevelUp() {
    if (!_hasLevelData || _bMaxLevel) return;
    SetLevel(_level + 1);
    // The model follows only if it is visible; the save and the message below do not depend on it.
    if (auto landmark = LandmarkController::Instance()->GetLandmarkObject(Id())) landmark->SetLevel(_level);
    LocalUserInfo::Instance()->LevelUpLandMark(Id(), _level);
    MessageSender::Instance().LandMarkLevelUp(Id(), SkillEffectType());
}

bool LandmarkElement::IsAcquireAble() const {
    // The landmark's own area is enough: a condition of 3 is met once the last open area is 3 or
    // higher.
    return TravelAreaController::Instance()->LastOpenId() >= _tableData->unlock_condition_area_id;
}

float LandmarkElement::NextIncrease() const {
    const ::SkillElement& skill = *_skillElement;
    // A cooldown gets better by shrinking, so the sign is dropped: from 10 to 8 is an increase of
    // 2.
    if (skill.effectType == DefsValue::E_SkillEffectType::GetMaterialReduceCoolTime)
        return float(std::abs(skill.nextChangeCoolTime - skill.changeCoolTime));
    return skill.nextEffectValue - skill.effectValue;
}
