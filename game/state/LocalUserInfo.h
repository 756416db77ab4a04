#pragma once

#include "game/framework/Singleton.h"
#include "game/state/PersonalEvents.h"
#include "game/state/SaveBuckets.h"
#include "game/state/SavedAccount.h"
#include "game/state/SavedAdPoints.h"
#include "game/state/SavedAttendance.h"
#include "game/state/SavedBaseCamp.h"
#include "game/state/SavedBeginnerQuest.h"
#include "game/state/SavedChoices.h"
#include "game/state/SavedCrafts.h"
#include "game/state/SavedDailyRequests.h"
#include "game/state/SavedDreamPictures.h"
#include "game/state/SavedExplorations.h"
#include "game/state/SavedHealingPoints.h"
#include "game/state/SavedHeartObjects.h"
#include "game/state/SavedInventory.h"
#include "game/state/SavedLandmarks.h"
#include "game/state/SavedLedger.h"
#include "game/state/SavedLoans.h"
#include "game/state/SavedMiniGames.h"
#include "game/state/SavedMusic.h"
#include "game/state/SavedNewMarks.h"
#include "game/state/SavedQuests.h"
#include "game/state/SavedRandomBoxes.h"
#include "game/state/SavedShop.h"
#include "game/state/SavedTokenEvents.h"
#include "game/state/SavedTravelAreas.h"
#include "game/state/SavedTravelers.h"
#include "game/state/SavedTutorials.h"
#include "game/state/ServerEvents.h"
#include "game/state/ShopSales.h"

namespace DataObject {
struct CloudDataHelper;
}

/// The player's whole state. Every subject is a class of its own, which has its records and the rules on them; here
/// they are loaded, saved on the device, and exchanged with the server.
class LocalUserInfo : public Pebblestone::SingletonMB<LocalUserInfo>,
                      public SavedAccount,
                      public SavedChoices,
                      public SavedLedger,
                      public SavedAdPoints,
                      public SavedBaseCamp,
                      public SavedTravelAreas,
                      public SavedHeartObjects,
                      public SavedLandmarks,
                      public SavedTravelers,
                      public SavedLoans,
                      public SavedQuests,
                      public SavedTutorials,
                      public SavedBeginnerQuest,
                      public SavedDailyRequests,
                      public SavedAttendance,
                      public SavedInventory,
                      public SavedNewMarks,
                      public SavedCrafts,
                      public SavedShop,
                      public SavedRandomBoxes,
                      public ShopSales,
                      public SavedMusic,
                      public SavedHealingPoints,
                      public SavedMiniGames,
                      public SavedDreamPictures,
                      public SavedTokenEvents,
                      public SavedExplorations,
                      public ServerEvents,
                      public PersonalEvents {
public:
    FIELDS(LocalUserInfo)
    LocalUserInfo();

    // On this device

    /// New records take the place of all others.
    bool LoadUserInfoInit();
    /// The bucket is written at the end of the frame; with `immediatelySave` the server gets a copy then, too.
    void AddSaveList(std::string_view dataType, bool immediatelySave);
    void SaveAllData();
    void DeleteData(std::string_view Type);
    /// What was noted while the clock was ahead comes back with it. Or the player would wait until that day.
    void FollowClock();
    /// Whether it had to, at this start or not long before. Nobody can tell yet which of both times is wrong.
    bool HasClockGoneBack() const { return hasClockGoneBack_; }
    /// Until the next load nothing more is saved, and the game goes on with what it has.
    void DeleteAll();
    /// The island leaves the device, with its decorations. Another one may begin.
    void BeginAnew();
    /// The device is for another account now. This island waits for its owner, as it may have more than the server;
    /// that of the other account is taken up again. False when the device has none of it. A device that was nobody's,
    /// `from` being "", stays as it is then.
    bool ChangeOwner(const std::string& from, const std::string& to);
    /// Forgets the player. Until the next load there is nobody but the device, and nothing is saved.
    void LocalDataReset();

    // On the server, which gets a copy now and then

    static constexpr double SEVER_SAVE_DEALY = 300; ///< seconds between two copies
    void DoImmediatelyUpdateUserData();             ///< at the end of this frame

    /// Without anything that would let others in to the account: whoever visits the player gets the copy, too.
    DataObject::CloudDataHelper GetCloudData() const;
    std::string GetLocalStringData() const;
    /// Takes the place of the save, not of the account. Never while the world is there: it holds on to the old records.
    void SetCloudData(const DataObject::CloudDataHelper& cloudData);
    void SetLocalStringData(const DataObject::CloudDataHelper& cloudData) { SetCloudData(cloudData); }
    void SetLocalStringData(const std::string& strData); ///< a text that holds no save changes nothing
    /// The save of another player who is visited.
    static std::optional<DataObject::CloudDataHelper> ConvertLocalStringData(const std::string& strData);

    // For the saved games of the device's maker
    std::string GetLocalByteData() const { return GetLocalStringData(); }
    void SetLocalByteData(const std::string& bytes) { SetLocalStringData(bytes); }

private:
    void onCreate() override;
    void onDestroy() override;
    void endFrame();

    /// How a record goes into the server's copy, and comes back.
    struct CloudPart {
        std::string_view bucket;
        std::function<void(DataObject::CloudDataHelper&)> give;
        std::function<void(const DataObject::CloudDataHelper&)> take;
    };

    SaveBuckets buckets_;
    std::vector<CloudPart> cloudParts_;
    bool hasClockGoneBack_ = false;
    std::optional<double> _saveTimer; ///< when the server got the last copy
};
