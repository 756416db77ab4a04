#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

/// Lights up on a button while the main quest asks for what that does: `quest-mark`.
class QuestHighlightComponent : public Component {
public:
    FIELDS(QuestHighlightComponent, _questTermType, _conditionId, mark)

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _Refresh();

    DefsQuest::E_QuestTermType _questTermType = DefsQuest::E_QuestTermType::AcquisitionOfHearts;
    int _conditionId = 0; ///< 0 for any
    Ref<Object> mark;
    MessageListeners _messages;
};
