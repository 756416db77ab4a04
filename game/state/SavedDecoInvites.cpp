#include "game/state/SavedDecoInvites.h"

#include "game/data/CSVDataManager.h"
#include "game/deco/DecoObjectController.h"
#include "game/state/DecoDataInfo.h"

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
    int open = std::min(DecoObjectController::Instance()->MaxInviteCount(), int(slots.size()));
    std::fill_n(slots.begin(), std::max(open, 0), true);
    SaveDecoInviteTravelerData();
}
