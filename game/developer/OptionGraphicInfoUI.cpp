/*
 * Keeps the picked quality in _setupType, marks it by disabling its button, and hands it to
 * GraphicManager only on saving; enabling the panel starts from the current quality.
 */
#include "game/developer/OptionGraphicInfoUI.h"

#include "game/camera/GraphicManager.h"

COMPONENT(OptionGraphicInfoUI)

void OptionGraphicInfoUI::InfoInit() { OnClickBtnOption(int(GraphicManager::Instance().GetQualityType())); }

void OptionGraphicInfoUI::OnClickBtnOption(int type) {
    _setupType = QualityType(type);
    for (size_t i = 0; i < optionButton.size(); i++) optionButton[i]->setInteractable(int(i) != type);
}

void OptionGraphicInfoUI::OnClickBtnSave() { GraphicManager::Instance().QualityChanage(_setupType); }
