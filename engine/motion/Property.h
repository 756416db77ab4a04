#pragma once

#include "engine/math/Color.h"
#include "engine/object/Object.h"

#include <limits>

namespace engine {

class CanvasGroup;
class Graphic;

/// Leaves an axis to others: move(icon, {keep, 40}, 0.3f) moves upwards alone.
inline constexpr float keep = std::numeric_limits<float>::quiet_NaN();

constexpr Vec4 four(Vec3 v) { return {v.x, v.y, v.z, 0}; }
constexpr Vec4 four(Color c) { return {c.r, c.g, c.b, c.a}; }

/// Something about an object that can change smoothly, as up to four numbers.
class Property {
public:
    static Property place(Object& object); ///< anchored in a screen, else local
    static Property localPosition(Object& object);
    static Property position(Object& object);
    static Property angles(Object& object); ///< local, each -180 to 180
    static Property scale(Object& object);
    static Property size(Object& object);
    static Property color(Graphic& graphic);
    static Property alpha(CanvasGroup& group);
    /// What fades the object: the alpha of its group, else the colour of its graphic, else none.
    static std::optional<Property> fading(Object& object);

    Vec4 get() const { return get_(*target_); }
    void set(Vec4 value) const; ///< an axis that is `keep` stays as it is
    bool alive() const { return bool(target_); }
    bool isOf(const Object& object) const { return object_ == &object; }

private:
    using Get = Vec4 (*)(Mortal&);
    using Set = void (*)(Mortal&, Vec4);
    Property(Object& object, Mortal& target, Get get, Set set)
        : object_(&object)
        , target_(&target)
        , get_(get)
        , set_(set) {}

    Ref<Object> object_;
    Ref<Mortal> target_;
    Get get_;
    Set set_;
};

} // namespace engine
