#include "game/data/TableFile.h"

#include "engine/content/Content.h"
#include "engine/fields/Binary.h"
#include "engine/fields/Csv.h"
#include "engine/fields/Text.h"

void TableFile::readCsv(const std::string& name, std::string_view text, const RecordType& type, const NewRow& newRow) {
    auto fail = [&](int line, const std::string& column, const std::string& reason) {
        throw Error("tables/" + name + ".csv:" + toText(int64_t(line)) + ": " + column + ": " + reason);
    };
    std::vector<CsvRow> lines = parseCsv(text);
    if (lines.empty()) fail(1, "header", "there is none");
    const std::vector<std::string>& columns = lines[0].cells;
    for (size_t i = 1; i < lines.size(); i++) {
        auto& [line, cells] = lines[i];
        if (cells.size() != columns.size()) fail(line, "row", "it has not as many cells as the header");
        void* row = newRow();
        for (size_t column = 0; column < columns.size(); column++) {
            auto field = type.find(row, columns[column]);
            if (!field) fail(1, columns[column], "there is no such field");
            if (cells[column].empty()) continue; // stays at its default
            try {
                valueFromText(field.field->type(), field.value, cells[column]);
            } catch (const Error& error) {
                fail(line, columns[column], error.what());
            }
        }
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
    if (head[0] != int64_t(shapeOf(type))) throw Error("the table " + name + " was packed by another build");
    for (int64_t i = 0; i < head[1]; i++)
        type.each(newRow(), [&](const Field& field, void* value) { readBinary(in, field.type(), value); });
}
