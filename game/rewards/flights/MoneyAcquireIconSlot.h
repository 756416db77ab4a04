#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"
#include "game/rewards/flights/AcquireIconSlot.h"

/// A share of some money, on its way to the counter, which counts it when it arrives.
class MoneyAcquireIconSlot : public AcquireIconSlot {
public:
    FIELDS(MoneyAcquireIconSlot)

    /// `param` is the id of an event material.
    void Init(DefsValue::E_MoneyType moneyType, Vec3 start, Vec3 end, const BigInteger& value, int index, int param);

private:
    void _OnArrive() override;

    DefsValue::E_MoneyType _moneyType{};
    BigInteger _value;
    int _param = 0;
};
