#pragma once

#include "engine/ui/Pointer.h"

namespace engine {

/// Shows a part of a content that is larger than itself, and lets fingers move it. `content` is a child; a Mask beside
/// this component cuts it off. Switched off, it leaves drags to what lies around it, and code may still move it.
class ScrollView : public Component, public DragHandler, public WheelHandler {
public:
    FIELDS(ScrollView, content, horizontal_, vertical_, scrolled)

    Object& contentObject() const { return *content; }
    bool horizontal() const { return horizontal_; }
    bool vertical() const { return vertical_; }

    /// How far the content has moved to the left and upwards; 0 0 shows its upper left corner.
    Vec2 offset() const;
    /// The largest offset that shows no gap.
    Vec2 reach() const;
    /// The one that has a part of the content in the upper left corner. It may be beyond reach.
    Vec2 offsetOf(const Object& part) const;
    /// Stops whatever moves it, and jumps there.
    void setOffset(Vec2 offset);
    /// Moves there by itself, until a finger takes it.
    void glideTo(Vec2 offset) { goal_ = offset; }
    /// Glides no further than it takes to show that part, clear of what the content keeps free at its end.
    void bringIn(const Object& part);

    /// From 0 to 1: the left end is 0, and the upper is 1.
    Vec2 position() const;
    void setPosition(Vec2 position);
    /// The position, whenever it is another than in the last frame.
    Event<Vec2> scrolled;

    Vec2 speed() const { return speed_; } ///< of its offset, a second

    bool onPotentialDrag(const Pointer& pointer) override;
    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override;
    void onWheel(const Pointer& pointer) override;

protected:
    void onCreate() override;
    void onDisable() override;
    void onLateFrame() override;

private:
    void moveContent(Vec2 offset);
    Vec2 limited(Vec2 offset) const;
    void glide(float seconds);
    void fadeEnds();

    Ref<Object> content;
    bool horizontal_ = false, vertical_ = true;

    bool dragging_ = false;
    Vec2 grabbed_; ///< the offset that would bring the content's corner under the finger
    Vec2 speed_, last_;
    std::optional<Vec2> goal_;
};

} // namespace engine
