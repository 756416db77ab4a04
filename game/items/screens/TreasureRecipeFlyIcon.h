#pragma once

#include "engine/math/BigInteger.h"
#include "game/items/screens/TreasureFlyIcon.h"

class DecoGradeUI;

/// A TreasureFlyIcon for a recipe, with the gold that a known one brings.
class TreasureRecipeFlyIcon : public TreasureFlyIcon {
public:
    FIELDS(TreasureRecipeFlyIcon, goldObj, goldText, decoGradeUI)

    void StartAni(Vec3 startPos, const DefsFunc::IconAndName& found, int grade, const BigInteger& goldValue,
                  bool isNew);

private:
    Ref<Object> goldObj;
    Ref<Text> goldText;
    Ref<DecoGradeUI> decoGradeUI;
};
