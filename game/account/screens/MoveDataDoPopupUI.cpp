/*
 * Takes a code and password, asks the server to move the island here, and shows how that went.
 * Each change of a field refreshes _password and _moveCode, which the request is made of. After a
 * success the result leads to deleting the local data and a restart; after a failure, to an empty
 * form.
 */
#include "game/account/screens/MoveDataDoPopupUI.h"

#include "game/account/MovePassword.h"
#include "game/framework/loop/Main.h"
#include "game/net/ServerAPI.h"
#include "game/net/records/MoveCode_Move.h"
#include "game/ui/Words.h"

COMPONENT(MoveDataDoPopupUI)

void MoveDataDoPopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    _Clear();
}

void MoveDataDoPopupUI::_Clear() {
    passwordTxt->setText("");
    moveCodeTxt->setText("");
    resultPop->hide();
    // Called by hand, so that the kept strings, the warning and the button match the emptied
    // fields.
    OnChangePassAndMoveCode();
}

void MoveDataDoPopupUI::OnChangePassAndMoveCode() {
    _password = MovePassword::Read(*passwordTxt);
    _moveCode = MovePassword::Read(*moveCodeTxt);
    std::string problem = MovePassword::Problem(_password);
    passwordWarningTxt->show(problem);
    passwordWarningTxt->object().setShown(!problem.empty());
    // Problem has nothing against an empty password, so that no warning greets the player; the
    // button has to ask for itself.
    doMoveBtn->setInteractable(!_password.empty() && problem.empty() && !_moveCode.empty());
}

Routine MoveDataDoPopupUI::OnClickTryDoMove() {
    WAS::Object::MoveCode_Move request;
    request.pass = _password;
    request.move_code = _moveCode;
    Hold busy = blockInput(); // the server moves the island whether anybody is still there or not
    Reply reply = co_await askServer(WAS::ServerAPI::MOVE_DATA, request);
    // Without a reply the popup closes and no result is shown. A reply whose number is -1 counts
    // as a failure.
    reply ? _ShowResult(int(reply["validate"].integer(-1))) : Close();
}

void MoveDataDoPopupUI::_ShowResult(int result) {
    static constexpr const char* results[] = {
        "local_system_domove_data_result_succ", "local_system_domove_data_result_osfail",
        "local_system_domove_data_result_passfail", "local_system_domove_data_result_fail"};
    // Decides where both OnClickResult and OnClickClose lead.
    _isMoved = result == 0;
    resultPop->show();
    // As a size_t, -1 is huge, so min picks the last text, index 3, just as it does for a 7.
    resultText->show(results[std::min(size_t(result), std::size(results) - 1)]); // an unknown one is a failure
}

void MoveDataDoPopupUI::OnClickResult() {
    if (_isMoved)
        Main::Instance().DoLocalDeleteAndRestart(false);
    else
        _Clear();
}
