/*
 * Lets motions treat places, angles, colours and alphas alike, as four numbers behind a pair of
 * plain functions. Each maker passes the owning object, the target and two lambdas that cast the
 * target back to its real type. Axes that a property lacks read as 0 and are ignored on writing.
 * The target must still exist when get() or set() is called, which alive() tells.
 */
#include "engine/motion/Property.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

namespace engine {

void Property::set(Vec4 value) const {
    // The sum is NaN as soon as one axis is, so a single test spares the call of get() when all
    // four are given.
    if (std::isnan(value.x + value.y + value.z + value.w)) {
        Vec4 now = get();
        for (float Vec4::*axis : {&Vec4::x, &Vec4::y, &Vec4::z, &Vec4::w})
            if (std::isnan(value.*axis)) value.*axis = now.*axis;
    }
    set_(*target_, value);
}

// The cast is unchecked. It holds because the makers that use it pass an Object as the target.
static Transform& transform(Mortal& object) { return static_cast<Object&>(object).transform(); }
static Vec3 three(Vec4 v) { return {v.x, v.y, v.z}; }

Property Property::place(Object& object) {
    return {object, object, [](Mortal& o) { return four(transform(o).place()); },
            [](Mortal& o, Vec4 v) { transform(o).setPlace(three(v)); }};
}

Property Property::localPosition(Object& object) {
    return {object, object, [](Mortal& o) { return four(transform(o).localPosition()); },
            [](Mortal& o, Vec4 v) { transform(o).setLocalPosition(three(v)); }};
}

Property Property::position(Object& object) {
    return {object, object, [](Mortal& o) { return four(transform(o).position()); },
            [](Mortal& o, Vec4 v) { transform(o).setPosition(three(v)); }};
}

Property Property::angles(Object& object) {
    // Brings 270 to -90 and 350 to -10, so that a change to 0 starts from the near side.
    auto signedAngles = [](Mortal& o) {
        Vec3 angles = transform(o).localAngles();
        return Vec4{deltaAngle(0, angles.x), deltaAngle(0, angles.y), deltaAngle(0, angles.z)};
    };
    return {object, object, signedAngles, [](Mortal& o, Vec4 v) { transform(o).setLocalAngles(three(v)); }};
}

Property Property::scale(Object& object) {
    return {object, object, [](Mortal& o) { return four(transform(o).localScale()); },
            [](Mortal& o, Vec4 v) { transform(o).setLocalScale(three(v)); }};
}

Property Property::size(Object& object) {
    return {object, object, [](Mortal& o) { return four(transform(o).size()); },
            [](Mortal& o, Vec4 v) {
                transform(o).setSize({v.x, v.y});
            }};
}

// The target is the graphic itself, so the property ends with it even if the object lives on.
Property Property::color(Graphic& graphic) {
    return {graphic.object(), graphic, [](Mortal& g) { return four(static_cast<Graphic&>(g).color()); },
            [](Mortal& g, Vec4 v) {
                static_cast<Graphic&>(g).setColor({v.x, v.y, v.z, v.w});
            }};
}

// Alpha sits in w, as it does in a colour, so one target value fits both kinds of fade.
Property Property::alpha(CanvasGroup& group) {
    return {group.object(), group,
            [](Mortal& g) {
                return Vec4{0, 0, 0, static_cast<CanvasGroup&>(g).alpha()};
            },
            [](Mortal& g, Vec4 v) { static_cast<CanvasGroup&>(g).setAlpha(v.w); }};
}

// Whichever it returns, the alpha is in w; a caller can read that and set the rest to `keep`
// without knowing which it got.
std::optional<Property> Property::fading(Object& object) {
    if (Ref<CanvasGroup> group = object.get<CanvasGroup>()) return alpha(*group);
    if (Ref<Graphic> graphic = object.get<Graphic>()) return color(*graphic);
    return std::nullopt;
}

} // namespace engine
