/*
 * Works through a queue of notices, one at a time. AddNotice starts the first at once if the panel
 * is idle; after that onFrame leads each through opening, waiting and closing, then takes the next
 * or hides the panel.
 */
#include "game/lobby/notices/BaseNoticeUI.h"

#include "game/framework/time/TimeManager.h"

COMPONENT(BaseNoticeUI)

void BaseNoticeUI::AddNotice(std::shared_ptr<const NoticeParam> param) {
    _noticeParams.push_back(std::move(param));
    if (_tweenState == E_NoticeTweenState::None) _PlayNext();
}

void BaseNoticeUI::_PlayNext() {
    if (_noticeParams.empty()) {
        _tweenState = E_NoticeTweenState::None;
        return object().hide();
    }
    // Taken out of the queue first, so the notice stays alive while PlayNotice reads it.
    auto next = std::move(_noticeParams.front());
    _noticeParams.pop_front();
    PlayNotice(*next);
}

void BaseNoticeUI::PlayNotice(const NoticeParam&) {
    object().show();
    _tweens = TweenGroup(object(), "Open");
    _tweens.restart();
    _fWaitTimer = 0;
    _tweenState = E_NoticeTweenState::OpenPlay;
}

void BaseNoticeUI::onFrame() {
    // Opening and closing last as long as their tweens; the states only advance once these have
    // stopped.
    if (_tweens.playing()) return;
    switch (_tweenState) {
    case E_NoticeTweenState::None: return;
    case E_NoticeTweenState::OpenPlay: _tweenState = E_NoticeTweenState::WaitPlay; return;
    case E_NoticeTweenState::WaitPlay:
        _fWaitTimer += TimeManager::Instance().deltaTime();
        if (_fWaitTimer < _fPlayTime) return;
        _tweenState = E_NoticeTweenState::ClosePlay;
        _tweens = TweenGroup(object(), "Close");
        return _tweens.restart();
    case E_NoticeTweenState::ClosePlay: return _PlayNext();
    }
}
