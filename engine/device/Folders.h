#pragma once

#include <filesystem>

namespace engine {

/// Where everything lies that the game keeps on this device. It is there.
const std::filesystem::path& dataFolder();
/// For played scripts and tests, which have one of their own.
void setDataFolder(const std::filesystem::path& folder);

} // namespace engine
