#pragma once

#include "engine/fields/Error.h"
#include "engine/store/StoredValue.h"

#include <filesystem>
#include <functional>
#include <map>
#include <memory>
#include <span>
#include <vector>

struct sqlite3;

namespace engine {

/// What a database answers when its file was damaged, or never was a database.
class Damaged : public Error {
public:
    using Error::Error;
};

/// What it answers when the disk is full, or the file is not ours to write. The text is for the player.
class Unwritable : public Error {
public:
    Unwritable(const std::filesystem::path& file, const std::string& reason);
};

/// An SQLite file. Whatever goes wrong is thrown as an Error.
class Database {
public:
    using Row = std::vector<StoredValue>;

    /// Makes the file when there is none.
    explicit Database(const std::filesystem::path& file);
    ~Database();
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    /// A file that is kept from run to run, with the tables that the statements make unless they are there. A column
    /// that is new among them is added; none may ever get another name. A file that is damaged is put aside as
    /// NAME.damaged, and a fresh one begun, if that `mayBeginAnew`.
    static std::unique_ptr<Database> keep(const std::filesystem::path& file, std::span<const char* const> schema,
                                          bool mayBeginAnew = true);

    /// One statement, with `values` for its question marks. `each` gets the rows of the answer.
    void run(const std::string& statement, const Row& values = {}, const std::function<void(Row&)>& each = {});

    /// All that `work` runs takes effect together, or not at all when something is thrown.
    void together(const std::function<void()>& work);
    /// The same, also on a full disk as long as the file has room. `work` may run twice.
    void squeezeIn(const std::function<void()>& work);

private:
    void check(int result);
    /// Table, name, type and place in the key; and what else makes the column.
    using Columns = std::map<Row, std::string>;
    void prepare(std::span<const char* const> schema, const Columns& wanted);
    void addColumns(const Columns& wanted);
    Columns columns();

    std::filesystem::path file_;
    sqlite3* database_ = nullptr;
};

} // namespace engine
