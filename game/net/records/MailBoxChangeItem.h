#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// Something that the game has no use for any more, for a mail.
struct MailBoxChangeItem : BaseRequest {
    int item_id = 0, count = 0;
    int number = 0; ///< as that of a MailInsert

    FIELDS(MailBoxChangeItem, item_id, count, number)
};

} // namespace WAS::Object
