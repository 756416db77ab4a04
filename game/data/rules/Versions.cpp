/*
 * Compares versions as three whole numbers, the first being the most significant; a text that
 * cannot be read makes each comparison false.
 */
#include "game/data/rules/Versions.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"
#include "engine/render/Sprite.h"
#include "game/Version.h"

#include <algorithm>
#include <array>
#include <optional>

using Version = std::array<int64_t, 3>;

static std::optional<Version> readVersion(std::string_view text) {
    auto parts = engine::split(text, '.');
    Version version;
    if (parts.size() != version.size()) return std::nullopt;
    try {
        std::ranges::transform(parts, version.begin(), engine::parseInteger);
    } catch (const engine::Error&) { // it may come from other players
        return std::nullopt;
    }
    return version;
}

bool DefsFunc::IsNewer(const std::string& version, const std::string& than) {
    auto a = readVersion(version), b = readVersion(than);
    // Numbers, not letters, are compared: 1.2.10 is newer than 1.2.9. Equal versions are not
    // newer.
    return a && b && *a > *b;
}

bool DefsFunc::VersionCheck(const std::string& compareVerision) { return IsNewer(compareVerision, gameVersion); }
