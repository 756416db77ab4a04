/*
 * Declares the saved base camp record and the lookups and updates that work on its talents by
 * type.
 */
#pragma once

#include "game/Engine.h"
#include "game/state/records/WorldRecords.h"

/// The levels of the base camp and of its talents.
class SavedBaseCamp {
public:
    static constexpr const char* BASECAMP = "BaseCamp";

    DataObject::LocalBaseCampData BaseCamp;

    void SaveBaseCampData();
    void SaveBaseCampData(int tier, int envLevel);

    using Talent = DefsValue::E_BaseCampTalentType;
    Found<DataObject::LocalBaseCampTalentData> GetLocalTalentData(Talent talentType);
    // Adds the talent if it is missing and asks for a save; GetLocalTalentData() does neither.
    DataObject::LocalBaseCampTalentData& CreateLocalTalentData(Talent talentType);
    void SaveLocalTalentData(Talent talentType, int nLevel, int nBonusLevel);
};
