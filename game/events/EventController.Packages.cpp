/*
 * Keeps the list of packages sold with each running event and answers which can be bought and for
 * how long. _SetPackages fills and sorts the list when an event is set up; the getters only read
 * it, by position or by package id.
 */
#include "game/data/tables/PackageUnlockData.h"
#include "game/events/EventWords.h"
#include "game/framework/MessageSender.h"
#include "game/state/LocalUserInfo.h"

using EventPackageInfo = CurrentEventInfo::EventPackageInfo;

void EventController::_SetPackages(CurrentEventInfo& info) {
    constexpr double lastMinutes = 10 * 60; // in which nothing is sold that could no longer be used
    auto& packages = info.eventPackageInfoList;
    for (int packageId : info.eventData->connected_package) {
        // A package already listed keeps its entry and end date. For an event that ends at 10000
        // the sale stops at 9400.
        if (!std::ranges::count(packages, packageId, &EventPackageInfo::package_id))
            packages.push_back({info.id(), packageId, info.eventEndTime - lastMinutes});
        MessageSender::Instance().OpenMainEventPackage(info.id(), packageId);
    }
    // GetEventPackageId takes a position in this list, so the order decides which package a
    // caller's index means.
    std::ranges::stable_sort(packages, {}, [](const EventPackageInfo& package) {
        return Events::tables().GetEventPackageUnlockData(package.package_id, package.event_id)->id;
    });
}

int EventController::GetEventPackageId(int eventId, int idx) const {
    auto event = GetRunningEvent(eventId);
    // The cast turns a negative index into a huge one, so one comparison covers both ends.
    if (!event || size_t(idx) >= event->eventPackageInfoList.size()) return -1;
    const EventPackageInfo& package = event->eventPackageInfoList[size_t(idx)];
    bool isOffered =
        Events::now() < package.end_date && LocalUserInfo::Instance()->IsCanPackageBuy(package.package_id, eventId);
    return isOffered ? package.package_id : -1;
}

// Gives 0 for an unknown event or package, but a negative time once the sale of a known one is
// over.
double EventController::GetEventPackageRemainTime(int eventId, int packageId) const {
    if (auto event = Events::running(eventId))
        for (EventPackageInfo& package : event->eventPackageInfoList)
            if (package.package_id == packageId) return package.end_date - Events::now();
    return 0;
}

std::optional<std::vector<int>> EventController::GetEventPackageIdList() const {
    // No value means that no event runs, while an empty list means that the running ones have no
    // packages.
    if (_currentEventsDic.empty()) return std::nullopt;
    std::vector<int> ids;
    for (const Info& event : _currentEventsDic)
        for (const EventPackageInfo& package : event->eventPackageInfoList) ids.push_back(package.package_id);
    return ids;
}
