#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"

class DecoObjectElement;
class LocalFont;
namespace engine {
class Button;
class Slider;
} // namespace engine

/// The controls of the selected decoration. They follow it, and a drag that begins on it moves it.
class DecoCustomUI : public Component, public DragHandler {
public:
    FIELDS(DecoCustomUI, follower, buttons, buildBtn, unBuildBtn, spotBtn, _objDeactiveSpot, _rotSlider, _rotValue)
    OPERATIONS(DecoCustomUI, OnClickBuild, OnClickUnBuild, OnClickClose, OnClickInteractive, OnClickRotPlus,
               OnClickRotMinus, OnChangeRotation)

    void SetTarget(DecoObjectElement& element);
    void RemoveTarget();

    void OnClickBuild();
    void OnClickUnBuild();
    void OnClickClose();
    void OnClickInteractive();
    void OnClickRotPlus() { _Turn(1); }
    void OnClickRotMinus() { _Turn(-1); }
    void OnChangeRotation();

    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer& pointer) override;
    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override;

private:
    void onLateFrame() override;
    Vec2 _ScreenPoint() const;
    void _Turn(float steps);
    void _OnUpdateElement();

    Ref<Object> follower, buttons, spotBtn, _objDeactiveSpot;
    Ref<Button> buildBtn, unBuildBtn;
    Ref<Slider> _rotSlider;
    Ref<LocalFont> _rotValue;
    Ref<DecoObjectElement> _element;
    std::optional<Vec2> _grip; ///< from the finger to the foot of the decoration that it drags
};
