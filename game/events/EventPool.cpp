/*
 * Draws a prize by weight and tells the chance of each from the same weights. A prize with none
 * left weighs 0 in both, while an endless one, at -1, keeps its weight.
 */
#include "game/events/EventPool.h"

#include "game/data/Draw.h"

static float weightLeft(const EventPool::Prize& prize) { return prize.left == 0 ? 0 : prize.weight; }

std::optional<EventPool::Prize> EventPool::Draw() const {
    std::vector<const Prize*> rows;
    for (const Prize& prize : prizes)
        if (prize.left != 0) rows.push_back(&prize);
    const Prize* drawn = drawByShare(rows, weightLeft);
    return drawn ? std::optional(*drawn) : std::nullopt;
}

float EventPool::ChanceOf(const Prize& prize) const {
    float all = 0;
    for (const Prize& each : prizes) all += weightLeft(each);
    // Weights of 3 and 1 give the first 0.75. With nothing left the answer is 0 instead of a
    // division by zero.
    return all > 0 ? weightLeft(prize) / all : 0;
}
