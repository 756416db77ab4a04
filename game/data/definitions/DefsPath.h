#pragma once

/// Templates and an atlas that code asks for.
namespace DefsPath {

inline constexpr const char* whale_big_object = "Whale_Big";
inline constexpr const char* whale_cloud_object = "Whale_Cloud";
inline constexpr const char* whale_cloud_explode = "WhaleCloudExplodeEffect";
inline constexpr const char* lobby_atlas = "lobby";

} // namespace DefsPath
