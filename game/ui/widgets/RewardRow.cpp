/*
 * Gives each reward a slot through showSlots and lets the slot's RewardIcon draw it.
 */
#include "game/ui/widgets/RewardRow.h"

#include "game/ui/widgets/Slots.h"

COMPONENT(RewardRow)

void RewardRow::show(const std::vector<DefsValue::RewardInfo>& rewards) {
    showSlots(*slot, int(rewards.size()),
              [&](Object& next, int index) { next.get<RewardIcon>()->show(rewards[size_t(index)]); });
}
