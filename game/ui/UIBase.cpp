/*
 * Carries a screen from opening to closing. InitUI stores its callbacks and finds its motions,
 * OnOpenStart shows it and starts the routine that leads to OnOpenEnd, and OnCloseStart gives up
 * what it holds and leads to OnCloseEnd. Show and Hide also bring an open screen in and out by
 * themselves. _nowOpening, _nowClosing and _hasComeIn say how far it has come, and a new start
 * stops the routines of the way before it. Touch, blur and the camera's clip are changed for the
 * world behind on opening and given back on closing.
 */
#include "game/ui/UIBase.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Sizing.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"
#include "game/framework/MessageSender.h"
#include "game/framework/PluginUtil.h"
#include "game/framework/sound/SoundManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/motion/UIMotion.h"

COMPONENT(UIBase)

void UIBase::InitUI(UI::UIData data) {
    // A screen may be set up again, so what it heard and held for its last use goes first.
    _messages.StopListening();
    _holds.clear();
    _uiBaseData = std::move(data);
    if (_uiBaseData.parentTr) Pebblestone::PluginUtil::AttachRectTransform(object(), *_uiBaseData.parentTr);
    // Showing, hiding and waiting use this list without a test, so InitUI has to come before them.
    if (!_showTweens) _UpdateShowHideTween();
}

void UIBase::_UpdateShowHideTween() { _showTweens = object().findAll<UIMotion>(); }

// A callback may close the screen or open it anew, so what follows one asks whether it still applies.

void UIBase::OnOpenStart(const UI::UIParam&) {
    if (_nowOpening) return;
    _blockClose = false;
    _runningBlocks = 0;
    // A delay left from an earlier _DoBlockClose would otherwise run later and take the count
    // below the 0 just set.
    for (Motion& block : std::exchange(_closeBlocks, {})) block.kill();
    // Ends a closing that still waits, which would hide the screen just opened.
    routines().stopAll(*this);
    object().show();
    _nowOpening = true;
    // If the close callback is what opened the screen again, OnCloseStart sees by this that it has
    // to stop.
    _nowClosing = false;
    _hasComeIn = false;
    _uiBaseData.callBackOpenStart(*this);
    if (!_nowOpening) return;
    Show();
    if (!_nowOpening) return;
    // Comes after Show, which measures _showAniTime.
    _openEnd = _OpenEnd(_showAniTime);
    playSound(openSoundPrefab);
    _shield = _ShieldTravelers();
    _blur = _BlurWorld();
    _StartLesson();
}

Routine UIBase::_OpenEnd(float endTime) {
    co_await _WaitForMotions(endTime, &UIMotion::IsShowPlaying);
    co_await endOfFrame();
    OnOpenEnd();
}

/// The routine that would end the opening has ended with it.
void UIBase::onDisable() { _nowOpening = false; }

void UIBase::OnOpenEnd() {
    _nowOpening = false;
    _hasComeIn = true;
    _uiBaseData.callBackOpenEnd(*this);
}

void UIBase::Show() {
    // A hiding that still waits would otherwise take the object away after it has come in.
    _hideEnd.stop();
    object().show();
    _isActivated = true;
    _showAniTime = _LongestMotion([](UIMotion& motion) { return motion.Show(); });
    _Uncover();
    if (!_hasComeIn && !_nowOpening && IsOpen()) _openEnd = _OpenEnd(_showAniTime); // another covered it on its way in
    if (!coversWorld) return;
    coShortenCameraClip();
    // Of two pages the upper one comes and goes over the other, which stands still: no world flashes up between them.
    const float untilWhole = _showAniTime + 0.05f;
    for (const Ref<UIBase>& other : UIManager::Instance().GetAllUI()) {
        // Looks for pages that are on their way out but still active.
        if (other == this || !other->coversWorld || other->_isActivated || !other->object().active()) continue;
        // A page that is shown again, not opened, jumps to the end of its motion, so that it
        // covers the other at once.
        if (!_nowOpening) return TweenGroup::ofObjectAlone(object(), "Show").finish();
        TweenGroup(other->object(), "Hide").pause();
        // A closing page still has to reach OnCloseEnd, so its routine is replaced by one with the
        // longer wait. A hidden page just needs its object hidden later.
        if (other->_nowClosing) {
            routines().stopAll(*other);
            other->_CloseEnd(untilWhole);
        } else {
            other->_hideEnd.stop();
            other->_hideEnd = other->_HideEnd(untilWhole);
        }
    }
}

void UIBase::Hide(bool) {
    _hideEnd.stop();
    if (!object().shown()) return;
    // A screen hidden on its way in does not reach OnOpenEnd now. _hasComeIn stays false, by which
    // the next Show knows to start _OpenEnd again.
    _openEnd.stop();
    _nowOpening = false;
    _HideMotion();
    if (_hideAniTime > 0)
        _hideEnd = _HideEnd(_hideAniTime);
    else
        object().hide();
    _SetCameraClip(false);
}

void UIBase::_HideMotion() {
    _isActivated = false;
    _hideAniTime = _LongestMotion([](UIMotion& motion) { return motion.Hide(); });
}

void UIBase::None() {
    // The comma lets each motion count as 0 seconds, so a closing without motions has no time to
    // wait out.
    _hideAniTime = _LongestMotion([](UIMotion& motion) { return motion.SetNoneState(), 0.f; });
}

float UIBase::_LongestMotion(float (*play)(UIMotion&)) const {
    float longest = 0;
    for (const Ref<UIMotion>& motion : *_showTweens)
        if (motion) longest = std::max(longest, play(*motion));
    return longest;
}

Routine UIBase::_HideEnd(float endTime) {
    co_await engineSeconds(endTime);
    object().hide();
}

// Waits out the measured time, then goes on frame by frame while a motion says that it still
// plays, so one that takes longer than it told is not cut off.
Routine UIBase::_WaitForMotions(float seconds, bool (UIMotion::*isPlaying)() const) {
    auto plays = [&](const Ref<UIMotion>& motion) { return motion && (*motion.*isPlaying)(); };
    if (seconds > 0) co_await engineSeconds(seconds);
    while (std::any_of(_showTweens->begin(), _showTweens->end(), plays)) co_await nextFrame();
}

bool UIBase::IsOpen() const { return UIManager::Instance().IsOpen(UI_Type()); }

void UIBase::Close() { UIManager::Instance().Close(UI_Type()); }

bool UIBase::BackKey() {
    // A screen of the type Ignore stays open, yet the answer is true in both cases.
    if (uiOpenType != UI::UIOpenType::Ignore) Close();
    return true;
}

void UIBase::OnCloseStart(bool bForceHide) {
    if (_nowClosing) return;
    routines().stopAll(*this);
    routines().stopOutlasting(object());
    // If a callback of the opening closes the screen, OnOpenStart finds this false and does not go
    // on.
    _nowOpening = false;
    _nowClosing = true;
    _isActivated = false;
    // What the screen hears and holds is given up before the callback, so that whatever opens from
    // there does not meet it.
    _messages.StopListening();
    _holds.clear();
    _shield.release();
    _blur.release();
    _SetCameraClip(false);
    _uiBaseData.callBackCloseStart(*this);
    if (!_nowClosing) return;
    playSound(closeSoundPrefab);
    // With the object inactive there is no motion to wait for, so the closing ends within this
    // call.
    if (!object().active()) {
        None();
        return OnCloseEnd();
    }
    hideTween && !bForceHide ? _HideMotion() : None();
    // Blocks taps for the rest of the closing, as _Uncover leaves the cover while _nowClosing is
    // set.
    _Cover();
    _CloseEnd(_hideAniTime);
}

Routine UIBase::_CloseEnd(float endTime) {
    co_await _WaitForMotions(endTime, &UIMotion::IsHidePlaying);
    co_await endOfFrame();
    OnCloseEnd();
}

Hold UIBase::blockInput() {
    // The cover is there before the hold is handed out, and goes when _Uncover is called back and
    // finds the screen neither closing nor busy.
    _Cover();
    return _inputHolders.take({this, &UIBase::_Uncover});
}

/// So that a second tap neither presses a button again nor reaches what lies behind.
void UIBase::_Cover() {
    if (!_cover) {
        _cover = &Object::make("cover", &object());
        _cover->add<Graphic>();
        _cover->add<Sizing>().apart = true;
        _cover->transform().stretch();
    }
    // Things added to the screen since the last time would otherwise lie over the cover.
    _cover->moveToFront();
    _cover->show();
}

void UIBase::_Uncover() {
    if (_cover && !_nowClosing && !IsBusy()) _cover->hide();
}

/// The screen is ready to be opened again before anybody hears that it has closed.
void UIBase::OnCloseEnd() {
    // Copied before Remove, as the callback is still to be called, and may itself give the screen
    // new data.
    UI::UIData closed = _uiBaseData;
    _uiBaseData.Remove();
    _nowClosing = false;
    object().hide();
    closed.callBackCloseEnd(*this);
    CheckMenuOpenShowInfo();
}

void UIBase::CheckMenuOpenShowInfo() {
    if (CloseAfterMainMenuQuestInfoOpen) MessageSender::Instance().MenuOpenShowInfo();
    if (CloseAfterMainMenuPackageAlramInfoOpen) MessageSender::Instance().MenuAlarmNoticeShowInfo();
}

void UIBase::_DoBlockClose(float delay, Callback<void()> endCall) {
    _blockClose = true;
    // Ended delays are cleared out when none runs any more; clearing earlier would drop those
    // still waiting.
    if (_runningBlocks++ == 0) _closeBlocks.clear();
    _closeBlocks.push_back(sequence().wait(delay).call(this, [this, endCall = std::move(endCall)] {
        // Delays may overlap: with one of 1 s and one of 2 s the count goes 2, 1, 0, and closing
        // is free after the second. This is set before endCall, so that endCall finds the new
        // state.
        _blockClose = --_runningBlocks > 0;
        endCall();
    }));
}

// What a screen does to the world behind it

static void setTravelersTouchable(bool canTouch) {
    if (auto touches = TouchManager::Instance()) touches->SetTouchOnOff(canTouch);
}

Hold UIBase::_ShieldTravelers() const {
    if (!IsTouchCanOff) return {};
    UIManager& screens = UIManager::Instance();
    setTravelersTouchable(false);
    // The holders belong to UIManager because screens share them; the callback that gives the
    // touch back is handed over with the hold.
    return screens.shieldHolders.take({&screens, [] { setTravelersTouchable(true); }});
}

static void _EnableBlur(bool enable) {
    if (auto cameras = CameraManager::Instance()) cameras->ToggleBlur(enable);
}

Hold UIBase::_BlurWorld() const {
    if (!outFocus) return {};
    UIManager& screens = UIManager::Instance();
    _EnableBlur(true);
    return screens.blurHolders.take({&screens, [] { _EnableBlur(false); }});
}

Routine UIBase::coShortenCameraClip() {
    co_await gameSeconds(0.5);
    // The screen may have been hidden or closed in that half second. Both clear _isActivated, so
    // the world is not covered for a screen that has gone.
    if (_isActivated) _SetCameraClip(true);
}

void UIBase::_SetCameraClip(bool enable, bool force) {
    // A screen that leaves the world in sight does not touch the clip, so that closing one over a
    // full page does not uncover the world behind it. `force` passes over this.
    if (!force && !coversWorld) return;
    if (auto cameras = CameraManager::Instance()) cameras->SetWorldCovered(enable);
}

void UIBase::_StartLesson() const {
    auto tutorial = UIManager::Instance().tutorialUI;
    // Lesson 0 means that the screen has none, and one already cleared does not start again.
    if (lesson == 0 || !tutorial || LocalUserInfo::Instance()->IsClearedTutorial(lesson)) return;
    tutorial->tutorialBook->ForceStartTutorialPage(lesson);
}
