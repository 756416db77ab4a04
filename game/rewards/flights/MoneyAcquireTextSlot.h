#pragma once

#include "engine/math/BigInteger.h"
#include "engine/template/Template.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/ui/effects/EffectSlot.h"

/// An amount of money that pops up on the screen where it was won.
class MoneyAcquireTextSlot : public EffectSlot {
public:
    FIELDS(MoneyAcquireTextSlot, _icon, _text, moneyGetSounds)

    /// `param` is the id of an event material.
    void Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 pixel, int param = 0);

private:
    Ref<Image> _icon;
    Ref<Text> _text;
    std::vector<Asset<Template>> moneyGetSounds;
};
