#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "engine/math/Vector.h"
#include "game/data/Enumerations.h"

ENUM(DecoMakingSlotState, NotOpen, Ready, InProduction, Complete)

namespace DataObject {

/// A place, kept to four decimals.
struct LocalCoordVector3 {
    float x = 0;
    float y = 0;
    float z = 0;

    void SetValue(float newX, float newY, float newZ);
    engine::Vec3 GetPosition();

    FIELDS(LocalCoordVector3, x, y, z)
};

/// A place in hundredths, as earlier versions kept it.
struct LocalCoordVector3Int {
    int x = 0;
    int y = 0;
    int z = 0;

    void SetValue(float newX, float newY, float newZ);
    engine::Vec3 GetPosition() const;

    FIELDS(LocalCoordVector3Int, x, y, z)
};

/// A decoration that the player owns.
struct LocalDecoObjectData {
    int idx = 0;          ///< of this one; no other has it
    int id = 0;           ///< of its kind
    bool isBuild = false; ///< stands on the island
    int areaId = 0;
    bool isInt = true; ///< travelers may use it
    LocalCoordVector3 pos;
    float rot = 0;

    FIELDS(LocalDecoObjectData, idx, id, isBuild, areaId, isInt, pos, rot)
};

struct LocalDecoObjectBuildInfo {
    LocalCoordVector3Int pos;
    float rot = 0;

    FIELDS(LocalDecoObjectBuildInfo, pos, rot)
};

/// A decoration as earlier versions kept it.
struct LocalDecoObjectNewData {
    int idx = 0;
    int id = 0;
    bool isBuild = false;
    bool isInt = true;
    LocalDecoObjectBuildInfo buildInfo;

    FIELDS(LocalDecoObjectNewData, idx, id, isBuild, isInt, buildInfo)
};

struct LocalDecoQuestList {
    int curId = 0;
    int cnt = 0;
    bool reward = false;
    bool allReward = false;

    FIELDS(LocalDecoQuestList, curId, cnt, reward, allReward)
};

struct LocalDecoObjectInventory {
    int lastIdx = 0; ///< the next decoration gets it
    int level = 0;
    int theme = 1;
    bool isOpenAnim = false;
    int extend = 0; ///< how often the player bought more room
    engine::RecordList<LocalDecoObjectData> listObject;
    std::vector<LocalDecoObjectNewData> listNewObject;
    std::vector<int> listTheme;  ///< owned
    std::vector<int> savePreset; ///< 1 for each preset that the server keeps
    LocalDecoQuestList Quest;

    FIELDS(LocalDecoObjectInventory, lastIdx, level, theme, isOpenAnim, extend, listObject, listNewObject, listTheme,
           savePreset, Quest)
};

struct LocalDecoMakingInfoItem {
    int recipeId = -1;
    DecoMakingSlotState currentState{};
    double startTime = 0;

    FIELDS(LocalDecoMakingInfoItem, recipeId, currentState, startTime)
};

struct LocalDecoMakingInfoList {
    int makingTotalCount = 0;
    engine::RecordList<LocalDecoMakingInfoItem> infoList;

    FIELDS(LocalDecoMakingInfoList, makingTotalCount, infoList)
};

struct LocalDecoInviteTravelerInfo {
    int travelerId = 0;

    FIELDS(LocalDecoInviteTravelerInfo, travelerId)
};

struct LocalDecoInviteTravelerInfoList {
    std::deque<bool> inviteSlot; ///< which are open
    engine::RecordList<LocalDecoInviteTravelerInfo> Travelers;

    FIELDS(LocalDecoInviteTravelerInfoList, inviteSlot, Travelers)
};

/// An arrangement of the island. The lists go together, an entry for each decoration.
struct LocalDecoPresetData {
    std::string name;
    int preset_idx = 0; ///< by which the server knows it; 0: empty
    int theme = 0;
    bool isOpen = false;
    std::vector<int> decos;
    std::vector<int> areaIds;
    std::vector<LocalCoordVector3> pos;
    std::vector<int> rot;
    std::vector<int> interac;

    bool IsEmpty() const { return preset_idx == 0; }
    void Reset();
    void AddInfo(int idx, int areaId, engine::Vec3 position, int rotation, bool isInteractive);

    FIELDS(LocalDecoPresetData, name, preset_idx, theme, isOpen, decos, areaIds, pos, rot, interac)
};

struct LocalDecoPresetList {
    engine::RecordList<LocalDecoPresetData> slots;

    FIELDS(LocalDecoPresetList, slots)
};

} // namespace DataObject
