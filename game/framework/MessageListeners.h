#pragma once

#include "game/framework/Message.h"

/// The messages that their owner hears, until its end or until it has heard enough:
///     _messages.Listen(eMESSAGE_CODE::ChangeGold, this, &BaseUpgradeButton::Refresh);
class MessageListeners {
public:
    using Listener = Callback<void(const IMessage&)>;

    MessageListeners() = default;
    MessageListeners(const MessageListeners&) = delete;
    ~MessageListeners() { StopListening(); }

    void Listen(eMESSAGE_CODE code, Listener listener);
    template <class T> void Listen(eMESSAGE_CODE code, T* owner, void (T::*handler)()) {
        Listen(code, {owner, [owner, handler](const IMessage&) { (owner->*handler)(); }});
    }
    template <class T> void Listen(eMESSAGE_CODE code, T* owner, void (T::*handler)(const IMessage&)) {
        Listen(code, Listener(owner, handler));
    }
    void StopListening();

private:
    std::vector<std::pair<eMESSAGE_CODE, Listener>> _listeners;
};
