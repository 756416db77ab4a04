#include "engine/store/Database.h"

#include <memory>
#include <sqlite3.h>

namespace engine {

Database::Database(const std::filesystem::path& file) {
    int result = sqlite3_open(file.c_str(), &database_);
    if (result == SQLITE_OK) return;
    Error error(file.string() + ": " + sqlite3_errstr(result));
    sqlite3_close(database_);
    throw error;
}

Database::~Database() { sqlite3_close(database_); }

void Database::check(int result) {
    if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE) return;
    std::string text = sqlite3_errmsg(database_);
    if (result == SQLITE_CORRUPT || result == SQLITE_NOTADB) throw Damaged(text);
    throw Error(text);
}

static int bind(sqlite3_stmt* statement, int at, const StoredValue& value) {
    if (auto* integer = std::get_if<int64_t>(&value)) return sqlite3_bind_int64(statement, at, *integer);
    if (auto* real = std::get_if<double>(&value)) return sqlite3_bind_double(statement, at, *real);
    if (auto* text = std::get_if<std::string>(&value))
        return sqlite3_bind_text64(statement, at, text->data(), text->size(), SQLITE_STATIC, SQLITE_UTF8);
    return sqlite3_bind_null(statement, at);
}

static StoredValue column(sqlite3_stmt* statement, int at) {
    switch (sqlite3_column_type(statement, at)) {
    case SQLITE_NULL: return {};
    case SQLITE_INTEGER: return int64_t(sqlite3_column_int64(statement, at));
    case SQLITE_FLOAT: return sqlite3_column_double(statement, at);
    default: {
        auto* text = static_cast<const char*>(sqlite3_column_blob(statement, at));
        return std::string(text, text ? size_t(sqlite3_column_bytes(statement, at)) : 0);
    }
    }
}

void Database::run(const std::string& statement, const Row& values, const std::function<void(Row&)>& each) {
    sqlite3_stmt* prepared = nullptr;
    check(sqlite3_prepare_v2(database_, statement.c_str(), int(statement.size()), &prepared, nullptr));
    std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)> end(prepared, sqlite3_finalize);
    for (size_t i = 0; i < values.size(); i++) check(bind(prepared, int(i) + 1, values[i]));

    int result;
    while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
        Row row;
        for (int i = 0; i < sqlite3_column_count(prepared); i++) row.push_back(column(prepared, i));
        if (each) each(row);
    }
    check(result);
}

void Database::together(const std::function<void()>& work) {
    run("BEGIN IMMEDIATE");
    try {
        work();
        run("COMMIT");
    } catch (...) {
        if (!sqlite3_get_autocommit(database_)) run("ROLLBACK"); // some faults have rolled back already
        throw;
    }
}

} // namespace engine
