#pragma once

#include "game/shell/BTSProcessor.h"

/// Starts the ads, which ask for the player's consent.
class TermsCheck : public BTSProcessor {
public:
    FIELDS(TermsCheck)

private:
    Routine Execute() override;
};
