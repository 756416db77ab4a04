/*
 * Keeps the invited travelers and a row of open or closed slots together in one record,
 * DecoInviteTraveler. Whatever changes it ends in the SaveDecoInviteTravelerData without
 * arguments, which puts the record's name on the save list of DecoDataInfo. Slot ids outside the
 * row are ignored, so a slot new to the table can be opened only after DecoInviteInit has made
 * room for it.
 */
#include "game/state/SavedDecoInvites.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/Lists.h"
#include "game/state/DecoDataInfo.h"
#include "game/state/LocalUserInfo.h"

using Invited = DataObject::LocalDecoInviteTravelerInfo;

void SavedDecoInvites::SaveDecoInviteTravelerData() {
    DecoDataInfo::Instance()->AddSaveList(DECO_INVITE_TRAVELER, false);
}
void SavedDecoInvites::SaveDecoInviteTravelerData(int travelerId) {
    // A traveler is listed once; a second invitation changes nothing and saves nothing.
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
    // The row only grows, so slots that were opened before keep their place when the table gets
    // shorter.
    slots.resize(std::max(slots.size(), tables.DecoInviteSlotConditionData().size()));
    int open = DecoObjectController::Instance()->MaxInviteCount();
    for (auto row : tables.DecoInviteSlotConditionData()) // those that were paid for, on whichever phone
        if (contains(LocalUserInfo::Instance()->Ledger.seats, row->fee_amount)) open = std::max(open, row->id);
    // Opens from the first slot up to the highest one earned: with room for 2 and a paid row 4,
    // slots 1 to 4 open, 3 included. Nothing is closed here.
    std::fill_n(slots.begin(), std::clamp(open, 0, int(slots.size())), true);
    SaveDecoInviteTravelerData();
}
