#pragma once

#include "game/Engine.h"

/// The golden thread over a whole line of the sail: `bingo-line`.
class EventBingoLine : public Component {
public:
    FIELDS(EventBingoLine)

    /// Brings the line into view, with its sound.
    void DoShowLine();
};
