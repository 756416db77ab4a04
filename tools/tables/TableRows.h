#pragma once

#include "game/data/TableFile.h"

#include <map>

/// The rows of one table file, whatever their type.
class TableRows {
public:
    TableRows(std::string file, const ValueType& row, std::string_view csv);

    const std::string& file() const { return file_; }
    const std::string& name() const { return type_.name; }
    size_t size() const { return rows_.size(); }
    int line(size_t row) const { return lines_[row]; } ///< in the file
    bool isServed(size_t row) const;
    std::string pack() const;

    // Values as texts that can be compared across tables: a member of an enumeration is its number
    bool hasColumn(std::string_view column) const { return findField(column); }
    std::string value(size_t row, std::string_view column) const;
    /// As the file may write it.
    std::string cellText(size_t row, std::string_view column) const;
    /// Each entry of a list; of any other column its one value.
    std::vector<std::string> values(size_t row, std::string_view column) const;
    /// What the column would hold if this stood in its cell.
    std::string valueOf(std::string_view column, std::string_view cell) const;

private:
    const Field* findField(std::string_view column) const;
    RecordType::Found cell(size_t row, std::string_view column) const;

    std::string file_;
    const RecordType& type_;
    std::vector<std::shared_ptr<const void>> rows_;
    std::vector<int> lines_;
};

using TableSet = std::map<std::string, TableRows, std::less<>>; ///< by name
