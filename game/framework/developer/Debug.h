#pragma once

#include "game/Engine.h"
#include "game/framework/Lists.h"

/// What only developers see, in the world and in their log.
namespace Debug {

/// Draws a line into the world, for some seconds of the game.
void DrawLine(Vec3 start, Vec3 end, Color color, float duration);
inline void DrawRay(Vec3 start, Vec3 direction, Color color, float duration) {
    DrawLine(start, start + direction, color, duration);
}

} // namespace Debug

namespace DebugExtend {

/// Lines about subjects that somebody follows at the moment. All others cost nothing.
class Debug {
public:
    static void Enable(bool enable) { _logEnable = enable; }
    static void AddLogCategory(const std::string& category) { addOnce(_categories, category); }
    static void RemoveAllLogCategory() { _categories.clear(); }
    static void Log(const std::string& tag, const std::string& message);
    static bool IsAbout(std::string_view line); ///< one of them

private:
    inline static std::vector<std::string> _categories;
    inline static bool _logEnable = false;
};

} // namespace DebugExtend
