/*
 * Opens the popup or screen where a traveler can be had, as chosen by CheckGetTravelerRoute. The
 * puzzle and the package open with the calling screen left as it is, while the other routes close
 * that screen first and then open their own.
 */
#include "game/travelers/WayToTraveler.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/quests/attendance/AttendanceController.h"
#include "game/shop/Shop.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ValueParams.h"

static void openPuzzleOf(int travelerId) {
    auto puzzle = CSVDataManager::Instance().GetPersonalEventDataByTargetTraveler(travelerId);
    // Without a saved record of this puzzle nothing opens.
    if (auto record = LocalUserInfo::Instance()->GetLocalPersonalEventData(puzzle->id))
        PersonalEventController::Instance()->DoOpenPuzzleEvent(*record);
}

// Goes from the traveler to the product that rewards it, and by that product's group id to the
// shop row for the popup.
static void openPackageOf(int travelerId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    ShopManager::Instance()->OpenPackagePopupUI(
        PackageSubscribePathInType::Direct,
        tables.GetShopDataByGroupId(tables.GetShopProductByRewardTraveler(travelerId)->group_id));
}

void leadToTraveler(int travelerId, UIBase& from) {
    switch (DefsFunc::CheckGetTravelerRoute(travelerId)) {
    case CostumeShortcutType::PersonalPuzzleEvent: return openPuzzleOf(travelerId);
    case CostumeShortcutType::TravelerPackage: return openPackageOf(travelerId);
    case CostumeShortcutType::Attendance: from.Close(); return AttendanceController::Instance()->OpenAttendanceUI();
    // Routes without a case of their own end here.
    default: from.Close(); return UIManager::Instance().Show(E_UIType::TravelerUI, UI::UIParamInt{travelerId});
    }
}
