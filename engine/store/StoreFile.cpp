#include "engine/store/StoreFile.h"

#include "engine/device/Log.h"
#include "engine/store/Store.h"

#include <algorithm>
#include <chrono>
#include <utility>

namespace engine {

static StoreFile* current = nullptr;

Event<>& beforeSaving() {
    static Event<> event;
    return event;
}

Event<>& afterSaving() {
    static Event<> event;
    return event;
}

void saveStores() {
    beforeSaving()();
    if (current) current->save();
    std::exchange(afterSaving(), {})();
}

static std::filesystem::path logOf(std::filesystem::path file) { return file += "-wal"; }

template <class Use> static void eachStore(Use use) {
    use("store", store());
    use("settings", settings());
}

static constexpr const char* storeTables[] = {
    "CREATE TABLE IF NOT EXISTS store (key TEXT PRIMARY KEY, value) WITHOUT ROWID",
    "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID"};

StoreFile::StoreFile(const std::filesystem::path& file)
    : file_(file)
    , lock_(file)
    , database_(Database::keep(file, storeTables)) {
    database_->run("PRAGMA wal_autocheckpoint = 0");
    database_->run("PRAGMA journal_size_limit = 0");
    eachStore([this](const std::string& table, Store& store) {
        store = Store();
        database_->run("SELECT key, value FROM " + table + " WHERE typeof(key) = 'text'", {}, [&](Database::Row& row) {
            store.values_.emplace(std::get<std::string>(std::move(row[0])), std::move(row[1]));
        });
    });
    current = this;
}

StoreFile::~StoreFile() {
    saveStores();
    current = nullptr;
}

void StoreFile::write(const std::string& table, Store& store) {
    for (const std::string& key : store.changed_) {
        if (const StoredValue* value = store.find(key))
            database_->run("INSERT OR REPLACE INTO " + table + " VALUES (?, ?)", {key, *value});
        else
            database_->run("DELETE FROM " + table + " WHERE key = ?", {key});
    }
}

void StoreFile::save() {
    if (store().changed_.empty() && settings().changed_.empty()) return;
    try {
        auto writeBoth = [this] { eachStore([this](auto table, Store& store) { write(table, store); }); };
        // To make room, a frame waits for the disk; where that was in vain, the next ones don't.
        failed_ ? database_->together(writeBoth) : database_->squeezeIn(writeBoth);
        eachStore([](auto, Store& store) { store.changed_.clear(); });
        failed_ = false;
        if (logIsLong()) shortenLog();
    } catch (const Error& error) { // a full disk, most likely; the next frame tries again
        if (!std::exchange(failed_, true)) {
            log(Level::Error, error.what());
            failing(error.what());
        }
        shortenLog();
    }
}

/// A frame waits for the disk each time the log begins anew, so that is after thousands of saves. The first time comes
/// sooner: should the disk get full, a new file needs room for what the log holds.
bool StoreFile::logIsLong() const {
    constexpr size_t longest = 16 << 20;
    std::error_code none;
    const size_t file = std::filesystem::file_size(file_, none), log = std::filesystem::file_size(logOf(file_), none);
    return !none && log > std::min(longest, file * 100);
}

/// SQLite then begins it anew.
void StoreFile::shortenLog() {
    bool busy = shortening_.valid() && shortening_.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
    if (!busy)
        shortening_ = std::async(std::launch::async, [file = file_] { Database(file).run("PRAGMA wal_checkpoint"); });
}

} // namespace engine
