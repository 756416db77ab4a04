#pragma once

#include "game/shell/BTSProcessor.h"

/// Asks the server whether this version may play, starts the services around the game, and signs the player in to the
/// device's own. None of these but the first is needed to play.
class PlatformLogin : public BTSProcessor {
public:
    FIELDS(PlatformLogin)

private:
    Routine Execute() override;

    bool _isVersionAble = false, _isAnswered = false;
};
