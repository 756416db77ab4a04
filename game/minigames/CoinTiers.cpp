/*
 * Turns a score into coins by way of tiers, which must be listed by rising score because stepOf
 * searches from the top. A score below the first tier is worth 0 coins.
 */
#include "game/minigames/CoinTiers.h"

int CoinTiers::stepOf(int score) const {
    // With card tiers that end at 10, a score of 6 passes 10, 9 and 7 and stops at 5, which is
    // step 2 and worth 4 coins. A score below 1 reaches nothing, even a tier set at 0.
    int step = int(tiers.size()) - 1;
    while (step >= 0 && (score < 1 || score < tiers[size_t(step)].score)) step--;
    return step;
}

int CoinTiers::coinsOf(int score) const {
    int step = stepOf(score);
    return step < 0 ? 0 : tiers[size_t(step)].coins;
}

CoinTiers CoinTiers::ofFishing(const CSVData::MiniGameConstantData& rules) {
    // Adding 2 rounds the division up: a total of 100 gives 34, 67 and 100.
    auto thirds = [&](int count) { return (rules.fishing_gauge_total_score * count + 2) / 3; };
    return {{{thirds(1), 2}, {thirds(2), 3}, {thirds(3), 5}}};
}

CoinTiers CoinTiers::ofCards(const CSVData::MiniGameConstantData& rules) {
    return {{{1, 2}, {3, 3}, {5, 4}, {7, 5}, {9, 7}, {rules.matchcard_max_match_count, 8}}};
}

CoinTiers CoinTiers::ofStars(const CSVData::MiniGameConstantData& rules) {
    return {{{1, 3}, {10, 6}, {20, 9}, {30, 12}, {40, 15}, {rules.shootingstar_max_score_star_count, 18}}};
}
