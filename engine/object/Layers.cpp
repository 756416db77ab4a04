/*
 * Keeps the names of the 32 layers in one table and finds a layer's number from a name or digits.
 */
#include "engine/object/Layers.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <array>

namespace engine {

static std::array<std::string, 32>& names() {
    static std::array<std::string, 32> names{"Default", "", "Ignore Raycast", "", "Water", "UI"};
    return names;
}

// Numbers outside 0 to 31 throw; -1 becomes a huge size_t.
void nameLayer(int layer, std::string name) { names().at(size_t(layer)) = std::move(name); }

int layerNamed(std::string_view name) {
    // Unnamed layers hold "", so an empty name must not match.
    for (size_t i = 0; i < names().size(); i++)
        if (!name.empty() && names()[i] == name) return int(i);
    return -1;
}

int layerFromText(std::string_view text) {
    // Names go first, so a layer called "7" wins over number 7.
    int layer = layerNamed(text);
    if (layer >= 0) return layer;
    int64_t number = parseInteger(text);
    if (number < 0 || number > 31) throw Error("layers go from 0 to 31");
    return int(number);
}

} // namespace engine
