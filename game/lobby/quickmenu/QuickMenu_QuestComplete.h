#pragma once

#include "engine/template/Template.h"
#include "engine/ui/Image.h"
#include "game/Engine.h"

class LocalFont;

/// Says in a few words, and with a sound, that the main quest is done, and what it brings.
class QuickMenu_QuestComplete : public Component {
public:
    FIELDS(QuickMenu_QuestComplete, _tfQuestDesc, _imgRewardIcon, _soundPrefab)
    OPERATIONS(QuickMenu_QuestComplete, OnClickOpenQuestUI)

    void Init();
    void SetData();
    void OnClickOpenQuestUI();

private:
    Ref<LocalFont> _tfQuestDesc;
    Ref<Image> _imgRewardIcon;
    Asset<Template> _soundPrefab;
};
