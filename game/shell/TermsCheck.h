#pragma once

#include "game/shell/BTSProcessor.h"

/// Waits until a new player has agreed to the terms, then starts the ads.
class TermsCheck : public BTSProcessor {
public:
    FIELDS(TermsCheck)

private:
    Routine Execute() override;
};
