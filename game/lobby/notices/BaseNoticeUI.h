#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/Engine.h"

#include <deque>

/// What a notice says.
struct NoticeParam {
    virtual ~NoticeParam() = default;
    std::string Desc;
};

/// A panel that shows notices one after another: each with its tweens "Open", for a while, then with those called
/// "Close".
class BaseNoticeUI : public Component {
public:
    FIELDS(BaseNoticeUI, _fPlayTime)

    virtual void Init() {}
    virtual void Remove() {}
    /// It waits for those before it.
    void AddNotice(std::shared_ptr<const NoticeParam> param);

protected:
    void onFrame() override;
    /// Whoever fills the panel does it here, then calls this.
    virtual void PlayNotice(const NoticeParam& param);

private:
    enum class E_NoticeTweenState { None, OpenPlay, WaitPlay, ClosePlay };

    void _PlayNext();

    float _fPlayTime = 2; ///< seconds of the game for which it stays open
    E_NoticeTweenState _tweenState = E_NoticeTweenState::None;
    std::deque<std::shared_ptr<const NoticeParam>> _noticeParams;
    TweenGroup _tweens; ///< that were started last
    float _fWaitTimer = 0;
};
