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
    void AddMessageEvent(eMESSAGE_CODE eCode, Listener listener);
    template <class T> void AddMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        AddMessageEvent(eCode, Listener(object, handler));
    }
    /// Takes out the registration that was made last; none is harmless.
    void RemoveMessageEvent(eMESSAGE_CODE eCode, const Listener& listener);
    template <class T> void RemoveMessageEvent(eMESSAGE_CODE eCode, T* object, void (T::*handler)(const IMessage&)) {
        RemoveMessageEvent(eCode, Listener(object, handler));
    }
    void RemoveMessageEvent(eMESSAGE_CODE eCode);
    void RemoveAllEvent();

    /// A delayed message is told in the manager's next frame step, by category.
    template <class Record> void PostMessage(const Record& message, bool bDelayMessage = false) {
        if (!bDelayMessage) return Deliver(message);
        queueOf(message.GetCode()).queMessage.push_back([this, message] { Deliver(message); });
    }

private:
    struct MessageQueue {
        std::vector<std::function<void()>> queMessage;
        /// Each list is shared with the deliveries under way, which go on with the list as it was.
        std::unordered_map<eMESSAGE_CODE, std::shared_ptr<std::vector<Listener>>> dicMessageEvent;
    };

    void onFrame() override;
    void Deliver(const IMessage& message);
    MessageQueue& queueOf(eMESSAGE_CODE code) { return m_MessageQueue.at(size_t(code) >> 16); }

    std::array<MessageQueue, size_t(eMESSAGE_CATE::_Max_)> m_MessageQueue;
};
