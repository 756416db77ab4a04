#pragma once

#include "game/framework/MessageListeners.h"
#include "game/lobby/notices/QuestClearNotiUI_Slot.h"

/// Tells of each step that a quest makes, in as many lines as it has. The oldest makes way.
class QuestClearNotiUI : public Component {
public:
    FIELDS(QuestClearNotiUI)

private:
    void onCreate() override;
    void _OnQuestActive(const Message::MenuNoticeQuestActive& message) { _bNoticeActive = message.bActive; }
    void _OnQuestClear(const Message::MenuNoticeQuestClear& message);

    std::vector<Ref<QuestClearNotiUI_Slot>> _slotList; ///< the one used last at the end
    bool _bNoticeActive = true;
    MessageListeners _messages;
};
