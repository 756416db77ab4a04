#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"
#include "game/state/records/ShopRecords.h"

class MenuPackageNoticeButton;
namespace CSVData {
struct ShopData;
}
namespace Message {
struct PackageNewAlarmUpdate;
}

/// Gives each package that is on sale for a while its button, offers those that are new, and reminds of one in its
/// last hour.
class MenuPackageNotice : public Component {
public:
    FIELDS(MenuPackageNotice, originNoticeButton)

    /// Makes the buttons, the first time.
    void ShowFirstOpenUI();
    /// The next offer.
    void ShowInfo();
    void ShowLimitedPackageOnceAgain();
    void SetData(int shopId, bool isOpen, bool isShow, bool isDuplicate);

private:
    void onCreate() override;
    void onDisable() override;
    void _OnPackageNewAlarmUpdate(const Message::PackageNewAlarmUpdate& message);
    void _LimitPackageDataUpdate(int newShopId);
    MenuPackageNoticeButton& _SpareButton();
    bool _MayOffer() const;
    /// False when the player has seen enough of it; then the next notice has had its turn.
    bool _Offer(int shopId);

    Ref<MenuPackageNoticeButton> originNoticeButton;

    std::vector<Found<CSVData::ShopData>> _limitPackageList;
    std::vector<DataObject::LocalShopPackageAlramData> _packageAlarmList;
    std::vector<Ref<MenuPackageNoticeButton>> _buttons;
    bool _isOpenPackagePopup = false, _isFirstOpen = false;
    MessageListeners _messages;
};
