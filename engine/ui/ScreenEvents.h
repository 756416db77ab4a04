#pragma once

#include "engine/device/Input.h"
#include "engine/object/Callback.h"
#include "engine/ui/Pointer.h"

namespace engine {

class Control;

/// Tells the elements of the screens what fingers and mouse do to them.
class ScreenEvents {
public:
    static constexpr float fingerWidth = 88; ///< in units of the screen: a finger hits no place exactly

    /// Once a frame, when input() has its new touches.
    void frame();

    /// The topmost element that catches touches at a pixel; none where the world is touched.
    Ref<Object> hit(Vec2 pixel) const;
    /// What a finger there means: where nothing wants its touch, the control beside it that is nearest, if any is near.
    Ref<Object> reach(Vec2 pixel) const;
    /// Whether a touch there is one more of a finger that has just clicked. It is meant for what the first has hit,
    /// also when that is gone and something else, or the world, lies there.
    bool isHastyTap(Vec2 pixel) const;

    /// How many pixels a finger moves before its press becomes a drag.
    void setDragThreshold(float pixels) { dragThreshold_ = pixels; }

    /// While off, the screens neither hear of touches nor catch them.
    void setOn(bool on);

    /// Elements of which this says so still catch touches, and hear nothing of them.
    void setDeafness(Callback<bool(const Object&)> isDeaf) { isDeaf_ = std::move(isDeaf); }
    bool isDeaf(const Object& element) const { return isDeaf_(element); }

    /// The control that was pressed last. It has the keyboard, if it wants it.
    Ref<Control> selected() const { return selected_; }
    void select(Ref<Control> control);

private:
    /// A pointer, and whom its events concern.
    struct Contact {
        Pointer pointer;
        std::vector<Ref<Object>> hovered = {};
        Ref<Object> start = {}, pressed = {}, clicked = {}, dragged = {};
        bool down = false, mayClick = false, isHasty = false, isForAnother = false;
        double downSince = 0;
    };
    Contact& contactOf(int finger, Vec2 position);
    void follow(const Touch& touch);
    void moveTo(Contact& contact, Vec2 position);
    void hover(Contact& contact, Ref<Object> over);
    bool hasRival(const Contact& contact) const; ///< another finger drags what this one would
    void press(Contact& contact);
    void drag(Contact& contact);
    void release(Contact& contact, bool cancelled);
    void click(Contact& contact);
    bool isAtLastClick(Vec2 pixel) const; ///< and soon after it
    /// Whether the touch was meant for what was there before: its finger is hasty, or what it touches has only just
    /// come there or begun to be costly.
    bool isForAnother(const Contact& contact) const;
    void turnWheel(float turns);

    std::vector<Contact> contacts_;
    Ref<Control> selected_;
    Ref<Object> lastClicked_;
    double lastClickTime_ = 0, lastTapTime_ = 0; ///< the finger may go on tapping where it has clicked
    double firstClickTime_ = 0;                  ///< of the clicks that are counted
    Vec2 lastClickPosition_;
    double lastLiftTime_ = 0; ///< of a finger that may go on tapping in its place, whatever it hits there
    Vec2 lastLiftPosition_;
    Ref<Object> price_;        ///< the costly element that it has met last, if any
    double priceSeenTime_ = 0; ///< when that is no surprise any more
    int clicks_ = 0;
    Callback<bool(const Object&)> isDeaf_;
    float dragThreshold_ = 10;
    bool on_ = true;
};

ScreenEvents& screenEvents();

} // namespace engine
