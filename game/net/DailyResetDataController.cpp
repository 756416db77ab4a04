/*
 * Keeps, for each feature, the number of the day on which it last began, and reports this to the
 * server. Begin writes today's number into the ledger, saves it and marks the controller as
 * unsent; onLateFrame then sends one request for however many have begun, once there is a network.
 * IsDue reads the same ledger for callers and for that request.
 */
#include "game/net/DailyResetDataController.h"

#include "game/framework/time/GameTimer.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/DailyResetDataRequest.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/DailyRecords.h"

COMPONENT(DailyResetDataController)

using DataObject::DailyResetData;

/// Those that the server knows, in the order of their types.
static constexpr bool DailyResetData::*flags[] = {
    &DailyResetData::CheckShop,         &DailyResetData::LimitedMainEvent,  &DailyResetData::GachaBox,
    &DailyResetData::DailyRequestQuest, &DailyResetData::MiniGamePlayLimit, &DailyResetData::DreamPictureAdLimit,
    &DailyResetData::CheckOneDayPackage};

static int today() { return int(GameTimer::Instance().StartCurrentDayTime() / GameTimer::ONE_DAY); }
static std::vector<int>& begunDays() { return LocalUserInfo::Instance()->Ledger.days; }

bool DailyResetDataController::IsDue(DailyResetDataType type) {
    const std::vector<int>& days = begunDays();
    return GameTimer::Instance().IsSyncTimeServer() && (size_t(type) >= days.size() || days[size_t(type)] != today());
}

bool DailyResetDataController::Begin(DailyResetDataType type) {
    if (!IsDue(type)) return false;
    std::vector<int>& days = begunDays();
    // New entries are 0: with 2 entries, type 5 makes 6 of them, and types 2 to 4 still count as
    // due.
    days.resize(std::max(days.size(), size_t(type) + 1));
    days[size_t(type)] = today();
    LocalUserInfo::Instance()->SaveLedger();
    if (auto resets = Instance()) resets->_isUnsent = true;
    return true;
}

void DailyResetDataController::onLateFrame() {
    if (!_isUnsent || !WASServerClient::Instance().IsConnectNetwork()) return;
    _isUnsent = false;
    DailyResetData resets;
    // The index is both the place in flags and the value of the type, so the two orders must
    // agree. PuzzleBox, 7, has no flag and stays in the ledger.
    for (size_t i = 0; i < std::size(flags); i++) resets.*flags[i] = IsDue(DailyResetDataType(i));
    WAS::Object::DailyResetDataRequest request;
    request.ddata = toJson(resets);
    fetch(WAS::ServerAPI::DAILY_RESET_DATA_UPDATE, request, Refusal::Untold);
}
