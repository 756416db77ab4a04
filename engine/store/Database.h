#pragma once

#include "engine/fields/Error.h"
#include "engine/store/StoredValue.h"

#include <filesystem>
#include <functional>
#include <vector>

struct sqlite3;

namespace engine {

/// What a database answers when its file was damaged, or never was a database.
class Damaged : public Error {
public:
    using Error::Error;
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

    /// One statement, with `values` for its question marks. `each` gets the rows of the answer.
    void run(const std::string& statement, const Row& values = {}, const std::function<void(Row&)>& each = {});

    /// All that `work` runs takes effect together, or not at all when something is thrown.
    void together(const std::function<void()>& work);

private:
    void check(int result);
    sqlite3* database_ = nullptr;
};

} // namespace engine
