/*
 * Keeps a countdown line in step with one boost. Init picks the handler and its pair of messages,
 * which from then on open and close the line. While it is shown, Execute renews the text twice a
 * second.
 */
#include "game/lobby/hud/MenuSkillInfoSlot.h"

#include "engine/motion/TweenGroup.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/LocalFont.h"

#include <fmt/format.h>

COMPONENT(MenuSkillInfoSlot_HeartBoosting)
COMPONENT(MenuSkillInfoSlot_TokenBoosting)

void MenuSkillInfoSlot_HeartBoosting::Init() {
    _Follow(MoneyDataController::Instance()->HeartBoosting, eMESSAGE_CODE::HeartBoostingStart,
            eMESSAGE_CODE::HeartBoostingStop);
}

void MenuSkillInfoSlot_TokenBoosting::Init() {
    _Follow(MoneyDataController::Instance()->TokenBoosting, eMESSAGE_CODE::TokenBoostingStart,
            eMESSAGE_CODE::TokenBoostingStop);
}

void MenuSkillInfoSlot::_Follow(BoostingHandler& handler, eMESSAGE_CODE start, eMESSAGE_CODE stop) {
    _handler = &handler;
    // The messages tell only of changes, so a boost already running must be picked up here.
    handler.IsBoosting() ? Open() : Close();
    _messages.Listen(start, this, &MenuSkillInfoSlot::Open);
    _messages.Listen(stop, this, &MenuSkillInfoSlot::Close);
}

void MenuSkillInfoSlot::Open() {
    object().show();
    TweenGroup(object(), "Open").restart();
    _UpdateText();
}

void MenuSkillInfoSlot::Execute(float dt) {
    constexpr float interval = 0.5f;
    if (!object().shown() || (_fUpdateTimer += dt) < interval) return;
    // Subtracting keeps the rest: at 0.6 seconds, 0.1 counts toward the next update.
    _fUpdateTimer -= interval;
    _UpdateText();
}

void MenuSkillInfoSlot::_UpdateText() {
    // Cut off at zero, so a late update shows no negative time; 125 seconds become "02" and "05".
    int seconds = std::max(int(_handler->RemainBoostingTime()), 0);
    _tfInfo->show("local_heartboosting_happytime", fmt::format("{:02}", seconds / 60),
                  fmt::format("{:02}", seconds % 60));
}
