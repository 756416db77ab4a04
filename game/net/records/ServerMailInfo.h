/*
 * One mail as the server lists it, with texts in five languages, a reward and its dates. Here
 * reward_type is a plain int, while MailInsert sends a field of that name as an enumeration.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

struct ServerMailInfo {
    int mail_idx = 0, user_idx = 0, global_mail_idx = 0;
    std::string text_ko, text_en, text_jp, text_zh_hans, text_zh_hant;
    int reason = 0;
    int reward_type = 0, reward_id = 0, quantity = 0;
    int state = 0; ///< 1 once it was opened
    std::string reg_date, rec_date;
    int expire_date = 0; ///< days

    FIELDS(ServerMailInfo, mail_idx, user_idx, global_mail_idx, text_ko, text_en, text_jp, text_zh_hans, text_zh_hant,
           reason, reward_type, reward_id, quantity, state, reg_date, rec_date, expire_date)
};

} // namespace WAS::Object
