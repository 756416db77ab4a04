#pragma once

#include "game/state/records/UserRecords.h"

#include <optional>

namespace WAS::Object {
struct Account_Respone;
struct UserMoneyData_Respone;
} // namespace WAS::Object

/// Who the player is, and what is in the purse.
class SavedAccount {
public:
    static constexpr const char* USER = "User";
    static constexpr const char* USER_MONEY = "UserMoney";

    DataObject::User User;
    DataObject::UserMoney UserMoney;

    bool IsFirstLoginUser() const { return User.first_login == 0; }
    /// Gives a new player what everybody starts with.
    void FirstUserSetting();
    /// Forgets what was chosen for one day, when another has begun.
    void BeginDay();
    void StampDevice(); ///< the save is played on this one now
    void SetAccountData(const WAS::Object::Account_Respone& account_data, int server_state,
                        const std::string& reg_date);
    /// Part of the save was damaged: the next login must bring it back from the server.
    bool NeedsServerCopy() const;
    static void AskForServerCopy();
    /// Asks for a review in the shop of the device, unless the player has written one.
    void CheckMarketView() const;

    /// While the game is played, the amounts that MoneyDataController has counted go along.
    void SaveLocalUserData();
    void SaveLocalMoneyData();
    void SaveUserMoneyData();
    /// The player may leave now: time away counts from here, or from `adTime` seconds later.
    void SaveLocalData(bool immediately, float adTime);
    void SaveOfflineReward(int offlineReward);

    /// What the server knows of the money counts; without it the player starts anew.
    void SetUserMoenyServerData(const std::optional<WAS::Object::UserMoneyData_Respone>& moneyData);
    void _CheckUserDataValidity();

private:
    void takeAmounts();
};
