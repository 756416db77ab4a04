#include "game/economy/SkillController.h"

COMPONENT(SkillController)

/// What a type gives while nobody has a skill of it: nothing where skills add up, 1 where they are factors.
static float startValue(DefsValue::E_SkillEffectType type) {
    switch (type) {
        using enum DefsValue::E_SkillEffectType;
    case IncreaseOfflineRewardMaxTime:
    case HeartBoosting:
    case GetGold:
    case GetHeart:
    case GetRuby:
    case GetMaterial:
    case GetRecipe:
    case GetDia:
    case GetHairBall:
    case GetAccessory:
    case IncreaseDecoBuildCount:
    case GetMaterialReduceCoolTime:
    case GetMiniGameCoin:
    case ReduceDreamPictureTime: return 0;
    default: return 1;
    }
}

float SkillController::GetSkillEffectValue(DefsValue::E_SkillEffectType type) const { return startValue(type); }
