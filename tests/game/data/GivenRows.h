#pragma once

#include "game/data/Table.h"

/// Puts rows written as a table file has them in place of the game's own for the length of a test.
template <class Row> class GivenRows {
public:
    explicit GivenRows(std::string_view csv) {
        std::deque<Row> rows;
        TableFile::readCsv(Row::fields().name, csv, Row::fields(), [&] { return &rows.emplace_back(); });
        former_ = table<Row>().exchange(std::move(rows));
    }
    ~GivenRows() { table<Row>().exchange(std::move(former_)); }
    GivenRows(const GivenRows&) = delete;

private:
    std::deque<Row> former_;
};
