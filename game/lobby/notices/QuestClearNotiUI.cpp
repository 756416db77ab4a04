#include "game/lobby/notices/QuestClearNotiUI.h"

COMPONENT(QuestClearNotiUI)

void QuestClearNotiUI::onCreate() {
    _slotList = object().findAll<QuestClearNotiUI_Slot>();
    _messages.Listen(this, &QuestClearNotiUI::_OnQuestActive);
    _messages.Listen(this, &QuestClearNotiUI::_OnQuestClear);
}

/// All stay equally long, so the one that was used first is spare if any is.
void QuestClearNotiUI::_OnQuestClear(const Message::MenuNoticeQuestClear& message) {
    if (!_bNoticeActive || !object().active()) return;
    std::ranges::rotate(_slotList, _slotList.begin() + 1);
    _slotList.back()->object().moveToFront();
    _slotList.back()->SetText(message);
}
