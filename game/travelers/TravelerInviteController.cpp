#include "game/travelers/TravelerInviteController.h"

COMPONENT(TravelerInviteController)

// unbuilt
bool TravelerInviteController::IsInviteTraveler(int) const { return false; }
void TravelerInviteController::AddInviteTraveler(int) {}
void TravelerInviteController::RemoveInviteTraveler(int, bool) {}
void TravelerInviteController::InviteAniStart(std::vector<int>) {}
void TravelerInviteController::ReturnInviteTraveler() {}
void TravelerInviteController::LoadHomeInviteTraveler() {}
void TravelerInviteController::LoadFriendInviteTraveler(const DataObject::LocalDecoInviteTravelerInfoList&) {}
