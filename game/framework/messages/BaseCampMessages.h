#pragma once

#include "game/framework/Message.h"

namespace DefsValue {
enum class E_BaseCampTalentType : int;
}

namespace Message {

/// The base camp gained a level (after it was saved).
struct BaseCampEnvLevelUp : Coded<eMESSAGE_CODE::BaseCampEnvLevelUp> {};

/// A talent gained a level or bonus level (after it was saved).
struct BaseCampTalentLevelUp : Coded<eMESSAGE_CODE::BaseCampTalentLevelUp> {
    DefsValue::E_BaseCampTalentType talentType{};
};

} // namespace Message
