#pragma once

#include "engine/object/Event.h"
#include "engine/object/Hold.h"
#include "game/camera/TouchType.h"
#include "game/camera/WorldTaps.h"
#include "game/framework/Singleton.h"

/// Touches of the world. Fingers that began on a screen are none of them, wherever they go; those that began in the
/// world stay with it. Places are told as if the display had the size of `screen`.
class TouchManager : public Pebblestone::SingletonMB<TouchManager> {
public:
    FIELDS(TouchManager, _isCheckDoudleClick, _doubleClickDelay, dragThresholdCM)
    static constexpr Vec2 screen{720, 1280};

    /// Where the finger is, and how far that is from where it came down.
    using Listener = Event<TouchType, Vec2, Vec2>;
    Listener TouchBegin, TouchMove, TouchEnd, TouchDouble;
    /// How much larger the world is to be seen around a place. End is told before the first change and after the last,
    /// and whenever other fingers take over.
    Event<TouchType, float, Vec2> TouchZoom;

    float nonTouchTime = 0; ///< seconds since the last touch

    /// A finger that has come this far from where it came down taps nothing.
    bool IsDrag(Vec2 way) const { return length(way) > _tapReach; }

    /// What the finger came down on, while that can still become a tap.
    Ref<Object> TouchedObj() const { return _taps.pressed(); }
    Ref<Object> HitTr; ///< the traveler that was tapped last, or is shown
    void ResetTarget();

    /// Shows an ad once nobody has touched the screen for so long.
    void StartInterstitialCo(float fireTime);

    /// Whether a tap on a traveler or a thing of the world does something.
    void SetTouchOnOff(bool canTouch) { _isTravelerCanTouch = canTouch; }
    bool IsTravelerCanTouch() const { return _isTravelerCanTouch; }
    Holders holders; ///< while there are any, nothing is heard of touches
    /// While a scene plays by itself, nothing is heard of touches.
    void SetTouchOnOffByCineMachine(bool isOn) { _isCineMachineOn = isOn; }

protected:
    void onEnable() override;
    void onDisable() override;
    void onFrame() override;

private:
    struct Grip {
        std::vector<int> fingers;
        bool isNew = false; ///< with other fingers than in the frame before
        Vec2 place;         ///< between them
        float spread = 0;   ///< how far they are from there
        bool isOne() const { return fingers.size() == 1; }
        bool isPinch() const { return fingers.size() > 1; }
    };
    Grip _TakeGrip() const;
    void _LetGo();
    void _Tell(const Grip& grip);
    void _TellNewGrip(const Grip& grip);
    void _TurnWheel();
    void _WatchIdleTime();

    void OnTouch(TouchType type, Vec2 place, Vec2 way);
    void OnZoom(TouchType type, float scale, Vec2 place);

    bool _isCheckDoudleClick = false;
    float _doubleClickDelay = 0.15f; ///< seconds from the end of a tap to the beginning of the second
    float dragThresholdCM = 0.5f;    ///< how far a finger moves before a tap becomes a drag

    Grip _grip;
    Vec2 _pressed;              ///< where the finger came down
    double _tapped = -1;        ///< when the last tap ended
    double _screenTouched = -1; ///< when a screen was touched last, or what quickly followed that
    float _wheel = 0;           ///< turns that the world has yet to follow
    float _tapReach = 0;
    float _interstitialFireTime = std::numeric_limits<float>::infinity();
    bool _isTravelerCanTouch = true, _isCineMachineOn = false;
    WorldTaps _taps;
};
