#pragma once

#include "game/data/Enumerations.h"

/// What screens say of skills. A value of 0.12 is 12 % for one skill, of 1800 half an hour for another.
namespace DefsFunc {

/// Whether skills of the type add up, as seconds or pieces; all others are factors.
bool IsSkillAmount(DefsValue::E_SkillEffectType type);

double GetSkillEffectValue(DefsValue::E_SkillEffectType type, double value);
/// How much better the next level is.
std::string GetSkillEffectNextValue(DefsValue::E_SkillEffectType type, double value);
/// `acquireId` is the item that the skill finds; -1: treasures of all kinds.
std::string GetSkillEffectDesc(DefsValue::E_SkillEffectType type, const std::string& descKey, double value,
                               int coolTime, int acquireId);

struct SkillReward {
    std::string name, amount;
};
/// What an active skill has just brought; empty for those that bring nothing.
SkillReward GetSkillRewardName(DefsValue::E_SkillEffectType type, int amount, int id);

} // namespace DefsFunc
