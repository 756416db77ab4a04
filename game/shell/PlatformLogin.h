#pragma once

#include "game/shell/BTSProcessor.h"

/// Asks the server whether this version may play, starts the services around the game, and signs the player in to the
/// device's own. None of these but the first is needed to play.
class PlatformLogin : public BTSProcessor {
public:
    FIELDS(PlatformLogin)
    PlatformLogin()
        : BTSProcessor(0.7f) {}

private:
    Routine Execute() override;
    void _OnVersionChecked(bool isAble);
    void _AuthenticateCallback(bool bSuccess);

    bool _isVersionAble = false;
    bool _bCheckLoginTimer = false; ///< the sign-in is awaited, and still has time
};
