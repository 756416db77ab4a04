/*
 * Keeps the picked quality in _setupType, marked by its disabled button, and gives it to
 * GraphicManager on save; InfoInit must run first, to start from the quality in force.
 */
#include "game/lobby/options/OptionGraphicInfoUI.h"

#include "game/camera/GraphicManager.h"

COMPONENT(OptionGraphicInfoUI)

void OptionGraphicInfoUI::InfoInit() { OnClickBtnOption(int(GraphicManager::Instance().GetQualityType())); }

void OptionGraphicInfoUI::OnClickBtnOption(int type) {
    _setupType = type;
    for (size_t index = 0; index < optionButton.size(); index++)
        optionButton[index]->setInteractable(int(index) != type);
}

void OptionGraphicInfoUI::OnClickBtnSave() {
    GraphicManager::Instance().QualityChanage(QualityType(_setupType));
    object().hide();
}
