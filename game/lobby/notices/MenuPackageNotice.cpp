/*
 * Keeps two lists: alarms that wait to be offered, and limited packages that get a button and may
 * be offered once more near their end. SetData feeds both, from stored alarms at creation and from
 * messages later. ShowInfo and ShowLimitedPackageOnceAgain each take one entry out and pass it to
 * _Offer, which opens the popup or hands the turn on.
 */
#include "game/lobby/notices/MenuPackageNotice.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/messages/ShopMessages.h"
#include "game/lobby/notices/AlarmNoticeInfo.h"
#include "game/lobby/notices/MenuPackageNoticeButton.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(MenuPackageNotice)

using Package = Found<CSVData::ShopData>;

static bool isOnSale(const CSVData::ShopData& package) { return ShopManager::Instance()->IsOnSale(package); }

// A package without a remaining time counts as 0, so it sorts to the front and falls within the
// last hour.
static double timeLeftOf(const Package& package) {
    return ShopManager::Instance()->GetOfferRemainTime(*package).value_or(0);
}

/// The one that ends first comes first.
static std::vector<Package> limitedPackages() {
    std::vector<Package> packages;
    for (const auto& item : ShopManager::Instance()->GetShopPackageList())
        if (item->shopData->product_item_type == ShopProductItemType::Limited_Package && isOnSale(*item->shopData))
            packages.push_back(item->shopData);
    // Stable, so packages with equal time left keep the order of the shop's list.
    std::ranges::stable_sort(packages, {}, timeLeftOf);
    return packages;
}

void MenuPackageNotice::onCreate() {
    // With isShow false the stored alarms are only queued; buttons and offers wait for a later
    // call.
    for (const auto& alarm : LocalUserInfo::Instance()->Shop.listPackageAlramData)
        if (alarm.isShowAlram) SetData(alarm.id, true, false, false);
    _messages.Listen(this, &MenuPackageNotice::_OnPackageNewAlarmUpdate);
}

void MenuPackageNotice::onDisable() {
    // A disable while the popup is open keeps the flag, so ShowInfo stays blocked. Any other
    // disable clears it and lets the next offer through.
    if (!UIManager::CheckInstance() || !UIManager::Instance().IsOpen(E_UIType::PackageAlarmUI))
        _isOpenPackagePopup = false;
}

void MenuPackageNotice::_OnPackageNewAlarmUpdate(const Message::PackageNewAlarmUpdate& message) {
    SetData(message.shopId, message.isOpen, true, message.isDuplicate);
}

// isOpen lets the package into the queue, isShow lets buttons and an offer follow at once, and
// isDuplicate stops the call after the queue.
void MenuPackageNotice::SetData(int shopId, bool isOpen, bool isShow, bool isDuplicate) {
    Package package = CSVDataManager::Instance().GetShopData(shopId);
    if (!package) return;
    auto alarm = LocalUserInfo::Instance()->GetPackageAlarm(shopId);
    if (isOpen && isOnSale(*package) && alarm && alarm->isPopupAlarm) {
        _packageAlarmList.push_back(*alarm);
        // Sorted after each push, so ShowInfo can take the lowest order from the front; equal
        // orders stay as they arrived.
        std::ranges::stable_sort(_packageAlarmList, {}, &DataObject::LocalShopPackageAlramData::order);
    }
    if (!isShow || isDuplicate) return;
    _LimitPackageDataUpdate(shopId);
    ShowInfo();
}

// The buttons

void MenuPackageNotice::ShowFirstOpenUI() {
    // exchange returns the old value, so only the first call gets through. The 0 stands for no new
    // package, as it does in ShopId.
    if (!std::exchange(_isFirstOpen, true)) _LimitPackageDataUpdate(0);
}

void MenuPackageNotice::_LimitPackageDataUpdate(int newShopId) {
    const std::vector<Package> packages = limitedPackages();
    auto fresh = std::ranges::find(packages, newShopId, [](const Package& package) { return package->id; });
    // A new package that is on sale becomes the whole list: with 5 and 7 on sale, 7 gives {7},
    // while 0 gives both. Buttons shown before stay, because only an id that no button shows gets
    // one.
    _limitPackageList = fresh == packages.end() ? packages : std::vector{*fresh};
    for (const Package& package : _limitPackageList)
        if (package->btn_showing && std::ranges::count(_buttons, package->id, &MenuPackageNoticeButton::ShopId) == 0)
            _SpareButton().Show(package);
}

MenuPackageNoticeButton& MenuPackageNotice::_SpareButton() {
    // A hidden button reports 0 and is used again; the original is copied only when none is
    // hidden.
    auto spare = std::ranges::find(_buttons, 0, &MenuPackageNoticeButton::ShopId);
    if (spare != _buttons.end()) return **spare;
    return *_buttons.emplace_back(originNoticeButton->object().copy(&object()).get<MenuPackageNoticeButton>());
}

// The offers

bool MenuPackageNotice::_MayOffer() const {
    const UIManager& screens = UIManager::Instance();
    return object().active() && !screens.IsTutorialOn && !screens.IsOpen(E_UIType::PackageAlarmUI) &&
           !screens.IsOpen(E_UIType::TargetViewDetailUI) && !screens.IsActivated(E_UIType::TravelerBookUI);
}

bool MenuPackageNotice::_Offer(int shopId) {
    const DataObject::User& user = LocalUserInfo::Instance()->User;
    std::string id = std::to_string(shopId);
    // The lists hold ids as text, hence the string. An entry in either one holds the offer back.
    if (std::ranges::count(user.oneDayPopupList, id) + std::ranges::count(user.everSeePopupList, id) > 0) {
        object().findAbove<AlarmNoticeInfo>()->ShowFirstOpenUI();
        return false;
    }
    UIManager::Instance().Show(E_UIType::PackageAlarmUI, UI::UIParamShopPackageAlarmData{shopId});
    return true;
}

void MenuPackageNotice::ShowLimitedPackageOnceAgain() {
    constexpr double lastHour = 3600;
    std::erase_if(_limitPackageList, [](const Package& package) { return !isOnSale(*package); });
    // The search runs from the back of a list sorted by time left, so it finds the longest of
    // those within the hour: of 600, 3000 and 9000 seconds it takes 3000.
    auto ending = std::find_if(_limitPackageList.rbegin(), _limitPackageList.rend(),
                               [](const Package& package) { return timeLeftOf(package) <= lastHour; });
    // Tested before the erase, so a reminder that can't be shown now keeps its place.
    if (ending == _limitPackageList.rend() || !_MayOffer()) return;
    int shopId = (*ending)->id;
    // next(ending).base() is the forward iterator to the same element. The id is copied first
    // because the erase invalidates ending.
    _limitPackageList.erase(std::next(ending).base());
    _Offer(shopId);
}

void MenuPackageNotice::ShowInfo() {
    // Drops alarms whose sale ended while they waited.
    std::erase_if(_packageAlarmList, [](const DataObject::LocalShopPackageAlramData& alarm) {
        return !isOnSale(*CSVDataManager::Instance().GetShopData(alarm.id));
    });
    if (_packageAlarmList.empty() || _isOpenPackagePopup || !_MayOffer()) return;
    int shopId = _packageAlarmList.front().id;
    _packageAlarmList.erase(_packageAlarmList.begin());
    // Set only when the popup was really opened, so an offer that was held back doesn't block the
    // next one.
    if (_Offer(shopId)) _isOpenPackagePopup = true;
}
