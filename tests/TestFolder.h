#pragma once

#include <filesystem>
#include <unistd.h>

/// For files that a test writes. Each run has its own, so that several can go on at once; it is gone at the end.
inline const std::filesystem::path& testFolder() {
    struct Folder {
        std::filesystem::path path =
            std::filesystem::temp_directory_path() / ("fernhollow-test-" + std::to_string(getpid()));
        Folder() { std::filesystem::create_directories(path); }
        ~Folder() {
            std::error_code none;
            std::filesystem::remove_all(path, none);
        }
    };
    static const Folder folder;
    return folder.path;
}
