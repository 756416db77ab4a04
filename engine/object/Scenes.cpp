/*
 * Keeps the scene roots in the order they were opened and searches them in that order; references
 * that turn null once their object is destroyed let close tidy the list and active fall back.
 */
#include "engine/object/Scenes.h"

#include <algorithm>

namespace engine {

Scenes& scenes() {
    static Scenes& scenes = *new Scenes; // outlives every other static
    return scenes;
}

Object& Scenes::open(std::string name) {
    auto* scene = new Object(std::move(name));
    scene->isScene_ = true;
    scene->updateActive();
    all_.push_back(scene);
    return *scene;
}

void Scenes::close(std::string_view name) {
    Ref<Object> scene = find(name);
    if (!scene || scene == lasting_) return;
    scene->destroyNow();
    // The destroyed scene's reference is null by now; left in the list, it would break the next
    // find, which asks each entry for its name.
    std::erase_if(all_, [](const Ref<Object>& other) { return !other; });
}

Ref<Object> Scenes::find(std::string_view name) const {
    auto found = std::find_if(all_.begin(), all_.end(), [&](auto& scene) { return scene->name() == name; });
    return found == all_.end() ? nullptr : *found;
}

Object& Scenes::lasting() {
    if (!lasting_) lasting_ = &open("Lasting");
    return *lasting_;
}

Object& Scenes::active() { return active_ ? *active_ : lasting(); }

// An unknown name clears the choice, and active() then gives the lasting scene.
void Scenes::setActive(std::string_view name) { active_ = find(name); }

Ref<Object> Scenes::findTag(std::string_view tag, Hidden hidden) const {
    for (const Ref<Object>& scene : all_)
        if (Ref<Object> found = scene->findTag(tag, hidden)) return found;
    return nullptr;
}

} // namespace engine
