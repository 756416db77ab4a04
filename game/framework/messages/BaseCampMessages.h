#pragma once

#include "game/framework/Message.h"

namespace DefsValue {
enum class E_BaseCampTalentType : int;
}

namespace Message {

/// The base camp gained a level (after it was saved).
struct BaseCampEnvLevelUp : Coded<eMESSAGE_CODE::BaseCampEnvLevelUp> {};

/// No poster and no listener in the system.
struct BaseCampTierUp : Coded<eMESSAGE_CODE::BaseCampTierUp> {};

/// A talent gained a level or bonus level (after it was saved).
struct BaseCampTalentLevelUp : Coded<eMESSAGE_CODE::BaseCampTalentLevelUp> {
    DefsValue::E_BaseCampTalentType talentType{};
};

struct BaseCampTalentSellInfoOpen : Coded<eMESSAGE_CODE::BaseCampTalentSellInfoOpen> {
    DefsValue::E_BaseCampTalentType talentType{};
};

/// A talent purchase slot let go of its talent (it shows another one or was refreshed).
struct BaseCampTalentSellInfoClose : Coded<eMESSAGE_CODE::BaseCampTalentSellInfoClose> {
    DefsValue::E_BaseCampTalentType talentType{};
};

} // namespace Message
