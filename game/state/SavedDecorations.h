#pragma once

#include "game/Engine.h"
#include "game/state/records/DecoRecords.h"

/// The decorations that the player owns, where they stand, and the theme of the island.
class SavedDecorations {
public:
    static constexpr const char* DECO_OBJECT = "DecoObject";

    DataObject::LocalDecoObjectInventory DecoObjectInventory;

    void SaveDecoObjectData();
    DataObject::LocalDecoObjectData& AddDecoObjectInventory(int id);
    /// Takes so many of the kind away, the newest first. What stands on the island stays.
    void RemoveDecoObjectInventory(int rId, int count);
    void AddDecoExtend(int count);
    Found<DataObject::LocalDecoObjectData> GetDecoObjectData(int idx);
    void UpdateDecoObjectInfo(int idx, int areaId, Vec3 pos, float rot, bool bBuild, bool bInt);
    int GetBuildDecoObjectCount() const;

    void GetTheme(int id); ///< the player owns it from now on
    void ChangeTheme(int id);

    void SaveDecoQuestData(int id, int count, bool reward);
    void SaveDecoQuestAllCompleteReward(bool bReward);

    /// Takes over what earlier versions kept in other ways.
    void CheckDecoObjects();
};
