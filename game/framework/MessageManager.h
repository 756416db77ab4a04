#pragma once

#include "game/framework/Message.h"
#include "game/framework/Singleton.h"

#include <unordered_map>

/// Carries messages between features: at once, on the poster's call stack, to all who listen to the code at that
/// moment, in the order in which they began to.
class MessageManager : public Pebblestone::Singleton<MessageManager> {
public:
    FIELDS(MessageManager)
    using Listener = Callback<void(const IMessage&)>;

    /// Adding twice is told twice.
    void AddMessageEvent(eMESSAGE_CODE eCode, Listener listener) { _listeners[eCode].add(std::move(listener)); }
    template <class T> void AddMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        AddMessageEvent(eCode, Listener(object, handler));
    }
    /// Takes out the registration that was made last; none is harmless.
    void RemoveMessageEvent(eMESSAGE_CODE eCode, const Listener& listener) { _listeners[eCode].remove(listener); }
    template <class T> void RemoveMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        RemoveMessageEvent(eCode, Listener(object, handler));
    }
    void RemoveAllEvent() { _listeners.clear(); }

    template <class Record> void PostMessage(const Record& message) { _listeners[message.GetCode()](message); }

private:
    std::unordered_map<eMESSAGE_CODE, Event<const IMessage&>> _listeners;
};
