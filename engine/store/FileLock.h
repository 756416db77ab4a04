#pragma once

#include <filesystem>

namespace engine {

/// Keeps a file to one run of the game, until that ends in whatever way. A second one gets an Error that says so.
class FileLock {
public:
    explicit FileLock(const std::filesystem::path& file);
    ~FileLock();
    FileLock(const FileLock&) = delete;
    FileLock& operator=(const FileLock&) = delete;

private:
    int descriptor_;
};

} // namespace engine
