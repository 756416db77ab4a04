#pragma once

#include "engine/object/Object.h"

namespace engine {

ENUM(Axis, X, Y)
/// Whether an element takes the size of its content where no layout around it decides.
ENUM(Fit, None, Width, Height, Both)

/// How much of an axis an element wants.
struct Room {
    float min = 0; ///< it is never made smaller
    float preferred = 0;
    float grow = 0;  ///< its share of what is left over
    float lists = 0; ///< what lists in it give first when there is too little
};

/// Gives the children of its object their places, in their order, without the hidden ones. This happens before drawing
/// and where something has changed; widths first, then the heights that follow from them.
class Layout : public Component {
public:
    FIELDS(Layout, padding_, align_, fit_)

    Vec4 padding() const { return padding_; } ///< left, bottom, right, top

    /// Arranges all that has changed, so that sizes and places can be read on the next line.
    static void arrangeChanged();

protected:
    /// What the content wants, padding included.
    virtual Room room(Axis axis) const = 0;
    virtual void place(Axis axis) = 0;

    /// The children that take part.
    std::vector<Object*> parts() const;
    /// `isInLine` when the parts follow one another along that axis.
    static Room roomOf(const Object& part, Axis axis, bool isInLine = false);
    /// `start` counts from the left or the top.
    static void put(Object& part, Axis axis, float start, float size);

    float before(Axis axis) const { return axis == Axis::X ? padding_.x : padding_.w; }
    float after(Axis axis) const { return axis == Axis::X ? padding_.z : padding_.y; }
    /// The part of the free space that comes before the content.
    float alignment(Axis axis) const { return axis == Axis::X ? align_.x : 1 - align_.y; }
    float inside(Axis axis) const; ///< its own size without the padding

    void onEnable() override;
    void onDisable() override;

private:
    bool isOutdated() const;
    Layout& top();
    void arrange();
    void placeAll(Axis axis);

    Vec4 padding_;
    Vec2 align_{0, 1}; ///< as anchors: 0 0 is the lower left
    Fit fit_ = Fit::None;

    bool outdated_ = true;
    uint32_t seenChanges_ = 0;
    Vec2 seenSize_;
};

} // namespace engine
