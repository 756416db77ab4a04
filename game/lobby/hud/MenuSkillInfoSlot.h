/*
 * Shows a boost's remaining time in a line that each subclass ties to its own boost by calling
 * _Follow from Init.
 */
#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class BoostingHandler;
class LocalFont;

/// A line that tells how long a boost will last, for as long as it does.
class MenuSkillInfoSlot : public Component {
public:
    FIELDS(MenuSkillInfoSlot, _tfInfo)

    virtual void Init() = 0;
    void Open();
    void Close() { object().hide(); }
    void Execute(float dt);

protected:
    // Has to run before the line is opened or updated, since the text is read from the handler it
    // sets.
    void _Follow(BoostingHandler& handler, eMESSAGE_CODE start, eMESSAGE_CODE stop);

private:
    void _UpdateText();

    Ref<LocalFont> _tfInfo;
    Ref<BoostingHandler> _handler;
    // Stands still while the line is hidden.
    float _fUpdateTimer = 0;
    MessageListeners _messages;
};

class MenuSkillInfoSlot_HeartBoosting : public MenuSkillInfoSlot {
public:
    FIELDS(MenuSkillInfoSlot_HeartBoosting)
    void Init() override;
};

class MenuSkillInfoSlot_TokenBoosting : public MenuSkillInfoSlot {
public:
    FIELDS(MenuSkillInfoSlot_TokenBoosting)
    void Init() override;
};
