#pragma once

#include "game/ui/widgets/RewardIcon.h"

/// Rewards beside each other, as many as there are: `reward-row` of the kit.
class RewardRow : public Component {
public:
    FIELDS(RewardRow, slot)

    void show(const std::vector<DefsValue::RewardInfo>& rewards);

private:
    Ref<Object> slot; ///< the first
};
