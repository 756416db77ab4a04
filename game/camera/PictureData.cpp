/*
 * Lists the PNG files in the gallery's folder in the order of their paths, and picks the last one.
 */
#include "game/camera/PictureData.h"

#include "engine/device/Gallery.h"

#include <algorithm>

std::filesystem::path PictureData::GetPicturePath() { return engine::gallery().folder(); }

std::vector<std::filesystem::path> PictureData::GetPictures() {
    std::vector<std::filesystem::path> pictures;
    std::error_code unreadable;
    // With an error code, a folder that cannot be opened gives an empty list and no exception.
    for (const auto& file : std::filesystem::directory_iterator(GetPicturePath(), unreadable))
        if (file.path().extension() == ".png") pictures.push_back(file.path());
    std::ranges::sort(pictures);
    return pictures;
}

std::optional<std::filesystem::path> PictureData::GetPicture() {
    const std::vector<std::filesystem::path> pictures = GetPictures();
    if (pictures.empty()) return std::nullopt;
    // The last by path, not by the time of the file.
    return pictures.back();
}
