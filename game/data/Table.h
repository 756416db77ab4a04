#pragma once

#include "engine/fields/Found.h"
#include "game/data/TableFile.h"

#include <deque>

/// The rows of one design table, read on first use and shared by all for the whole run. A row whose `showing` is not 1
/// is not served: only all() has it.
template <class Row> class Table {
public:
    using Rows = std::vector<Row*>;

    /// The rows that are served, in table order.
    const Rows& rows() {
        load();
        return served_;
    }
    const Rows& all() {
        load();
        return all_;
    }
    /// The first served row for which `matches` holds.
    template <class Matches> Found<Row> find(Matches matches) {
        for (Row* row : rows())
            if (matches(*row)) return row;
        return nullptr;
    }
    template <class Matches> Rows where(Matches matches) {
        Rows found;
        for (Row* row : rows())
            if (matches(*row)) found.push_back(row);
        return found;
    }

    /// What has to be reckoned from the rows when they are read. It may sort and change them.
    void onLoad(std::function<void(Rows& served)> derive) { derive_ = std::move(derive); }

private:
    void load() {
        if (std::exchange(loaded_, true)) return;
        TableFile::readPacked(Row::fields().name, Row::fields(), [&] { return &storage_.emplace_back(); });
        for (Row& row : storage_) {
            all_.push_back(&row);
            if constexpr (requires { row.showing; })
                if (row.showing != 1) continue;
            served_.push_back(&row);
        }
        if (derive_) derive_(served_);
    }

    std::deque<Row> storage_; ///< which never moves its rows
    Rows all_, served_;
    std::function<void(Rows&)> derive_;
    bool loaded_ = false;
};
