#include "game/actors/activators/BaseSpotActivator.h"

#include "game/economy/LandmarkController.h"
#include "game/economy/TravelAreaController.h"
#include "game/travelers/TravelerController.h"

COMPONENT(BaseSpotActivator)

static std::optional<bool> isUnlocked(UnlockCondition condition, int id) {
    switch (condition) {
    case UnlockCondition::Area_Open: return TravelAreaController::Instance()->IsOpenedTravelArea(id);
    case UnlockCondition::Traveler: return TravelerController::Instance()->IsHaveTraveler(id);
    case UnlockCondition::LandMark_Open: return LandmarkController::Instance()->IsHaveLandmark(id);
    default: return std::nullopt;
    }
}

void BaseSpotActivator::onStart() {
    if (auto holds = isUnlocked(condition, conditionId))
        for (const auto& spot : targetSpots) spot->Switch(*holds != conditionRevert);
}
