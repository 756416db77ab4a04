#pragma once

namespace DefsValue::ConstantValue {

inline constexpr int ONE_MIN_SEC = 60;                       ///< seconds in a minute
inline constexpr int ONE_TIME_SEC = 3600;                    ///< seconds in an hour
inline constexpr int DAY_TIME_SEC = 86400;                   ///< seconds in a day
inline constexpr int WEEK_TIME_SEC = 604800;                 ///< seconds in a week
inline constexpr int INTERACTIVE_MANGER_GROUP_ID = -10000;   ///< group id of the interactive object manager's own group
inline constexpr int START_NAV_GROUP_ID = 1;                 ///< navigation group the world starts in
inline constexpr float LIMIT_WANDERING_RESERVED_RATE = 0.6f; ///< limit on the share of reserved wandering points
inline constexpr int FORCE_ACOTR_LOD_LEVEL = 2;              ///< actor level of detail used when one is forced
inline constexpr float MIN_TO_SEC = 60;                      ///< seconds in a minute, as a real number
inline constexpr float ARRIVAL_DISTANCE = 0.05f;             ///< distance at which a moving actor counts as arrived
inline constexpr float ARRIVAL_ANGLE = 1;                    ///< angle in degrees within which a turn counts as done
inline constexpr int INDEX_NONE = -1;                        ///< index meaning none
inline constexpr int INDEX_ZERO = 0;                         ///< first index
inline constexpr int INDEX_ONE = 1;                          ///< second index
inline constexpr int INDEX_EXCEPTION = 99;                   ///< index used for an exceptional entry
inline constexpr float MIN_PERCENTAGE = 0;                   ///< lowest percentage
inline constexpr float MAX_PERCENTAGE = 100;                 ///< highest percentage
inline constexpr bool IS_RANDSCAPE = false;                  ///< landscape orientation flag
inline constexpr float DEFAULT_WIDTH = 720;                  ///< reference screen width in UI units
inline constexpr float DEFAULT_HEIGHT = 1280;                ///< reference screen height in UI units
inline constexpr int STANDARD_API_VERSION =
    28; ///< Android API level that platform code compares the device's level with
inline constexpr float TEXT_CHANGE_CHECK_TIME = 0.05f; ///< interval in seconds of a text change check
inline constexpr int DECO_OBJECT_MAKE_ANVILL_ID = 1;   ///< id of the deco object that is the deco making anvil
inline constexpr int DECO_OBJECT_INVITE_CAT_ID =
    2; ///< id of the deco object through which travelers are invited to the island
inline constexpr int DECO_ISLAND_GROUP_ID = 99;        ///< navigation group of the deco island
inline constexpr int FIRST_ACTOR_ID = 1;               ///< id of the first traveler
inline constexpr int SUBSCRIBE_ACTOR_ID = 10004;       ///< id of the traveler that comes with the subscription
inline constexpr int TRAVELER_INVITE_OPEN_AREA_ID = 2; ///< travel area whose opening enables traveler invitations
inline constexpr int CHECK_EPIC_ID = 5000;             ///< traveler ids above this are epic travelers
inline constexpr int CHECK_VIP_ID = 10000;             ///< traveler ids above this are VIP travelers
inline constexpr int SPECIAL_MATERIAL_ID = 10016;      ///< item id of the special material
inline constexpr int NORMAL_CLOTH_ID = 10017;          ///< item id of the normal cloth material
inline constexpr int RARE_CLOTH_ID = 10018;            ///< item id of the rare cloth material
inline constexpr int MINIGAME_COIN_ID = 10019;         ///< item id of the mini-game coin
inline constexpr int COSTUME_SHOP_OPEN_AREA_ID = 4;    ///< travel area whose opening opens the costume shop
inline constexpr int HEART_BOOSTING_TICKET_ID = 30007; ///< item id of the heart boosting ticket
inline constexpr int AD_SKIP_TICKET_ID = 30011;        ///< item id of the ad skip ticket
inline constexpr int CHECK_DECO_RECIPE_ID = 40000;     ///< item ids above this (up to 50000) are deco recipes
inline constexpr int CHECK_COSTUME_ID = 50000;         ///< item ids above this (up to 60000) are costumes
inline constexpr int CHECK_EVENT_MATERIAL_ID = 90000;  ///< item ids above this are event materials
inline constexpr int NORMAL_FRIEND_TICKET = 38001;     ///< item id of the normal friend (traveler invitation) ticket
inline constexpr int MAX_LOD_COUNT = 3;                ///< number of level-of-detail steps
inline constexpr const char* TAG_STATIONSIGN = "Tag_StationSign"; ///< scene tag of station signs
inline constexpr const char* TAG_TREASUREBOX = "Tag_TreasureBox"; ///< scene tag of treasure boxes
inline constexpr const char* TAG_OFFLINEBOX = "Tag_OfflineBox";   ///< scene tag of offline reward boxes
inline constexpr const char* TARGET_VIEW_ACTOR_ID =
    "TARGET_VIEW_ACTOR_ID"; ///< identifier text of the target view's actor entry
inline constexpr const char* TARGET_VIEW_MATERIAL_TOOLTIP =
    "TARGET_VIEW_MATERIAL_TOOLTIP"; ///< identifier text of the target view's material tooltip entry
inline constexpr const char* midnightNotification =
    "midnightNotification";                             ///< key-value store key of the quiet-hours notification flag
inline constexpr const char* push_token = "push_token"; ///< key-value store key of the push registration token
inline constexpr const char* push_noti = "push_noti";   ///< key-value store key of the push notification flag
inline constexpr const char* term_agree = "term_agree"; ///< key-value store key of the terms-agreed flag
inline constexpr const char* DECO_GACHA_LOCAL_ID =
    "deco_gacha_{0}";                                ///< localization key format of a deco gacha name, {0} the gacha id
inline constexpr int GACHA_TICKET_ONE = 30019;       ///< item id of the single deco gacha ticket
inline constexpr int GACHA_TICKET_TEN = 30020;       ///< item id of the ten-draw deco gacha ticket
inline constexpr int DECO_PRESET_COUNT = 6;          ///< number of deco preset slots
inline constexpr int MAX_SOCIAL_BOOKMARK_COUNT = 20; ///< most bookmarked friends
inline constexpr int RAINBOW_COIN_SHOP_ID = 45;      ///< shop row of the rainbow coin offer
inline constexpr int COSTUME_BOX_SHOP_ID = 2001;     ///< shop row of the random costume box
inline constexpr int ATTENDANCE_SHOP_ID = 2002;      ///< shop row of the attendance pass
inline constexpr int MAIL_PUZZLE_POINT_ID = 111111;  ///< mail item id that stands for personal puzzle points

} // namespace DefsValue::ConstantValue
