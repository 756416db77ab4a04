/*
 * Joins the names that the game can ask for with the functions that answer them and with who may
 * ask. GameServer::answer looks a name up here and refuses an unknown one with BAD_REQUEST;
 * perform then calls the function found. The third value decides more than access: for Player,
 * perform proves the session, hands back the kept reply when a request comes again, and keeps the
 * reply of what has changed something. For Anyone it does none of that.
 */
#include "server/Apis.h"

#include "game/net/ServerAPI.h"
#include "server/Accounts.h"
#include "server/Events.h"
#include "server/Logs.h"
#include "server/Mailbox.h"
#include "server/PersonalEvents.h"
#include "server/Purchases.h"
#include "server/Saves.h"
#include "server/Seasons.h"
#include "server/Social.h"
#include "server/Transfers.h"

namespace server {

using namespace WAS::ServerAPI;

// An entry without a third value takes Player from the default in Api. Mark one as Anyone only
// when its function can do with a Call::player of 0 and an empty device, and may run again after
// its reply got lost; findPlatform, for one, only reads. Names are compared as texts and the first
// match wins, so a second entry of the same name would never be reached. Names may share a
// function, as Shop_GetItem and Shop_GetItemApple do.
static constexpr Api all[] = {
    {VERSION_CHECK, checkVersion, Who::Anyone},
    {Login, login, Who::Anyone},
    {NEW_SESSION, newSession, Who::Anyone},
    {USER_GET_PLATFORM, findPlatform, Who::Anyone},
    {AppleLogin, changePlatform},
    {WithDrawal, withdraw},

    {MOVE_CODE_REQ, makeMoveCode},
    {MOVE_CODE_VALIDATE, validateMoveCode},
    {MOVE_DATA, moveHere},
    {RESET_USER_DATA, forgetMoved, Who::Anyone},

    {USER_GET_INFO, getSave},
    {USER_UPDATE, updateSave},
    {DECO_GET_INFO, getDecorations},
    {DECO_UPDATE_INFO, updateDecorations},
    {DECO_GET_PRESET, getPresets},
    {DECO_INSERT_PRESET, insertPreset},
    {DECO_UPDATE_PRESET, updatePreset},
    {DAILY_GET_DATA, getDailyRequests},
    {DAILY_UPDATE_QUEST, updateDailyRequests},
    {DAILY_RESET_DATA_GET, getDailyResets},
    {DAILY_RESET_DATA_UPDATE, updateDailyResets},

    {MailBox_Get_Info, getMails},
    {MailBox_Get_Item, openMail},
    {MailBox_Delete_Mail, deleteMail},
    {MailBox_Delete_Read_Mails, deleteReadMails},
    {MailBox_Change_Item_Mail, tradeItem},
    {INSERT_NEW_CHECK_MAIL, sendPresent},
    {CHECK_COUPON_STATE, couponState, Who::Anyone},
    {GET_COUPON_DATA, checkCoupon},

    {Event_GET_INFO, getEvents},
    {Event_GET_USER, getEventProgress},
    {Event_UPDATE_USER, updateEventProgress},
    {EVENT_TOKEN_INFO, getSeasons},
    {TOKEN_GET_SAVE, addSeasonTokens},
    {TOKEN_GET_TOP_50, getSeasonRanking},
    {TOKEN_RANK_REWARD, sendRankRewards},
    {PersonalEvent_GET_ALL_INFO, getPersonalEvents},
    {PersonalEvent_GET_OPEN_INFO, getOpenPersonalEvents},
    {PersonalEvent_GET_INFO, getPersonalEvent},
    {PersonalEvent_OPEN_EVENT, openPersonalEvent},
    {PersonalEvent_NEW_OPEN_EVENT, openPersonalEvent},
    {PersonalEvent_REOPEN_EVENT, reopenPersonalEvent},
    {PersonalEvent_UPDATE_EVENT, updatePersonalEvent},
    {PersonalEvent_END_EVENT, updatePersonalEvent},

    {SOCIAL_INFO, getSocialInfo},
    {SOCIAL_HELP_FRIEND, helpFriend},
    {SOCIAL_GET_BE_HELPED_INFOS, getHelpers},
    {SOCIAL_GET_BE_HELPED_INFOS_BY_RNDS, getHelpersOfRound},
    {SOCIAL_GET_LAST_SEASON_HALLFAME, getHallOfFame},
    {SOCIAL_MAKE_TAG, makeTag},
    {SOCIAL_CHANGE_NAME, changeName},
    {SOCIAL_CHANGE_IMG, changeImage},
    {SOCIAL_GET_USER_TAG, getTag},
    {SOCIAL_GET_USER_TAG_IDX, getTagByNumber},
    {SOCIAL_RND_TAGS, getRandomTags},
    {SOCIAL_ADD_POINT, harvestPoints},
    {SOCIAL_ADD_POINT_CONFIRM, addPoints},
    {SOCIAL_GET_BOOKMARKS, getBookmarks},
    {SOCIAL_NEW_BOOKMARK, addBookmark},
    {SOCIAL_DELETE_BOOKMARK, deleteBookmark},
    {SOCIAL_GET_OTHER_USER_INFO_BY_TAG, visit},
    {USER_GET_OTHER_INFO, visitByNumber},

    {Shop_InAppRequest, beginPurchase},
    {Shop_GetItem, finishPurchase},
    {Shop_GetItemApple, finishPurchase},
    {CHECK_MISSING_DIA_REWARD, findPurchases},

    {Shop_SubItem, logSubscription},
    {LOG_GETITEM, logItem},
    {LOG_AD, logAd},
    {LOG_SWITCH, logSwitch},
};

// The table is static, so the span stays valid as long as the program runs.
std::span<const Api> apis() { return all; }

} // namespace server
