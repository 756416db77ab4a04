/*
 * Fetches the list of maintenance notices and stops the boot if one of them is in force. Execute
 * checks the network, downloads and reads the list, and hands it to the banners; _SetServerCheckUI
 * then decides whether the boot goes on or ends with a message. A missing network or a bad answer
 * leaves with an error, whereas a file that can't be read only shortens the list.
 */
#include "game/shell/ServerNoticeCheck.h"

#include "engine/device/Log.h"
#include "engine/fields/Json.h"
#include "engine/fields/Text.h"
#include "engine/net/Transfer.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/framework/loop/Main.h"
#include "game/lobby/banners/BannerManager.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/shell/BTSLoadingUI.h"

COMPONENT(ServerNoticeCheck)

using DataObject::ServerCheckData;

/// A broken file must not keep the player out: it holds what could be read of it.
static std::vector<ServerCheckData> readNotices(const std::string& text) {
    // Declared outside the try so that the entries before an error survive: if the third one can't
    // be read, the first two are still returned.
    std::vector<ServerCheckData> notices;
    try {
        const Json list = Json::parse(text);
        for (const Json& notice : list.items()) notices.push_back(fromJson<ServerCheckData>(notice));
    } catch (const Error& error) {
        log(Level::Error, std::string("the notices can't be read: ") + error.what());
    }
    // Done after the catch, so that a partly read list is filtered too, and neither the banners
    // nor the check see these entries.
    std::erase_if(notices, [](const ServerCheckData& notice) { return notice.os == 2; });
    return notices;
}

std::string ServerNoticeCheck::_GetNoticeURL() const {
    const char* file = Main::IsBuild(BuildType::Live) ? "maintenance_notice" : "dev_maintenance_notice";
    return ServerInfo::Instance().GetFileHost() + "/fh-live/json/" + file + ".json";
}

Routine ServerNoticeCheck::Execute() {
    _loadingUI->UpdateLoading(0.1f);
    if (!WASServerClient::Instance().IsConnectNetworkHardWear()) co_return Leave(true);
    Response answer = co_await send(_GetNoticeURL());
    if (!answer.good()) co_return Leave(true);
    _serverCheckInfoList = readNotices(answer.body);
    BannerManager::Instance().SetServerCheckInfo(_serverCheckInfoList);
    _SetServerCheckUI();
}

/// The file comes from afar, so its button leads to pages and stores alone.
static std::string safeAddress(const std::string& address) {
    // Case makes no difference, so HTTPS passes as https. Without a colon, find gives npos and the
    // whole text is taken as the kind.
    std::string kind = lowerCase(address.substr(0, address.find(':')));
    return kind == "https" || kind == "http" || kind == "market" ? address : "";
}

void ServerNoticeCheck::_SetServerCheckUI() {
    double now = clocks().device(); // the server has not told its time yet
    // If several notices are in force at once, the first in the order of the file is the one
    // shown.
    auto notice = std::ranges::find_if(_serverCheckInfoList, [now](auto& data) { return data.IsInForce(now); });
    if (notice == _serverCheckInfoList.end()) return Leave(false);
    const Phrase left = Phrase::time(int64_t(notice->RemainTime(now)), TimeStyle::OneUnit);
    const Phrase text =
        Phrase::plain("{0}\n\n{1}", Phrase("local_check_server_desc"), Phrase("local_check_server_time_guide", left));
    // Only type 3 passes an address on; for all others nullopt says that there is none.
    bool hasButton = notice->button_type == 3;
    StopAt("local_check_server_title", text, hasButton ? std::optional(safeAddress(notice->button_url)) : std::nullopt);
}
