#pragma once

#include "engine/ui/Button.h"
#include "game/framework/MessageListeners.h"
#include "game/ui/motion/UIShowTween.h"

/// The way to the book of travelers, with a dot while one of them has a letter.
class QuickMenu_TravelerBook : public UIShowTween {
public:
    FIELDS(QuickMenu_TravelerBook, _btn, _disableObj)

    void UpdateMenu();
    void ForceShow();

private:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _SetOpen(bool isOpen);
    void _TravelerAlarmUpdate();

    Ref<Button> _btn;
    Ref<Object> _disableObj; ///< covers it until it can be used
    MessageListeners _messages;
};
