#pragma once

#include "engine/math/Random.h"
#include "game/Engine.h"

namespace Pebblestone {

/// Small things that many features need, and how much larger the screen is than the 720 x 1280 it is laid out for.
class Util {
public:
    /// Different characters, at most 64, for telling log lines of one purchase from others.
    static std::string GetRandomStringKey(size_t length);
    /// For a sign-in that nobody else can answer: such a text, and the digest of it that the service is shown.
    static std::string GenerateRandomString(size_t length);
    static std::string GenerateSHA256NonceFromRawNonce(const std::string& rawNonce);
    /// The beginning of a text with "..." when it is longer than that many characters.
    static std::string SetAddreviationStr(const std::string& originStr, size_t checkCount);
    static void CopyToClipboard(const std::string& s);
    /// Empties the game's own folder for passing files. What can't be deleted stays.
    static void DeleteCache();

    template <class List> static void Shuffle(List& list) {
        for (auto& item : list) std::swap(item, list[size_t(dice().below(int(list.size())))]);
    }

    /// Degrees from the x axis to the way from start to end.
    static float GetAngle(Vec3 vStart, Vec3 vEnd);
    static Vec2 GetCirclePos(float radius, float angle);
    /// What a volume of 0 to 1 is for a mixer: -80 to 0.
    static float GetDecibel(float volume);

    // The screen, in its own units
    inline static bool isNotch = false;     ///< something is cut out at its top or bottom
    inline static float ScreenScale = 1;    ///< how much taller than 9:16 it is
    inline static Vec2 fullScreenAdj{0, 0}; ///< what a tall screen has more on each side
    inline static Vec2 safeAreaAdj{0, 0};   ///< the same without what is cut out
    static float GetScreenScale();          ///< as it is now
    static void SetSafeArea();              ///< takes the figures above from the screen
};

} // namespace Pebblestone
