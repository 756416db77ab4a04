#pragma once

#include "engine/store/Store.h"
#include "game/framework/Singleton.h"
#include "game/state/records/DailyRecords.h"
#include "game/state/records/QuestRecords.h"
#include "game/state/records/UserRecords.h"
#include "game/state/records/WorldRecords.h"

/// The player's whole saved state.
class LocalUserInfo : public Pebblestone::SingletonMB<LocalUserInfo> {
public:
    FIELDS(LocalUserInfo)

    DataObject::User User;
    DataObject::UserMoney UserMoney;
    DataObject::LocalBaseCampData BaseCamp;
    DataObject::LocalAttendance Attendance;
    DataObject::LocalBeginnerQuestInfo BeginnerQuestInfo;
    bool IsNewDayAttendance = false; ///< not seen by the attendance rewards yet

    bool LoadUserInfoInit() { return true; }
    void DeleteAll() {}
    void LocalDataReset() {}
    bool IsFirstLoginUser() const { return User.first_login == 0; }
    void FirstUserSetting() {}
    void SaveLocalUserData() {}
    void SaveLocalData(bool, float) {}
    void DoImmediatelyUpdateUserData() {}

    /// The player has agreed to the terms.
    bool isTerms() const { return store().flag("term_agree"); }
    void setTerms(bool agreed) { store().set("term_agree", agreed); }
    bool isPushNoti() const { return store().flag("push_noti", true); }
    void setPushNoti(bool wanted) { store().set("push_noti", wanted); }

    void SaveUserMoneyData() {}
    /// Copies gold, hearts and tokens into the record.
    void SaveLocalMoneyData() {}
    void SetCumulativeHealingPoint(int) {}

    void SaveTravelerData(bool) {}
    bool IsCanPackageBuy(int, int) const { return false; }
    bool IsClearedTutorial(int) const { return false; }
    void ClearTutorial(int) {}
    bool IsHaveTraveler(int) const { return false; }
    bool IsTempInvitedTraveler(int, int) const { return false; }
    bool IsAnyPersonalEventPlay() const { return false; }
    bool IsAnyPlayedPersonalEventInfo() const { return false; }

    DataObject::LocalBGMData Bgm;
    DataObject::LocalBgmData& GetBgmData(int bgmId); ///< makes a closed one when there is none
    void OpenBGM(int bgmId);
    void BGMDataCheck(); ///< one for each track of the table
    void SaveBGMData() {}
};
