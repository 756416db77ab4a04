/*
 * Makes random texts, converts angles and volumes, and measures the screen against the reference
 * size. SetSafeArea has to run before the screen figures are read, and again when the window
 * changes, since they are stored.
 */
#include "game/framework/Util.h"

#include "engine/device/Folders.h"
#include "engine/device/Window.h"
#include "engine/math/Secure.h"
#include "engine/text/Characters.h"

namespace Pebblestone {

static constexpr Vec2 reference{720, 1280};

std::string Util::GetRandomStringKey(size_t length) {
    static std::string letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz!0123456789";
    // The order stays from call to call and is shuffled further. No character repeats, and a
    // length above 64 gives just 64.
    Shuffle(letters);
    return letters.substr(0, length);
}

std::string Util::GenerateRandomString(size_t length) {
    constexpr std::string_view letters = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";
    static_assert(256 % letters.size() == 0, "else some come more often");
    std::string text = secureBytes(length);
    // 64 letters divide the 256 byte values evenly, four to each. The cast keeps a negative char
    // from giving an index out of range.
    for (char& letter : text) letter = letters[uint8_t(letter) % letters.size()];
    return text;
}

std::string Util::GenerateSHA256NonceFromRawNonce(const std::string& rawNonce) { return hexDigits(sha256(rawNonce)); }

std::string Util::SetAddreviationStr(const std::string& originStr, size_t checkCount) {
    std::string_view beginning = firstUtf16(originStr, checkCount);
    return beginning.size() < originStr.size() ? std::string(beginning) + "..." : originStr;
}

void Util::CopyToClipboard(const std::string& s) { window().setClipboard(s); }

void Util::DeleteCache() { emptyCache(); }

float Util::GetAngle(Vec3 vStart, Vec3 vEnd) { return std::atan2(vEnd.y - vStart.y, vEnd.x - vStart.x) / degrees; }

Vec2 Util::GetCirclePos(float radius, float angle) {
    return Vec2{std::cos(angle * degrees), std::sin(angle * degrees)} * radius;
}

// The lower bound avoids the logarithm of 0: 0.0001 gives -80, 0.5 about -6.
float Util::GetDecibel(float volume) { return 20 * std::log10(clamp(volume, 0.0001f, 1.f)); }

float Util::GetScreenScale() {
    Vec2 size = window().size();
    return size.y / size.x / (reference.y / reference.x);
}

void Util::SetSafeArea() {
    ScreenScale = GetScreenScale();
    Vec4 insets = window().insets();
    float lost = std::max(insets.y, insets.w) / window().size().y;
    isNotch = ScreenScale >= 1 && lost > 0;
    // A 720 x 1600 window has scale 1.25, so 160 units more at top and bottom. A cut-out of 100
    // pixels leaves 60 of them.
    fullScreenAdj = reference * (std::max(ScreenScale - 1, 0.f) / 2);
    safeAreaAdj = {0, isNotch ? fullScreenAdj.y - lost * reference.y * ScreenScale : 0};
}

} // namespace Pebblestone
