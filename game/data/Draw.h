#pragma once

#include "engine/math/Random.h"

#include <functional>
#include <vector>

// Drawing one of several rows by weight. `weightOf` is the column of the weight, or gives it for a row. None of no
// rows.

/// By a real number up to and including the sum of all weights.
template <class Row, class Weight> Row* drawByShare(const std::vector<Row*>& rows, Weight weightOf) {
    float sum = 0;
    for (Row* row : rows) sum += float(std::invoke(weightOf, *row));
    float drawn = engine::dice().range(0.f, sum), passed = 0;
    for (Row* row : rows)
        if (drawn <= (passed += float(std::invoke(weightOf, *row)))) return row;
    return rows.empty() ? nullptr : rows.back();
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
