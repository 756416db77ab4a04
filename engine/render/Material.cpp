/*
 * Looks up a shader value by name and appends a zero one for a new name.
 */
#include "engine/render/Material.h"

namespace engine {

Vec4& Material::slot(Name name) {
    for (Value& known : values_)
        if (known.name == name) return known.value;
    return values_.emplace_back(Value{name, {}}).value;
}

} // namespace engine
