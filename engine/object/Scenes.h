#pragma once

#include "engine/object/Object.h"

namespace engine {

/// The trees that are live now. Scenes stand beside each other and come and go as a whole.
class Scenes {
public:
    Object& open(std::string name); ///< a new, empty one
    void close(std::string_view name);
    Ref<Object> find(std::string_view name) const;
    const std::vector<Ref<Object>>& all() const { return all_; }

    /// Where objects without a parent go.
    Object& active();
    void setActive(std::string_view name);
    /// The scene that is never closed: for what outlives the others.
    Object& lasting();

    /// The first in any scene. Hidden ones count only when asked for.
    template <class T> Ref<T> findFirst(Hidden hidden = Hidden::Skip) const {
        for (const Ref<Object>& scene : all_)
            if (Ref<T> found = scene->find<T>(hidden)) return found;
        return nullptr;
    }
    Ref<Object> findTag(std::string_view tag, Hidden hidden = Hidden::Skip) const;

private:
    std::vector<Ref<Object>> all_;
    Ref<Object> active_, lasting_;
};

Scenes& scenes();

} // namespace engine
