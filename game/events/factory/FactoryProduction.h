#pragma once

#include "engine/math/BigInteger.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"

namespace DataObject {
struct EventTypeFactoryData;
}

/// What the lines of a running factory make, and what that is worth. It changes nothing.
///
/// Rates are whole percents, rounded up in single precision: 2 + 0.1 pays 210, never 211.
class FactoryProduction {
public:
    explicit FactoryProduction(int eventId);

    /// What one product sells for that a line makes at that level.
    BigInteger GetSlotProductSalePrice(int slotIdx, int level) const;
    int GetSlotStep(int level) const; ///< how rich the line and its products look
    float GetProductCoolTime(int slotIdx) const;
    int GetOpenConditionLevel(int slotIdx) const; ///< that the line before it must have; 0 for the first

    /// What all open lines make in the time that a lucky bag stands for.
    BigInteger CalculateLuckyEventGetPrice() const;

    struct Absence {
        BigInteger price;
        bool hadFever = false, hadCheer = false;
    };
    Absence CalculateTotalOfflineProductPrice(double passedTime, bool isVip) const;

    static BigInteger AtRate(const BigInteger& value, float rate);

private:
    template <class Visit> void _ForOpenSlots(Visit visit) const;

    int _eventId;
    const CSVData::EventFactoryConstantData& _constants;
    const DataObject::EventTypeFactoryData& _record;
};
