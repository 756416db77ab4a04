#pragma once

#include "game/data/Enumerations.h"

/// One skill of a landmark, a traveler or a package, at the level that its owner has.
class SkillElement {
public:
    DefsValue::E_SkillEffectType effectType{};
    std::string localDescKey;
    int acquireId = 0; ///< what it finds; -1 is any treasure
    float effectValue = 0, nextEffectValue = 0;
    int changeCoolTime = 0, nextChangeCoolTime = 0; ///< seconds, where a level has a pause of its own

    void SetCoolTime(int seconds) { _coolTime = seconds; }
    int cooltime() const { return changeCoolTime > 0 ? changeCoolTime : _coolTime; }

private:
    int _coolTime = 0;
};
