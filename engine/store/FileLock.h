#pragma once

#include <filesystem>

namespace engine {

/// Keeps a file to one process, until that ends in whatever way. A second one gets an Error that says so, or waits
/// until the first has made the file ready to be shared.
class FileLock {
public:
    enum Use { Alone, Shared };
    explicit FileLock(const std::filesystem::path& file, Use use = Alone);
    ~FileLock();
    FileLock(const FileLock&) = delete;
    FileLock& operator=(const FileLock&) = delete;

    bool isFirst() const { return isFirst_; }
    void share(); ///< the file is ready

private:
    int descriptor_;
    bool isFirst_;
};

} // namespace engine
