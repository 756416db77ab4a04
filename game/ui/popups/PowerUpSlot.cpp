/*
 * Fills one banner line, hides the icon or value that was not given, and plays the line's tweens
 * from the start.
 */
#include "game/ui/popups/PowerUpSlot.h"

#include "engine/motion/TweenGroup.h"
#include "game/framework/ResourceManager.h"

COMPONENT(PowerUpSlot)

void PowerUpSlot::Open(const std::string& icon_path, const Phrase& desc, const Phrase& value) {
    object().show();
    _icon->object().setShown(!icon_path.empty());
    // An empty path is never looked up in the atlas.
    if (!icon_path.empty()) _icon->setSprite(ResourceManager::LoadSpriteFromAtlas("lobby", icon_path));
    _desc->showPhrase(desc);
    _value->object().setShown(!value.empty());
    _value->showPhrase(value);
    TweenGroup(object(), "Play").restart();
}
