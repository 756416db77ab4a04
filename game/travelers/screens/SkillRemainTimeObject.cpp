/*
 * Shows what the active skill of a Vip traveler brings and how long until its next use. The time
 * is renewed about every half second, and a refresh that finds none left uses the skill. For other
 * travelers the object is hidden and _activeSkill stays null, which also stops onFrame.
 */
#include "game/travelers/screens/SkillRemainTimeObject.h"

#include "game/actors/BaseActor.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/SkillElement_Active.h"
#include "game/travelers/TravelerTexts.h"

COMPONENT(SkillRemainTimeObject)

void SkillRemainTimeObject::Init(Pebblestone::Actor::BaseActor& traveler) {
    const bool isVip = traveler.TableData().grade == DefsValue::E_TravelerGrade::Vip;
    _activeSkill = isVip ? std::dynamic_pointer_cast<SkillElement_Active>(traveler.SkillElement()) : nullptr;
    object().setShown(bool(_activeSkill));
    if (!_activeSkill) return;
    skillRewardIcon->setSprite(_activeSkill->icon_path + "/" + _activeSkill->icon_name);
    skillInfoTxt->showPhrase(TravelerTexts::skill(traveler.TableData()));
    // Emptied first, as a skill that is already due is used without writing a time, and the old
    // text would stay.
    remainTimeTxt->showPlain("");
    _UpdateTime();
}

void SkillRemainTimeObject::onFrame() {
    if (!_activeSkill || (_updateTimer += clocks().gameDelta()) < 0.5f) return;
    _updateTimer = 0;
    _UpdateTime();
}

void SkillRemainTimeObject::_UpdateTime() {
    if (_activeSkill->RemainTime() <= 0) return _activeSkill->UseSkill();
    remainTimeTxt->show("local_system_active_skill_desc",
                        Phrase::time(int64_t(_activeSkill->RemainTime()), TimeStyle::TwoUnits));
}
