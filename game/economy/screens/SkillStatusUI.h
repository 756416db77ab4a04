#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameRoutine.h"

class SkillElement;
class SkillStatusUI_ActiveSlot;

/// The layer over the world with a button for each skill that can be used, above its landmark or traveler.
class SkillStatusUI : public GameRoutine<> {
public:
    FIELDS(SkillStatusUI, originSlot)

    /// Makes those that are missing.
    void Init();
    /// Takes all away before the world is built anew; Init follows.
    void RemoveAll();
    void Execute(float deltaTime) override;

private:
    void onStart() override;
    void _CreateSlot(const std::shared_ptr<SkillElement>& skill);

    Ref<Object> originSlot;
    std::vector<Ref<SkillStatusUI_ActiveSlot>> _listActiveSlot;
    MessageListeners _messages;
};
