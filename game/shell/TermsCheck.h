#pragma once

#include "game/shell/BTSProcessor.h"

/// Starts the ads. It is their consent form in which a new player agrees to the terms.
class TermsCheck : public BTSProcessor {
public:
    FIELDS(TermsCheck)
    TermsCheck()
        : BTSProcessor(0.3f) {}

private:
    Routine Execute() override;
    void Leave(bool isError) override;
};
