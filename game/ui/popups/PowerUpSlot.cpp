#include "game/ui/popups/PowerUpSlot.h"

#include "engine/motion/TweenGroup.h"
#include "game/framework/ResourceManager.h"

COMPONENT(PowerUpSlot)

void PowerUpSlot::Open(const std::string& icon_path, const std::string& desc, const std::string& value) {
    object().show();
    _icon->object().setShown(!icon_path.empty());
    if (!icon_path.empty()) _icon->setSprite(ResourceManager::LoadSpriteFromAtlas("lobby", icon_path));
    _desc->setText(desc);
    _value->object().setShown(!value.empty());
    _value->setText(value);
    TweenGroup(object(), "Play").restart();
}
