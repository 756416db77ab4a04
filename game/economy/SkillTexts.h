#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

/// What screens say of skills. A value of 0.12 is 12 % for one skill, of 1800 half an hour for another.
namespace DefsFunc {

/// Whether skills of the type add up, as seconds or pieces; all others are factors.
bool IsSkillAmount(DefsValue::E_SkillEffectType type);

double GetSkillEffectValue(DefsValue::E_SkillEffectType type, double value);
/// How much better the next level is.
Phrase GetSkillEffectNextValue(DefsValue::E_SkillEffectType type, double value);
/// `acquireId` is the item that the skill finds; -1: treasures of all kinds.
Phrase GetSkillEffectDesc(DefsValue::E_SkillEffectType type, const std::string& descKey, double value, int coolTime,
                          int acquireId);

} // namespace DefsFunc
