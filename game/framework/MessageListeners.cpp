/*
 * Registers callbacks with the MessageManager and keeps a copy of each, so that StopListening can
 * take out just those that this owner added.
 */
#include "game/framework/MessageListeners.h"

#include "game/framework/MessageManager.h"

void MessageListeners::Listen(eMESSAGE_CODE code, Listener listener) {
    MessageManager::Instance().AddMessageEvent(code, listener);
    _listeners.emplace_back(code, std::move(listener));
}

void MessageListeners::StopListening() {
    // The list is emptied first, so a second call finds nothing to remove.
    auto listeners = std::exchange(_listeners, {});
    if (!MessageManager::CheckInstance()) return;
    for (auto& [code, listener] : listeners) MessageManager::Instance().RemoveMessageEvent(code, listener);
}
