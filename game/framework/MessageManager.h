#pragma once

#include "game/framework/Message.h"
#include "game/framework/Singleton.h"

#include <array>
#include <unordered_map>

/// Carries messages between features: at once, on the poster's call stack, to all who listen to the code at that
/// moment, in the order in which they began to.
class MessageManager : public Pebblestone::Singleton<MessageManager> {
public:
    FIELDS(MessageManager)
    using Listener = Callback<void(const IMessage&)>;

    /// Adding twice is told twice.
    void AddMessageEvent(eMESSAGE_CODE eCode, Listener listener) { listenersOf(eCode).add(std::move(listener)); }
    template <class T> void AddMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        AddMessageEvent(eCode, Listener(object, handler));
    }
    /// Takes out the registration that was made last; none is harmless.
    void RemoveMessageEvent(eMESSAGE_CODE eCode, const Listener& listener) { listenersOf(eCode).remove(listener); }
    template <class T> void RemoveMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        RemoveMessageEvent(eCode, Listener(object, handler));
    }
    void RemoveAllEvent() { m_MessageQueue.fill({}); }

    /// A delayed message is told in the manager's next frame step, by category.
    template <class Record> void PostMessage(const Record& message, bool bDelayMessage = false) {
        if (!bDelayMessage) return listenersOf(message.GetCode())(message);
        queueOf(message.GetCode()).queMessage.push_back([this, message] { PostMessage(message); });
    }

private:
    struct MessageQueue {
        std::vector<std::function<void()>> queMessage;
        std::unordered_map<eMESSAGE_CODE, Event<const IMessage&>> dicMessageEvent;
    };

    void onFrame() override;
    MessageQueue& queueOf(eMESSAGE_CODE code) { return m_MessageQueue.at(size_t(code) >> 16); }
    Event<const IMessage&>& listenersOf(eMESSAGE_CODE code) { return queueOf(code).dicMessageEvent[code]; }

    std::array<MessageQueue, size_t(eMESSAGE_CATE::_Max_)> m_MessageQueue;
};
