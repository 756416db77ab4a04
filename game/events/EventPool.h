#pragma once

#include "game/data/EventRewardInfo.h"

#include <optional>
#include <vector>

/// What a draw of an event may give now. The draw and its list of odds are both made from this.
struct EventPool {
    static constexpr int endless = -1;
    struct Prize {
        DefsValue::EventRewardInfo reward; ///< its dataId is the row
        float weight = 0;
        int left = endless;
        int most = 0; ///< of it, where the amount is drawn too
    };
    enum Tells { Chances, Left, Choice }; ///< what the list says; a choice is the player's own

    /// None when nothing is left.
    std::optional<Prize> Draw() const;
    float ChanceOf(const Prize& prize) const; ///< of 1

    std::vector<Prize> prizes;
    Tells tells = Chances;
};
