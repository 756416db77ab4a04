#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class LocalFont;

/// Says for a moment that the main quest is done, and what it brings, where the lobby's notices are away.
class QuickMenu_QuestComplete : public Component {
public:
    FIELDS(QuickMenu_QuestComplete, _fPlayTime, questDone, _tfQuestDesc, _imgRewardIcon)

private:
    void onCreate() override;
    void onEnable() override;
    void onDisable() override;
    void _OnQuestComplete();
    Routine _Play();

    float _fPlayTime = 2;
    Ref<Object> questDone;
    Ref<LocalFont> _tfQuestDesc;
    Ref<Image> _imgRewardIcon;

    int _toldQuestId = 0; ///< a quest that is done says so again with each further step
    Routine _playing;
    MessageListeners _messages;
};
