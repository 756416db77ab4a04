#pragma once

#include "engine/ui/Pointer.h"

namespace engine {

ENUM(ControlState, Normal, Highlighted, Pressed, Selected, Disabled)

/// An element that the player presses or sets. What has a StateStyle below it shows its state.
class Control : public Component, public PressHandler, public HoverHandler {
public:
    FIELDS(Control, interactable_)

    bool interactable() const { return interactable_; }
    void setInteractable(bool interactable);
    /// Interactable, and so are all groups around it. What adds a condition refreshes the control when that has
    /// changed.
    virtual bool usable() const;
    /// Whether this click would do something.
    virtual bool takesClick(const Pointer&) const { return usable(); }
    /// Whether a click costs what nobody gives unread. Then, for a while, it takes none of a finger that has gone on
    /// tapping there since before it asked.
    virtual bool isCostly() const { return false; }

    ControlState state() const { return state_; }
    /// Whether it is the one that was pressed last.
    bool selected() const;
    /// Whether it is a toggle that is on.
    virtual bool isOn() const { return false; }
    /// Looks at the state anew, when something around it has changed.
    void refresh();

    void onPointerDown(const Pointer& pointer) override;
    void onPointerUp(const Pointer& pointer) override;
    void onPointerEnter(const Pointer& pointer) override;
    void onPointerExit(const Pointer& pointer) override;

protected:
    /// Shows a state. Also called when the control appears, then `atOnce`.
    virtual void onState(ControlState state, bool atOnce);

    void onEnable() override;
    void onDisable() override;

private:
    ControlState currentState() const;

    bool interactable_ = true, pressed_ = false, hovered_ = false;
    ControlState state_ = ControlState::Normal;
};

} // namespace engine
