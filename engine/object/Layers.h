#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

/// Groups of objects by number, 0 to 31, for what a camera draws and a ray meets. The game names the rest of them.
inline constexpr int ignoreRaycastLayer = 2, uiLayer = 5;

void nameLayer(int layer, std::string name);
/// -1 when no layer has that name.
int layerNamed(std::string_view name);
/// A name or a number; throws when it is neither.
int layerFromText(std::string_view text);

/// Which of several layers: a bit for each.
using LayerMask = uint32_t;
inline constexpr LayerMask allLayers = ~0u;
constexpr LayerMask layerBit(int layer) { return 1u << layer; }

} // namespace engine
