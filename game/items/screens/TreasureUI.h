#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "game/ui/UIBase.h"

/// Shows what was found while the player was away. It is the player's as soon as this opens.
class TreasureUI : public UIBase {
public:
    FIELDS(TreasureUI, finds, basicSlot, closePanelBtn, subscribeOnObj, subscribeOffObj)
    OPERATIONS(TreasureUI, OnClickBtnSubscribe)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnOpenEnd() override;
    void OnCloseEnd() override;
    void OnClickBtnSubscribe();

private:
    void _SetData();

    Ref<ScrollView> finds;
    Ref<Object> basicSlot, subscribeOnObj, subscribeOffObj;
    Ref<Button> closePanelBtn;
};
