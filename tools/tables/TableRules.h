#pragma once

#include "tools/tables/TableRows.h"

#include <map>
#include <set>

/// What tables may name that stands elsewhere.
struct NamedContent {
    std::set<std::string, std::less<>> textKeys;
    // In lower case
    std::set<std::string, std::less<>> sprites;   ///< atlas/sprite
    std::set<std::string, std::less<>> templates; ///< travelers/fox, fox, and gameboard/26 for event 26
};

using TextFiles = std::map<std::string, std::string>; ///< by their paths

/// Where tables break the rules, one line each: "tables/QuestData.csv:12: reward_id: there is no 10077 in
/// MaterialData". content/tables/rules/README.md tells how rules are written.
std::vector<std::string> findFaults(const TableSet& tables, const TextFiles& rules, const NamedContent& named);

/// Rows of a file of texts with more or fewer cells than its first: "texts/shop.csv:12: has 16 cells, not 15". A comma
/// that needed quotes, or a quote that never ends.
std::vector<std::string> findUnevenRows(const std::string& path, std::string_view texts);
