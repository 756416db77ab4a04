#pragma once

#include "engine/math/Random.h"

#include <functional>
#include <vector>

// Drawing one of several rows by weight. `weightOf` is the column of the weight, or gives it for a row. None of no
// rows.

/// Draws by a real number up to and including the sum of all weights.
template <class Row, class Weight>
Row* drawByShare(const std::vector<Row*>& rows, Weight weightOf, engine::Random& chance = engine::dice()) {
    float sum = 0;
    for (Row* row : rows) sum += float(std::invoke(weightOf, *row));
    float drawn = chance.range(0.f, sum), passed = 0;
    for (Row* row : rows)
        if (drawn <= (passed += float(std::invoke(weightOf, *row)))) return row;
    return rows.empty() ? nullptr : rows.back();
}

/// The same for a list that has the rows themselves.
template <class Row, class Weight>
const Row* drawByShare(const std::vector<Row>& rows, Weight weightOf, engine::Random& chance = engine::dice()) {
    std::vector<const Row*> all;
    for (const Row& row : rows) all.push_back(&row);
    return drawByShare(all, weightOf, chance);
}
/// The index of one of the weights; the first when all are 0.
inline int drawIndex(const std::vector<int>& weights) {
    return int(drawByShare(weights, std::identity()) - weights.data());
}

/// By a whole number below the sum of all weights, so that each row has exactly its share. None when nothing has
/// weight.
template <class Row, class Weight> Row* drawByWeight(const std::vector<Row*>& rows, Weight weightOf) {
    double sum = 0, passed = 0;
    for (Row* row : rows) sum += std::invoke(weightOf, *row);
    int drawn = engine::dice().below(int(sum));
    for (Row* row : rows)
        if (drawn < (passed += std::invoke(weightOf, *row))) return row;
    return nullptr;
}

template <class Row> Row* drawEvenly(const std::vector<Row*>& rows) {
    return rows.empty() ? nullptr : rows[size_t(engine::dice().below(int(rows.size())))];
}
