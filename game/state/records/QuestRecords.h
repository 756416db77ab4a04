/*
 * Plain records of how far the player has come in quests, achievements and tutorials, and of the
 * music tracks. They hold values and no logic. Records of one kind are gathered in a RecordList.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "engine/fields/RecordList.h"
#include "game/data/Enumerations.h"

// Quests, achievements, tutorials and music.

namespace DataObject {

struct LocalQuestData {
    int questId = 0;
    int count = 0;
    // Kept apart from count, so that a finished quest can be told from one whose reward was taken.
    bool isRewardComplete = false;

    FIELDS(LocalQuestData, questId, count, isRewardComplete)
};

struct LocalAchievementData {
    DefsQuest::E_QuestTermType questType{};
    int step = 0;
    int count = 0;
    bool isRewardComplete = false;

    FIELDS(LocalAchievementData, questType, step, count, isRewardComplete)
};

struct LocalAchievementDataList {
    // FIELDS uses this spelling too, so both have to change together.
    engine::RecordList<LocalAchievementData> Achivements;

    FIELDS(LocalAchievementDataList, Achivements)
};

struct LocalTutorialList {
    std::vector<int> ClearTutorials;

    FIELDS(LocalTutorialList, ClearTutorials)
};

/// What the player has of one music track.
struct LocalBgmData {
    int id = 0;
    bool open = false;    ///< owned
    bool can_buy = false; ///< for rubies

    FIELDS(LocalBgmData, id, open, can_buy)
};

// Differs from LocalBgmData only in the case of its letters: this is the whole collection, that a
// single track.
struct LocalBGMData {
    int currentId = 0; ///< the track that plays
    engine::RecordList<LocalBgmData> bgmList;

    FIELDS(LocalBGMData, currentId, bgmList)
};

struct LocalBeginnerQuestInfo {
    int state = 0; ///< 0: not started
    double startTime = 0;
    int type = 0;
    std::vector<std::string> questInfoList;

    FIELDS(LocalBeginnerQuestInfo, state, startTime, type, questInfoList)
};

} // namespace DataObject
