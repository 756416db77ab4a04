// Checks the design tables and packs them, one file a table, for the game to read. Checks the plans of the server, too:
//
//     pack_tables CONTENT OUT

#include "engine/content/Content.h"
#include "engine/fields/Text.h"
#include "game/framework/localization/TextTable.h"
#include "tools/tables/RowTypes.h"
#include "tools/tables/TableRules.h"

#include <cstring>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <regex>

namespace fs = std::filesystem;

// Throws instead of giving an empty text, so that a missing file can't pass for an empty table.
static std::string readText(const std::string& path) {
    auto text = content().read(path);
    if (!text) throw Error(path + " is missing");
    return *text;
}

static TextFiles readLists(std::string_view folder) {
    TextFiles lists;
    for (const std::string& path : content().list(folder))
        if (path.ends_with(".txt")) lists[path] = readText(path);
    return lists;
}

// Gathers the names that rules may refer to. Checker looks sprites and templates up in lower case,
// so what goes into these two sets has to be in lower case, too.
static NamedContent readNames() {
    NamedContent named;
    for (const std::string& path : content().list("texts"))
        for (const auto& row : splitTextTable(readText(path)))
            if (row.size() > 1) named.textKeys.insert(row[1]);
    // A line of an icon list begins with the sprite's name; all from the first space on is cut
    // off.
    for (const auto& [path, icons] : readLists("icons"))
        for (std::string_view line : split(icons, '\n'))
            named.sprites.insert(lowerCase(line.substr(0, line.find(' '))));
    for (const std::string& path : content().list("templates")) {
        if (!path.ends_with(".xml")) continue;
        // Cuts off the folder and the ending: of the 25 characters of `templates/events/fair.xml`
        // this leaves 25 - 14 = 11, `events/fair`.
        std::string name = path.substr(strlen("templates/"), path.size() - strlen("templates/.xml"));
        named.templates.insert(name);
        // The file's name alone leads there, too, unless another is called alike: that throws.
        content().findBelow("templates", fs::path(path).filename().string());
        named.templates.insert(fs::path(name).filename());
    }
    static const std::regex event(R"re(uiEventId="(\d+)")re");
    for (const std::string& path : content().list("templates/events")) {
        std::smatch number;
        const std::string text = readText(path);
        // Only the first id in the file counts. With the id 12 in it, `fair.xml` can also be
        // called `fair/12`.
        if (std::regex_search(text, number, event)) named.templates.insert(fs::path(path).stem() / number.str(1));
    }
    // Each studio goes with each template, by file name alone: `small.xml` and `events/fair` make
    // the sprite `small/fair`. So the templates have to be complete before this.
    for (const std::string& studio : content().list("templates/portraits"))
        for (const std::string& model : named.templates)
            named.sprites.insert(fs::path(studio).stem() / fs::path(model).filename());
    return named;
}

/// Gives the faults that hinder reading.
static std::vector<std::string> readTables(TableSet& tables) {
    std::vector<std::string> faults;
    std::set<std::string> known;
    // An Error ends the reading of that file alone, so that one run tells of the others, too. The
    // path is known even if reading fails, or the file would be reported below as no table of the
    // game.
    auto read = [&](const std::string& path, const ValueType& row) {
        known.insert(lowerCase(path));
        try {
            tables.emplace(row.record().name, TableRows(path, row, readText(path)));
        } catch (const Error& error) {
            faults.push_back(error.what());
        }
    };
    for (const ValueType* row : rowTypes()) read("tables/" + row->record().name + ".csv", *row);
    for (const PlanFile& plan : planFiles()) read(plan.path, *plan.row);
    for (const std::string& path : content().list("tables"))
        if (path.ends_with(".csv") && !known.contains(path)) faults.push_back(path + ": the game has no such table");
    return faults;
}

static void write(const TableSet& tables, const fs::path& folder) {
    fs::create_directories(folder);
    for (const ValueType* row : rowTypes()) {
        // at() throws for a table that wasn't read, so this may run only after readTables gave no
        // faults.
        const std::string &name = row->record().name, bytes = tables.at(name).pack();
        std::ofstream file(folder / name, std::ios::binary);
        // Flushed here, as a write that fails while the stream is destroyed would go unnoticed.
        if (!file.write(bytes.data(), std::streamsize(bytes.size())).flush()) throw Error("can't write " + name);
    }
}

int main(int count, char** arguments) {
    if (count != 3) {
        std::cerr << "pack_tables CONTENT OUT\n";
        return 1;
    }
    try {
        content().addFolder(arguments[1]);
        TableSet tables;
        auto faults = readTables(tables);
        for (const std::string& path : content().list("texts"))
            for (std::string& fault : findUnevenRows(path, readText(path))) faults.push_back(std::move(fault));
        // A table that couldn't be read would bring up more faults wherever a rule names it, so
        // the rules wait until all else is in order.
        if (faults.empty()) faults = findFaults(tables, readLists("tables/rules"), readNames());
        for (const std::string& fault : faults) std::cerr << "error: " << fault << '\n';
        if (!faults.empty()) return 1;
        write(tables, arguments[2]);
        return 0;
    } catch (const std::exception& error) {
        std::cerr << "error: " << error.what() << '\n';
        return 1;
    }
}
