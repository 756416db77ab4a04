#pragma once

#include "engine/ui/Slider.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"
#include "game/lobby/mainmenu/BaseMenu.h"

class BaseCampLevelInfo;

/// The page of the base camp: its level and what the next one takes, above the landmarks that its levels bring.
class Menu_BaseCamp : public BaseMenu {
public:
    FIELDS(Menu_BaseCamp, levelInfo, needHeart, needHeartTxt, levelUpGage, needArea, needAreaTxt, levelUpBtn,
           upgradeHeartTxt, maxLevel, levelUpEffect)
    OPERATIONS(Menu_BaseCamp, OnClickBaseCampEnvLevelUp)

    E_MainMenuType MenuType() const override { return E_MainMenuType::BaseCamp; }
    void OnClickBaseCampEnvLevelUp();

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _UpdateLevelUpInfo();
    void _OnLevelUp();

    Ref<BaseCampLevelInfo> levelInfo;
    Ref<Object> needHeart, needArea, levelUpBtn, maxLevel; ///< one of them is shown
    Ref<LocalFont> needHeartTxt, needAreaTxt, upgradeHeartTxt;
    Ref<Slider> levelUpGage;
    Ref<Object> levelUpEffect;
    MessageListeners _messages;
};
