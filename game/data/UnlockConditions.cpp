/*
 * Answers from what the controllers hold at the moment of the call, and keeps nothing.
 */
#include "game/data/UnlockConditions.h"

#include "game/economy/BaseCampController.h"
#include "game/economy/TravelAreaController.h"

bool isMet(UnlockCondition condition, int value) {
    switch (condition) {
    case UnlockCondition::None: return true;
    case UnlockCondition::Area_Open: return TravelAreaController::Instance()->IsOpenedTravelArea(value);
    // Reaching the level is enough: 5 meets 5.
    case UnlockCondition::Enviroment_Level: return BaseCampController::Instance()->EnvLevel() >= value;
    default: return false;
    }
}
