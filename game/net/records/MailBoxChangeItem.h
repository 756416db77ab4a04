#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Something that the game has no use for any more, for a mail.
struct MailBoxChangeItem : BaseRequest {
    int item_id = 0, count = 0;

    FIELDS(MailBoxChangeItem, item_id, count)
};

} // namespace WAS::Object
