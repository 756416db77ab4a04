/*
 * Works out a recipe's making time from its base seconds and the current skill effect.
 */
#include "game/data/tables/DecoMakingData.h"

#include "game/Engine.h"
#include "game/economy/SkillController.h"

namespace CSVData {

float DecoMakingData::MakingTime() const {
    // The effect is a factor, not seconds subtracted: 600 at 0.9 gives 540.
    return float(making_time) *
           SkillController::Instance()->GetSkillEffectValue(DefsValue::E_SkillEffectType::DecreaseDecoMakingTime);
}

} // namespace CSVData
