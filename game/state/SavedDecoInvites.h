#pragma once

#include "game/state/records/DecoRecords.h"

/// The travelers who are invited to the player's island.
class SavedDecoInvites {
public:
    static constexpr const char* DECO_INVITE_TRAVELER = "DecoInviteTraveler";

    DataObject::LocalDecoInviteTravelerInfoList DecoInviteTraveler;

    void SaveDecoInviteTravelerData();
    void SaveDecoInviteTravelerData(int travelerId);
    void SaveLocalDecoInviteTravelerRemove(int travelerId);
    bool IsInviteTraveler(int travelerId) const;

    /// Makes a slot for each row of the table, and opens those that the land of the island has, or that were paid for.
    void DecoInviteInit();
    void OpenDecoInviteSlotData(int id, bool isOpen); ///< slots are counted from 1
    bool IsInviteOpenSlot(int id) const;
};
