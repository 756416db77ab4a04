#pragma once

#include "engine/math/Random.h"

#include <vector>

// Drawing one of several rows by weight. `weightOf` gives the weight of a row. None of no rows.

/// By a real number up to and including the sum of all weights.
template <class Row, class Weight> Row* drawByShare(const std::vector<Row*>& rows, Weight weightOf) {
    float sum = 0;
    for (Row* row : rows) sum += float(weightOf(*row));
    float drawn = engine::dice().range(0.f, sum), passed = 0;
    for (Row* row : rows)
        if (drawn <= (passed += float(weightOf(*row)))) return row;
    return rows.empty() ? nullptr : rows.back();
}

/// By a whole number below the sum of all weights, so that each row has exactly its share.
template <class Row, class Weight> Row* drawByWeight(const std::vector<Row*>& rows, Weight weightOf) {
    int sum = 0;
    for (Row* row : rows) sum += weightOf(*row);
    int drawn = engine::dice().below(sum), passed = 0;
    for (Row* row : rows)
        if (drawn < (passed += weightOf(*row))) return row;
    return rows.empty() ? nullptr : rows.back();
}

template <class Row> Row* drawEvenly(const std::vector<Row*>& rows) {
    return rows.empty() ? nullptr : rows[size_t(engine::dice().below(int(rows.size())))];
}
