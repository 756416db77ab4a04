/*
 * Looks up travelers, their private data, VIP levels and ticket packages, and works out how
 * invitation fees scale. The lookups read only the tables, while the fee scale combines live
 * values from the traveler, user and travel area singletons, so its result can change between
 * calls.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/TravelerCanNotCallData.h"
#include "game/data/tables/TravelerData.h"
#include "game/data/tables/TravelerPrivateData.h"
#include "game/data/tables/TravelerTagData.h"
#include "game/data/tables/TravelerTicketPackageData.h"
#include "game/data/tables/VipTravelerLevelData.h"
#include "game/economy/Formulas.h"
#include "game/economy/TravelAreaController.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

// The tables of travelers.

using namespace CSVData;
using DefsValue::E_TravelerGrade;

const Rows<TravelerData>& CSVDataManager::TravelerData() { return table<CSVData::TravelerData>().rows(); }

Rows<TravelerData> CSVDataManager::GetTravelers(E_TravelerGrade grade) {
    auto rows = table<CSVData::TravelerData>().where(&CSVData::TravelerData::grade, grade);
    // Sorts the list that where() built, so the table keeps its own order. Being stable, the sort
    // leaves travelers with the same order value in the sequence they were found in.
    std::ranges::stable_sort(rows, {}, &CSVData::TravelerData::order);
    return rows;
}
// Builds and sorts the whole VIP list just to count it, so the result is better kept than asked
// for in a loop.
int CSVDataManager::VipTravelerDataCount() { return int(GetTravelers(E_TravelerGrade::Vip).size()); }

Found<TravelerData> CSVDataManager::GetTravelerData(int id) { return table<CSVData::TravelerData>().get(id); }
// The fee value has a meaning only together with its fee type, so both are compared.
Found<TravelerData> CSVDataManager::GetTravelerData(DefsValue::E_TravelerInviteFeeType feeType, int feeValue) {
    return table<CSVData::TravelerData>().find([&](const CSVData::TravelerData& row) {
        return row.invite_fee_type == feeType && row.invite_fee_value == feeValue;
    });
}
Found<TravelerData> CSVDataManager::GetTravelerDataInAll(int id) { return table<CSVData::TravelerData>().getInAll(id); }

const Rows<TravelerPrivateData>& CSVDataManager::TravelerPrivateData() {
    return table<CSVData::TravelerPrivateData>().rows();
}
Found<TravelerPrivateData> CSVDataManager::GetTravelerPrivateData(int id) {
    return table<CSVData::TravelerPrivateData>().get(id);
}

const Rows<VipTravelerLevelData>& CSVDataManager::VipTravelerLevelData() {
    return table<CSVData::VipTravelerLevelData>().rows();
}
Found<VipTravelerLevelData> CSVDataManager::GetVipTravelerLevelData(int vipId, int vipLevel) {
    return table<CSVData::VipTravelerLevelData>().find(
        [&](auto& row) { return row.vip_id == vipId && row.level == vipLevel; });
}

const Rows<TravelerTagData>& CSVDataManager::TravelerTagData() { return table<CSVData::TravelerTagData>().rows(); }

const Rows<TravelerTicketPackageData>& CSVDataManager::TravelerTicketPackageData() {
    return table<CSVData::TravelerTicketPackageData>().rows();
}
// Gives -1 when no ticket package has this fee value.
int CSVDataManager::GetTravelerTicketPackageId(int feeValue) {
    auto row = table<CSVData::TravelerTicketPackageData>().find(&CSVData::TravelerTicketPackageData::invite_fee_value,
                                                                feeValue);
    return row ? row->package_id : -1;
}

const Rows<TravelerCanNotCallData>& CSVDataManager::TravelerCanNotCallData() {
    return table<CSVData::TravelerCanNotCallData>().rows();
}

// The scale rests on the number of normal travelers and the last opened area. Until the user knows
// the camp, 0 stands in for the area, and the area controller is not asked at all.
BigInteger CSVDataManager::GetInviteFeeScale() {
    int invited = TravelerController::Instance()->NormalTravelerCount();
    bool isGuided = !LocalUserInfo::Instance()->KnowsTheCamp();
    return Formulas::inviteFeeScale(invited, isGuided ? 0 : TravelAreaController::Instance()->_lastOpenId);
}
