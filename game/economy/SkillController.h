#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

#include <map>

class SkillElement;

/// The skills of landmarks, travelers and packages, and what they give together.
class SkillController : public GameController<SkillController>, public IGameRoutineUpdate {
public:
    FIELDS(SkillController)
    using Skill = std::shared_ptr<SkillElement>;

    /// Its owner then calls SetOwner, writes the values of its level, and calls Init.
    static Skill MakeSkillElement(int skillId);
    void AddSkillEffect(const Skill& element); ///< once
    void RemoveSkillElement(const Skill& element);
    void RemoveSkillElementsByType(DefsValue::E_SkillOwner skillOwner);
    const std::vector<Skill>& GetActiveSkills() const { return _activeSkills; }

    /// All skills of the type together; without one 1 where they multiply, 0 where they add.
    float GetSkillEffectValue(DefsValue::E_SkillEffectType type) const;
    static float ValueOf(DefsValue::E_SkillEffectType type);  ///< the same, also where there is no world
    static float FactorOf(DefsValue::E_SkillEffectType type); ///< with 1 in place of 0

    void Execute(float elapsed) override;

private:
    /// The skills of one type.
    struct SkillElementContainer : Mortal {
        explicit SkillElementContainer(DefsValue::E_SkillEffectType type);
        void AddSkillElement(const Skill& element);
        void RemoveSkillElement(Skill element);
        void Recompute();

        DefsValue::E_SkillEffectType type;
        std::vector<Skill> elements;
        float value;
    };

    std::map<DefsValue::E_SkillEffectType, SkillElementContainer> _skillElementDic;
    std::vector<Skill> _activeSkills;
};
