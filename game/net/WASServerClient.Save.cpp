#include "game/net/WASServerClient.h"

#include "engine/store/StoreFile.h"
#include "game/data/rules/Versions.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/IslandOwner.h"
#include "game/net/ServerAPI.h"
#include "game/net/ServerPopups.h"
#include "game/net/records/UserGetInfo.h"
#include "game/net/records/UserMoneyData_Respone.h"
#include "game/net/records/UserUpdate.h"
#include "game/platform/PlatformManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/Orders.h"
#include "game/state/SavedParts.h"
#include "game/state/records/CloudRecords.h"
#include "game/state/records/ItemRecords.h"

// The player's save on its way to the server and back.

/// Two accounts with the makers of the device can't share a save.
static void refuseOtherAccount() {
    if (auto items = InventoryController::Instance())
        items->SendGetItemLog(
            E_GetItemRoute(9999), {.RewardCount = 1, .RewardId = 1},
            {{.priceIdStr = IslandOwner::account(), .priceCountStr = PlatformManager::Instance().ID()}}, "0");
    TellFromServer("local_change_social_id_title", "local_change_social_id_desc", StartOver);
}

static void stampTime(DataObject::User& user) {
    auto game = GamePlayManager::Instance();
    const GameTimer& timer = GameTimer::Instance();
    if (game && game->IsGamePlay() && !game->IsGamePause() && timer.IsSyncTimeServer())
        user.lastUpdate = timer.CurrentTime();
}

static int toInt(const std::string& digits) { return BigInteger::parse(digits).value_or(0).toInt(); }

Routine WASServerClient::UpdateUserInfo(Callback<void(bool)> onCallback) {
    Ref<LocalUserInfo> player = LocalUserInfo::Instance();
    // Of the save of a newer version, this one would send only what it knows.
    if (!IsConnectNetwork() || DefsFunc::VersionCheck(player->User.version)) co_return onCallback(false);
    stampTime(player->User);
    if (IslandOwner::belongsToAnother()) co_return refuseOtherAccount();
    player->StampDevice();
    player->NameCopy();
    player->SaveAllData();
    Answer<bool> isNoted; // or after a kill the device would take its own copy for that of another
    afterSaving().add([note = isNoted.giverAtOnce()] { note(true); });
    co_await isNoted;

    const std::string copy = player->NameCopy(); // another's, if this one was given up meanwhile
    SavedParts& parts = SavedParts::Instance();
    const DataObject::LocalLedger ledger = player->Ledger;
    WAS::Object::UserUpdate request;
    request.udata = player->GetLocalStringData();
    request.free_dia = toInt(player->UserMoney.freeDia);
    request.inapp_dia = toInt(player->UserMoney.inappDia);
    request.rainbow_coin = toInt(player->UserMoney.rainbowCoin);
    request.parts = parts.UnsentParts();
    request.leads = parts.Parts.leads;
    Answer<Reply> answer;
    auto answered = [this, give = answer.giverAtOnce()](const Reply& reply) {
        give(reply);
        return !reply.json.isNone() && std::exchange(_wasFailureTold, !reply); // once, also when two are under way
    };
    SendWasPacket(WAS::ServerAPI::USER_UPDATE, request, answered, Urgency::Unseen);
    const Reply reply = co_await answer;
    if (reply) {
        parts.PartsArrived(request.parts, request.leads);
        player->GoOnFrom(copy);
        Orders::arrived(ledger);
        player->User.lastSaveServerTime = GameTimer::Instance().CurrentTime();
        player->SaveLocalUserData();
    }
    onCallback(bool(reply));
}

Routine WASServerClient::GetUserInfo(Callback<void(bool)> onCallback) {
    if (!IsConnectNetwork()) co_return onCallback(false);
    const Reply reply = co_await fetch(WAS::ServerAPI::USER_GET_INFO, WAS::Object::UserGetInfo());
    if (reply) {
        // Uploads that still wait hold the copy that is given up.
        std::erase_if(_packetList, [](auto& packet) { return packet->_server_api == WAS::ServerAPI::USER_UPDATE; });
        _TakeSave(reply.json);
    }
    onCallback(bool(reply));
}

/// A world that is still there holds on to the save before, and must not be played on.
void WASServerClient::_TakeSave(const Json& reply) {
    if (auto game = GamePlayManager::Instance()) game->EndGame();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto save = DataObject::CloudDataHelper::Read(reply["user"]["udata"].text());
    if (save) {
        const DataObject::LocalLedger givenUp = player.Ledger;
        player.SetCloudData(*save);
        player.TakeOrdersOf(givenUp);
        SavedParts::Instance().CompleteParts(reply);
    }
    std::optional<WAS::Object::UserMoneyData_Respone> money;
    if (!reply["umoneydata"].isNone()) money = fromJson<WAS::Object::UserMoneyData_Respone>(reply["umoneydata"]);
    // Money goes with its save. While that stays on the device, a server that knows of none takes none away.
    if (save || money) player.SetUserMoenyServerData(money);
}
