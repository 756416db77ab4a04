/*
 * Keeps a slot for each active skill and drives it from the frame loop. Init runs at the start and
 * again on three messages, and adds only slots that are missing. Execute passes the elapsed time
 * on to the slots.
 */
#include "game/economy/screens/SkillStatusUI.h"

#include "game/economy/SkillController.h"
#include "game/economy/SkillElement_Active.h"
#include "game/economy/screens/SkillStatusUI_ActiveSlot.h"

COMPONENT(SkillStatusUI)

void SkillStatusUI::onStart() {
    Init();
    using enum eMESSAGE_CODE;
    for (auto code : {ActiveUseSkill, CreateUseSkill, TravelerInvite})
        _messages.Listen(code, this, &SkillStatusUI::Init);
}

void SkillStatusUI::Init() {
    if (auto skills = SkillController::Instance())
        for (const auto& skill : skills->GetActiveSkills()) _CreateSlot(skill);
}

void SkillStatusUI::_CreateSlot(const std::shared_ptr<SkillElement>& skill) {
    auto active = std::dynamic_pointer_cast<SkillElement_Active>(skill);
    // Skipping a skill that already has its slot is what lets Init run again and again without
    // duplicates.
    if (!active || std::ranges::any_of(_listActiveSlot, [&](auto& slot) { return slot->Element() == active; })) return;
    Object& slot = originSlot->copy(&object());
    slot.show();
    _listActiveSlot.push_back(slot.get<SkillStatusUI_ActiveSlot>());
    _listActiveSlot.back()->Init(std::move(active));
}

void SkillStatusUI::RemoveAll() {
    // The list is emptied before the objects are destroyed, so it never holds a slot that is gone.
    for (const auto& slot : std::exchange(_listActiveSlot, {})) slot->object().destroyNow();
}

void SkillStatusUI::Execute(float deltaTime) {
    for (const auto& slot : _listActiveSlot) slot->Execute(deltaTime);
}
