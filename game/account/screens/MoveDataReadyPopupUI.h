/*
 * Declares the popup that gives out a move code. Two panes take turns, one for the password and
 * one for the code, and the private methods switch between them.
 */
#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// On the old phone: gives the code by which another phone takes over the island.
class MoveDataReadyPopupUI : public UIBase {
public:
    FIELDS(MoveDataReadyPopupUI, passwordPopObj, moveCodePopObj, passwordTxt, passwordWarningTxt, repasswordTxt,
           repasswordWarning, getMovecodeBtn, whereTxt, moveCodeTxt, clipboardNotice)
    OPERATIONS(MoveDataReadyPopupUI, OnChangePassword, OnClickGetMoveCode, OnClickCopyMoveCode, OnClickResetMoveCode)

    void OnOpenStart(const UI::UIParam& param) override;
    bool BackKey() override { return false; }

    // Reads both fields into _password and _repassword, and sets the warnings and the button from
    // them.
    void OnChangePassword();
    Routine OnClickGetMoveCode();
    void OnClickCopyMoveCode();
    void OnClickResetMoveCode();

private:
    // Picks the first pane from the server's answer, or closes the popup if none can be had.
    Routine _ValidateMoveCode();
    void _ShowPassword();
    void _ShowMoveCode();

    Ref<Object> passwordPopObj, moveCodePopObj; ///< one of them is shown
    // The second one has to repeat the first before getMovecodeBtn can be pressed.
    Ref<TextField> passwordTxt, repasswordTxt;
    Ref<LocalFont> passwordWarningTxt, whereTxt;
    Ref<Object> repasswordWarning;
    Ref<Button> getMovecodeBtn;
    Ref<Text> moveCodeTxt;
    // Hidden when the code's pane opens and shown after copying.
    Ref<Object> clipboardNotice;
    // As last read, without spaces. The request takes _password from here and not from the field.
    std::string _password, _repassword;
};
