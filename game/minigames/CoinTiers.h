#pragma once

#include "game/data/tables/MiniGameConstantData.h"

#include <vector>

/// What the score of a game is worth.
struct CoinTiers {
    struct Tier {
        int score, coins;
    };
    std::vector<Tier> tiers; ///< of those that are reached, the last counts

    int stepOf(int score) const; ///< -1 below the first
    int coinsOf(int score) const;

    static CoinTiers ofFishing(const CSVData::MiniGameConstantData& rules);
    static CoinTiers ofCards(const CSVData::MiniGameConstantData& rules);
    static CoinTiers ofStars(const CSVData::MiniGameConstantData& rules);
    static CoinTiers ofSearch() { return {{{1, 2}, {2, 3}, {3, 5}, {4, 7}}}; }
};
