/*
 * Reads a table file into rows of a type known only at run time, and gives their cells as text.
 * The constructor fills the rows; all else only reads them, finding a column by its name in the
 * type's record. Rows go by their index, counted from 0, which is also the index of their line
 * number.
 */
#include "tools/tables/TableRows.h"

#include "engine/fields/Text.h"

static std::string comparable(const ValueType& type, const void* value) {
    return type.kind == Kind::Int ? toText(type.integer(value)) : valueToText(type, value);
}

TableRows::TableRows(std::string file, const ValueType& row, std::string_view csv)
    : file_(std::move(file))
    , type_(row.record()) {
    lines_ = TableFile::readCsv(file_, csv, type_, [&] {
        // The shared pointer keeps the row alive; readCsv only gets the address to fill.
        std::shared_ptr<void> made = row.make();
        rows_.push_back(made);
        return made.get();
    });
}

std::string TableRows::pack() const {
    std::vector<const void*> rows;
    for (auto& row : rows_) rows.push_back(row.get());
    return TableFile::pack(type_, rows);
}

const Field* TableRows::findField(std::string_view column) const {
    for (const RecordType* type = &type_; type; type = type->base)
        for (const Field& field : type->fields)
            if (field.name == column) return &field;
    return nullptr;
}

RecordType::Found TableRows::cell(size_t row, std::string_view column) const {
    // find wants a pointer that isn't const; nothing is written through it here.
    auto found = type_.find(const_cast<void*>(rows_[row].get()), column);
    if (!found) throw Error(name() + " has no column " + std::string(column));
    return found;
}

// A table without the column `showing` is served whole.
bool TableRows::isServed(size_t row) const { return !hasColumn("showing") || value(row, "showing") == "1"; }

std::string TableRows::value(size_t row, std::string_view column) const {
    auto [field, value] = cell(row, column);
    return comparable(field->type(), value);
}

std::string TableRows::cellText(size_t row, std::string_view column) const {
    auto [field, value] = cell(row, column);
    return valueToText(field->type(), value);
}

std::vector<std::string> TableRows::values(size_t row, std::string_view column) const {
    auto [field, value] = cell(row, column);
    const ValueType& type = field->type();
    if (type.kind != Kind::List) return {comparable(type, value)};
    std::vector<std::string> entries;
    for (size_t i = 0; i < type.size(value); i++) entries.push_back(comparable(type.element(), type.at(value, i)));
    return entries;
}

std::string TableRows::valueOf(std::string_view column, std::string_view cell) const {
    const Field* field = findField(column);
    if (!field) throw Error(name() + " has no column " + std::string(column));
    // Reads the text into a fresh value of the column's type, so that the result can be compared
    // with what value() gives for a row.
    auto value = field->type().make();
    valueFromText(field->type(), value.get(), cell);
    return comparable(field->type(), value.get());
}
