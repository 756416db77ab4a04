#pragma once

#include "game/state/records/QuestRecords.h"

/// The player's music.
class SavedMusic {
public:
    static constexpr const char* BGM = "BGM";

    DataObject::LocalBGMData Bgm;

    void SaveBGMData();
    DataObject::LocalBgmData& GetBgmData(int bgmId); ///< makes a closed one when there is none
    void OpenBGM(int bgmId);
    void BGMDataCheck(); ///< one for each track of the table
};
