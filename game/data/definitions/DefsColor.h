/*
 * Gives interface and effect colours as compile-time constants, written in the usual 0 to 255.
 */
#pragma once

#include "engine/math/Color.h"
#include "game/Engine.h"

namespace DefsColor {

// Each part becomes a float before the division, as whole numbers would give 0 for all below 255:
// 204 becomes 0.8. Nothing is clamped, and alpha is 1.
constexpr Color rgb(int r, int g, int b) { return {float(r) / 255, float(g) / 255, float(b) / 255, 1}; }

inline constexpr Color QUICK_BUTTON_BG_GIFT_GOLD = rgb(204, 174, 144);
inline constexpr Color QUICK_BUTTON_BG_HEARTBOOSTING_ADS = rgb(214, 148, 150);
inline constexpr Color QUICK_BUTTON_BG_PHOTO_MISSION = rgb(116, 177, 201);
inline constexpr Color QUICK_BUTTON_BG_HAPPY_ALARM = rgb(255, 255, 255);
inline constexpr Color NORMAL_HEART_EFFECT_COLOR = rgb(255, 255, 255);
inline constexpr Color BIG_HEART_EFFECT_COLOR = rgb(251, 71, 71);
inline constexpr Color NORMAL_TOKEN_EFFECT_COLOR = rgb(255, 255, 255);
inline constexpr Color BIG_TOKEN_EFFECT_COLOR = rgb(0, 255, 0);
inline constexpr Color TRAVEL_AREA_ACQUIRE_COLOR = rgb(255, 255, 255);

} // namespace DefsColor
