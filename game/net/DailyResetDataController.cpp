#include "game/net/DailyResetDataController.h"

#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/minigames/MiniGameController.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/DailyResetDataRequest.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(DailyResetDataController)

using DataObject::DailyResetData;

static constexpr bool DailyResetData::*flags[] = {
    &DailyResetData::CheckShop,         &DailyResetData::LimitedMainEvent,  &DailyResetData::GachaBox,
    &DailyResetData::DailyRequestQuest, &DailyResetData::MiniGamePlayLimit, &DailyResetData::DreamPictureAdLimit,
    &DailyResetData::CheckOneDayPackage};

bool DailyResetDataController::IsDue(DailyResetDataType type) const {
    return dailyResetData && size_t(type) < std::size(flags) && (*dailyResetData).*flags[size_t(type)];
}

static int today() { return int(GameTimer::Instance().StartCurrentDayTime() / GameTimer::ONE_DAY); }

/// On which each feature has last begun.
static std::vector<int>& begunDays() {
    std::vector<int>& days = LocalUserInfo::Instance()->Ledger.days;
    days.resize(std::size(flags));
    return days;
}

void DailyResetDataController::GetDailyResetData() {
    auto received = [this](const Json& reply) { _Take(fromJson<DailyResetData>(reply["daily_reset"]["ddata"])); };
    auto failed = [this](const Json*) {
        _Take({});
        return false;
    };
    auto ask = [this, received, failed] {
        WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::DAILY_RESET_DATA_GET, WAS::Object::BaseRequest(),
                                                  {this, received}, {this, failed});
    };
    WASServerClient::Instance().IsConnectNetworkCheckPing({this, ask});
}

/// The island knows best what has begun on it. The server may have heard of it from a copy that was given up, or not at
/// all.
void DailyResetDataController::_Take(DailyResetData resets) {
    const bool isKnown = !LocalUserInfo::Instance()->Ledger.days.empty(); // earlier versions did not count
    std::vector<int>& days = begunDays();
    for (size_t i = 0; i < std::size(flags); i++) {
        bool& isDue = resets.*flags[i];
        if (isKnown)
            isDue = days[i] != today();
        else if (!isDue)
            days[i] = today();
    }
    dailyResetData = resets;
    if (auto games = MiniGameController::Instance()) games->Init();
    if (!resets.CheckOneDayPackage) return;
    LocalUserInfo::Instance()->User.isBuyOneDayPackage = false;
    MessageSender::Instance().ShopNotificationUpdate();
}

void DailyResetDataController::ChangeDailyResetData(DailyResetDataType type) {
    if (!dailyResetData) dailyResetData.emplace();
    if (size_t(type) < std::size(flags)) {
        (*dailyResetData).*flags[size_t(type)] = false;
        begunDays()[size_t(type)] = today();
        LocalUserInfo::Instance()->SaveLedger();
    }
    WASServerClient::Instance().IsConnectNetworkCheckPing({this, &DailyResetDataController::_Upload});
}

void DailyResetDataController::_Upload() {
    WAS::Object::DailyResetDataRequest request;
    request.ddata = toJson(*dailyResetData);
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::DAILY_RESET_DATA_UPDATE, request, {});
}
