/*
 * Groups skills by effect type and keeps one combined value for each group. Adding or removing a
 * skill, or an Update from its owner, makes the container work out its value again from all its
 * skills, so queries just read a stored number. Active skills are also kept in a second list,
 * which Execute runs each time it is called.
 */
#include "game/economy/SkillController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/SkillData.h"
#include "game/economy/SkillElement_Active.h"
#include "game/economy/SkillTexts.h"

COMPONENT(SkillController)

using DefsValue::E_SkillEffectType;

static float valueWithoutSkills(E_SkillEffectType type) { return DefsFunc::IsSkillAmount(type) ? 0 : 1; }

static bool isSummed(E_SkillEffectType type) {
    using enum E_SkillEffectType;
    return type == IncreaseOfflineRewardMaxTime || type == IncreaseDecoBuildCount || type == ReduceDreamPictureTime;
}

// Folds one more skill into the value so far. By default factors multiply: 0.5 and then 0.2 give 1
// * 1.5 * 1.2 = 1.8. Summed types add up, and for other amounts the skill added last replaces
// those before it.
static float withOneMore(E_SkillEffectType type, float value, float more) {
    switch (type) {
        using enum E_SkillEffectType;
    // Each skill takes its share of what is left: two of 0.2 give 0.8 and then 0.64, down to 0.1
    // at the least.
    case DecreaseInviteTravelerFee: return std::max(value * (1 - more), 0.1f);
    // Shares are taken off the full pause here: 0.25 and then 0.5 would leave 0.25, which the
    // limit lifts to 0.5.
    case DecreaseAllVipSkillCoolTime: return std::max(value - more, 0.5f);
    case DecreaseDecoMakingTime: return std::max(value - more, 0.4f);
    case ReduceExplorationTime: return more;
    default: return isSummed(type) ? value + more : DefsFunc::IsSkillAmount(type) ? more : value * (1 + more);
    }
}

SkillController::SkillElementContainer::SkillElementContainer(E_SkillEffectType type)
    : type(type)
    , value(valueWithoutSkills(type)) {}

void SkillController::SkillElementContainer::Recompute() {
    // Starts over each time, so the old share of a changed or removed skill does not linger.
    value = isSummed(type) ? 0 : 1;
    for (const Skill& element : elements) value = withOneMore(type, value, element->effectValue);
}

void SkillController::SkillElementContainer::AddSkillElement(const Skill& element) {
    // The listener holds this container's address, which stays valid because map nodes do not
    // move.
    element->OnSkillUpdate.add(this, &SkillElementContainer::Recompute);
    elements.push_back(element);
    Recompute();
}

// Takes its own copy of the pointer, so the skill lives on after it leaves the list and can still
// be unsubscribed and told.
void SkillController::SkillElementContainer::RemoveSkillElement(Skill element) {
    if (!std::erase(elements, element)) return;
    element->OnSkillUpdate.remove(this, &SkillElementContainer::Recompute);
    Recompute();
    element->Remove();
}

SkillController::Skill SkillController::MakeSkillElement(int skillId) {
    // The id must have a row, as the result is used without a check.
    const CSVData::SkillData& row = *CSVDataManager::Instance().GetSkillData(skillId);
    bool isActive = row.skill_enable_type == DefsValue::E_SkillEnableType::Active;
    Skill skill = isActive ? std::make_shared<SkillElement_Active>() : std::make_shared<SkillElement>();
    skill->skillId = row.id;
    skill->enableType = row.skill_enable_type;
    skill->effectType = row.skill_effect_type;
    skill->localDescKey = row.skill_effect_local;
    skill->icon_path = row.icon_path;
    skill->icon_name = row.icon_name;
    skill->acquireId = row.acquire_id;
    skill->SetCoolTime(row.skill_cooltime);
    return skill;
}

void SkillController::AddSkillEffect(const Skill& element) {
    // Creates the container the first time a type is seen and finds it again after that.
    auto& container = _skillElementDic.try_emplace(element->effectType, element->effectType).first->second;
    // A second entry of the same skill would count its effect twice.
    if (std::ranges::count(container.elements, element)) return;
    container.AddSkillElement(element);
    if (element->enableType == DefsValue::E_SkillEnableType::Active) _activeSkills.push_back(element);
}

void SkillController::RemoveSkillElement(const Skill& element) {
    if (!element || !_skillElementDic.contains(element->effectType)) return;
    std::erase(_activeSkills, element);
    _skillElementDic.at(element->effectType).RemoveSkillElement(element);
}

void SkillController::RemoveSkillElementsByType(DefsValue::E_SkillOwner skillOwner) {
    // The inner loop walks a copy, because each removal shrinks the container's own list. Emptied
    // containers stay in the map, so the outer loop is not disturbed.
    for (auto& [type, container] : _skillElementDic)
        for (const Skill& element : std::vector(container.elements))
            if (element->skillOwner == skillOwner) RemoveSkillElement(element);
}

float SkillController::GetSkillEffectValue(E_SkillEffectType type) const {
    auto found = _skillElementDic.find(type);
    return found == _skillElementDic.end() ? valueWithoutSkills(type) : found->second.value;
}

float SkillController::ValueOf(E_SkillEffectType type) {
    auto skills = Instance();
    return skills ? skills->GetSkillEffectValue(type) : valueWithoutSkills(type);
}

float SkillController::FactorOf(E_SkillEffectType type) {
    float value = ValueOf(type);
    return value == 0 ? 1 : value;
}

// Goes by index and holds a copy of each pointer, so the list may grow or shrink during the loop
// and a skill removed in its own turn lives until that turn ends.
void SkillController::Execute(float elapsed) {
    // What a skill brings may change the list.
    for (size_t i = 0; i < _activeSkills.size(); i++) Skill(_activeSkills[i])->Execute(elapsed);
}
