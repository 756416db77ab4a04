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

bool DefsFunc::VersionCheck(const std::string& compareVerision) {
    auto version = readVersion(compareVerision);
    return version && *version > *readVersion(gameVersion);
}

engine::Asset<engine::Sprite> DefsFunc::GetMoneyIcon(DefsValue::E_MoneyType type) {
    using Money = DefsValue::E_MoneyType;
    switch (type) {
    case Money::Gold: return engine::Asset<engine::Sprite>::find("lobby/Money_gold");
    case Money::Heart: return engine::Asset<engine::Sprite>::find("lobby/Money_heart");
    case Money::Ruby: return engine::Asset<engine::Sprite>::find("lobby/Money_ruby");
    case Money::Ticket: return engine::Asset<engine::Sprite>::find("lobby/Money_ticket");
    case Money::Dia: return engine::Asset<engine::Sprite>::find("lobby/Money_Dia");
    case Money::RainbowCoin: return engine::Asset<engine::Sprite>::find("lobby/Money_PuzzlePiece");
    default: return {};
    }
}
