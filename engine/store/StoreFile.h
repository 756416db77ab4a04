#pragma once

#include "engine/object/Event.h"
#include "engine/store/Database.h"
#include "engine/store/FileLock.h"

#include <future>
#include <memory>

namespace engine {

class Store;

/// The file behind store() and settings().
///
/// A frame's changes go into SQLite's log on the main thread, without waiting for the disk: from then on they outlive
/// the process, however it ends. Pulling the plug costs what the system had not written yet, but never leaves half a
/// frame. What does wait for the disk is to move the log into the file, so another thread does it.
class StoreFile {
public:
    /// Fills both stores. A damaged file is put aside, and a fresh one begun. Throws when the file is in use, or
    /// can't be written.
    explicit StoreFile(const std::filesystem::path& file);
    ~StoreFile();

    /// Saving has begun to fail, for a reason that the player can read. Each frame tries again.
    Event<std::string> failing;

private:
    friend void saveStores();
    void save();
    void write(const std::string& table, Store& store);
    bool logIsLong() const;
    void shortenLog();

    std::filesystem::path file_;
    FileLock lock_;
    std::unique_ptr<Database> database_;
    std::future<void> shortening_;
    bool failed_ = false;
};

/// Called just before the stores are written: whoever keeps records turns those that changed into text then, once a
/// frame and in time for a sleep or the end of the program.
Event<>& beforeSaving();
/// Tells each listener once, when all that has changed until then is written. Whatever a server hears from then on, a
/// kill can't make the device forget.
Event<>& afterSaving();
/// Writes what has changed in the stores, when there is a file for them.
void saveStores();

} // namespace engine
