/*
 * Names the web server's calls as constant paths, and limits the size of a packed form. A request
 * is made with one of these paths, which WASPacket keeps as its own string, compares by content
 * and uses to look up an error code when a reply is empty. The texts are an agreement with the
 * server: a constant may be renamed freely, but a changed text asks for something else. Being
 * inline, they can be included from many sources without clashing.
 */
#pragma once

#include <cstddef>

/// What the web server can be asked for.
namespace WAS::ServerAPI {

/// Bytes of a form that may come packed. The server takes no longer one, as it could unpack to any size.
inline constexpr size_t longestPackedForm = 256'000;

// No path here begins with a slash, so whoever joins one to the host, which ServerInfo gives, has
// to see to it.
inline constexpr const char* VERSION_CHECK = "ver/check";
inline constexpr const char* Login = "login";
inline constexpr const char* AppleLogin = "login_apple";
// WASPacket compares its path with this one: an expired session normally leads to UpdateSession,
// but not for this request, which would otherwise ask for a session in order to get a session.
inline constexpr const char* NEW_SESSION = "new_session";
inline constexpr const char* USER_GET_PLATFORM = "user/get_user_platform";
inline constexpr const char* WithDrawal = "withdrawal";

inline constexpr const char* MOVE_CODE_REQ = "req_move_code";
inline constexpr const char* MOVE_CODE_VALIDATE = "validate_move_code";
inline constexpr const char* MOVE_DATA = "move_data";
// Like the other paths without a folder, this stands directly under the host; the constants beside
// it are no guide to where a call lives.
inline constexpr const char* RESET_USER_DATA = "reset_user_data";

inline constexpr const char* USER_GET_INFO = "user/get_info";
inline constexpr const char* USER_UPDATE = "user/update";
inline constexpr const char* DECO_GET_INFO = "deco_info/get_deco";
inline constexpr const char* DECO_UPDATE_INFO = "deco_info/update_deco";
inline constexpr const char* DECO_GET_PRESET = "deco/get_preset";
inline constexpr const char* DECO_INSERT_PRESET = "deco/insert_preset";
inline constexpr const char* DECO_UPDATE_PRESET = "deco/update_preset";
// Easily confused with the daily_reset pair below: these two go to daily_quest, and a mix-up would
// compile, since all are plain strings.
inline constexpr const char* DAILY_GET_DATA = "daily_quest/get_daily_quest";
inline constexpr const char* DAILY_UPDATE_QUEST = "daily_quest/cu_daily_quest";
inline constexpr const char* DAILY_RESET_DATA_GET = "daily_reset/get_daily_reset";
// DailyResetDataController sends this with the state of seven features as JSON text inside the
// request, and leaves a refusal untold.
inline constexpr const char* DAILY_RESET_DATA_UPDATE = "daily_reset/update_daily_reset";

inline constexpr const char* MailBox_Get_Info = "mailbox/mailbox_infos";
inline constexpr const char* MailBox_Get_Item = "mailbox/get_mail_items";
inline constexpr const char* MailBox_Delete_Mail = "mailbox/delete_mail";
inline constexpr const char* MailBox_Delete_Read_Mails = "mailbox/delete_read_mails";
inline constexpr const char* MailBox_Change_Item_Mail = "mailbox/change_item_mail";
// Shares the mailbox folder in spite of its different prefix, so a search for MailBox_ alone
// misses it.
inline constexpr const char* INSERT_NEW_CHECK_MAIL = "mailbox/insert_new_check_mail";
inline constexpr const char* CHECK_COUPON_STATE = "coupon/state";
inline constexpr const char* GET_COUPON_DATA = "coupon/check";

// Has no folder, while the two after it are under user_event and the token calls under token.
inline constexpr const char* Event_GET_INFO = "get_event";
inline constexpr const char* Event_GET_USER = "user_event/get_user_event";
inline constexpr const char* Event_UPDATE_USER = "user_event/cu_user_event";
inline constexpr const char* EVENT_TOKEN_INFO = "token/get_season_token";
// The path says save although the constant says GET; go by the path when choosing between this and
// EVENT_TOKEN_INFO.
inline constexpr const char* TOKEN_GET_SAVE = "token/save_season_token";
inline constexpr const char* TOKEN_GET_TOP_50 = "token/get_top_50";
inline constexpr const char* TOKEN_RANK_REWARD = "token/receive_reward";
inline constexpr const char* PersonalEvent_GET_ALL_INFO = "personal_event/get_all_info";
inline constexpr const char* PersonalEvent_GET_OPEN_INFO = "personal_event/get_today_event";
inline constexpr const char* PersonalEvent_GET_INFO = "personal_event/get_event_p_idx";
// This and the next differ only by new_ in the path, yet they are separate calls and can't stand
// in for each other.
inline constexpr const char* PersonalEvent_OPEN_EVENT = "personal_event/c_event";
inline constexpr const char* PersonalEvent_NEW_OPEN_EVENT = "personal_event/new_c_event";
inline constexpr const char* PersonalEvent_REOPEN_EVENT = "personal_event/reopen";
inline constexpr const char* PersonalEvent_UPDATE_EVENT = "personal_event/update";
inline constexpr const char* PersonalEvent_END_EVENT = "personal_event/finish";

inline constexpr const char* SOCIAL_INFO = "social/social_info";
inline constexpr const char* SOCIAL_HELP_FRIEND = "social/help_fr";
inline constexpr const char* SOCIAL_GET_BE_HELPED_INFOS = "social/get_be_helped_infos";
inline constexpr const char* SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS = "social/get_be_helped_infos_by_rnds";
inline constexpr const char* SOCIAL_GET_LAST_SEASON_HALLFAME = "social/get_last_season_hallfame";
// The SOCIAL_ constants are spread over the folders social, user_tag, bookmark and user, so the
// folder can't be told from the prefix.
inline constexpr const char* SOCIAL_MAKE_TAG = "user_tag/make_tag";
inline constexpr const char* SOCIAL_CHANGE_NAME = "user_tag/change_name";
inline constexpr const char* SOCIAL_CHANGE_IMG = "user_tag/change_img";
inline constexpr const char* SOCIAL_GET_USER_TAG = "user_tag/get_user_tag";
inline constexpr const char* SOCIAL_GET_USER_TAG_IDX = "user_tag/get_user_tag_idx";
inline constexpr const char* SOCIAL_RND_TAGS = "user_tag/get_rnd_tags";
inline constexpr const char* SOCIAL_ADD_POINT = "user_tag/add_point";
inline constexpr const char* SOCIAL_ADD_POINT_CONFIRM = "user_tag/add_point_without_rnd_confirm";
inline constexpr const char* SOCIAL_GET_BOOKMARKS = "bookmark/get_bookmarks";
inline constexpr const char* SOCIAL_NEW_BOOKMARK = "bookmark/new_bookmark";
inline constexpr const char* SOCIAL_DELETE_BOOKMARK = "bookmark/delete_bookmark";
inline constexpr const char* SOCIAL_GET_OTHER_USER_INFO_BY_TAG = "user/get_other_user_info_by_tag";
inline constexpr const char* USER_GET_OTHER_INFO = "user/get_other_user_info";

inline constexpr const char* Shop_InAppRequest = "inapp/inappRequest";
inline constexpr const char* Shop_GetItem = "inapp/getitem";
// The one shop call under shop/; its neighbours are under inapp/ or have no folder.
inline constexpr const char* Shop_GetItemApple = "shop/inAppGetItemApple";
inline constexpr const char* Shop_SubItem = "insert_subItem";
inline constexpr const char* CHECK_MISSING_DIA_REWARD = "diamond/restore";
// A path does not make a request a mere log entry: the sender has to choose Urgency::Log, which
// allows a single post instead of three.
inline constexpr const char* LOG_GETITEM = "insert_logItem";
inline constexpr const char* LOG_AD = "insert_log_ads";
inline constexpr const char* LOG_SWITCH = "insert_log_switch";

} // namespace WAS::ServerAPI
