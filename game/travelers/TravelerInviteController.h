#pragma once

#include "game/framework/loop/GameController.h"
#include "game/travelers/Roster.h"

namespace DataObject {
struct LocalDecoInviteTravelerInfoList;
}

/// The travelers who are guests on the player's own island.
class TravelerInviteController : public GameController<TravelerInviteController> {
public:
    FIELDS(TravelerInviteController)

    Roster travelerDic;

    bool IsInviteTraveler(int travelerId) const;
    /// Makes it a guest of the island. It stays where it is until InviteAniStart fetches it.
    void AddInviteTraveler(int travelerId);
    /// While the island is being decorated nobody is there to be sent back.
    void RemoveInviteTraveler(int travelerId, bool fromDecoMode);
    /// Makes just these the guests, and shows the new ones come.
    void SetGuests(const std::vector<int>& travelerIds);
    /// Looks anew for a guest whose actor is a new one, or gone.
    void RenewGuest(int travelerId);
    /// The door opens, and they come through it one after another.
    void InviteAniStart(std::vector<int> travelerList);

    /// Forgets all actors before the world is built anew; one of the next two follows, after the roster is loaded.
    void ReturnInviteTraveler();
    void LoadHomeInviteTraveler();
    void LoadFriendInviteTraveler(const DataObject::LocalDecoInviteTravelerInfoList& list);

private:
    void Init() override;
    Routine _InviteAniStart(std::vector<int> travelerList);

    Routine _inviteCoroutine;
};
