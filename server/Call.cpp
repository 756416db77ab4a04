/*
 * Reads what a request brought, within bounds, and carries values to the database and back. Input
 * outside its bounds throws Refused, which GameServer::answer turns into the error code of the
 * reply. Queries build on each other: value keeps one cell, integer and string narrow that to a
 * type, rows makes JSON of the whole result, and row takes its first object. The rest makes dates,
 * digests and codes in the forms that are stored and compared.
 */
#include "server/Call.h"

#include "engine/fields/Text.h"
#include "engine/math/Secure.h"
#include "engine/time/Date.h"

#include <cmath>
#include <fmt/format.h>

namespace server {

using namespace engine;
using Row = Database::Row;

void require(bool holds, Refused otherwise) {
    if (!holds) throw otherwise;
}

int64_t Call::number(std::string_view name, int64_t lowest, int64_t highest) const {
    // A missing number becomes one below the lowest, so it fails the check as well: for count that
    // is -1. Hence the lowest must not be the smallest int64_t.
    int64_t number = params[name].integer(lowest - 1);
    require(number >= lowest && number <= highest);
    return number;
}

std::string Call::text(std::string_view name, size_t longest) const {
    std::string text = params[name].text();
    require(text.size() <= longest);
    return text;
}

std::string Call::record(std::string_view name, size_t longest) const {
    std::string text = this->text(name, longest);
    constexpr size_t mostValues = 100'000; // many times those of the largest save
    // Parsed only as a check: the text goes on as it came, not written anew.
    require(Json::parseOrNone(text, mostValues).type() == Json::Type::Object);
    return text;
}

std::string Call::typed(std::string_view name) const {
    std::string code(trimmed(params[name].text()).substr(0, 100));
    for (char& letter : code)
        if (letter >= 'a' && letter <= 'z') letter += 'A' - 'a';
    return code;
}

void Call::run(const std::string& statement, const Row& values) const { database.run(statement, values); }

StoredValue Call::value(const std::string& query, const Row& values) const {
    StoredValue first;
    database.run(query, values, [&](Row& row) {
        // Index 0 is how the variant starts out, so later rows don't replace a value once found.
        if (first.index() == 0) first = std::move(row.front());
    });
    return first;
}

int64_t Call::integer(const std::string& query, const Row& values) const {
    StoredValue found = value(query, values);
    // Only an exact int64_t counts. A real number gives 0, as does no row, and a stored 0 looks
    // the same.
    auto* integer = std::get_if<int64_t>(&found);
    return integer ? *integer : 0;
}

std::string Call::string(const std::string& query, const Row& values) const {
    StoredValue found = value(query, values);
    auto* text = std::get_if<std::string>(&found);
    return text ? *text : "";
}

static Json cellJson(const StoredValue& value) {
    if (auto* integer = std::get_if<int64_t>(&value)) return *integer;
    if (auto* real = std::get_if<double>(&value)) return *real;
    if (auto* text = std::get_if<std::string>(&value)) return *text;
    return {};
}

Json Call::rows(std::string_view columns, const std::string& rest, const Row& values) const {
    std::vector<std::string> names;
    // The name is the last word of a column: "platform AS platformuserid" gives platformuserid. No
    // column may hold a comma of its own, as in coalesce(a, b), or there would be more names than
    // cells.
    for (std::string_view column : split(columns, ',')) names.emplace_back(split(trimmed(column), ' ').back());
    Json list = Json::list();
    database.run("SELECT " + std::string(columns) + " " + rest, values, [&](Row& row) {
        Json object = Json::object();
        for (size_t i = 0; i < names.size(); i++) {
            Json value = cellJson(row[i]);
            object.set(names[i], names[i].ends_with("data") ? Json::parseOrNone(value.text()) : std::move(value));
        }
        list.add(std::move(object));
    });
    return list;
}

Json Call::row(std::string_view columns, const std::string& rest, const Row& values) const {
    return rows(columns, rest, values)[size_t(0)];
}

Json object(std::initializer_list<std::pair<const char*, Json>> members) {
    Json object = Json::object();
    for (auto& [name, value] : members) object.set(name, value);
    return object;
}

std::string dateText(double seconds) {
    Date date = utcDate(seconds);
    return fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}Z", date.year, date.month, date.day, date.hour, date.minute,
                       date.second);
}

int64_t dayOf(double seconds) { return int64_t(std::floor(seconds / secondsPerDay)); }
std::string dayText(double seconds) { return dateText(seconds).substr(0, 10); }
// Day 0 was a Thursday, hence the 3: Sunday, day 3, gives 6 / 7 = 0, and Monday, day 4, gives 7 /
// 7 = 1.
int64_t weekOf(double seconds) { return (dayOf(seconds) + 3) / 7; }

std::string digest(const std::string& secret) { return hexDigits(sha256(secret)); }

std::string newCode(size_t length) {
    constexpr std::string_view letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789"; // 32, so that all are as likely
    std::string code = secureBytes(length);
    // A byte of 200 gives 200 % 32 = 8, the letter J.
    for (char& letter : code) letter = letters[static_cast<unsigned char>(letter) % letters.size()];
    return code;
}

} // namespace server
