/*
 * Translates the path of a server request into a short fixed code by searching a constant table.
 * Nothing is computed or stored, so the same path gives the same code each time, and a path that
 * is not listed gives "S_0000".
 */
#include "game/data/rules/ServerErrors.h"

#include <algorithm>
#include <iterator>

namespace {

struct ApiCode {
    const char *api, *code;
};
// The codes are written out because they cannot be derived from the position: "S_0028" is followed
// by "S_0031", and "S_0033" by "S_0037". Changing a code that is in use would make reports of it
// point to another request.
constexpr ApiCode apiCodes[] = {
    {"diamond/restore", "S_0001"},
    {"daily_quest/get_daily_quest", "S_0002"},
    {"daily_quest/cu_daily_quest", "S_0003"},
    {"deco_info/get_deco", "S_0004"},
    {"deco/get_preset", "S_0005"},
    {"deco/insert_preset", "S_0006"},
    {"deco_info/update_deco", "S_0007"},
    {"deco/update_preset", "S_0008"},
    {"get_event", "S_0009"},
    {"user_event/get_user_event", "S_0010"},
    {"user_event/cu_user_event", "S_0011"},
    {"insert_logItem", "S_0012"},
    {"login", "S_0013"},
    {"mailbox/change_item_mail", "S_0014"},
    {"mailbox/delete_mail", "S_0015"},
    {"mailbox/delete_read_mails", "S_0016"},
    {"mailbox/mailbox_infos", "S_0017"},
    {"mailbox/get_mail_items", "S_0018"},
    {"new_session", "S_0019"},
    {"personal_event/finish", "S_0020"},
    {"personal_event/get_all_info", "S_0021"},
    {"personal_event/get_event_p_idx", "S_0022"},
    {"personal_event/get_today_event", "S_0023"},
    {"personal_event/new_c_event", "S_0024"},
    {"personal_event/c_event", "S_0025"},
    {"personal_event/reopen", "S_0026"},
    {"personal_event/update", "S_0027"},
    {"reset_user_data", "S_0028"},
    {"inapp/getitem", "S_0031"},
    {"shop/inAppGetItemApple", "S_0032"},
    {"inapp/inappRequest", "S_0033"},
    {"insert_subItem", "S_0037"},
    {"user_tag/add_point", "S_0038"},
    {"user_tag/add_point_without_rnd_confirm", "S_0039"},
    {"user_tag/change_img", "S_0040"},
    {"user_tag/change_name", "S_0041"},
    {"bookmark/delete_bookmark", "S_0042"},
    {"social/get_be_helped_infos", "S_0043"},
    {"social/get_be_helped_infos_by_rnds", "S_0044"},
    {"bookmark/get_bookmarks", "S_0045"},
    {"social/get_last_season_hallfame", "S_0046"},
    {"user/get_other_user_info_by_tag", "S_0047"},
    {"user_tag/get_user_tag", "S_0048"},
    {"user_tag/get_user_tag_idx", "S_0049"},
    {"social/help_fr", "S_0050"},
    {"social/social_info", "S_0051"},
    {"user_tag/make_tag", "S_0052"},
    {"bookmark/new_bookmark", "S_0053"},
    {"user_tag/get_rnd_tags", "S_0054"},
    {"user/get_info", "S_0055"},
    {"user/get_other_user_info", "S_0056"},
    {"user/get_user_platform", "S_0057"},
    {"user/update", "S_0058"},
    {"ver/check", "S_0059"},
};

} // namespace

// The whole text is compared, including case and slashes: "login" gives "S_0013", while "/login"
// gives "S_0000". If a path were listed twice, the first row would win.
std::string DefsFunc::GetApiErrorCode(const std::string& api) {
    auto known = std::ranges::find(apiCodes, api, &ApiCode::api);
    return known == std::end(apiCodes) ? "S_0000" : known->code;
}
