#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/framework/Singleton.h"

/// One talent of the base camp.
struct TalentElement {
    double _currentValue = 0; ///< what it gives at its level
};

/// The levels of the base camp and of its talents.
class BaseCampController : public Pebblestone::SingletonMB<BaseCampController> {
public:
    FIELDS(BaseCampController)

    int EnvLevel() const { return 1; }
    Found<TalentElement> GetTalentElement(DefsValue::E_BaseCampTalentType) const { return nullptr; }
};
