#pragma once

#include "game/data/Enumerations.h"
#include "game/net/records/BaseRequest.h"

namespace WAS::Object {

/// A mail that the game sends its own player, with a reward in it.
struct MailInsert : BaseRequest {
    std::string text_ko, text_en, text_jp, text_zh_hans, text_zh_hant;
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0, quantity = 0;
    int check = 0, reason = 0;
    int expire_date = 0; ///< days
    int number = 0;      ///< with which it comes once, however often it is asked for; 0 for none

    FIELDS(MailInsert, text_ko, text_en, text_jp, text_zh_hans, text_zh_hant, reward_type, reward_id, quantity, check,
           reason, expire_date, number)
};

} // namespace WAS::Object
