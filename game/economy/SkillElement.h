#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

/// One skill of a landmark, a traveler or a package, at the level that its owner has. As it stands it is passive: it
/// changes a factor that others ask the SkillController for.
class SkillElement : public std::enable_shared_from_this<SkillElement> {
public:
    virtual ~SkillElement() = default;

    // From its row
    int skillId = 0;
    DefsValue::E_SkillEnableType enableType{};
    DefsValue::E_SkillEffectType effectType{};
    std::string localDescKey, icon_path, icon_name;
    int acquireId = 0; ///< what it finds; -1 is any treasure

    // From its owner, who calls Update after a change
    DefsValue::E_SkillOwner skillOwner{};
    int ownerId = 0;
    float effectValue = 0, nextEffectValue = 0;
    int changeCoolTime = 0, nextChangeCoolTime = 0; ///< seconds, where a level has a pause of its own

    Event<> OnSkillUpdate;

    void SetOwner(DefsValue::E_SkillOwner owner, int id) { skillOwner = owner, ownerId = id; }
    void Update() const { OnSkillUpdate(); }
    void SetCoolTime(int seconds) { _coolTime = seconds; }
    int cooltime() const { return changeCoolTime > 0 ? changeCoolTime : _coolTime; }

    /// When it was used last, for those that are used.
    virtual void Init(double) {}
    virtual void Execute(float) {}
    virtual void Remove() {}

private:
    int _coolTime = 0;
};
