#pragma once

/// Sprites of the atlas "lobby" for quick buttons and for what hangs over the world.
namespace DefsIcon {

inline constexpr const char* ICON_GIFT_GOLD = "Icn_Short_whale";
inline constexpr const char* ICON_HEARTBOOSTING_ADS = "Icn_Short_happy";
inline constexpr const char* ICON_PHOTO_MISSION = "Icn_Short_photo";
inline constexpr const char* ICON_DECO_INVITE = "Icn_Phone";
inline constexpr const char* ICON_DECO_MAKING = "Icn_Making";
inline constexpr const char* ICON_DECO_MAKING_IN_PRODUCTION = "Icn_Make_Ing";
inline constexpr const char* ICON_HEALING_POINT = "Money_HappyFruit";
inline constexpr const char* ICON_HEALING_POINT_IN_PRODUCTION = "icn_happyfruit_Ing";
inline constexpr const char* ICON_TOKEN_BOOSTING = "Icn_TokenBoosting";

} // namespace DefsIcon
