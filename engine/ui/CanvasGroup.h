#pragma once

#include "engine/object/Object.h"

namespace engine {

/// Fades an object with all below it, or takes it away from the player's fingers.
class CanvasGroup : public Component {
public:
    FIELDS(CanvasGroup, alpha_, interactable_, touchable_)

    float alpha() const { return alpha_; }
    void setAlpha(float alpha); ///< held within 0 and 1

    /// Off: its controls catch touches but do nothing, and look so.
    bool interactable() const { return interactable_; }
    void setInteractable(bool interactable);

    /// Off: touches go through to what lies behind.
    bool touchable() const { return touchable_; }
    void setTouchable(bool touchable) { touchable_ = touchable; }

    /// Whether no group around the object keeps its controls from working.
    static bool allowsControls(const Object& object);

protected:
    void onEnable() override;
    void onDisable() override;

private:
    float alpha_ = 1;
    bool interactable_ = true, touchable_ = true;
};

} // namespace engine
