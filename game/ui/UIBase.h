#pragma once

#include "engine/object/Hold.h"
#include "engine/template/Template.h"
#include "game/framework/MessageListeners.h"
#include "game/ui/UIData.h"
#include "game/ui/UIOpenType.h"
#include "game/ui/words/Playing.h"

class UIMotion;

/// The band in which a screen is drawn.
ENUM(UIDepthType, Low, Middle, High)

/// The base of every screen, a component on the top of its template. UIManager opens one and keeps it for the next
/// time. README.md beside this file shows a whole one.
class UIBase : public Component {
public:
    FIELDS(UIBase, uiOpenType, uIDepthType, priority, forceTop, openSoundPrefab, closeSoundPrefab, outFocus,
           coversWorld, IsTouchCanOff, hideTween, CloseAfterMainMenuQuestInfoOpen,
           CloseAfterMainMenuPackageAlramInfoOpen, stays, takesBackKey, lesson, losesWork, seenInStories)
    OPERATIONS(UIBase, Close)

    UI::UIOpenType uiOpenType = UI::UIOpenType::Menu;
    UIDepthType uIDepthType = UIDepthType::Low;
    float priority = 1;         ///< within the band
    bool forceTop = false;      ///< above all that is not
    bool stays = false;         ///< a part of the lobby, which is always there while the game is played
    bool takesBackKey = true;   ///< or that is for the screen below it
    bool seenInStories = false; ///< also while a line of a story hides all else

    // The life of a screen. Whoever overrides a step calls that of the base first.

    /// Asked of its template: whether there is a reason to make it at all.
    virtual bool IsNeeded() const { return true; }
    /// Once, when it has been made.
    virtual void Init() {}
    /// Called when it opens for the first time on this device.
    virtual void OnFirstOpen() {}
    virtual void OnOpenStart(const UI::UIParam& param);
    /// Called when it has come in.
    virtual void OnOpenEnd();
    /// Called when it is the top popup again, with what it was opened with.
    virtual void OnUpdateUI(const UI::UIData&) {}
    /// Called each frame while it is open.
    virtual void Execute(float) {}
    virtual void OnCloseStart(bool bForceHide);
    /// Called when it has gone.
    virtual void OnCloseEnd();

    /// These come and go while it stays open.
    virtual void Show();
    virtual void Hide(bool bPreKeepState);

    virtual void Close();
    /// Whether that did something. Most close.
    virtual bool BackKey();
    /// Asked while it is open. True when what it shows must be answered first, and this opening does not take place
    /// now.
    virtual bool PutOff(const UI::UIData&) { return false; }

    /// What the player writes or plays there would be gone if all screens were made anew.
    virtual bool LosesWork() const { return losesWork; }
    /// Whether it stays when screens are closed all together.
    virtual bool MustBeAnswered() const { return false; }

    E_UIType UI_Type() const { return _uiBaseData.uiType; }
    const UI::UIData& BaseData() const { return _uiBaseData; }
    bool IsOpen() const;
    bool IsActivated() const { return _isActivated; } ///< shown, not hidden
    bool IsOpening() const { return _nowOpening; }
    /// It takes neither touches nor the back key while that is held. What lies above it does.
    Hold blockInput();
    bool IsBusy() const { return _inputHolders.any(); }
    /// Something moves on it that has to come to its end, so a popup that comes meanwhile waits. Whoever waits for what
    /// `play` has started holds this already.
    Hold stayOnTop() { return _movingHolders.take(); }
    bool StaysOnTop() const { return _movingHolders.any(); }
    /// Of a popup: the one that it has covered.
    Ref<UIBase> PrevUI;

    /// Hands it what it is opened with, each time. For UIManager.
    void InitUI(UI::UIData data);

protected:
    void onDisable() override;

    /// These wait for the motions, then call OnOpenEnd or OnCloseEnd.
    virtual Routine _OpenEnd(float endTime);
    virtual Routine _CloseEnd(float endTime);
    /// Asks the lobby, once this has closed, to show again what had made way.
    virtual void CheckMenuOpenShowInfo();

    /// Hears a message until it closes. The record says which: void onInvite(const Message::TravelerInvite&)
    template <class Screen, class Record> void Listen(void (Screen::*handler)(const Record&)) {
        _messages.Listen(static_cast<Screen*>(this), handler);
    }
    /// Listens where it is enough that a message came: Listen(eMESSAGE_CODE::ChangeGold, &InviteUI::refresh);
    template <class Screen> void Listen(eMESSAGE_CODE code, void (Screen::*handler)()) {
        _messages.Listen(code, static_cast<Screen*>(this), handler);
    }

    /// Until it closes, or is opened anew.
    void keep(Hold hold) { _holds.push_back(std::move(hold)); }
    Playing play(std::string_view id) { return play(object(), id); }
    Playing play(const Object& part, std::string_view id) { return ::play(part, id, this); }

    /// Busy for a while, as `_blockClose` says, or until the last of several is over; then calls back. A new opening
    /// forgets both.
    void _DoBlockClose(float delay, Callback<void()> endCall = {});
    bool _blockClose = false;

    /// To be called when motions were added below it or taken away.
    void _UpdateShowHideTween();
    /// Behind a screen that covers the world nothing of it is drawn. Any other screen has to `force` a change.
    void _SetCameraClip(bool enable, bool force = false);

private:
    void _HideMotion();
    void None();
    /// Asks each for something, and answers the largest number of seconds.
    float _LongestMotion(float (*play)(UIMotion&)) const;
    /// Waits that long, and on until none of the motions plays any more.
    Routine _WaitForMotions(float seconds, bool (UIMotion::*isPlaying)() const);
    Routine _HideEnd(float endTime);
    void _Cover();
    void _Uncover();

    // The world is out of focus and out of reach until the last screen that wants it so has closed.
    Hold _BlurWorld() const;
    Hold _ShieldTravelers() const;
    Routine coShortenCameraClip();
    void _StartLesson() const;

    Asset<Template> openSoundPrefab, closeSoundPrefab;
    bool outFocus = false;      ///< the world is blurred behind it
    bool coversWorld = false;   ///< it fills the screen, so that nothing of the world need be drawn
    bool IsTouchCanOff = false; ///< travelers can't be touched behind it
    bool hideTween = true;      ///< it goes with a motion
    bool losesWork = false;     ///< as LosesWork says
    int lesson = 0;             ///< the page of the tutorial that starts with it
    /// The lobby shows these again when it has closed.
    bool CloseAfterMainMenuQuestInfoOpen = false, CloseAfterMainMenuPackageAlramInfoOpen = false;

    UI::UIData _uiBaseData;
    std::optional<std::vector<Ref<UIMotion>>> _showTweens;
    MessageListeners _messages;
    float _showAniTime = 0, _hideAniTime = 0;
    bool _nowOpening = false, _hasComeIn = false, _nowClosing = false, _isActivated = false;
    Routine _openEnd, _hideEnd;
    Ref<Object> _cover; ///< catches touches while it is busy or goes
    Holders _inputHolders, _movingHolders;
    std::vector<Hold> _holds;
    Hold _blur, _shield;
    std::vector<Motion> _closeBlocks;
    int _runningBlocks = 0;
};
