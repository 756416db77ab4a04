#pragma once

#include "game/shell/BTSProcessor.h"

/// Brings in the save of the player who holds the device: the local one, or that of the server.
class LoadUserInfo : public BTSProcessor {
public:
    FIELDS(LoadUserInfo)
    LoadUserInfo()
        : BTSProcessor(0.9f) {}

private:
    Routine Execute() override;
    void Leave(bool isError) override;
    /// False when the save was somebody else's, and there is a new one now.
    static bool _CheckComparePlatformId();
    void _StopForNewerVersion();
};
