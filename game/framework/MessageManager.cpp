#include "game/framework/MessageManager.h"

COMPONENT(MessageManager)

void MessageManager::onFrame() {
    for (MessageQueue& queue : m_MessageQueue)
        for (auto& deliver : std::exchange(queue.queMessage, {})) deliver();
}
