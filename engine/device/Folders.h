#pragma once

#include <filesystem>

namespace engine {

// Folders to write to. They are there.

/// What the game keeps on this device.
std::filesystem::path dataFolder();
/// What it can do without: anybody may empty it at any time.
std::filesystem::path cacheFolder();
void emptyCache();
/// Where its player finds them.
std::filesystem::path picturesFolder();

/// All of them lie below this one from now on. For played scripts and tests.
void keepFilesIn(const std::filesystem::path& folder);

} // namespace engine
