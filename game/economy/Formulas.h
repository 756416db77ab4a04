#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"

namespace CSVData {
struct HeartObjectData;
struct TravelAreaData;
} // namespace CSVData

/// What the world costs and earns, as the design tables have it. Whoever sells or pays something asks here, and so does
/// the simulation that checks the tables.
namespace Formulas {

/// How many times more all areas earn.
struct GoldBonus {
    // Of these only whole times count.
    double visitors = 1;
    double happiness = 1;
    double camp = 1;
    double talent = 1;
};

engine::BigInteger areaOpenFee(const CSVData::TravelAreaData& area);
/// What it costs from a level to the next; a discount of 0.9 takes a tenth off.
engine::BigInteger areaLevelFee(const CSVData::TravelAreaData& area, int level, double discount = 1);
/// Gold of one production term.
engine::BigInteger areaGold(const CSVData::TravelAreaData& area, int level, const GoldBonus& bonus);

/// By how much more than the first one the next traveler costs. Each area from the third on takes one invitation off
/// the count, up to 13.
engine::BigInteger inviteFeeScale(int invited, int lastOpenArea);

/// What one costs: each more than the one before, from the fee of its own area up toward that of the next.
engine::BigInteger heartObjectFee(const CSVData::HeartObjectData& object, double discount = 1);

/// How many times more gold a camp of that level earns.
double campBonus(int level);
/// What each level of a talent does, and by how much.
struct TalentStep {
    enum { AddsShare, AddsSeconds, Multiplies, Discounts } kind{};
    float size = 0;
};
TalentStep talentStep(DefsValue::E_BaseCampTalentType type);
/// What a talent gives at a level: a factor, a share on top, or seconds. 0 at level 0.
double talentValue(DefsValue::E_BaseCampTalentType type, int level);

/// What a traveler leaves each time.
engine::BigInteger heartsAtOnce(double visitors, double talent = 1);
/// What a collected heart is worth: its size, the skills' factor on big ones, and that of a boost.
engine::BigInteger collectedHearts(const engine::BigInteger& base, int scale, float bigFactor, float boost);

} // namespace Formulas
