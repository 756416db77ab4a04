/*
 * Declares a line that hides itself after a while; the routine is kept so that a new step can stop
 * it.
 */
#pragma once

#include "game/Engine.h"
#include "game/framework/messages/MenuMessages.h"

class LocalFont;

/// One step of a quest, for a while.
class QuestClearNotiUI_Slot : public Component {
public:
    FIELDS(QuestClearNotiUI_Slot, _fPlayTime, _tfDesc)

    void SetText(const Message::MenuNoticeQuestClear& step);

private:
    // Hides a line disabled midway.
    void onDisable() override { object().hide(); }
    Routine _Play();

    float _fPlayTime = 2;
    Ref<LocalFont> _tfDesc;
    Routine _playing;
};
