/*
 * Keeps one record for each opened landmark; OpenLandMark has to come before a level or skill time
 * can be set, since those calls skip a landmark without a record.
 */
#pragma once

#include "game/Engine.h"
#include "game/state/records/WorldRecords.h"

/// The landmarks that the player owns.
class SavedLandmarks {
public:
    static constexpr const char* LANDMARK = "Landmark";

    DataObject::LocalLandmark Landmark;

    void SaveLandmarkData();
    void OpenLandMark(int link_landmark_id, int level);
    Found<DataObject::LocalLandmarkElement> GetLandMark(int link_landmark_id);
    void LevelUpLandMark(int link_landmark_id, int nLevel);
    void UseSkillLandMark(int link_landmark_id, double lastUserSkillTime);
};
