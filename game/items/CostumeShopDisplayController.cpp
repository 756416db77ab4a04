/*
 * Filters the server's entries down to costumes on sale at the time of the call, and keeps their
 * ids with one end time. The queries compare that end with the clock each time, so the sale runs
 * out by itself; an entry that begins later needs another call once it has begun.
 */
#include "game/items/CostumeShopDisplayController.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(CostumeShopDisplayController)

void CostumeShopDisplayController::SetCostumeShopDisplayListInfo(
    const std::vector<WAS::Object::ServerEventInfo>& entries) {
    double now = GameTimer::Instance().CurrentTime();
    _saleList.clear();
    _eventEndTime = 0;
    for (const WAS::Object::ServerEventInfo& entry : entries) {
        auto begin = GameTimer::ConvertServerTime(entry.begin_date), end = GameTimer::ConvertServerTime(entry.end_date);
        // An entry from 100 to 200 counts at 100 but no longer at 200; one whose dates can't be
        // converted is left out.
        if (!begin || !end || now < *begin || now >= *end) continue;
        // IsCostumeSaleCharacter uses the row of each listed id unchecked, so unknown ids must
        // stay out.
        if (!CSVDataManager::Instance().GetCostumeData(entry.event_id)) continue;
        _saleList.push_back(entry.event_id);
        _eventEndTime = *end;
    }
    LocalUserInfo::Instance()->SetCostumeCraftInfoData();
}

double CostumeShopDisplayController::RemainCostumeSaleTime() const {
    double left = _eventEndTime - GameTimer::Instance().CurrentTime();
    return left > 0 ? left : -1;
}

bool CostumeShopDisplayController::IsCurrentSaleCostume(int costumeId) const {
    return IsCostumeSaleListOn() && std::ranges::count(_saleList, costumeId);
}

bool CostumeShopDisplayController::IsCostumeSaleCharacter(int travelerId) const {
    return std::ranges::any_of(CurrentCostumeSaleList(), [travelerId](int costumeId) {
        return CSVDataManager::Instance().GetCostumeData(costumeId)->traveler_id == travelerId;
    });
}
