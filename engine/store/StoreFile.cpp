#include "engine/store/StoreFile.h"

#include "engine/device/Log.h"
#include "engine/store/Store.h"

#include <chrono>
#include <utility>

namespace engine {

static StoreFile* current = nullptr;

Event<>& beforeSaving() {
    static Event<> event;
    return event;
}

void saveStores() {
    beforeSaving()();
    if (current) current->save();
}

static std::filesystem::path logOf(std::filesystem::path file) { return file += "-wal"; }

StoreFile::StoreFile(const std::filesystem::path& file)
    : file_(file) {
    try {
        open();
    } catch (const Damaged& damage) {
        log(Level::Error, file_.string() + " is damaged: " + damage.what());
        putAside();
        open();
    }
    current = this;
}

StoreFile::~StoreFile() {
    saveStores();
    current = nullptr;
}

template <class Use> static void eachStore(Use use) {
    use("store", store());
    use("settings", settings());
}

void StoreFile::open() {
    eachStore([](auto, Store& store) { store = Store(); });
    database_ = std::make_unique<Database>(file_);
    database_->run("PRAGMA journal_mode = WAL");
    database_->run("PRAGMA synchronous = NORMAL");
    database_->run("PRAGMA wal_autocheckpoint = 0");
    database_->run("PRAGMA journal_size_limit = 0");
    database_->run("PRAGMA quick_check", {}, [](Database::Row& row) {
        if (auto& answer = std::get<std::string>(row[0]); answer != "ok") throw Damaged(answer);
    });
    eachStore([this](const std::string& table, Store& store) {
        database_->run("CREATE TABLE IF NOT EXISTS " + table + " (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
        database_->run("SELECT key, value FROM " + table, {}, [&](Database::Row& row) {
            store.values_.emplace(std::get<std::string>(std::move(row[0])), std::move(row[1]));
        });
    });
}

/// The newest damaged file stays for whoever can repair it.
void StoreFile::putAside() {
    database_.reset();
    std::filesystem::path aside = file_;
    aside += ".damaged";
    std::filesystem::rename(file_, aside);
    std::error_code none;
    std::filesystem::rename(logOf(file_), logOf(aside), none);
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
        database_->together([this] { eachStore([this](auto table, Store& store) { write(table, store); }); });
        eachStore([](auto, Store& store) { store.changed_.clear(); });
        failed_ = false;
        if (logIsLong()) shortenLog();
    } catch (const Error& error) { // a full disk, most likely; the next frame tries again
        if (!std::exchange(failed_, true)) log(Level::Error, "nothing can be saved: " + std::string(error.what()));
        shortenLog();
    }
}

bool StoreFile::logIsLong() const {
    constexpr size_t longest = 16 << 20; // thousands of saves, as a frame waits for the disk each time it begins anew
    std::error_code none;
    auto size = std::filesystem::file_size(logOf(file_), none);
    return !none && size > longest;
}

/// SQLite then begins it anew.
void StoreFile::shortenLog() {
    bool busy = shortening_.valid() && shortening_.wait_for(std::chrono::seconds(0)) != std::future_status::ready;
    if (!busy)
        shortening_ = std::async(std::launch::async, [file = file_] { Database(file).run("PRAGMA wal_checkpoint"); });
}

} // namespace engine
