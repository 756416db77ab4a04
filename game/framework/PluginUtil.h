#pragma once

#include "game/Engine.h"

namespace Pebblestone {

/// Copies of objects and changes of parent that leave the object at a known place. What the engine does in one call is
/// not here: Transform::reset, Transform::stretch, Object::destroyChildren.
class PluginUtil {
public:
    /// A copy at the place of its parent, unturned and unscaled, whatever the original is.
    static Object& Instantiate(const Object& original, Ref<Object> parent = {});
    /// Copies the component's object, and gives the same component of the copy.
    template <class T> static T& Instantiate(const T& original, Ref<Object> parent = {}) {
        return *Instantiate(original.object(), parent).template get<T>();
    }

    /// Moves it below the parent, to the parent's place.
    static void AttachTransform(Object& origin, Object& parent);
    /// Keeps its place in the world, and makes it as large there as it was made. A hidden one stays where it is.
    static void AttachTransformSetWorldScaleInit(Object& origin, Object& parent);
    /// Moves it below a parent in a screen, to where its anchors hold it.
    static void AttachRectTransform(Object& origin, Object& parent);
    static void InitRectTransform(Object& rect);
    /// Hangs it by its middle on that of its parent. It keeps its size.
    static void CenterAnchors(Object& rect);

    /// Puts the object and what is active below it on a layer, but for obstacles that move with it.
    static void SetLayerMaskChild(Object& object, std::string_view layer);
};

} // namespace Pebblestone
