#pragma once

#include "engine/fields/Found.h"
#include "game/data/TableFile.h"
#include "game/data/tables/Rows.h"

#include <deque>
#include <functional>
#include <optional>

/// The rows of one design table, read on first use and shared by all for the whole run. A row whose `showing` is not 1
/// is not served: only all() has it.
///
/// A row type with `static void prepare(Rows<Row>& served)` does there what must be done once when the rows are read.
template <class Row> class Table {
public:
    using Rows = CSVData::Rows<Row>;
    using ById = CSVData::RowsById<Row>;

    /// The rows that are served, in table order.
    const Rows& rows() { return loaded().served; }
    const Rows& all() { return loaded().all; }
    /// The row of a table that is one record.
    const Row& record() { return *all().at(0); }

    /// The first served row for which `matches` holds, or whose column has the value.
    template <class Matches> Found<Row> find(Matches matches) { return first(rows(), matches); }
    template <class Column, class Value> Found<Row> find(Column column, Value value) {
        return find([&](const Row& row) { return std::invoke(column, row) == value; });
    }
    template <class Matches> Rows where(Matches matches) {
        Rows found;
        for (Row* row : rows())
            if (matches(*row)) found.push_back(row);
        return found;
    }
    template <class Column, class Value> Rows where(Column column, Value value) {
        return where([&](const Row& row) { return std::invoke(column, row) == value; });
    }

    Found<Row> get(int id) { return of(byId(), id); }
    Found<Row> getInAll(int id) {
        auto served = get(id);
        return served ? served : of(allById(), id);
    }
    /// The check of the tables has seen to it that each id is there once.
    const ById& byId() { return index(loaded().servedById, rows()); }
    const ById& allById() { return index(loaded().allById, all()); }

    /// Other rows in place of those that come with the game. The former ones are given back.
    std::deque<Row> exchange(std::deque<Row> rows) {
        std::deque<Row> former = std::move(loaded().storage);
        serve(std::move(rows));
        return former;
    }

private:
    struct Content {
        std::deque<Row> storage; ///< which never moves its rows
        Rows served, all;
        ById servedById, allById;
    };

    Content& loaded() {
        if (!content_) load();
        return *content_;
    }
    // What happens once for each table is not worth the compiler's effort.
    [[gnu::cold, gnu::noinline]] void load() {
        std::deque<Row> rows;
        TableFile::readPacked(Row::fields().name, Row::fields(), [&] { return &rows.emplace_back(); });
        serve(std::move(rows));
    }
    [[gnu::cold, gnu::noinline]] void serve(std::deque<Row> rows) {
        content_.emplace().storage = std::move(rows);
        for (Row& row : content_->storage) {
            content_->all.push_back(&row);
            if constexpr (requires { row.showing; })
                if (row.showing != 1) continue;
            content_->served.push_back(&row);
        }
        if constexpr (requires { Row::prepare(content_->served); }) Row::prepare(content_->served);
    }
    template <class Matches> static Found<Row> first(const Rows& rows, Matches matches) {
        for (Row* row : rows)
            if (matches(*row)) return row;
        return nullptr;
    }
    static Found<Row> of(const ById& rows, int id) {
        auto found = rows.find(id);
        return found == rows.end() ? nullptr : found->second;
    }
    static const ById& index(ById& byId, const Rows& rows) {
        if (byId.empty())
            for (Row* row : rows) byId.emplace(row->id, row);
        return byId;
    }

    std::optional<Content> content_;
};

/// The one table of these rows.
template <class Row> Table<Row>& table() {
    static Table<Row> rows;
    return rows;
}
