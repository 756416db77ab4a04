#include "game/net/DailyResetDataController.h"

#include "game/framework/MessageSender.h"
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

void DailyResetDataController::GetDailyResetData() {
    auto received = [this, begun = _begunDays](const Json& reply) {
        if (begun != _begunDays) return GetDailyResetData(); // or what has begun meanwhile would begin twice
        _Take(fromJson<DailyResetData>(reply["daily_reset"]["ddata"]));
    };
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

void DailyResetDataController::_Take(const DailyResetData& resets) {
    dailyResetData = resets;
    if (auto games = MiniGameController::Instance()) games->Init();
    if (!resets.CheckOneDayPackage) return;
    LocalUserInfo::Instance()->User.isBuyOneDayPackage = false;
    MessageSender::Instance().ShopNotificationUpdate();
}

void DailyResetDataController::ChangeDailyResetData(DailyResetDataType type) {
    _begunDays++;
    if (!dailyResetData) dailyResetData.emplace();
    if (size_t(type) < std::size(flags)) (*dailyResetData).*flags[size_t(type)] = false;
    WASServerClient::Instance().IsConnectNetworkCheckPing({this, &DailyResetDataController::_Upload});
}

void DailyResetDataController::_Upload() {
    WAS::Object::DailyResetDataRequest request;
    request.ddata = toJson(*dailyResetData);
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::DAILY_RESET_DATA_UPDATE, request, {});
}
