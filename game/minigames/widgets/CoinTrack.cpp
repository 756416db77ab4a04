/*
 * Fills a bar and lights the steps that a score has reached. `Init` must come first, as it sets
 * the tiers by which the share is divided.
 */
#include "game/minigames/widgets/CoinTrack.h"

#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(CoinTrack)

void CoinTrack::Init(CoinTiers tiers) {
    _tiers = std::move(tiers);
    _filling.kill();
    bar->setValue(0);
    showSlots(*step, int(_tiers.tiers.size()), [&](Object& slot, int index) {
        slot.find("lit")->hide();
        slot.find<LocalFont>()->showPlain("{0}", _tiers.tiers[size_t(index)].coins);
    });
}

// With 4 tiers and a score at step index 1, the bar fills to 2 / 4, or 0.5.
void CoinTrack::Show(int score) { Show(score, float(_tiers.stepOf(score) + 1) / float(_tiers.tiers.size())); }

void CoinTrack::Show(int score, float share) {
    _filling.kill();
    _filling = animate(bar->value(), share, gaugeBarMoveTime, this, [this](float value) { bar->setValue(value); });
    // Starts at 0 so that a score that jumps over steps lights those too; lit ones are skipped, so
    // "Reached" plays once for each.
    for (int index = 0; index <= _tiers.stepOf(score); index++) {
        Object& slot = *step->parent()->children()[size_t(index)];
        if (slot.find("lit")->shown()) continue;
        slot.find("lit")->show();
        play(slot, "Reached");
    }
}
