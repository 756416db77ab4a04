#pragma once

#include "game/framework/Singleton.h"
#include "game/state/records/QuestRecords.h"

/// The player's whole saved state.
class LocalUserInfo : public Pebblestone::SingletonMB<LocalUserInfo> {
public:
    FIELDS(LocalUserInfo)

    bool isPushNoti() const { return true; }
    void SaveTravelerData(bool) {}
    bool IsClearedTutorial(int) const { return false; }
    bool IsTempInvitedTraveler(int, int) const { return false; }
    bool IsAnyPersonalEventPlay() const { return false; }

    DataObject::LocalBGMData Bgm;
    DataObject::LocalBgmData& GetBgmData(int bgmId); ///< makes a closed one when there is none
    void OpenBGM(int bgmId);
    void BGMDataCheck(); ///< one for each track of the table
    void SaveBGMData() {}
};
