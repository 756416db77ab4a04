#pragma once

#include "game/framework/Message.h"

/// The messages that their owner hears, until its end or until it has heard enough:
///     _messages.Listen(this, &Bag::onMaterial); // void onMaterial(const Message::MaterialChange&)
///     _messages.Listen(eMESSAGE_CODE::ChangeGold, this, &Bag::refresh); // void refresh()
class MessageListeners {
public:
    using Listener = Callback<void(const IMessage&)>;

    MessageListeners() = default;
    MessageListeners(const MessageListeners&) = delete;
    ~MessageListeners() { StopListening(); }

    void Listen(eMESSAGE_CODE code, Listener listener);
    template <class T, class Base> void Listen(eMESSAGE_CODE code, T* owner, void (Base::*handler)()) {
        Listen(code, owner, [owner, handler] { (owner->*handler)(); });
    }
    template <class T, std::invocable Act> void Listen(eMESSAGE_CODE code, T* owner, Act act) {
        Listen(code, {owner, [act](const IMessage&) { act(); }});
    }
    /// The record says which message.
    template <class T, class Base, class Record> void Listen(T* owner, void (Base::*handler)(const Record&)) {
        Listen(Record::Code, {owner, [owner, handler](const IMessage& told) { (owner->*handler)(told.as<Record>()); }});
    }
    void StopListening();

private:
    std::vector<std::pair<eMESSAGE_CODE, Listener>> _listeners;
};
