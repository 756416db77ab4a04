/*
 * Computes prices and income from the design tables and keeps no state of its own. Growth is
 * mostly worked out in doubles and then turned into big whole numbers; factors with fractions are
 * scaled up, multiplied and divided again so that the fraction counts. Some results build on
 * others: the fee of a heart object lies on top of its area's opening fee, and a talent's value
 * follows from its step.
 */
#include "game/economy/Formulas.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelerConstantData.h"

#include <cmath>

using engine::BigInteger;

namespace Formulas {

namespace {

const CSVData::ConstantData& constants() { return CSVDataManager::Instance().constantData(); }
double startGold() { return float(constants().basic_area_product_gold); }

/// Fractions that whole numbers can be multiplied with.
const BigInteger fine = BigInteger(10).power(18);
// Multiplies before it divides, so the fraction of the factor takes part: 10 times 0.25 is 10 ×
// 25·10^16 / 10^18, which leaves 2.
BigInteger times(const BigInteger& number, double factor) {
    return number * BigInteger(factor * fine.toDouble()) / fine;
}

/// `amount` × growth ^ exponent, beyond what a double can hold.
BigInteger grown(double amount, float growth, unsigned exponent) {
    // Growth counts in whole hundredths: 1.5 becomes 150^n / 100^n. The amount carries 19 extra
    // digits until the last division, so that its own fraction is not lost before the
    // multiplication.
    BigInteger hundredths = BigInteger(double(growth * 100));
    return BigInteger(amount * 1e19) * (hundredths.power(exponent) / BigInteger(100).power(exponent)) /
           BigInteger(10).power(19);
}

} // namespace

// Three parts are each made whole before they are multiplied. The area with id 1 costs nothing, as
// its factor id - 1 is 0.
BigInteger areaOpenFee(const CSVData::TravelAreaData& area) {
    const auto& c = constants();
    double rank = float(area.unlock_level) * 1.2f;
    BigInteger gold(std::pow(double(c.area_product_scale_by_level), rank) * startGold());
    BigInteger bonus(std::pow(double(c.product_bonus_scale_by_tourist_count), area.traveler_count) *
                     std::pow(double(c.product_bonus_scale_by_talent_level), area.gold_talent_level) *
                     std::pow(double(c.happiness_bonus_scale_by_happiness_level), area.happy_level));
    BigInteger terms(std::pow(double(c.product_bonus_scale_by_envirionment_level), area.environment_level) /
                     c.basic_area_product_gold_term * (area.id - 1) * area.need_duration);
    return gold * bonus * terms;
}

BigInteger areaLevelFee(const CSVData::TravelAreaData& area, int level, double discount) {
    float growth = constants().area_fee_scale_by_level;
    double first = std::pow(double(growth), area.unlock_level) * startGold();
    // Level 1 costs the first fee, and each further level multiplies it by the growth: at 1.5,
    // level 3 costs 2.25 times as much.
    double fee = discount * (first * std::pow(double(growth), level - 1));
    // When the power overflows to infinity, the same product is worked out in big integers.
    // Discount and first fee must still fit in a double.
    return std::isfinite(fee) ? BigInteger(fee) : grown(discount * first, growth, unsigned(level - 1));
}

BigInteger areaGold(const CSVData::TravelAreaData& area, int level, const GoldBonus& bonus) {
    const auto& c = constants();
    double growth = c.area_product_scale_by_level;
    // Levels 0 and 1 earn the same, as the exponent does not go below 0.
    BigInteger gold(std::pow(growth, area.unlock_level - 1) * startGold() * area.product_gold_term /
                    c.basic_area_product_gold_term * std::pow(growth, std::max(level - 1, 0)));
    // The talent counts in steps of 1/100,000: with 1.25, a gold of 8 becomes 8 × 125,000 /
    // 100,000 = 10.
    return gold * BigInteger(bonus.visitors) * BigInteger(bonus.happiness) * BigInteger(bonus.camp) *
           BigInteger(bonus.talent * 100'000) / 100'000;
}

BigInteger inviteFeeScale(int invited, int lastOpenArea) {
    int count = invited;
    // Fewer than three invitations are left alone, and the reduction never goes below 2. With 20
    // invited and area 10 open, 8 are taken off and 12 remain; with 3 invited and area 15, the
    // result is 2.
    if (count >= 3) count = std::max(count - std::max(std::min(lastOpenArea, 15) - 2, 0), 2);
    double scale = 1;
    const auto& steps = CSVDataManager::Instance().TravelerConstantData();
    // Goes from the last step down and expects the rows in rising order. Each step takes the
    // invitations from its minimum up and leaves the rest to the one below. With minimums 1 and 4
    // and scales 2 and 3, a count of 5 gives 3² for two, then 2³ for three, so 72.
    for (auto step = steps.rbegin(); step != steps.rend(); ++step) {
        int inStep = count - (*step)->invite_count_step_min + 1;
        if (inStep < 1) continue;
        scale *= std::pow(double((*step)->invite_fee_scale), inStep);
        count = (*step)->invite_count_step_min - 1;
    }
    return BigInteger(std::max(scale, 1.0));
}

BigInteger heartObjectFee(const CSVData::HeartObjectData& object, double discount) {
    CSVDataManager& data = CSVDataManager::Instance();
    auto feeOf = [&](int id) {
        auto area = data.GetTravelAreaDataInAll(id);
        return area ? areaOpenFee(*area) : BigInteger(0);
    };
    BigInteger fee = feeOf(object.area_id);
    int count = int(data.GetHeartObjectDatas(object.area_id).size());
    // Grows steeply toward the last object: of four, the third gets 0.75^6, about 0.178, and the
    // fourth exactly 1. With area fees of 1000 and 5000 the gap per object is 1000, so before the
    // table factors they cost about 1177 and 2000.
    float share = std::pow(float(object.idx_num) / float(count), float(3 * (count - object.idx_num + 1)));
    BigInteger step = (feeOf(object.area_id + 1) - fee) / count;
    step = step * BigInteger(double(share * 1e18f)) / fine;
    // The discount lowers only the part above the area's own fee.
    return fee + times(step, discount * constants().open_fee_revise_value * object.open_fee_scale);
}

double campBonus(int level) { return std::pow(double(constants().product_bonus_scale_by_envirionment_level), level); }

TalentStep talentStep(DefsValue::E_BaseCampTalentType type) {
    const auto& c = constants();
    switch (type) {
        using enum DefsValue::E_BaseCampTalentType;
    case IncreaseProductGold: return {TalentStep::Multiplies, c.product_bonus_scale_by_talent_level};
    case IncreaseProductHeart: return {TalentStep::Multiplies, c.product_heart_bonus_scale_by_talent_level};
    case DiscountAreaUpgradeFee: return {TalentStep::Discounts, c.reduce_fee_bonus_scale_by_talent_level};
    case IncreaseOfflineReward: return {TalentStep::AddsSeconds, float(c.offline_reward_added_max_time)};
    case IncreaseGoldGiftReward: return {TalentStep::AddsShare, c.gold_box_reward_scale_by_talent_level};
    case IncreaseHeartGiftReward: return {TalentStep::AddsShare, c.heart_box_reward_scale_by_talent_level};
    case DiscountTravelerInviteFee: return {TalentStep::Discounts, c.reduce_invite_fee_bonus_scale_by_talent_level};
    case IncreaseCameraMissionReward: return {TalentStep::AddsShare, c.camera_mission_reward_scale_talent_level};
    case DiscountHeartObjectFee: return {TalentStep::Discounts, c.reduce_heartproduct_fee_bonus_scale_by_talent_level};
    }
    // A type without a case gets a share of size 0, so talentValue gives 0 for it.
    return {};
}

double talentValue(DefsValue::E_BaseCampTalentType type, int level) {
    // A power would give 1 here; 0 marks a talent that does nothing yet.
    if (level == 0) return 0;
    const TalentStep step = talentStep(type);
    switch (step.kind) {
    case TalentStep::Multiplies: return std::pow(step.size, float(level));
    // A step of 0.1 leaves 0.9 of the price at level 1 and 0.81 at level 2.
    case TalentStep::Discounts: return std::pow(1 - step.size, float(level));
    case TalentStep::AddsShare:
    case TalentStep::AddsSeconds: break;
    }
    return step.size * float(level);
}

BigInteger collectedHearts(const BigInteger& base, int scale, float bigFactor, float boost) {
    constexpr int whole = 10'000;
    // In ten-thousandths, so the big factor keeps four decimals. Base 5 at scale 2 with factor 1.5
    // gives 150,000 parts, which a boost of 2 turns into 30 hearts; at scale 1 the factor is
    // ignored.
    BigInteger parts = base * scale * (scale >= 2 ? int(bigFactor * whole) : whole);
    float hearts = boost * parts.toFloat() / whole;
    // Beyond the range of a float the big integers take over, and only the whole part of the boost
    // counts.
    return std::isfinite(hearts) ? BigInteger(double(hearts)) : parts * int(boost) / whole;
}

BigInteger heartsAtOnce(double visitors, double talent) {
    const auto& c = constants();
    BigInteger hearts(talent * (visitors * c.basic_product_heart));
    // The extra share counts in whole hundredths: 40 hearts at a rate of 0.25 become 50.
    return hearts + hearts * int(c.adj_heart_second_rate * 100) / 100;
}

} // namespace Formulas
