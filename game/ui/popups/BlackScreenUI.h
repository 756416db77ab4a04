#pragma once

#include "engine/motion/Motion.h"
#include "engine/object/Hold.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Engine.h"

/// Lies over all screens: fades them to black, or only keeps fingers off them.
class BlackScreenUI : public Component {
public:
    FIELDS(BlackScreenUI, objBlock, blackCanvas, backBg, fadeInOutTime, keepingTime)

    /// Fades to black or back after `keepTime` seconds. A fade that is under way ends here, and its end is told.
    void DoFade(bool isShow, float fadeTime, float keepTime, Ease easeType, Callback<void()> endCallback);
    void DoFade(bool isShow, Callback<void()> endCallback);
    /// The same at the usual pace, and only if it is not so already. What was black stays it for `keepingTime` at
    /// least.
    void ShowUI(bool show, Callback<void()> endCallback);
    void ShowUIImmediately(bool show, Callback<void()> endCallback);

    /// Catches all touches for a while, unseen. Another call takes the place of this one, which then never calls back.
    void DoTransparentBlock(float fTime, Callback<void()> onCompleteFunc = {});
    /// Catches all touches until it is switched off.
    void BlockUI(bool bBlock) { _switchedOn = bBlock ? Block() : Hold(); }
    /// Catches all touches while it is held.
    Hold Block();
    /// Clear at once. Nobody who waited for it is called.
    void Reset();

private:
    void _Fade(bool isShow, float fadeTime, float keepTime, Ease easeType, Callback<void()> endCallback);
    void _Appear();
    void _DisappearIfClear();
    void _OnFaded();
    void _TellEnd();
    void _CallWhenFaded(Callback<void()> endCallback); ///< now, unless it fades

    Ref<Object> objBlock, backBg;
    Ref<CanvasGroup> blackCanvas;
    float fadeInOutTime = 0.15f, keepingTime = 0.2f;

    bool _show = false;
    double _startTime = 0; ///< of the last fade to black
    Motion _fadeSeq, _blockSeq;
    Holders _blockers;
    Hold _switchedOn, _forAWhile;
    std::vector<Callback<void()>> _endCallbacks;
};
