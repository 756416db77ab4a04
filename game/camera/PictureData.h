#pragma once

#include <filesystem>
#include <optional>
#include <vector>

/// Where the player's photos are kept on the device.
class PictureData {
public:
    static constexpr const char* AlbumName = "Fernhollow";

    static std::filesystem::path GetPicturePath();
    /// The photos in the order of their names, which tell when they were taken. None when the folder can't be read.
    static std::vector<std::filesystem::path> GetPictures();
    /// The last of them.
    static std::optional<std::filesystem::path> GetPicture();
};
