/*
 * Names one mail by mail_idx, on top of the base fields.
 */
#pragma once

#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

struct MailBoxGetItem : BaseRequest {
    int mail_idx = 0;

    FIELDS(MailBoxGetItem, mail_idx)
};

} // namespace WAS::Object
