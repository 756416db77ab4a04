#pragma once

#include "game/shell/BTSProcessor.h"

/// Gives the first ad a moment to be ready.
class WaitForLoadingAD : public BTSProcessor {
public:
    FIELDS(WaitForLoadingAD)
    WaitForLoadingAD()
        : BTSProcessor(1) {}

private:
    Routine Execute() override;
};
