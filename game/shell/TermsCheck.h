#pragma once

#include "game/shell/BTSProcessor.h"

/// Starts the ads. It is their consent form in which a new player agrees to the terms.
class TermsCheck : public BTSProcessor {
public:
    FIELDS(TermsCheck)
    TermsCheck()
        : BTSProcessor(0.3f) {}

    // For a consent screen that is done
    void _NextStep() { Leave(false); }
    void _ShowInductionIDFA() { Leave(false); }

private:
    Routine Execute() override;
    void Leave(bool isError) override;
};
