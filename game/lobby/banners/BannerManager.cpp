/*
 * Downloads the banners and the update notes, keeps them, and has the lobby settle its banner
 * button when they arrive or the server state changes. A second routine watches the announced
 * times of work on the servers and asks for a restart once one has begun. Each new download stops
 * the one before it, and new server notices stop the watch until StartServerCloseCheck is called
 * again.
 */
#include "game/lobby/banners/BannerManager.h"

#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/fields/Json.h"
#include "engine/net/Transfer.h"
#include "engine/store/Store.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/Main.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(BannerManager)

using DataObject::BannerData;

static bool hasNetwork() { return WASServerClient::Instance().IsConnectNetworkHardWear(); }
static bool isSecure(const std::string& address) { return address.starts_with("https://"); }

static std::string _GetBannerURL() {
    const char* file = Main::IsBuild(BuildType::Live) ? "LiveBanner.JSON" : "DevBanner.JSON";
    return ServerInfo::Instance().GetFileHost() + "/fh-live/json/" + file;
}

/// A path lies beside the list. "" for an address that is not secure.
static std::string noticeAddress(const std::string& address) {
    // An empty address also ends as "", which makes _GetBannerInfo skip it.
    return address.starts_with('/') ? ServerInfo::Instance().GetFileHost() + address : isSecure(address) ? address : "";
}

/// A file that is broken counts as one that did not come.
template <class Record> static std::vector<Record> readList(const Response& answer) {
    std::vector<Record> list;
    try {
        if (!answer.good()) return {};
        const Json file = Json::parse(answer.body);
        for (const Json& entry : file.items()) list.push_back(fromJson<Record>(entry));
        return list;
    } catch (const Error& error) {
        log(Level::Warning, std::string("the news can't be read: ") + error.what());
        // Entries already read are dropped as well: a fault in the fourth loses the three good
        // ones before it.
        return {};
    }
}

// Fetching

void BannerManager::StartGetBannerInfo() {
    RedownloadUpdateData();
    // Keeps a repeated start from registering the same listener twice.
    _messages.StopListening();
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &BannerManager::_RefreshLobby);
}

void BannerManager::RedownloadUpdateData() {
    // Must come before the clearing: the routine holds references into the list while it waits for
    // an answer.
    _download.stop();
    _bannerDataList.clear();
    if (hasNetwork()) _download = _GetBannerInfo();
}

void BannerManager::onPause(bool bPause) {
    auto game = GamePlayManager::Instance();
    // An empty list stands for a failed download, but also for a server without banners, which is
    // then asked on each return. A download still running is left alone.
    if (!bPause && game && game->IsGamePlay() && _bannerDataList.empty() && !_download.running())
        RedownloadUpdateData();
}

/// What fails is asked for again when the player comes back to the game.
Routine BannerManager::_GetBannerInfo() {
    Response answer = co_await send(_GetBannerURL());
    _bannerDataList = readList<BannerData>(answer);
    std::erase_if(_bannerDataList, [](const BannerData& banner) { return banner.os == 2; });
    // Banners of equal order keep their place in the file: orders 2, 1, 1 become the two with 1 as
    // they came, then the 2.
    std::ranges::stable_sort(_bannerDataList, {}, &BannerData::banner_exposure_order);

    for (const BannerData& banner : _bannerDataList) {
        if (banner.type != BannerData::updateNotice) continue;
        std::string address = noticeAddress(banner.NoticeDataURL());
        _updateDataList.clear();
        if (address.empty()) continue;
        answer = co_await send(address);
        _updateDataList = readList<DataObject::UpdateData>(answer);
    }
    // Reached after a failure too, so that the button goes when there is nothing to show.
    _RefreshLobby();
}

void BannerManager::_RefreshLobby() {
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetBannerBtnOpen();
}

// What has come

bool BannerManager::IsBannerInfoExist() const { return hasNetwork() && !_bannerDataList.empty(); }

// The first update notice in order of exposure, or null without one. The pointer is good only
// until the list is next reloaded.
const BannerData* BannerManager::GetBannerUpdateData() const {
    auto found = std::ranges::find(_bannerDataList, BannerData::updateNotice, &BannerData::type);
    return found == _bannerDataList.end() ? nullptr : &*found;
}

bool BannerManager::IsBannerNewMarkOn() const {
    std::string seen = settings().text(bannerShowInfo);
    // The separators on both sides make whole numbers match. With "12;3" stored, the text searched
    // is ";12;3;", so 3 is found while 1 is not mistaken for part of 12.
    auto isNew = [all = ";" + seen + ";"](const BannerData& banner) {
        return all.find(";" + std::to_string(banner.seq) + ";") == std::string::npos;
    };
    // With nothing stored this is true even for an empty list, so SetBannerBtnOpen asks
    // IsBannerInfoExist first.
    return seen.empty() || std::ranges::any_of(_bannerDataList, isNew);
}

void BannerManager::MarkAllAsSeen() const {
    std::string seen;
    for (const BannerData& banner : _bannerDataList) seen += (seen.empty() ? "" : ";") + std::to_string(banner.seq);
    // Replaces the old record, so numbers of banners no longer listed are forgotten. An empty list
    // leaves the record as it was.
    if (!seen.empty()) settings().set(bannerShowInfo, seen);
}

void BannerManager::OpenPage(const BannerData& banner) {
    // An address that is not secure is passed over without a word to the player.
    if (isSecure(banner.PageURL())) device().open(banner.PageURL());
}

void BannerManager::OnClickDetailPage() const {
    if (const BannerData* banner = GetBannerUpdateData()) OpenPage(*banner);
}

// Work on the servers

void BannerManager::SetServerCheckInfo(std::vector<DataObject::ServerCheckData> notices) {
    _serverCheckInfoList = std::move(notices);
    _serverCheck.stop();
}

void BannerManager::StartServerCloseCheck() {
    _serverCheck.stop();
    // An empty list must not start the routine, as its loop would never find a notice and never
    // end.
    if (!_serverCheckInfoList.empty()) _serverCheck = _CheckServerClose();
}

static void restartForMaintenance() { Main::Instance().RestartGame(true); }

Routine BannerManager::_CheckServerClose() {
    auto hasBegun = [](const DataObject::ServerCheckData& notice) { return notice.IsInForce(clocks().device()); };
    // Waits before it looks, then looks every 3 seconds: work that begins at second 4 is noticed
    // at second 6.
    do co_await gameSeconds(3);
    while (std::ranges::none_of(_serverCheckInfoList, hasBegun));
    // The routine ends with this popup, so it comes once for each start of the watch, and its one
    // button restarts the game.
    UIManager::Instance().Show(E_UIType::CommonPopUpUI,
                               UI::UIParamCommonData{.titleStr = "local_check_server_title",
                                                     .descStr = "local_check_server_desc",
                                                     .buttonType = CommonPopupButtonType::OneButton,
                                                     .onConfirmAction = Callback<void()>(&restartForMaintenance),
                                                     .isBlocking = true});
}
