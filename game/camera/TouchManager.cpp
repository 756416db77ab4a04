/*
 * Turns the raw touches of a frame into begin, move, end, double tap and zoom events. Each frame
 * _TakeGrip collects the fingers that count, and _Tell compares them with the grip of the last
 * frame to choose the event. The class listens to its own events too: OnTouch and OnZoom pass
 * presses on to _taps or make it forget them. The mouse wheel is told as a zoom, and the time
 * without a touch leads to an ad once one has been asked for.
 */
#include "game/camera/TouchManager.h"

#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/time/Clocks.h"
#include "engine/ui/ScreenEvents.h"
#include "game/camera/Softness.h"
#include "game/platform/AdManager.h"
#include "game/ui/UIManager.h"

COMPONENT(TouchManager)

static Vec2 onScreen(Vec2 pixel) { return pixel / window().size() * TouchManager::screen; }

void TouchManager::onEnable() {
    constexpr float cmPerInch = 2.54f, unknown = 5;
    float dots = window().dotsPerInch();
    // At 254 dots an inch there are 100 to a centimeter, so half a centimeter would make 50
    // pixels. A window that doesn't know its density gets 5 pixels.
    float threshold = dots > 0 ? dragThresholdCM * dots / cmPerInch : unknown;
    screenEvents().setDragThreshold(threshold);
    _tapReach = onScreen({threshold, 0}).x;

    for (Listener* event : {&TouchBegin, &TouchMove, &TouchEnd, &TouchDouble}) event->add(this, &TouchManager::OnTouch);
    TouchZoom.add(this, &TouchManager::OnZoom);
}

void TouchManager::onDisable() {
    for (Listener* event : {&TouchBegin, &TouchMove, &TouchEnd, &TouchDouble})
        event->remove(this, &TouchManager::OnTouch);
    TouchZoom.remove(this, &TouchManager::OnZoom);
}

void TouchManager::onFrame() {
    // The idle time stands still meanwhile, whereas the tutorial below sets it back to 0.
    if (_isCineMachineOn || holders.any()) return _LetGo();
    if (UIManager::Instance().IsDecoTutorialOn()) {
        nonTouchTime = 0;
        return _LetGo();
    }
    // Has to run before _Tell, which compares a new press with this time.
    for (const Touch& touch : input().touches())
        if (touch.phase == Touch::Phase::Began && screenEvents().hit(touch.position))
            _screenTouched = clocks().engine();
    _Tell(_TakeGrip());
    _TurnWheel();
    _WatchIdleTime();
}

void TouchManager::_LetGo() {
    _taps.Forget();
    // An empty new grip makes _Tell send the end of the touch or pinch. After that no fingers are
    // kept, so it is sent once.
    if (!_grip.fingers.empty()) _Tell({.isNew = true});
}

TouchManager::Grip TouchManager::_TakeGrip() const {
    Grip grip{.fingers = _grip.fingers};
    const Area display{{}, window().size()};
    for (const Touch& touch : input().touches()) {
        // A finger counts if it came down beside the screens' own controls. From then on it is
        // kept, even when it slides over one.
        if (touch.phase == Touch::Phase::Began && !screenEvents().hit(touch.position)) {
            grip.fingers.push_back(touch.finger);
            grip.isNew = true;
        } else if (touch.over() || !display.contains(touch.position)) {
            // Leaving the display counts as lifting the finger, and it takes a new press to come
            // back. Fingers that were not in the grip erase nothing and don't make it new.
            grip.isNew |= std::erase(grip.fingers, touch.finger) > 0;
        }
    }
    auto place = [](int finger) { return onScreen(input().touch(finger)->position); };
    for (int finger : grip.fingers) grip.place += place(finger) / float(grip.fingers.size());
    // The sum of the distances to the middle. For two fingers that is the distance between them:
    // at 0 and 100 the middle is 50 and the spread 50 + 50 = 100.
    for (int finger : grip.fingers) grip.spread += distance(place(finger), grip.place);
    return grip;
}

void TouchManager::_Tell(const Grip& grip) {
    // When fingers come or go the middle jumps, so such a frame tells no move and no change of
    // zoom. Otherwise a zoom is told as the ratio to the last frame: from 100 to 110 it is 1.1.
    if (grip.isNew)
        _TellNewGrip(grip);
    else if (grip.isOne())
        TouchMove(TouchType::Move, grip.place, grip.place - _pressed);
    else if (grip.isPinch() && grip.spread > 0 && _grip.spread > 0)
        TouchZoom(grip.spread < _grip.spread ? TouchType::ZoomIn : TouchType::ZoomOut, grip.spread / _grip.spread,
                  grip.place);
    _grip = grip;
}

// Closes the old grip before it opens the new one. When a second finger joins the first, a zoom's
// end is sent in place of a TouchEnd, and OnZoom drops the tap.
void TouchManager::_TellNewGrip(const Grip& grip) {
    if (grip.isPinch() || _grip.isPinch())
        TouchZoom(TouchType::End, 1, grip.place);
    else if (_grip.isOne())
        TouchEnd(TouchType::End, _grip.place, _grip.place - _pressed);
    if (!grip.isOne()) return;
    // Further apart, two taps are meant for two things.
    const bool isNear = distance(std::exchange(_pressed, grip.place), grip.place) < ScreenEvents::fingerWidth;
    // _pressed has already moved to this finger, so its way is counted from here.
    if (_grip.isPinch()) return; // the finger that is left goes on, which is no tap
    const double now = clocks().engine();
    const bool isHurried = now - _screenTouched < _doubleClickDelay;
    if (isHurried) _screenTouched = now; // a heart vanishes under a finger that goes on tapping
    const bool isDouble = _isCheckDoudleClick && isNear && !isHurried && now - _tapped < _doubleClickDelay;
    if (isDouble) TouchDouble(TouchType::DoubleClick, grip.place, {});
    TouchBegin(TouchType::Begin, grip.place, {});
    // Must follow TouchBegin, for which OnTouch has just noted a press.
    if (isDouble) _taps.Forget(); // it wasn't for whoever stands there now
}

void TouchManager::_TurnWheel() {
    constexpr float pace = 12, smallest = 0.001f, larger = 1.18f; // for each turn
    Vec2 pointer = input().pointer();
    if (input().wheel() != 0 && !screenEvents().hit(pointer)) _wheel += input().wheel();
    if (std::fabs(_wheel) < smallest) return;
    // Spreads a turn over several frames: 1/60 s takes about 18 percent of what is left.
    float turn = _wheel * shareOf(clocks().delta(), pace);
    _wheel -= turn;
    // The factors multiply to larger to the power of the whole turn, so the zoom comes out the
    // same at any frame rate, but for the tiny rest that is dropped.
    TouchZoom(turn > 0 ? TouchType::ZoomOut : TouchType::ZoomIn, std::pow(larger, turn), onScreen(pointer));
    // Ends the zoom each time, or a listener such as TargetViewCamera would go on believing that
    // fingers pinch.
    TouchZoom(TouchType::End, 1, onScreen(pointer));
}

void TouchManager::StartInterstitialCo(float fireTime) {
    nonTouchTime = 0;
    _interstitialFireTime = fireTime;
}

void TouchManager::_WatchIdleTime() {
    // Touches on the controls count here too, unlike in the grip.
    nonTouchTime = input().touches().empty() ? nonTouchTime + clocks().delta() : 0;
    if (nonTouchTime < _interstitialFireTime) return;
    // No idle time reaches infinity, so one request shows one ad.
    _interstitialFireTime = std::numeric_limits<float>::infinity();
    AdManager::Instance().ShowInterstitialAD();
}

void TouchManager::OnTouch(TouchType type, Vec2 place, Vec2 way) {
    Vec2 pixel = place / screen * window().size();
    if (type == TouchType::Begin && !screenEvents().isHastyTap(pixel)) _taps.Press(pixel);
    // A finger that strays too far loses its tap for good, even if it comes back.
    if (type == TouchType::Move && IsDrag(way)) _taps.Forget();
    if (type == TouchType::End) {
        // Such a tap is the possible first half of a double one; _TellNewGrip compares the next
        // press with this time.
        if (!IsDrag(way) && !_taps.pressed()) _tapped = clocks().engine(); // a treasure vanishes as a heart does
        _taps.Release(pixel);
    }
}

void TouchManager::OnZoom(TouchType, float, Vec2) { _taps.Forget(); }

void TouchManager::ResetTarget() {
    _taps.Forget();
    HitTr = nullptr;
}
