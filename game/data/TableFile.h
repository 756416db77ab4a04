#pragma once

#include "game/Engine.h"

/// Reads the rows of a design table, whatever their type. A table is content/tables/<row type>.csv, whose header row
/// names the fields; a table that is one record lists them in lines `field,value` instead. The build packs the tables,
/// and the game reads the packed ones.
class TableFile {
public:
    /// Makes a row and gives its address.
    using NewRow = std::function<void*()>;

    /// Gives the line of each row. Throws an Error that names file, line, column and reason.
    static std::vector<int> readCsv(const std::string& file, std::string_view text, const RecordType& type,
                                    const NewRow& newRow);

    static std::string pack(const RecordType& type, const std::vector<const void*>& rows);
    /// From "CSVDataAssets/<name>". Throws an Error when there is none, or another build made it.
    static void readPacked(const std::string& name, const RecordType& type, const NewRow& newRow);
};
