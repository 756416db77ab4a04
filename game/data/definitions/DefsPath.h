#pragma once

/// Where content lies. {0} stands for the name of a screen or thing.
namespace DefsPath {

inline constexpr const char* whale_big_object = "Whale_Big";
inline constexpr const char* whale_cloud_object = "Whale_Cloud";
inline constexpr const char* whale_cloud_explode = "WhaleCloudExplodeEffect";
inline constexpr const char* lobby_atlas = "lobby";

} // namespace DefsPath
