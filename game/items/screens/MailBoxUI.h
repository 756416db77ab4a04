#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/ListView.h"
#include "game/net/records/ServerMailInfo.h"
#include "game/ui/UIBase.h"

class MailBoxUI_ResultPopup;
namespace Message {
struct MailBoxGetReward;
}

/// Lists the mails, and lets the player read, take and throw them away.
class MailBoxUI : public UIBase {
public:
    FIELDS(MailBoxUI, mails, resultPopup, emptyObj, removeMailBtn)
    OPERATIONS(MailBoxUI, OnClickBtnRemoveAllMails)

    void OnOpenStart(const UI::UIParam& param) override;
    void Close() override; ///< the letter first

    void OnClickBtnDetail(int mailIdx);
    void OnClickBtnGetReward(int mailIdx);
    Routine OnClickBtnRemoveAllMails();

private:
    void _CreateMailSlot();
    /// Mails keep their places; those that are gone or have expired leave.
    void _UpdateMailSlot();
    void _OnReward(const Message::MailBoxGetReward& taken);
    void _OnReceiveMailRemove();
    void _FillSlot(Object& row, int index);

    Ref<ListView> mails;
    Ref<MailBoxUI_ResultPopup> resultPopup;
    Ref<Object> emptyObj;
    Ref<Button> removeMailBtn;
    std::vector<WAS::Object::ServerMailInfo> _listed;
};
