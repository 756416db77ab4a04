#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class MenuQuestGroup_Progress;

/// Keeps the line of the main quest up to date, and takes it away when nothing is left to do.
class NoticeQuestUpdateInfo : public Component {
public:
    FIELDS(NoticeQuestUpdateInfo, _questProgress)
    OPERATIONS(NoticeQuestUpdateInfo, OnClickQuestUI)

    void OnClickQuestUI();

private:
    void onCreate() override;
    void _Refresh();

    Ref<MenuQuestGroup_Progress> _questProgress;
    MessageListeners _messages;
};
