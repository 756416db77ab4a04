/*
 * Runs the boost lines and lowers them by 75 while TopUI shows a quest notice.
 */
#include "game/lobby/hud/MenuSkillInfoUI.h"

#include "game/lobby/TopUI.h"
#include "game/lobby/hud/MenuSkillInfoSlot.h"
#include "game/ui/UIManager.h"

COMPONENT(MenuSkillInfoUI)

void MenuSkillInfoUI::Init() {
    originLocalPos = transform().anchoredPosition();
    for (const Ref<MenuSkillInfoSlot>& slot : _skillSlot) slot->Init();
}

void MenuSkillInfoUI::Execute(float dt) {
    Ref<TopUI> top = UIManager::Instance().topUI;
    // The position is set only when the answer changes, and from the origin, so repeated notices
    // don't add up.
    if (bool lowers = top && top->IsQuestNoti(); lowers != std::exchange(_isLowered, lowers))
        transform().setAnchoredPosition(originLocalPos + Vec2{0, lowers ? -75.f : 0});
    for (const Ref<MenuSkillInfoSlot>& slot : _skillSlot) slot->Execute(dt);
}
