#pragma once

#include "game/Engine.h"

class MenuSkillInfoSlot;

/// The boosts that are running. They make room for the notice of the quest.
class MenuSkillInfoUI : public Component {
public:
    FIELDS(MenuSkillInfoUI, _skillSlot)

    void Init();
    void Execute(float dt);

private:
    std::vector<Ref<MenuSkillInfoSlot>> _skillSlot;
    Vec2 originLocalPos;
    bool _isLowered = false;
};
