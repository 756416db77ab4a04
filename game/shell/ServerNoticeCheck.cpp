#include "game/shell/ServerNoticeCheck.h"

#include "engine/device/Device.h"
#include "engine/device/Log.h"
#include "engine/fields/Json.h"
#include "engine/net/Transfer.h"
#include "game/framework/localization/Localization.h"
#include "game/lobby/BannerManager.h"
#include "game/net/ServerInfo.h"
#include "game/net/WASServerClient.h"
#include "game/shell/BTSLoadingUI.h"
#include "game/shell/Main.h"
#include "game/shell/TimeManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

COMPONENT(ServerNoticeCheck)

using DataObject::ServerCheckData;

/// A broken file must not keep the player out: it holds what could be read of it.
static std::vector<ServerCheckData> readNotices(const std::string& text) {
    std::vector<ServerCheckData> notices;
    try {
        const Json list = Json::parse(text);
        for (const Json& notice : list.items()) notices.push_back(fromJson<ServerCheckData>(notice));
    } catch (const Error& error) {
        log(Level::Error, std::string("the notices can't be read: ") + error.what());
    }
    std::erase_if(notices, [](const ServerCheckData& notice) { return notice.os == 2; });
    return notices;
}

std::string ServerNoticeCheck::_GetNoticeURL() const {
    const char* file = Main::Instance().buildType == BuildType::Live ? "maintenance_notice" : "dev_maintenance_notice";
    return ServerInfo::Instance().files + "/fh-live/json/" + file + ".json";
}

Routine ServerNoticeCheck::Execute() {
    _loadingUI->UpdateLoading(0.1f);
    if (!WASServerClient::Instance().IsConnectNetworkHardWear()) co_return StopWithoutNetwork();
    if (ServerInfo::Instance().files.empty()) co_return Leave(0.15f);
    Response answer = co_await send(_GetNoticeURL());
    if (!answer.good()) co_return StopWithoutNetwork();
    std::vector<ServerCheckData> notices = readNotices(answer.body);
    BannerManager::Instance().SetServerCheckInfo(notices);
    auto now = std::find_if(notices.begin(), notices.end(),
                            [](const ServerCheckData& notice) { return notice.IsInForce(clocks().device()); });
    if (now != notices.end()) co_return _SetServerCheckUI(*now);
    Leave(0.15f);
}

/// The boot ends here. The player comes back when the servers do.
void ServerNoticeCheck::_SetServerCheckUI(const ServerCheckData& notice) const {
    const Localization& texts = Localization::Instance();
    bool hasButton = notice.button_type == 3;
    int seconds = int(notice.RemainTime(clocks().device()));
    std::string remaining = texts.GetLocalTextFormat("local_check_server_time_guide",
                                                     {TimeManager::Instance().GetTimeStringCombine(seconds, 1)});
    UIManager::Instance().Show(
        E_UIType::CommonPopUpUI,
        UI::UIParamCommonData{.titleStr = texts.GetLocalText("local_check_server_title"),
                              .descStr = texts.GetLocalText("local_check_server_desc") + "\n\n" + remaining,
                              .buttonType =
                                  hasButton ? CommonPopupButtonType::OneButton : CommonPopupButtonType::NoButton,
                              .confirmStr = texts.GetLocalText("local_common_confirm"),
                              .onConfirmAction =
                                  [address = notice.button_url] {
                                      if (!address.empty()) device().open(address);
                                  },
                              .isOnceOpen = true});
}
