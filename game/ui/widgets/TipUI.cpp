/*
 * When it is enabled, the tip looks in the settings for a 1 under the key of its target and, if it
 * is there, removes its own object.
 */
#include "game/ui/widgets/TipUI.h"

#include "engine/store/Store.h"

COMPONENT(TipUI)

bool TipUI::_WasSeen() const {
    auto isNoted = [](const std::string& key) { return settings().integer(key) == 1; };
    switch (checkUI) {
    // A guide that isn't from the quests never counts as seen.
    case E_UIType::GuidePopUpUI: return isFromQuest && isNoted("QuestGuide");
    case E_UIType::PictureUI: return isNoted(enumName(pictureUIType));
    default: return isNoted(enumName(checkUI));
    }
}

void TipUI::onEnable() {
    if (!_WasSeen()) return;
    object().hide(); // else it would be drawn once more
    object().destroy();
}
