#pragma once

#include "engine/fields/Found.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/Singleton.h"
#include "game/lobby/banners/BannerData.h"
#include "game/net/ServerCheckData.h"

/// Fetches the news that the lobby shows. Starts the game over when the servers begin to be worked on.
class BannerManager : public Pebblestone::Singleton<BannerManager> {
public:
    FIELDS(BannerManager)

    // Settings
    static constexpr const char* bannerShowInfo = "BannerShowInfo";         ///< the banners last seen: "3;5;9"
    static constexpr const char* bannerCheckVersion = "BannerCheckVersion"; ///< the game in which they were

    void StartGetBannerInfo();
    /// Begins anew, in place of what is under way: the language has changed.
    void RedownloadUpdateData();

    const std::vector<DataObject::BannerData>& GetBannerData() const { return _bannerDataList; }
    const std::vector<DataObject::UpdateData>& GetUpdateData() const { return _updateDataList; }
    const DataObject::BannerData* GetBannerUpdateData() const;
    bool IsBannerInfoExist() const;
    /// Whether there is one that the player has not seen.
    bool IsBannerNewMarkOn() const;
    void MarkAllAsSeen() const;

    void OnClickDetailPage() const;
    /// The list comes from afar, so nothing but a secure page is opened.
    static void OpenPage(const DataObject::BannerData& banner);

    void SetServerCheckInfo(std::vector<DataObject::ServerCheckData> notices);
    void StartServerCloseCheck();

private:
    void onPause(bool bPause) override;
    Routine _GetBannerInfo();
    void _RefreshLobby();
    Routine _CheckServerClose();

    std::vector<DataObject::BannerData> _bannerDataList;
    std::vector<DataObject::UpdateData> _updateDataList;
    std::vector<DataObject::ServerCheckData> _serverCheckInfoList;
    Routine _download, _serverCheck;
    MessageListeners _messages;
};
