#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/lobby/mainmenu/BaseMenu.h"

/// The page of the landmarks. A level of the camp that has brought none can be made up for here.
class Menu_LandMark : public BaseMenu {
public:
    FIELDS(Menu_LandMark, countTxt, hintTxt, gatchaBtn)
    OPERATIONS(Menu_LandMark, OnClickGatcha)

    E_MainMenuType MenuType() const override { return E_MainMenuType::LandMark; }
    void OnClickGatcha();

private:
    void onEnable() override;

    Ref<LocalFont> countTxt, hintTxt;
    Ref<Object> gatchaBtn;
};
