#include "game/scenery/cutscenes/IntroCutScene.h"

#include "game/ui/UIManager.h"

COMPONENT(IntroCutScene)

void IntroCutScene::DoStartCutScene() { UIManager::Instance().Show(E_UIType::TitleUI); } // unbuilt
