#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "game/camera/CameraMoveData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class PayButton;
class RewardRow;
class TravelElement;

/// Shows the next travel area where it will lie, with what it brings, and opens it for gold or rubies.
class TravelAreaOpenPopupUI : public UIBase {
public:
    FIELDS(TravelAreaOpenPopupUI, areaIcon, nameTxt, valueTxt, termTxt, guests, guestsTxt, rewards, goldBtn, rubyBtn)
    OPERATIONS(TravelAreaOpenPopupUI, OnClickOpenArea)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnClickOpenArea(bool withRubies);

private:
    void _ShowArea();
    void _LookAtArea();
    void _ReturnToLobby();

    Ref<Image> areaIcon;
    Ref<LocalFont> nameTxt, valueTxt, termTxt, guestsTxt;
    Ref<Object> guests;
    Ref<RewardRow> rewards;
    Ref<PayButton> goldBtn, rubyBtn;

    Found<TravelElement> _element; ///< none once the player has decided
    bool _isDirect = false;        ///< from the world, not from the page
};
