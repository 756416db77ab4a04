// Checks the design tables and packs them, one file a table, for the game to read:
//
//     pack_tables TABLES OUT

#include "game/data/Table.h"
#include "game/data/tables/AllRows.h"

#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>

namespace fs = std::filesystem;

static std::string readFile(const fs::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) throw Error(path.string() + " is missing");
    std::ostringstream text;
    text << file.rdbuf();
    return text.str();
}

static void writeFile(const fs::path& path, const std::string& bytes) {
    std::ofstream file(path, std::ios::binary);
    if (!file.write(bytes.data(), std::streamsize(bytes.size()))) throw Error("can't write " + path.string());
}

template <class Row> static void packTable(const fs::path& tables, const fs::path& out) {
    const std::string& name = Row::fields().name;
    std::deque<Row> rows;
    TableFile::readCsv(name, readFile(tables / (name + ".csv")), Row::fields(), [&] { return &rows.emplace_back(); });
    std::vector<const void*> addresses;
    for (const Row& row : rows) addresses.push_back(&row);
    writeFile(out / name, TableFile::pack(Row::fields(), addresses));
}

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "pack_tables TABLES OUT\n";
        return 1;
    }
    fs::create_directories(arguments[2]);
    bool good = true;
    CSVData::eachTable([&]<class Row>() {
        try {
            packTable<Row>(arguments[1], arguments[2]);
        } catch (const Error& error) {
            std::cerr << error.what() << '\n';
            good = false;
        }
    });
    return good ? 0 : 1;
}
