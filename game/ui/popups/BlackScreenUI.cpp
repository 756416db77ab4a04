/*
 * Runs two covers on one object: the black fade, with `backBg`, and the unseen touch block, with
 * `objBlock`. Either may start while the other is on, so both begin with _Appear() and end with
 * _DisappearIfClear(), which hides the object only when neither is left. Callbacks wait in one
 * list until their fade ends or another takes its place.
 */
#include "game/ui/popups/BlackScreenUI.h"

#include "engine/motion/Sequence.h"

COMPONENT(BlackScreenUI)

void BlackScreenUI::DoFade(bool isShow, float fadeTime, float keepTime, Ease easeType, Callback<void()> endCallback) {
    _Fade(isShow, fadeTime, keepTime, easeType, std::move(endCallback));
    // Starts from fully clear or fully black, where ShowUI() goes on from the present alpha. It
    // has to follow _Fade(), whose _Appear() clears a canvas that was hidden.
    blackCanvas->setAlpha(isShow ? 0 : 1);
}

void BlackScreenUI::DoFade(bool isShow, Callback<void()> endCallback) {
    DoFade(isShow, fadeInOutTime, keepingTime, Ease::Linear, std::move(endCallback));
}

void BlackScreenUI::ShowUI(bool show, Callback<void()> endCallback) {
    if (show == _show) return _CallWhenFaded(std::move(endCallback));
    // With a keepingTime of 0.2, a fade to black that began 0.15 seconds ago is kept for 0.05
    // more. After 0.2 seconds the way back starts at once.
    double keep = show ? 0 : std::max(_startTime + keepingTime - clocks().engine(), 0.);
    _Fade(show, fadeInOutTime, float(keep), Ease::Linear, std::move(endCallback));
}

void BlackScreenUI::ShowUIImmediately(bool show, Callback<void()> endCallback) {
    if (show == _show) return _CallWhenFaded(std::move(endCallback));
    _Fade(show, 0, 0, Ease::Linear, std::move(endCallback));
    blackCanvas->setAlpha(show ? 1 : 0);
    _OnFaded();
}

/// From as black as it is.
void BlackScreenUI::_Fade(bool isShow, float fadeTime, float keepTime, Ease easeType, Callback<void()> endCallback) {
    _fadeSeq.kill();
    _TellEnd();
    _fadeSeq.kill(); // whoever was told may have started one
    _show = isShow;
    if (isShow) _startTime = clocks().engine();
    _Appear();
    backBg->show();
    _endCallbacks.push_back(std::move(endCallback));
    _fadeSeq = sequence()
                   .wait(keepTime)
                   .append(fade(blackCanvas, isShow ? 1 : 0, fadeTime).ease(easeType))
                   .call(this, &BlackScreenUI::_OnFaded);
}

void BlackScreenUI::_CallWhenFaded(Callback<void()> endCallback) {
    if (_fadeSeq.playing())
        _endCallbacks.push_back(std::move(endCallback));
    else
        endCallback();
}

void BlackScreenUI::_OnFaded() {
    _fadeSeq.kill();
    backBg->setShown(_show);
    _DisappearIfClear();
    _TellEnd();
}

void BlackScreenUI::_TellEnd() {
    // The list is emptied before the calls, so a callback may add to it without disturbing this
    // loop.
    for (const Callback<void()>& callback : std::exchange(_endCallbacks, {})) callback();
}

void BlackScreenUI::DoTransparentBlock(float fTime, Callback<void()> onCompleteFunc) {
    _blockSeq.kill();
    _forAWhile = Block();
    _blockSeq = sequence().wait(fTime).call(this, [this, onCompleteFunc = std::move(onCompleteFunc)] {
        _forAWhile.release();
        onCompleteFunc();
    });
}

Hold BlackScreenUI::Block() {
    _Appear();
    objBlock->show();
    return _blockers.take({this, [this] {
                               objBlock->hide();
                               _DisappearIfClear();
                           }});
}

void BlackScreenUI::Reset() {
    // Comes first, since _OnFaded() would call whoever is still in the list.
    _endCallbacks.clear();
    _show = false;
    _OnFaded();
    _blockSeq.kill();
    _forAWhile.release();
    _switchedOn.release();
}

void BlackScreenUI::_Appear() {
    // Only when the object was hidden: a touch block that starts during a fade must leave the
    // black as it is.
    if (!object().shown()) blackCanvas->setAlpha(0);
    object().show();
    object().moveToFront();
}

void BlackScreenUI::_DisappearIfClear() {
    if (!backBg->shown() && !objBlock->shown()) object().hide();
}
