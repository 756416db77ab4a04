#pragma once

#include "game/Engine.h"

/// Buttons that lead to the screens about the player's account.
class AccountDesk : public Component {
public:
    FIELDS(AccountDesk)
    OPERATIONS(AccountDesk, inviteToSignIn, moveAway, moveHere, logOut)

    void inviteToSignIn();
    void moveAway();
    void moveHere();
    void logOut(); ///< of the server, so that the game logs in again while it is played
};
