#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class LocalFont;

/// The requests of the day on the quest screen, behind a cover until the server has told of them.
class DailyRequestUI : public Component {
public:
    FIELDS(DailyRequestUI, slot, remainTimeTxt, requests, notSyncServer)
    OPERATIONS(DailyRequestUI, OnClickGuildUI, OnClickRetry)

    /// Follows them until CloseStart.
    void InitQuestInfo();
    void CloseStart() { _messages.StopListening(); }

    void OnClickGuildUI();
    void OnClickRetry();

private:
    void _Refresh();
    void _ScrollToFinished();
    void _CountDown();

    Ref<Object> slot, requests, notSyncServer;
    Ref<LocalFont> remainTimeTxt;
    MessageListeners _messages;
};
