/*
 * Gets a move code from the server and shows it, or asks for a new password first. On opening,
 * both panes stay hidden until the server has said whether the saved code is still good. A new
 * code needs a password typed twice; it is kept in the user's record, shown, and followed by
 * sending the island. Resetting leads back to the password.
 */
#include "game/account/screens/MoveDataReadyPopupUI.h"

#include "game/account/MovePassword.h"
#include "game/account/SendIsland.h"
#include "game/framework/Util.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/MoveCode_Request.h"
#include "game/net/records/MoveCode_Validate.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(MoveDataReadyPopupUI)

static std::string& moveCode() { return LocalUserInfo::Instance()->User.move_code; }

void MoveDataReadyPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    passwordTxt->setText("");
    repasswordTxt->setText("");
    passwordPopObj->hide();
    moveCodePopObj->hide();
    _ValidateMoveCode();
}

/// A code that was made before is good until somebody has used it.
Routine MoveDataReadyPopupUI::_ValidateMoveCode() {
    // Offline there is nothing to decide between the panes, so the popup closes along with the
    // error.
    if (!WASServerClient::Instance().IsConnectNetwork())
        co_return UIManager::Instance().ShowNetworkErrorPop({this, &MoveDataReadyPopupUI::Close});
    WAS::Object::MoveCode_Validate request;
    request.move_code = moveCode();
    Reply reply = co_await askServer(WAS::ServerAPI::MOVE_CODE_VALIDATE, request);
    // No reply is not the same as a bad code: it closes the popup rather than asking for a
    // password.
    if (!reply) co_return Close();
    reply["validate"].yes() ? _ShowMoveCode() : _ShowPassword();
}

void MoveDataReadyPopupUI::_ShowPassword() {
    moveCodePopObj->hide();
    passwordPopObj->show();
    // Refreshes the warnings and the button for what the fields hold now.
    OnChangePassword();
}

void MoveDataReadyPopupUI::_ShowMoveCode() {
    passwordPopObj->hide();
    moveCodePopObj->show();
    clipboardNotice->hide();
    whereTxt->show("local_system_movecode_ready", Phrase("local_title_move"));
    moveCodeTxt->setText(moveCode());
}

void MoveDataReadyPopupUI::OnChangePassword() {
    _password = MovePassword::Read(*passwordTxt);
    _repassword = MovePassword::Read(*repasswordTxt);
    std::string problem = MovePassword::Problem(_password);
    bool isRepeated = _password == _repassword;
    passwordWarningTxt->show(problem);
    passwordWarningTxt->object().setShown(!problem.empty());
    // Waits until both fields have something in them, so it doesn't warn before the second one is
    // begun.
    repasswordWarning->setShown(!_password.empty() && !_repassword.empty() && !isRepeated);
    getMovecodeBtn->setInteractable(!_password.empty() && problem.empty() && isRepeated);
}

Routine MoveDataReadyPopupUI::OnClickGetMoveCode() {
    // Asks again for what OnChangePassword found, so a click that gets here by another way can't
    // send a bad password.
    if (!getMovecodeBtn->interactable()) co_return;
    if (!isOnlineOrTell()) co_return;
    WAS::Object::MoveCode_Request request;
    request.pass = _password;
    Reply reply = co_await askServer(WAS::ServerAPI::MOVE_CODE_REQ, request);
    if (!reply) co_return;
    // moveCode() is a reference into the user's record, so this stores the code there, where the
    // next opening finds it.
    moveCode() = reply["move_code"].text();
    _ShowMoveCode();
    sendIsland({}); // all of it must be there when the other phone asks for it
}

void MoveDataReadyPopupUI::OnClickCopyMoveCode() {
    Pebblestone::Util::CopyToClipboard(moveCode());
    clipboardNotice->show();
}

void MoveDataReadyPopupUI::OnClickResetMoveCode() {
    // Forgets the code on this device; nothing is sent to the server here.
    moveCode().clear();
    passwordTxt->setText("");
    repasswordTxt->setText("");
    _ShowPassword();
}
