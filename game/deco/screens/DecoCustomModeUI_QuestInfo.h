#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class LocalFont;
class QuestGauge;

/// Shows for a moment how far the quest of the island has come.
class DecoCustomModeUI_QuestInfo : public Component {
public:
    FIELDS(DecoCustomModeUI_QuestInfo, _questInfoRoot, _questGage, _tfQuestDesc, _objComplete, _fPlayTime)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _OnQuest();
    Routine ShowInfo();

    Ref<Object> _questInfoRoot, _objComplete;
    Ref<QuestGauge> _questGage;
    Ref<LocalFont> _tfQuestDesc;
    float _fPlayTime = 2;
    Routine _showing;
    MessageListeners _messages;
};
