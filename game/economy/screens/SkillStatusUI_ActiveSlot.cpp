/*
 * Ties a button to the owner of a skill in the world. Each Execute looks the owner up anew, then
 * follows it, or hides the button and drops the target. Init must come first, because the other
 * methods use the element unchecked.
 */
#include "game/economy/screens/SkillStatusUI_ActiveSlot.h"

#include "game/economy/SkillElement_Active.h"
#include "game/framework/ResourceManager.h"
#include "game/ui/words/Server.h"

COMPONENT(SkillStatusUI_ActiveSlot)

void SkillStatusUI_ActiveSlot::Init(std::shared_ptr<SkillElement_Active> skill) {
    _activeElement = std::move(skill);
    skillIcon->setSprite(ResourceManager::LoadSpriteFromAtlas(_activeElement->icon_path, _activeElement->icon_name));
    // Places or hides the button at once, not only at the next update.
    Execute(0);
}

void SkillStatusUI_ActiveSlot::Execute(float fElapsed) {
    Ref<Object> owner = _activeElement->CanUseSkill() ? _activeElement->OwnerObject() : nullptr;
    skillBtn->setShown(bool(owner));
    if (!owner) return RemoveTarget();
    SetTargetPosition(owner->transform().position() + _positionOffset);
    WorldPositionFollow::Execute(fElapsed);
}

void SkillStatusUI_ActiveSlot::OnClickUseSkill() {
    // The skill is asked again, as its state may have changed since the last Execute.
    if (_activeElement->CanUseSkill() && isOnlineOrTell()) _activeElement->UseSkill(skillBtn->transform().position());
}
