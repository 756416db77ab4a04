/*
 * Runs statements on one SQLite connection and turns failing result codes into exceptions whose
 * type decides what happens next. Damaged lets keep put the file aside and begin anew, Unwritable
 * lets squeezeIn make room and try again, and Senseless is turned by prepare or addColumns into
 * one of the other errors. keep first runs the schema in memory, then opens the file, checks it,
 * and brings its tables and columns up to date in one transaction.
 */
#include "engine/store/Database.h"

#include "engine/device/Log.h"

#include <algorithm>
#include <cerrno>
#include <sqlite3.h>
#include <unistd.h>

namespace engine {

namespace {

/// A statement that does not fit the file.
class Senseless : public Error {
public:
    using Error::Error;
};

} // namespace

Unwritable::Unwritable(const std::filesystem::path& file, const std::string& reason)
    : Error("Nothing can be saved in the folder " + file.parent_path().string() +
            ". Is its disk full or read-only, or does a file there belong to somebody else? (" + reason + ")") {}

Database::Database(const std::filesystem::path& file)
    : file_(file) {
    constexpr int patience = 10'000; // milliseconds that another process may hold the file
    int result = sqlite3_open(file.c_str(), &database_);
    if (result == SQLITE_OK) result = sqlite3_busy_timeout(database_, patience);
    if (result == SQLITE_OK) return;
    // A failed open still hands out a connection to close, and the destructor doesn't run when the
    // constructor throws.
    sqlite3_close(database_);
    throw Unwritable(file, sqlite3_errstr(result));
}

Database::~Database() { sqlite3_close(database_); }

/// Whether the system lets us write the file, and the two that SQLite keeps beside it.
static bool mayWrite(const std::filesystem::path& file) {
    // A missing path counts as allowed: the two side files need not exist, and a bare file name
    // has an empty parent path.
    auto isAllowed = [](const std::string& path) { return access(path.c_str(), W_OK) == 0 || errno == ENOENT; };
    const std::string name = file.string();
    return isAllowed(file.parent_path()) && isAllowed(name) && isAllowed(name + "-wal") && isAllowed(name + "-shm");
}

void Database::check(int result) {
    if (result == SQLITE_OK || result == SQLITE_ROW || result == SQLITE_DONE) return;
    std::string text = sqlite3_errmsg(database_);
    switch (result) {
    case SQLITE_CORRUPT:
    case SQLITE_NOTADB: throw Damaged(text);
    case SQLITE_READONLY:
        if (mayWrite(file_)) throw Damaged(text); // then it is the file's own header that forbids it
        [[fallthrough]];
    case SQLITE_FULL:
    case SQLITE_IOERR:
    case SQLITE_CANTOPEN:
    case SQLITE_PERM: throw Unwritable(file_, text);
    case SQLITE_ERROR: throw Senseless(text);
    default: throw Error(text);
    }
}

static int bind(sqlite3_stmt* statement, int at, const StoredValue& value) {
    if (auto* integer = std::get_if<int64_t>(&value)) return sqlite3_bind_int64(statement, at, *integer);
    if (auto* real = std::get_if<double>(&value)) return sqlite3_bind_double(statement, at, *real);
    // SQLITE_STATIC makes SQLite keep the pointer instead of a copy, so the values must outlive
    // the statement; run finalizes it before it returns.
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
    // Finalizes the statement also when a bind, a step or `each` throws; SQLite won't close a
    // connection that still has one.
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
    // Takes the write lock at once, so that waiting for another process comes before `work` and
    // not halfway through it. SQLite has no BEGIN within a BEGIN, so calls must not be nested.
    run("BEGIN IMMEDIATE");
    try {
        work();
        run("COMMIT");
    } catch (...) {
        // A ROLLBACK without a transaction would throw itself and hide the first fault.
        if (!sqlite3_get_autocommit(database_)) run("ROLLBACK"); // some faults have rolled back already
        throw;
    }
}

/// It is the log that grows with each change. Once it is moved into the file, it begins anew.
void Database::squeezeIn(const std::function<void()>& work) {
    try {
        together(work);
    } catch (const Unwritable&) {
        // The first try has been rolled back by now, which matters since SQLite refuses a
        // checkpoint inside a transaction.
        run("PRAGMA wal_checkpoint");
        together(work);
    }
}

// Files that are kept

Database::Columns Database::columns() {
    Columns all;
    // A column `n INTEGER NOT NULL DEFAULT 0` of table `t` becomes the key {t, n, INTEGER, 0} with
    // the rest ` NOT NULL DEFAULT 0`, which addColumns can append to its statement as it is.
    run("SELECT t.name, c.name, c.type, c.pk, iif(c.\"notnull\", ' NOT NULL', '') || coalesce(' DEFAULT ' || "
        "c.dflt_value, '') FROM sqlite_schema t, pragma_table_info(t.name) c WHERE t.type = 'table'",
        {}, [&](Row& column) {
            std::string rest = std::get<std::string>(column.back());
            column.pop_back();
            all.emplace(std::move(column), std::move(rest));
        });
    return all;
}

/// What can't be added ends the program: the file is whole, and belongs to another version.
void Database::addColumns(const Columns& wanted) {
    const Columns known = columns();
    for (auto& [column, rest] : wanted) {
        if (known.contains(column)) continue;
        // With columns a and b in the file but a and c in the schema, c is missing and b unwanted,
        // so b counts as renamed. The type is part of the key, so a changed type ends here too. An
        // unwanted column alone is let be.
        for (auto& [other, _] : known)
            if (other[0] == column[0] && !wanted.contains(other)) throw Damaged("a column has another name");
        auto word = [&](size_t i) { return std::get<std::string>(column[i]); };
        try {
            run("ALTER TABLE " + word(0) + " ADD COLUMN " + word(1) + " " + word(2) + rest);
        } catch (const Senseless& fault) {
            throw Error(file_.string() + " can't be used by this version: " + fault.what());
        }
    }
}

void Database::prepare(std::span<const char* const> schema, const Columns& wanted) try {
    run("PRAGMA journal_mode = WAL");
    run("PRAGMA synchronous = NORMAL");
    run("PRAGMA quick_check", {}, [](Row& row) {
        if (auto& answer = std::get<std::string>(row[0]); answer != "ok") throw Damaged(answer);
    });
    squeezeIn([&] {
        for (const char* statement : schema) run(statement);
        addColumns(wanted);
        run("PRAGMA user_version = 1"); // a write, to learn now whether there can be any
    });
} catch (const Senseless& fault) {
    // keep has already run the same schema in memory, so a statement that fails here is blamed on
    // the file.
    throw Damaged(fault.what());
}

/// The newest damaged file stays for whoever can repair it.
static void putAside(const std::string& file) {
    std::error_code fault;
    std::filesystem::rename(file, file + ".damaged", fault);
    if (fault) throw Unwritable(file, fault.message());
    std::filesystem::rename(file + "-wal", file + ".damaged-wal", fault); // there need not be one
}

std::unique_ptr<Database> Database::keep(const std::filesystem::path& file, std::span<const char* const> schema,
                                         bool mayBeginAnew) {
    Database model(":memory:"); // a fault of the schema itself shows here, and is not blamed on the file
    for (const char* statement : schema) model.run(statement);
    auto open = [&] {
        auto database = std::make_unique<Database>(file);
        database->prepare(schema, model.columns());
        return database;
    };
    try {
        return open();
    } catch (const Damaged& damage) {
        const std::string text = file.string() + " is damaged: " + damage.what();
        if (!mayBeginAnew) throw Damaged(text);
        log(Level::Error, text);
    }
    // The exception has destroyed the Database made in open, so the connection is closed before
    // its file is renamed. Damage found by the second open goes to the caller.
    putAside(file);
    return open();
}

} // namespace engine
