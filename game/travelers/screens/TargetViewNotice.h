#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

/// Tells of a quest for a moment, in the close view, where the lobby can't.
class TargetViewNotice : public Component {
public:
    FIELDS(TargetViewNotice, _root, _tfDesc, _fPlayTime)

    void ShowInfo();
    void HideInfo();

protected:
    void onDisable() override;

    MessageListeners _messages;
    Ref<LocalFont> _tfDesc;

private:
    enum class E_State { None, Show, Hide };
    void _End();

    Ref<Object> _root;
    float _fPlayTime = 2;
    E_State _eState = E_State::None;
    Motion _sequence;
};
