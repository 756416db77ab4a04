/*
 * Fills and saves the player's account record and the record of bought money. New players get
 * their starting values here, a new day resets the daily choices, and server replies bring the
 * identity and the money. Most methods change User and then ask LocalUserInfo to save it; gold,
 * heart and token are first fetched from MoneyDataController where the counted amounts matter.
 * UserMoney has a save entry of its own, and some of its amounts are copied into User.
 */
#include "game/state/SavedAccount.h"

#include "engine/device/Device.h"
#include "engine/store/Store.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/IslandOwner.h"
#include "game/net/records/Account_Respone.h"
#include "game/net/records/UserMoneyData_Respone.h"
#include "game/platform/LogManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

#include <algorithm>
#include <array>
#include <fmt/format.h>

void SavedAccount::FirstUserSetting() {
    User.first_login = 1;
    StampDevice();
    // Goes back to the value a fresh User record has.
    User.oscode = DataObject::User().oscode;

    User.gold = "100";
    User.heart = User.token = User.inappCash = User.freeCash = User.ticket = "0";
    _CheckUserDataValidity(); // money that was bought before stays, whatever became of the rest of the save
    // Copied after the check above, which fills empty amounts, so User never takes over an empty
    // text here.
    User.inappDia = UserMoney.inappDia;
    User.freeDia = UserMoney.freeDia;
    User.rainbowCoin = UserMoney.rainbowCoin;
    User.shop_ad_stamp_group_id = User.shop_ad_stamp_step = "1";
    User.savedAdPointStr = "0";
    User.openBoxPointInfo = "0_0";
    User.eventStoryBookOpenList.clear();
    User.offlineReward = 0;

    const GameTimer& timer = GameTimer::Instance();
    User.firstLoginTime = timer.CurrentTime();
    double now = timer.IsSyncTimeServer() ? timer.CurrentTime() : 0; // never, rather than a time that is wrong
    for (double* time : {&User.lastUpdate, &User.lastGiftGold, &User.offlineTreasureTime, &User.lastAttendanceTime,
                         &User.boostingEndTime, &User.boostingEndTime_Token, &User.photoMissionCooltime})
        *time = now;
}

/// Tells the makers when a player is back one, two, seven and thirty days after the first one.
static void checkRetention(DataObject::User& user) {
    // Both times are starts of a day, so the quotient can match a whole number exactly. First
    // login on Monday at 15:00 and a return on Wednesday give 2, logged as "d2"; a return after
    // three days logs nothing.
    const double days = (user.lastAttendanceTime - GameTimer::startOfDay(user.firstLoginTime)) / GameTimer::ONE_DAY;
    if (user.firstLoginTime == 0 || !std::ranges::count(std::array{1, 2, 7, 30}, days)) return;
    user.checkRetention = int(days);
    LogManager::SimpleEvent(fmt::format("d{}", user.checkRetention));
}

void SavedAccount::BeginDay() {
    const GameTimer& timer = GameTimer::Instance();
    if (timer.IsCompareToday(User.lastAttendanceTime)) return;
    // Must be set before checkRetention(), which counts the days up to this value. It also makes
    // further calls on the same day return early.
    User.lastAttendanceTime = timer.StartCurrentDayTime();
    User.isBannerOneDayCheckToggleOn = User.isInviteSocialPopup = false;
    User.oneDayPopupList.clear();
    checkRetention(User);
    SaveLocalUserData();
}

void SavedAccount::StampDevice() {
    User.uuid = device().id();
    User.deviceModel = device().model();
    User.deviceName = device().name();
}

static constexpr const char* needsServerCopy = "needsServerCopy";

bool SavedAccount::NeedsServerCopy() const { return store().flag(needsServerCopy); }
void SavedAccount::AskForServerCopy() { store().set(needsServerCopy, true); }

void SavedAccount::SetAccountData(const WAS::Object::Account_Respone& account_data, int server_state,
                                  const std::string& reg_date) {
    // Passes on both ids of the account before the rest of the reply is stored in User.
    IslandOwner::learn(account_data.guid, account_data.platformuserid);
    User.user_idx = account_data.user_idx;
    User.server_state = server_state;
    User.reg_date = reg_date;
    store().remove(needsServerCopy); // the same reply has brought it, unless there is none
    SaveLocalUserData();
}

static bool isPlayed() {
    auto game = GamePlayManager::Instance();
    return game && game->IsGamePlay();
}

void SavedAccount::takeAmounts() {
    auto money = MoneyDataController::Instance();
    // Without a controller the amounts in User stay as they were last saved.
    if (!money) return;
    User.gold = money->GetTotalLocalGold().toText();
    User.heart = money->GetTotalLocalHeart().toText();
    User.token = money->GetToken().toText();
}

void SavedAccount::SaveLocalUserData() {
    // Outside of play the amounts in User are left alone, so values just set there, such as those
    // of FirstUserSetting(), are not overwritten.
    if (isPlayed()) takeAmounts();
    LocalUserInfo::Instance()->AddSaveList(USER, false);
}
void SavedAccount::SaveLocalMoneyData() {
    // Takes the counted amounts even when the game is not being played, unlike
    // SaveLocalUserData().
    takeAmounts();
    LocalUserInfo::Instance()->AddSaveList(USER, false);
}
void SavedAccount::SaveUserMoneyData() { LocalUserInfo::Instance()->AddSaveList(USER_MONEY, false); }

void SavedAccount::SaveLocalData(bool immediately, float adTime) {
    const GameTimer& timer = GameTimer::Instance();
    if (isPlayed()) {
        takeAmounts();
        // Moves on only with a time synchronised with the server; otherwise the earlier moment
        // stays. An `adTime` of 30 puts it 30 seconds ahead.
        if (timer.IsSyncTimeServer()) User.lastUpdate = timer.CurrentTime() + double(adTime);
    }
    LocalUserInfo::Instance()->AddSaveList(USER, immediately);
}

void SavedAccount::SaveOfflineReward(int offlineReward) {
    User.offlineReward = offlineReward;
    SaveLocalUserData();
}

void SavedAccount::SetUserMoenyServerData(const std::optional<WAS::Object::UserMoneyData_Respone>& moneyData) {
    // Negative amounts become "0": -5 is stored as "0", 12 as "12".
    auto amount = [](int value) { return std::to_string(std::max(value, 0)); };
    // Emptied first, so that without server data the check below finds each amount missing and
    // fills in "0", "0" and "1".
    UserMoney = {};
    if (moneyData)
        UserMoney = {.inappDia = amount(moneyData->inapp_dia),
                     .freeDia = amount(moneyData->free_dia),
                     .rainbowCoin = amount(moneyData->rainbow_coin)};
    _CheckUserDataValidity();
    SaveUserMoneyData();
}

/// The copies in User follow where an amount was missing.
void SavedAccount::_CheckUserDataValidity() {
    struct Amount {
        // References into UserMoney and User, so the assignment in the loop changes the records
        // themselves.
        std::string &own, &copy;
        const char* atFirst;
    };
    for (auto& [own, copy, atFirst] :
         {Amount{UserMoney.inappDia, User.inappDia, "0"}, Amount{UserMoney.freeDia, User.freeDia, "0"},
          Amount{UserMoney.rainbowCoin, User.rainbowCoin, "1"}}) {
        // An amount that is present is kept, and its copy in User is not touched.
        if (!own.empty()) continue;
        own = copy = atFirst;
        SaveUserMoneyData();
        LocalUserInfo::Instance()->AddSaveList(USER, false);
    }
}

void SavedAccount::CheckMarketView() const {
    if (!User.isReview) UIManager::Instance().Show(E_UIType::ReviewPopupUI);
}
