/*
 * Works out prices, times and earnings of the factory lines from the event's tables and its
 * record. The lucky bag and the time away both go through _ForOpenSlots, which yields price and
 * seconds for each open line, and then multiply the price by a rounded number of products. AtRate
 * applies percentages without leaving whole numbers.
 */
#include "game/events/factory/FactoryProduction.h"

#include "game/data/tables/EventFactoryConstantData.h"
#include "game/data/tables/EventFactorySlotStepData.h"
#include "game/events/EventWords.h"

#include <cmath>

// Rounds to the nearest whole; in the default mode halves go to the even side, so 2.5 gives 2 and
// 3.5 gives 4.
static int64_t roundedCount(float count) { return std::llrint(count); }

// Both lookups are dereferenced at once and kept as references, so the event needs its constants
// row and factory record, and this object must not outlive them.
FactoryProduction::FactoryProduction(int eventId)
    : _eventId(eventId)
    , _constants(*Events::tables().GetEventFactoryConstantData(eventId))
    , _record(*Events::recordOf<DataObject::EventTypeFactoryData>(eventId, Event_Game_Type::Factory)) {}

BigInteger FactoryProduction::GetSlotProductSalePrice(int slotIdx, int level) const {
    // A needed 99 points at level 3 gives 100 / 4 = 25. Level -1 would divide by zero.
    return (FactoryRules::GetSlotUpgradeNeedPoint(_eventId, slotIdx, level) + 1) / (level + 1);
}

int FactoryProduction::GetSlotStep(int level) const {
    // The last matching row wins, so the rows must come in rising order. Step levels 0, 10 and 25
    // with indexes 1, 2 and 3 give 2 at level 12; if nothing matches it is 0.
    int step = 0;
    for (auto* row : Events::tables().GetEventFactorySlotStepDatas(_eventId))
        if (row->step_level <= level) step = row->step_idx;
    return step;
}

float FactoryProduction::GetProductCoolTime(int slotIdx) const {
    // An index outside 0 to 3 throws instead of reading past the array.
    return float(std::array{_constants.slot1_product_cool_time, _constants.slot2_product_cool_time,
                            _constants.slot3_product_cool_time, _constants.slot4_product_cool_time}
                     .at(size_t(slotIdx)));
}

int FactoryProduction::GetOpenConditionLevel(int slotIdx) const {
    return std::array{0, _constants.slot2_open_condition_value, _constants.slot3_open_condition_value,
                      _constants.slot4_open_condition_value}
        .at(size_t(slotIdx));
}

BigInteger FactoryProduction::AtRate(const BigInteger& value, float rate) {
    // Multiplied before dividing, or the last digits would be lost: 333 at 1.5 is 49950 / 100 =
    // 499.
    return rate == 1 ? value : value * int64_t(std::ceil(rate * 100)) / 100;
}

/// Tells of each its index, the price of what it makes, and the seconds that this takes.
template <class Visit> void FactoryProduction::_ForOpenSlots(Visit visit) const {
    // A level below 0 marks a closed line; skipping it also keeps the divisor in the sale price
    // above zero.
    for (int slot = 0; slot < FactoryRules::factorySlots; slot++)
        if (int level = FactoryRules::GetFactorySlotLevel(_eventId, slot); level >= 0)
            visit(size_t(slot), GetSlotProductSalePrice(slot, level), GetProductCoolTime(slot));
}

BigInteger FactoryProduction::CalculateLuckyEventGetPrice() const {
    BigInteger total;
    _ForOpenSlots([&](size_t, const BigInteger& price, float seconds) {
        // 60 seconds at 7 a product round to 9 products, worth 225 at a price of 25.
        total += price * roundedCount(float(_constants.lucky_on_time) / seconds);
    });
    return total;
}

/// At first the lines work as in the fever that was on, if there was one, and then slowly for the rest of the time.
FactoryProduction::Absence FactoryProduction::CalculateTotalOfflineProductPrice(double passedTime, bool isVip) const {
    Absence absence;
    const auto passed = float(passedTime);
    float fever = 0;
    if (_record.offlineCheckFeverTimeOn) {
        fever = float(_constants.fever_on_time + (isVip ? _constants.fever_on_vip_add_time : 0));
        // A fever still running cannot have lasted longer than the absence.
        if (_record.offlineCheckFeverEventEndTime > Events::now()) fever = std::min(fever, passed);
    }
    absence.hadFever = fever > 0;
    // After a fever at least one second is left for the slow part.
    const float rest = absence.hadFever ? std::max(passed - fever, 1.f) : passed;

    _ForOpenSlots([&](size_t slot, const BigInteger& price, float seconds) {
        const float slowed = seconds * _constants.offline_debuff_rate;
        const double cheerEnd = _record.offlineCheerEventEndTimeList[slot];
        float cheered = 0;
        // A cheer counts only without a fever. One still running covers the whole rest, an ended
        // one at most its usual length.
        if (!absence.hadFever && _record.offlineCheerEventSlotIdxList[slot] == 1 && cheerEnd > 0)
            cheered = cheerEnd > Events::now() ? rest : std::min(float(_constants.cheer_on_time), rest);
        absence.hadCheer |= cheered > 0;
        // With price 10, 4 seconds slowed to 8, a fever of 40 and a rest of 80, this is 10 * (0 +
        // 10 + 10) = 200.
        absence.price += price * (roundedCount(cheered / slowed * (1 / _constants.cheer_on_rate)) +
                                  roundedCount((rest - cheered) / slowed) + roundedCount(fever / seconds));
    });
    // Applied once to the sum, so the lines do not each lose a fraction.
    absence.price = AtRate(absence.price, _constants.offline_total_reward_rate);
    return absence;
}
