#pragma once

#include "engine/ui/Control.h"
#include "engine/ui/TextField.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Asks for the name by which others know the player. The controller closes it when the server has taken that.
class NickNameUI : public UIBase {
public:
    FIELDS(NickNameUI, nickNameInput, stateTxt, confirmBtn, buttonTxt, icon)
    OPERATIONS(NickNameUI, OnChangeNickname, OnRefuseLetters, OnClickConfirm)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnChangeNickname();
    void OnRefuseLetters();
    void OnClickConfirm();

private:
    void _ShowState(const char* key, const char* style, bool canConfirm);

    Ref<TextField> nickNameInput;
    Ref<LocalFont> stateTxt, buttonTxt;
    Ref<Control> confirmBtn;
    Ref<Object> icon; ///< of the fee
};
