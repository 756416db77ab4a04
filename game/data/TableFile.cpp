/*
 * Turns design tables from CSV text into rows, and rows into packed bytes and back, knowing the
 * row type only through its RecordType. Packing and unpacking both walk the fields with `each`, so
 * the bytes hold no field names, just a head and then the values in field order. The head carries
 * the shape of the type and the number of rows, by which the reader knows whether the bytes fit
 * and when to stop.
 */
#include "game/data/TableFile.h"

#include "engine/content/Content.h"
#include "engine/fields/Binary.h"
#include "engine/fields/Csv.h"
#include "engine/fields/Text.h"

/// An empty cell leaves the field at its default.
static void readCell(const RecordType& type, void* row, const std::string& column, const std::string& cell) {
    auto field = type.find(row, column);
    // Comes before the test for an empty cell, so an unknown name fails even where nothing is
    // filled in.
    if (!field) throw Error("there is no such field");
    if (!cell.empty()) valueFromText(field.field->type(), field.value, cell);
}

std::vector<int> TableFile::readCsv(const std::string& file, std::string_view text, const RecordType& type,
                                    const NewRow& newRow) {
    // `line` and `column` stand outside the try so that the catch can tell how far the reading
    // got.
    int line = 1;
    std::string column = "header";
    try {
        std::vector<CsvRow> lines = parseCsv(text);
        if (lines.empty()) throw Error("there is none");
        const std::vector<std::string> header = lines[0].cells;
        const bool oneRecord = header == std::vector<std::string>{"field", "value"};
        void* row = oneRecord ? newRow() : nullptr;
        std::vector<int> rowLines(oneRecord ? 1 : 0, 1);
        for (size_t i = 1; i < lines.size(); i++) {
            const std::vector<std::string>& cells = lines[i].cells;
            line = lines[i].line;
            column = "row";
            if (cells.size() != header.size()) throw Error("it has not as many cells as the header");
            if (oneRecord) {
                // The assignment inside the call is for the error message.
                readCell(type, row, column = cells[0], cells[1]);
                continue;
            }
            row = newRow();
            rowLines.push_back(line);
            for (size_t cell = 0; cell < cells.size(); cell++) readCell(type, row, column = header[cell], cells[cell]);
        }
        return rowLines;
    } catch (const Error& error) {
        throw Error(file + ":" + toText(int64_t(line)) + ": " + column + ": " + error.what());
    }
}

std::string TableFile::pack(const RecordType& type, const std::vector<const void*>& rows) {
    std::string out;
    int64_t head[] = {int64_t(shapeOf(type)), int64_t(rows.size())};
    for (int64_t value : head) writeBinary(out, valueType<int64_t>(), &value);
    for (const void* row : rows)
        type.each(row, [&](const Field& field, const void* value) { writeBinary(out, field.type(), value); });
    return out;
}

void TableFile::readPacked(const std::string& name, const RecordType& type, const NewRow& newRow) {
    auto bytes = content().read("CSVDataAssets/" + name);
    if (!bytes) throw Error("there is no table " + name);
    std::string_view in = *bytes;
    int64_t head[2] = {};
    for (int64_t& value : head) readBinary(in, valueType<int64_t>(), &value);
    // Checked before the first newRow(), so a mismatch leaves the caller without half-read rows.
    if (head[0] != int64_t(shapeOf(type))) throw Error("the table " + name + " was packed by another build");
    for (int64_t i = 0; i < head[1]; i++)
        type.each(newRow(), [&](const Field& field, void* value) { readBinary(in, field.type(), value); });
}
