#include "game/framework/MessageManager.h"

#include <algorithm>

COMPONENT(MessageManager)

/// The list to change: a copy when a delivery is walking the present one.
template <class List> static List& changeable(std::shared_ptr<List>& list) {
    if (!list)
        list = std::make_shared<List>();
    else if (list.use_count() > 1)
        list = std::make_shared<List>(*list);
    return *list;
}

void MessageManager::AddMessageEvent(eMESSAGE_CODE eCode, Listener listener) {
    changeable(queueOf(eCode).dicMessageEvent[eCode]).push_back(std::move(listener));
}

void MessageManager::RemoveMessageEvent(eMESSAGE_CODE eCode, const Listener& listener) {
    auto& table = queueOf(eCode).dicMessageEvent;
    auto entry = table.find(eCode);
    if (entry == table.end()) return;
    auto last = std::find(entry->second->rbegin(), entry->second->rend(), listener);
    if (last == entry->second->rend()) return;
    auto place = entry->second->rend() - last - 1;
    auto& listeners = changeable(entry->second);
    listeners.erase(listeners.begin() + place);
    if (listeners.empty()) table.erase(entry);
}

void MessageManager::RemoveMessageEvent(eMESSAGE_CODE eCode) { queueOf(eCode).dicMessageEvent.erase(eCode); }

void MessageManager::RemoveAllEvent() { m_MessageQueue.fill({}); }

void MessageManager::Deliver(const IMessage& message) {
    auto& table = queueOf(message.GetCode()).dicMessageEvent;
    auto entry = table.find(message.GetCode());
    if (entry == table.end()) return;
    auto listeners = entry->second;
    for (const Listener& listener : *listeners) listener(message);
}

void MessageManager::onFrame() {
    for (MessageQueue& queue : m_MessageQueue)
        for (auto& deliver : std::exchange(queue.queMessage, {})) deliver();
}
