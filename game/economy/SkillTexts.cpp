/*
 * Turns the bare value of a skill into what the player reads: a figure, the gain of the next
 * level, or a whole sentence. The switches first pick out the types that need minutes, a time or
 * an item's name. What they leave over goes by its kind, which shown() works out with the help of
 * IsSkillAmount(): percent, whole number, the value as it stands, or nothing.
 */
#include "game/economy/SkillTexts.h"

#include "game/data/rules/Icons.h"

#include <cmath>

using DefsValue::E_SkillEffectType;

namespace DefsFunc {

namespace {

/// How a value is meant.
enum class Shown { Percent, Whole, AsItIs, Nothing };
Shown shown(E_SkillEffectType type) {
    using enum E_SkillEffectType;
    // Amounts have to be sorted out first, since the last line takes whatever is left below Max
    // for a percentage.
    if (IsSkillAmount(type)) return Shown::Whole;
    if (type == DoMiniGame_Fishing || type == DoMiniGame_Pudding) return Shown::AsItIs;
    return type < Max ? Shown::Percent : Shown::Nothing;
}

/// Minutes within the hour.
Phrase minutes(double seconds) { return Phrase::number(std::fmod(std::floor(seconds), 3600) / 60); }

/// How long the camp takes to earn what a skill gives.
Phrase earningTime(double seconds) { return Phrase::time(int64_t(seconds)); }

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
    // A stored 0.7 comes to about 69.999999 here, which floor alone would turn into 69; the small
    // addition makes it 70.
    case Shown::Percent: return std::floor(value * 100 + 1e-4); // as a single, 0.7 is a little less than that
    case Shown::Whole: return std::floor(value);
    default: return value;
    }
}

Phrase GetSkillEffectNextValue(E_SkillEffectType type, double value) {
    double whole = std::floor(value);
    switch (type) {
        using enum E_SkillEffectType;
    case IncreaseOfflineRewardMaxTime: return {"local_increase_min_02", minutes(value)};
    case HeartBoosting:
    case GetGold:
    case GetHeart: return Phrase::plain("+{0}", earningTime(value));
    case GetRuby:
    case GetMaterial:
    case GetDia:
    case GetHairBall:
    case IncreaseDecoBuildCount:
    case GetMiniGameCoin: return Phrase::plain("×{0}", whole);
    // The division is not rounded, so 5400 seconds give 1.5 hours.
    case GetMaterialReduceCoolTime: return {"local_reduce_cooltime_time", whole / 3600};
    case ReduceDreamPictureTime: return Phrase::plain("-{0}", Phrase("local_time_min", minutes(value)));
    // GetRecipe and GetAccessory are amounts without a case above, so they end here with an empty
    // phrase, as the two mini games do.
    default: return shown(type) == Shown::Percent ? Phrase::plain("+{0}", Phrase::percent(value, 0)) : "";
    }
}

Phrase GetSkillEffectDesc(E_SkillEffectType type, const std::string& descKey, double value, int coolTime,
                          int acquireId) {
    double whole = std::floor(value);
    auto found = [&] {
        return acquireId == -1 ? "local_landmark_treasure" : GetRewardName(DefsValue::E_RewardType::Item, acquireId);
    };
    switch (type) {
        using enum E_SkillEffectType;
    case IncreaseOfflineRewardMaxTime:
    case ReduceDreamPictureTime: return {descKey, minutes(value)};
    case GetGold:
    case GetHeart: return {descKey, coolTime, earningTime(value)};
    case HeartBoosting:
    case GetRuby:
    case GetHairBall:
    case GetAccessory: return {descKey, coolTime, whole};
    case GetMaterial:
    case GetMiniGameCoin: return {descKey, coolTime, found()};
    // Both sides are ints, so a begun hour is dropped: 9000 seconds give 2.
    case GetMaterialReduceCoolTime: return {descKey, coolTime / 3600, found()};
    case GetRecipe: return {descKey, coolTime, Phrase("local_deco_recipe")};
    case GetDia: return {descKey, coolTime, Phrase("local_dia")};
    default:
        // IncreaseDecoBuildCount is the one amount that gets this far; the mini games get an empty
        // phrase.
        return shown(type) == Shown::Percent || shown(type) == Shown::Whole
                   ? Phrase(descKey, GetSkillEffectValue(type, value))
                   : "";
    }
}

} // namespace DefsFunc
