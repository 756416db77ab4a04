#pragma once

#include "engine/fields/Fields.h"
#include "engine/math/Mat4.h"

namespace engine {

class Object;

/// A rectangle in the units of whoever uses it; `min` is its lower left corner.
struct Area {
    Vec2 min, size;
    Vec2 max() const { return min + size; }
    Vec2 center() const { return min + size * 0.5f; }
    bool contains(Vec2 p) const { return p.x >= min.x && p.y >= min.y && p.x < max().x && p.y < max().y; }
};

/// Where an object is. In the world it has a position; in a screen it is a rectangle that hangs on its parent's by
/// anchors, and its world position is the screen pixel. Each value is right the moment another was set.
class Transform {
public:
    explicit Transform(Object& owner)
        : owner_(owner) {}

    Object& object() const { return owner_; }

    // Against the parent
    /// The local position; in a screen that of the pivot from the anchors.
    Vec3 place() const { return anchored_; }
    void setPlace(Vec3 place);
    Vec3 localPosition() const;
    void setLocalPosition(Vec3 position);
    Quat localRotation() const { return rotation_; }
    void setLocalRotation(Quat rotation);
    Vec3 localAngles() const { return rotation_.angles(); }
    void setLocalAngles(Vec3 angles) { setLocalRotation(Quat::euler(angles)); }
    Vec3 localScale() const { return scale_; }
    void setLocalScale(Vec3 scale);
    void setLocalScale(float scale) { setLocalScale({scale, scale, scale}); }
    /// At the parent's place, unturned, of its size.
    void reset();

    // In the world
    Vec3 position() const { return matrix().position(); }
    void setPosition(Vec3 position);
    Quat rotation() const;
    void setRotation(Quat rotation);
    Vec3 angles() const { return rotation().angles(); }
    void setAngles(Vec3 angles) { setRotation(Quat::euler(angles)); }
    Vec3 scale() const; ///< how much larger the object's axes are in the world
    void setPose(Vec3 position, Quat rotation);
    Vec3 forward() const { return rotation() * Vec3{0, 0, 1}; }
    Vec3 right() const { return rotation() * Vec3{1, 0, 0}; }
    Vec3 up() const { return rotation() * Vec3{0, 1, 0}; }

    const Mat4& matrix() const;
    /// The way from this to something above it, whatever is above that one.
    Mat4 matrixWithin(const Object& above) const;
    Vec3 toWorld(Vec3 point) const { return matrix().point(point); }
    Vec3 toLocal(Vec3 point) const { return matrix().inverse().point(point); }

    // In a screen, in reference units
    bool isRect() const { return isRect_; }
    void makeRect(); ///< and all below
    Vec2 anchorMin() const { return anchorMin_; }
    Vec2 anchorMax() const { return anchorMax_; }
    void setAnchors(Vec2 min, Vec2 max);
    Vec2 pivot() const { return pivot_; }
    void setPivot(Vec2 pivot);
    /// Where the pivot is, seen from the anchors.
    Vec2 anchoredPosition() const { return anchored_.xy(); }
    void setAnchoredPosition(Vec2 position);
    /// How much larger than the space between its anchors.
    Vec2 sizeDelta() const { return sizeDelta_; }
    void setSizeDelta(Vec2 size);
    Vec2 size() const;
    void setSize(Vec2 size); ///< whatever the anchors
    void setWidth(float width) { setSize({width, size().y}); }
    void setHeight(float height) { setSize({size().x, height}); }
    /// Fills the parent but for a margin on each side.
    void stretch(float left = 0, float bottom = 0, float right = 0, float top = 0);
    Area area() const; ///< around the pivot, in its own units
    /// Its area as it lies on the screen; of a turned one, the box around it.
    Area screenArea() const;
    /// Whether a pixel of the screen lies in it; never when it is scaled to nothing.
    bool covers(Vec2 pixel) const;

    /// The size that it has or wants is another now. Layouts compare `childChanges` to know when to arrange anew.
    void resized();
    /// Counts up when a child comes, goes, is shown, hidden, resized or moved among its siblings.
    uint32_t childChanges() const { return childChanges_; }

    /// Something here looks different from before. The nearest sheet around it notes that, or the topmost object.
    void stirred();
    /// Another number after each time that something on this sheet stirred.
    uint64_t stirs() const { return stirs_; }
    /// What lies here is painted apart from what surrounds it.
    void setSheet() { isSheet_ = true; }

private:
    friend class Object;
    void changed();
    void outdate();
    void update() const;
    const Transform* parent() const;
    Vec3 anchorPoint(Vec2 parentSize, Vec2 parentPivot) const;
    void copyFrom(const Transform& other);

    Object& owner_;
    Vec3 anchored_; ///< the local position of what is no rect
    Quat rotation_;
    Vec3 scale_{1, 1, 1};
    Vec2 anchorMin_{0.5f, 0.5f}, anchorMax_{0.5f, 0.5f}, pivot_{0.5f, 0.5f}, sizeDelta_{100, 100};
    bool isRect_ = false, isSheet_ = false;
    uint32_t childChanges_ = 0;
    uint64_t stirs_ = 0;
    // What follows from the above and the parent. A changed transform has only changed ones below it.
    mutable bool changed_ = true;
    mutable Vec2 size_;
    mutable Vec3 local_;
    mutable Mat4 matrix_;
};

} // namespace engine
