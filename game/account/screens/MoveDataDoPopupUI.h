#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// On the new phone: takes over an island by its code and password.
class MoveDataDoPopupUI : public UIBase {
public:
    FIELDS(MoveDataDoPopupUI, resultPop, passwordTxt, passwordWarningTxt, moveCodeTxt, doMoveBtn, resultText)
    OPERATIONS(MoveDataDoPopupUI, OnChangePassAndMoveCode, OnClickTryDoMove, OnClickResult, OnClickClose)

    void OnOpenStart(const UI::UIParam& param) override;
    bool BackKey() override { return false; }

    void OnChangePassAndMoveCode();
    Routine OnClickTryDoMove();
    void OnClickResult();
    /// Once the island has arrived, what is played on the one before would be lost.
    void OnClickClose() { _isMoved ? OnClickResult() : Close(); }

private:
    void _Clear();
    void _ShowResult(int result);

    Ref<Object> resultPop; ///< covers the rest
    Ref<LocalFont> resultText, passwordWarningTxt;
    Ref<TextField> passwordTxt, moveCodeTxt;
    Ref<Button> doMoveBtn;
    std::string _password, _moveCode;
    bool _isMoved = false;
};
