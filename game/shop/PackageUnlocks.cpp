/*
 * Decides whether a package is on sale and for how long. One source is the unlock rules of the
 * tables, whose limited time is kept for each package in LocalUserInfo; the other is the server's
 * schedules, which become maps from package to end time. Remaining times are worked out from
 * GameTimer at each question, but the maps change only when a schedule is set. An entry that
 * begins later is therefore left out until its schedule is set again after that.
 */
#include "game/shop/PackageUnlocks.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/TravelAreaController.h"
#include "game/events/EventController.h"
#include "game/framework/time/GameTimer.h"
#include "game/net/records/ServerEventInfo.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"

#include <algorithm>

// Negative once the time has passed.
static double secondsUntil(double time) { return time - GameTimer::Instance().CurrentTime(); }

static Found<CSVData::PackageUnlockData> unlockRuleOf(int packageId, int eventId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // An eventId below 1 stands for a package that belongs to no event.
    return eventId < 1 ? tables.GetPackageUnlockData(packageId) : tables.GetEventPackageUnlockData(packageId, eventId);
}

bool PackageUnlocks::_IsMet(const CSVData::PackageUnlockData& rule) const {
    auto isOpen = [](int areaId) { return TravelAreaController::Instance()->IsOpenedTravelArea(areaId); };
    const int value = rule.condition_value;
    switch (rule.condition_type) {
    case PackageUnlockType::AreaOpen:
        // A second value of 1 or more names an area that ends the offer: with 3 and 5 the rule
        // holds while area 3 is open and area 5 is not.
        return isOpen(value) && (rule.condition_value2 < 1 || !isOpen(rule.condition_value2));
    case PackageUnlockType::TutorialClear: return LocalUserInfo::Instance()->IsClearedTutorial(value);
    case PackageUnlockType::EventOn: return EventController::Instance()->IsSpecificEventOn(value);
    case PackageUnlockType::EventPackageOn:
        return EventController::Instance()->GetEventPackageRemainTime(value, rule.package_id) > 0;
    case PackageUnlockType::PersonalEventOpen: return UIManager::WasOpened(E_UIType::PersonalPuzzleEventUI);
    case PackageUnlockType::InviteTraveler: return TravelerController::Instance()->Owns(value);
    case PackageUnlockType::ServerPackage: return CheckServerPackageOn(rule.package_id);
    }
    // A condition type without a case above counts as met.
    return true;
}

bool PackageUnlocks::PackageUnlockCheck(int packageId, int eventId) const {
    auto rule = unlockRuleOf(packageId, eventId);
    // A package without a rule is not held back by anything.
    if (!rule) return true;
    if (!_IsMet(*rule)) return false;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // Asking has an effect, although the method is const: the limited time is set before it is
    // read, so the first check that finds the rule met already sees its window. A package that has
    // no window even then stays unlocked without an end.
    player.SetLimitedItem(packageId);
    auto window = player.GetLimitedItem(packageId, 0);
    return !window || secondsUntil(window->expiredTime) > 0;
}

std::optional<double> PackageUnlocks::GetOfferRemainTime(const CSVData::ShopData& package) const {
    switch (package.product_item_type) {
    case ShopProductItemType::Server_Package: return GetServerPackageRemainTime(package.id);
    case ShopProductItemType::Event_Package:
        return EventController::Instance()->GetEventPackageRemainTime(package.etc_value, package.id);
    case ShopProductItemType::Limited_Package: {
        // This has to run before the window is read, since it may be what starts it. For these
        // packages etc_value is the event id.
        if (!PackageUnlockCheck(package.id, package.etc_value)) return 0; // a new place may have ended it
        auto window = LocalUserInfo::Instance()->GetLimitedItem(package.id, 0);
        return window ? secondsUntil(window->expiredTime) : 0;
    }
    default: return std::nullopt;
    }
}

static void announcePackage(const CSVData::PackageUnlockData& rule) {
    LocalUserInfo::Instance()->SetLimitedItem(rule.package_id);
    LocalUserInfo::Instance()->AddPackageAlarmData(rule.package_id, rule.limited_period != 0, rule.banner_order);
}

void PackageUnlocks::_SetPackageUnlockData(PackageUnlockType type, int value) {
    // One step of the player's progress can unlock several packages, so each matching rule is
    // announced.
    for (auto* rule : CSVDataManager::Instance().GetPackageUnlockDatas(type, value)) announcePackage(*rule);
}

void PackageUnlocks::_SetPackageUnlockData(int packageId, int eventId) {
    if (auto rule = unlockRuleOf(packageId, eventId)) announcePackage(*rule);
}

// The server's calendar

/// None unless it holds now.
static std::optional<double> endOfWindow(const WAS::Object::ServerEventInfo& entry) {
    auto begin = GameTimer::ConvertServerTime(entry.begin_date), end = GameTimer::ConvertServerTime(entry.end_date);
    // Both dates must convert. The begin belongs to the window and the end does not: one from 100
    // to 200 holds at 100, but no more at 200.
    return begin && end && secondsUntil(*begin) <= 0 && secondsUntil(*end) > 0 ? end : std::nullopt;
}

PackageUnlocks::Windows PackageUnlocks::_OpenWindows(const Schedule& entries) {
    Windows windows;
    // The event_id of an entry serves as the package id. If several open entries share one,
    // try_emplace keeps the first, even when a later one ends later.
    for (const auto& entry : entries)
        if (auto end = endOfWindow(entry)) windows.try_emplace(entry.event_id, *end);
    return windows;
}

double PackageUnlocks::_RemainTime(const Windows& windows, int packageId) {
    // The -1 is for a package that is not in the map. A window that has run out since the schedule
    // was set gives a falling negative number instead, so callers should compare with 0 and not
    // with -1.
    return windows.contains(packageId) ? secondsUntil(windows.at(packageId)) : -1;
}

void PackageUnlocks::SetServerPackageListInfo(const Schedule& entries) {
    constexpr int withPopup = 1;
    _serverPackageDic = _OpenWindows(entries);
    for (const auto& [packageId, end] : _serverPackageDic) {
        auto rule = unlockRuleOf(packageId, 0);
        // Without a rule the package still keeps its window in the map, but gets no limited item
        // and no alarm.
        if (!rule) continue;
        LocalUserInfo::Instance()->SetLimitedItem(packageId);
        // In the rule of a server package condition_value is no condition to be met; _IsMet
        // ignores it for that type. It only chooses whether an alarm is added.
        if (rule->condition_value == withPopup)
            LocalUserInfo::Instance()->AddPackageAlarmData(packageId, true, rule->banner_order);
    }
}

void PackageUnlocks::SetRubyEventOnInfo(const Schedule& entries) {
    // The first running entry in the order of the list wins, not the one that lasts longest.
    auto running = std::ranges::find_if(entries, [](const auto& entry) { return endOfWindow(entry).has_value(); });
    _rubyEventEnd = running == entries.end() ? 0 : *endOfWindow(*running);
}

double PackageUnlocks::GetRubyEventRemainTime() const {
    double left = secondsUntil(_rubyEventEnd);
    // An end of 0, set while no event runs, lies long past and gives -1, and so does an event that
    // has run out since.
    return left > 0 ? left : -1;
}
