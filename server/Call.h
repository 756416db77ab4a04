#pragma once

#include "engine/fields/Json.h"
#include "engine/store/Database.h"
#include "game/net/WAS_ERROR_CODE.h"

namespace server {

struct Plans;

/// Ends a request with its code. Nothing of what it has done remains.
struct Refused {
    WAS::WAS_ERROR_CODE code = WAS::WAS_ERROR_CODE::BAD_REQUEST;
};
void require(bool holds, Refused otherwise = {});

/// A request, with what it takes to answer it.
class Call {
public:
    const engine::Json params;
    engine::Database& database;
    const Plans& plans;
    double now = 0;
    // Who asks, and from where, as the session proves; none where there need not be one.
    int64_t player = 0;
    std::string device;

    // What came with the request. Anything outside the bounds refuses it.

    int64_t number(std::string_view name, int64_t lowest, int64_t highest) const;
    int64_t count(std::string_view name) const { return number(name, 0, mostOfAnything); }
    std::string text(std::string_view name, size_t longest) const;
    /// The text of a JSON object.
    std::string record(std::string_view name, size_t longest = 500'000) const;
    /// A code as a player has typed it, in capitals. Nonsense is no fault: it just won't be found.
    std::string typed(std::string_view name) const;

    // The database. Values always go through question marks.

    void run(const std::string& statement, const engine::Database::Row& values = {}) const;
    /// The first value of the first row.
    engine::StoredValue value(const std::string& query, const engine::Database::Row& values = {}) const;
    int64_t integer(const std::string& query, const engine::Database::Row& values = {}) const; ///< 0 when there is none
    std::string string(const std::string& query, const engine::Database::Row& values = {}) const;
    /// Objects whose members are called like the columns: rows("name, point", "FROM tags WHERE user_idx = ?", {7}).
    /// What a column "…data" holds is JSON itself.
    engine::Json rows(std::string_view columns, const std::string& rest,
                      const engine::Database::Row& values = {}) const;
    engine::Json row(std::string_view columns, const std::string& rest, const engine::Database::Row& values = {}) const;

    static constexpr int64_t mostOfAnything = 2'000'000'000;
};

engine::Json object(std::initializer_list<std::pair<const char*, engine::Json>> members);

/// How the server writes a moment: 2026-03-05T14:07:09Z. Such texts sort by time.
std::string dateText(double seconds);
int64_t dayOf(double seconds);
std::string dayText(double seconds); ///< with which all moments of that day begin
int64_t weekOf(double seconds);      ///< begins on Monday

/// All that the server keeps of a secret too long to be guessed.
std::string digest(const std::string& secret);
/// For people to read to each other: no letter looks like another.
std::string newCode(size_t length);

} // namespace server
