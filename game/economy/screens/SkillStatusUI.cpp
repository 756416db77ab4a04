#include "game/economy/screens/SkillStatusUI.h"

#include "game/actors/VIPActor.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/SkillElement_Active.h"
#include "game/economy/screens/SkillStatusUI_ActiveSlot.h"
#include "game/framework/messages/LandMarkMessages.h"
#include "game/travelers/TravelerController.h"

COMPONENT(SkillStatusUI)

void SkillStatusUI::onStart() {
    Init();
    for (auto code : {eMESSAGE_CODE::LandMarkOpen, eMESSAGE_CODE::TravelerInvite}) _messages.Listen(code, this, &SkillStatusUI::Init);
    _messages.Listen(this, &SkillStatusUI::_OnCreateUseSkill);
}

void SkillStatusUI::Init() {
    if (auto landmarks = LandmarkController::Instance())
        for (const auto& landmark : landmarks->GetAcquireLandmark()) _CreateSlot(landmark->Skill());
    if (auto travelers = TravelerController::Instance())
        for (const auto& [id, traveler] : travelers->travelerDic)
            if (auto vip = traveler.as<Pebblestone::Actor::VIPActor>()) _CreateSlot(vip->skillElement);
}

void SkillStatusUI::_OnCreateUseSkill(const Message::CreateUseSkill& created) { _CreateSlot(created.SkillElement); }

void SkillStatusUI::_CreateSlot(const std::shared_ptr<SkillElement>& skill) {
    auto active = std::dynamic_pointer_cast<SkillElement_Active>(skill);
    if (!active || std::ranges::any_of(_listActiveSlot, [&](auto& slot) { return slot->Element() == active; })) return;
    Object& slot = originSlot->copy(&object());
    slot.show();
    _listActiveSlot.push_back(slot.get<SkillStatusUI_ActiveSlot>());
    _listActiveSlot.back()->Init(std::move(active));
}

void SkillStatusUI::RemoveAll() {
    for (const auto& slot : std::exchange(_listActiveSlot, {})) slot->object().destroyNow();
}

void SkillStatusUI::Execute(float deltaTime) {
    for (const auto& slot : _listActiveSlot) slot->Execute(deltaTime);
}
