#include "game/state/SavedDecoInvites.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/deco/DecoObjectController.h"
#include "game/rewards/Grant.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

using Invited = DataObject::LocalDecoInviteTravelerInfo;

void SavedDecoInvites::SaveDecoInviteTravelerData() {
    DecoDataInfo::Instance()->AddSaveList(DECO_INVITE_TRAVELER, false);
}
void SavedDecoInvites::SaveDecoInviteTravelerData(int travelerId) {
    if (IsInviteTraveler(travelerId)) return;
    DecoInviteTraveler.Travelers.push_back({travelerId});
    SaveDecoInviteTravelerData();
}
void SavedDecoInvites::SaveLocalDecoInviteTravelerRemove(int travelerId) {
    if (DecoInviteTraveler.Travelers.remove(&Invited::travelerId, travelerId)) SaveDecoInviteTravelerData();
}
bool SavedDecoInvites::IsInviteTraveler(int travelerId) const {
    return bool(DecoInviteTraveler.Travelers.find(&Invited::travelerId, travelerId));
}

void SavedDecoInvites::OpenDecoInviteSlotData(int id, bool isOpen) {
    auto& slots = DecoInviteTraveler.inviteSlot;
    if (id < 1 || id > int(slots.size())) return;
    slots[size_t(id - 1)] = isOpen;
    SaveDecoInviteTravelerData();
}
bool SavedDecoInvites::IsInviteOpenSlot(int id) const {
    auto& slots = DecoInviteTraveler.inviteSlot;
    return id >= 1 && id <= int(slots.size()) && slots[size_t(id - 1)];
}

void SavedDecoInvites::DecoInviteInit() {
    CSVDataManager& tables = CSVDataManager::Instance();
    DecoInviteTraveler.Travelers.removeIf(
        [&](const Invited& invited) { return !tables.GetTravelerData(invited.travelerId); });
    auto& slots = DecoInviteTraveler.inviteSlot;
    slots.resize(std::max(slots.size(), tables.DecoInviteSlotConditionData().size()));
    int ofLand = std::clamp(DecoObjectController::Instance()->MaxInviteCount(), 0, int(slots.size()));
    std::fill_n(slots.begin(), _KeepPaidSeats(ofLand), true);
    SaveDecoInviteTravelerData();
}

/// Those that were paid for come on top of what land brings. When there is no seat left for one, the rubies come back.
int SavedDecoInvites::_KeepPaidSeats(int ofLand) {
    const int all = int(DecoInviteTraveler.inviteSlot.size());
    LocalUserInfo& player = *LocalUserInfo::Instance();
    std::vector<int>& paid = player.Ledger.seats;
    for (int id = ofLand + int(paid.size()) + 1; IsInviteOpenSlot(id); id++) // earlier versions did not note the price
        paid.push_back(CSVDataManager::Instance().GetDecoInviteSlotConditionData(id)->fee_amount);
    int back = 0;
    for (; ofLand + int(paid.size()) > all; paid.pop_back()) back += paid.back();
    player.SaveLedger();
    if (back > 0) grant({.RewardType = DefsValue::E_RewardType::Ruby, .RewardCount = back}, {});
    return ofLand + int(paid.size());
}
