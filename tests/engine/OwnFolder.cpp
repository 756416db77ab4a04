#include <cstdlib>
#include <filesystem>
#include <string>
#include <unistd.h>

namespace fs = std::filesystem;

/// Where tests write their files. Each run has a folder of its own, as several may go on at once.
static const struct OwnFolder {
    const fs::path path = fs::temp_directory_path() / ("fernhollow-" + std::to_string(getpid()));
    OwnFolder() {
        fs::create_directories(path);
        setenv("TMPDIR", path.c_str(), 1);
    }
    ~OwnFolder() { fs::remove_all(path); }
} folder;
