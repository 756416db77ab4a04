#pragma once

#include "game/framework/Message.h"

namespace WAS::Object {
struct ServerMailInfo;
}

namespace Message {

/// The mail list from the server was sorted and stored.
struct MailBoxGetMailList : Coded<eMESSAGE_CODE::MailGetMailList> {};

/// The reward of one mail was received (the server's updated mail).
struct MailBoxGetReward : Coded<eMESSAGE_CODE::MailGetReward> {
    std::shared_ptr<WAS::Object::ServerMailInfo> mailInfo;
};

/// One mail was deleted on the server.
struct MailBoxMailRemove : Coded<eMESSAGE_CODE::MailRemove> {
    std::shared_ptr<WAS::Object::ServerMailInfo> removeMailInfo;
};

/// Several mails were deleted; the list holds their indexes as the server returned them.
struct MailBoxRemoveMails : Coded<eMESSAGE_CODE::RemoveMails> {
    std::vector<int> removeMailIdxs;
};

} // namespace Message
