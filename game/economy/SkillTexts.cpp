#include "game/economy/SkillTexts.h"

#include "engine/fields/Text.h"
#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TimeUnits.h"

#include <cmath>

using DefsValue::E_SkillEffectType;

namespace DefsFunc {

namespace {

std::string skillText(const std::string& key) { return Localization::Instance().GetLocalText(key); }
std::string skillText(const std::string& key, const Localization::Args& args) {
    return Localization::Instance().GetLocalTextFormat(key, args);
}
std::string shortest(double value) { return toText(value); }

/// How a value is meant.
enum class Shown { Percent, Whole, AsItIs, Nothing };
Shown shown(E_SkillEffectType type) {
    using enum E_SkillEffectType;
    if (IsSkillAmount(type)) return Shown::Whole;
    if (type == DoMiniGame_Fishing || type == DoMiniGame_Pudding) return Shown::AsItIs;
    return type < Max ? Shown::Percent : Shown::Nothing;
}

/// Minutes within the hour.
std::string minutes(double seconds) { return shortest(std::fmod(std::floor(seconds), 3600) / 60); }

/// "30m" or "1h 15m": how long the camp takes to earn what a skill gives.
std::string earningTime(double seconds) {
    std::string text;
    for (const TimeUnit& unit : timeUnits(int64_t(seconds)))
        if (unit.amount > 0) text += (text.empty() ? "" : " ") + unit.text();
    return text;
}

} // namespace

bool IsSkillAmount(E_SkillEffectType type) {
    switch (type) {
        using enum E_SkillEffectType;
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
    case ReduceDreamPictureTime: return true;
    default: return false;
    }
}

double GetSkillEffectValue(E_SkillEffectType type, double value) {
    switch (shown(type)) {
    case Shown::Percent: return std::floor(value * 100 + 1e-4); // as a single, 0.7 is a little less than that
    case Shown::Whole: return std::floor(value);
    default: return value;
    }
}

std::string GetSkillEffectNextValue(E_SkillEffectType type, double value) {
    double whole = std::floor(value);
    switch (type) {
        using enum E_SkillEffectType;
    case IncreaseOfflineRewardMaxTime: return skillText("local_increase_min_02", {minutes(value)});
    case HeartBoosting:
    case GetGold:
    case GetHeart: return "+" + earningTime(value);
    case GetRuby:
    case GetMaterial:
    case GetDia:
    case GetHairBall:
    case IncreaseDecoBuildCount:
    case GetMiniGameCoin: return "x" + shortest(whole);
    case GetMaterialReduceCoolTime: return skillText("local_reduce_cooltime_time", {shortest(whole / 3600)});
    case ReduceDreamPictureTime: return "-" + skillText("local_time_min", {minutes(value)});
    default: return shown(type) == Shown::Percent ? "+" + shortest(std::nearbyint(value * 100)) + "%" : "";
    }
}

std::string GetSkillEffectDesc(E_SkillEffectType type, const std::string& descKey, double value, int coolTime,
                               int acquireId) {
    std::string wait = shortest(coolTime), whole = shortest(std::floor(value));
    auto found = [&] {
        return acquireId == -1 ? skillText("local_landmark_treasure")
                               : GetRewardName(DefsValue::E_RewardType::Item, acquireId);
    };
    switch (type) {
        using enum E_SkillEffectType;
    case IncreaseOfflineRewardMaxTime:
    case ReduceDreamPictureTime: return skillText(descKey, {minutes(value)});
    case GetGold:
    case GetHeart: return skillText(descKey, {wait, earningTime(value)});
    case HeartBoosting:
    case GetRuby:
    case GetHairBall:
    case GetAccessory: return skillText(descKey, {wait, whole});
    case GetMaterial:
    case GetMiniGameCoin: return skillText(descKey, {wait, found()});
    case GetMaterialReduceCoolTime: return skillText(descKey, {shortest(coolTime / 3600), found()});
    case GetRecipe: return skillText(descKey, {wait, skillText("local_deco_recipe")});
    case GetDia: return skillText(descKey, {wait, skillText("local_dia")});
    default:
        return shown(type) == Shown::Percent || shown(type) == Shown::Whole
                   ? skillText(descKey, {shortest(GetSkillEffectValue(type, value))})
                   : "";
    }
}

SkillReward GetSkillRewardName(E_SkillEffectType type, int amount, int id) {
    using Pebblestone::NumericalFormatter;
    const MoneyDataController& money = *MoneyDataController::Instance();
    std::string count = toText(int64_t(amount));
    switch (type) {
        using enum E_SkillEffectType;
    case HeartBoosting:
    case GetHairBall: return {skillText("materialdata_local_name_14"), count};
    case GetGold: return {skillText("local_gold"), NumericalFormatter::Format(money.GetGoldPerSecond() * amount)};
    case GetHeart: return {skillText("local_heart"), NumericalFormatter::Format(money.GetBaseHeartProduct() * amount)};
    case GetRuby: return {skillText("tag_local_name_245"), count};
    case GetMaterial: return {GetRewardName(DefsValue::E_RewardType::Item, id), count};
    case GetRecipe: return {skillText("local_deco_recipe"), count};
    case GetDia: return {skillText("local_dia"), count};
    case GetAccessory: return {skillText("local_accessory"), count};
    case GetMiniGameCoin: return {skillText("materialdata_local_name_19"), count};
    default: return {};
    }
}

} // namespace DefsFunc
