#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/ui/effects/WorldEffectSlot.h"

/// An amount of money that rises over whatever has earned it in the world.
class MoneyAcquireSlot : public WorldEffectSlot {
public:
    FIELDS(MoneyAcquireSlot, _icon, _value)

    void Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 position, Color color);

private:
    Ref<Image> _icon;
    Ref<Text> _value;
};
