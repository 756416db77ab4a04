#pragma once

/// Travelers that an event lends to the player. They stand among the player's own, in Traveler, and go with the event
/// unless the player has got a ticket for them.
class SavedLoans {
public:
    void AddTempTravelerInfo(int travelerId, int eventId);
    void RemoveTempTravelerInfo(int travelerId, int eventId);
    void KeepLentTraveler(int travelerId); ///< for good
    bool IsTempInvitedTraveler(int travelerId, int eventId) const;
    bool IsLentTraveler(int travelerId) const; ///< by any event
    void CheckTempTravelerInfo();
};
