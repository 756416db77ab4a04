#pragma once

#include "engine/motion/Motion.h"
#include "engine/ui/Slider.h"
#include "game/Engine.h"
#include "game/minigames/CoinTiers.h"

/// A bar with the coins that a game can bring, which light up as they are reached: `mini-coin-track`.
class CoinTrack : public Component {
public:
    FIELDS(CoinTrack, bar, step, gaugeBarMoveTime)

    void Init(CoinTiers tiers);
    void Show(int score);              ///< filled up to the step that it has reached
    void Show(int score, float share); ///< or that far
    int CoinsOf(int score) const { return _tiers.coinsOf(score); }

private:
    Ref<Slider> bar;
    Ref<Object> step; ///< the first
    float gaugeBarMoveTime = 0.3f;

    CoinTiers _tiers;
    Motion _filling;
};
