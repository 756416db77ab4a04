#pragma once

#include "game/Engine.h"
#include "game/lobby/quickmenu/QuickMenuButton.h"

/// The row of shortcuts. Features ask for one with the message QuickMenuAdd, and take it back with QuickMenuRemove.
class QuickMenuButtonContainer : public Component {
public:
    FIELDS(QuickMenuButtonContainer, _originQuick, _slotCount)

    static bool IsCanShowQuickMenuButton(DefsValue::E_QuickMenuType type);

    void Init();

private:
    using Buttons = std::vector<Ref<QuickMenuButton>>;

    void _OnAdd(const Message::QuickMenuAdd& message);
    void _OnRemove(const Message::QuickMenuRemove& message);
    Buttons::iterator _Find(DefsValue::E_QuickMenuType type, int id);
    Ref<QuickMenuButton> _TakeSpare();
    void _Sort();

    Ref<QuickMenuButton> _originQuick;
    int _slotCount = 5; ///< further ones wait unseen

    Buttons _listActiveQuickButton, _listDeactiveQuickButton;
    MessageListeners _messages;
};
