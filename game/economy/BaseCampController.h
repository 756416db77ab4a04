#pragma once

#include "engine/fields/Found.h"
#include "game/data/Enumerations.h"
#include "game/framework/loop/GameController.h"

/// One talent of the base camp.
struct TalentElement {
    double _currentValue = 0; ///< what it gives at its level
};

/// The levels of the base camp and of its talents.
class BaseCampController : public GameController<BaseCampController> {
public:
    FIELDS(BaseCampController)

    int EnvLevel() const { return 1; }                                                               // unbuilt
    Found<TalentElement> GetTalentElement(DefsValue::E_BaseCampTalentType) const { return nullptr; } // unbuilt
};
