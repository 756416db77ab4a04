/*
 * Copies objects, moves them below parents and sets their layers. Where an object gets a new
 * parent and a fresh place, the parent comes first, since local values count from it.
 */
#include "game/framework/PluginUtil.h"

#include "game/data/DefsLayer.h"

namespace Pebblestone {

Object& PluginUtil::Instantiate(const Object& original, Ref<Object> parent) {
    Object& made = original.copy(parent);
    made.transform().reset();
    return made;
}

void PluginUtil::AttachTransform(Object& origin, Object& parent) {
    origin.setParent(&parent);
    origin.transform().reset();
}

void PluginUtil::AttachTransformSetWorldScaleInit(Object& origin, Object& parent) {
    // Without a parent, local scale is world scale, so the 1 set in between holds in the world. A
    // hidden object gets only the local scale.
    if (origin.shown()) origin.setParent(nullptr);
    origin.transform().setLocalScale(1);
    if (origin.shown()) origin.setParent(&parent);
}

void PluginUtil::AttachRectTransform(Object& origin, Object& parent) {
    origin.setParent(&parent);
    InitRectTransform(origin);
}

void PluginUtil::InitRectTransform(Object& rect) {
    rect.transform().setLocalScale(1);
    rect.transform().setLocalRotation({});
    rect.transform().setAnchoredPosition({});
}

void PluginUtil::CenterAnchors(Object& rect) {
    constexpr Vec2 middle{0.5f, 0.5f};
    Transform& place = rect.transform();
    // Read before the anchors change, as the size may depend on them, and put back last.
    Vec2 size = place.size();
    place.setAnchors(middle, middle);
    place.setPivot(middle);
    place.setSize(size);
}

void PluginUtil::SetLayerMaskChild(Object& object, std::string_view layer) {
    int number = layerFromText(layer);
    // Only objects below are spared; the object itself always changes its layer.
    int exempt = layerNamed(DefsLayer::SelfBasedWalkableObstacles);
    object.setLayer(number);
    object.search(Hidden::Skip, [&](Object& below) {
        if (below.layer() != exempt) below.setLayer(number);
        return false;
    });
}

} // namespace Pebblestone
