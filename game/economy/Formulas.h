#pragma once

#include "engine/math/BigInteger.h"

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
/// From a level to the next; a discount of 0.9 takes a tenth off.
engine::BigInteger areaLevelFee(const CSVData::TravelAreaData& area, int level, double discount = 1);
/// Gold of one production term.
engine::BigInteger areaGold(const CSVData::TravelAreaData& area, int level, const GoldBonus& bonus);

/// By how much more than the first one the next traveler costs. Each area from the third on takes one invitation off
/// the count, up to 13.
engine::BigInteger inviteFeeScale(int invited, int lastOpenArea);

/// They cost more one by one, from the fee of their own area up toward that of the next.
engine::BigInteger heartObjectFee(const CSVData::HeartObjectData& object, double discount = 1);

/// What a traveler leaves each time.
engine::BigInteger heartsAtOnce(double visitors, double talent = 1);

} // namespace Formulas
