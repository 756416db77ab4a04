#pragma once

#include "game/shell/BTSProcessor.h"

/// Reads the design tables.
class TableDataLoad : public BTSProcessor {
public:
    FIELDS(TableDataLoad)

private:
    Routine Execute() override;
};
