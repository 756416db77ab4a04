#pragma once

#include "game/framework/Message.h"

class SkillElement;

namespace DefsValue {
enum class E_SkillEffectType : int;
}

namespace Message {

/// A landmark was opened; its skill effect type is given.
struct LandMarkOpen : Coded<eMESSAGE_CODE::LandMarkOpen> {
    int LandMarkId = 0;
    DefsValue::E_SkillEffectType SkillEffectType{};
};

/// A landmark gained a level.
struct LandMarkLevelUp : Coded<eMESSAGE_CODE::LandMarkLevelUp> {
    int LandMarkId = 0;
    DefsValue::E_SkillEffectType SkillEffectType{};
};

/// A skill that is used can be used again.
struct ActiveUseSkill : Coded<eMESSAGE_CODE::ActiveUseSkill> {
    std::shared_ptr<::SkillElement> SkillElement;
};

/// A skill was used, and rests.
struct DeactiveUseSkill : Coded<eMESSAGE_CODE::DeactiveUseSkill> {
    std::shared_ptr<::SkillElement> SkillElement;
};

/// Show or hide the tooltip of a landmark.
struct SelectLandMarkToolTip : Coded<eMESSAGE_CODE::SelectLandMarkToolTip> {
    int LandMarkId = 0;
    bool Active = false;
};

/// The player has one more skill: a landmark, a VIP traveler or a purchase brought it.
struct CreateUseSkill : Coded<eMESSAGE_CODE::CreateUseSkill> {
    std::shared_ptr<::SkillElement> SkillElement;
};

} // namespace Message
