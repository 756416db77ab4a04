#pragma once

#include "game/actors/spots/BaseSpot.h"

/// Objects that are there only while a tutorial is not cleared, as it was at the start.
class TutorialObjActivator : public Component {
    FIELDS(TutorialObjActivator, tutorialConditionId, targetObjs)
    int tutorialConditionId = 0;
    std::vector<Ref<Object>> targetObjs;

protected:
    void onStart() override;
};

/// The same for spots.
class TutorialSpotActivator : public Component {
    FIELDS(TutorialSpotActivator, tutorialConditionId, targetSpots)
    int tutorialConditionId = 0;
    std::vector<Ref<BaseSpot>> targetSpots;

protected:
    void onStart() override;
};
