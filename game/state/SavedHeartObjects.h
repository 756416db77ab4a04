/*
 * Holds the ids of opened heart objects; opening one changes the list and then queues it for
 * saving, while the queries only read.
 */
#pragma once

#include "game/state/records/WorldRecords.h"

/// What gives hearts in the world.
class SavedHeartObjects {
public:
    static constexpr const char* HAPPYPRODUCTOBJECT = "HappyProductObject";

    DataObject::LocalHappyProductObjectList HappyProductObject;

    void SaveHappyProductObject();
    bool IsOpenedHappyProductObject(int openDataId) const;
    void OpenHappyProductObject(int openDataId);
    int GetNextOpenHappyProductObjectId() const;
};
