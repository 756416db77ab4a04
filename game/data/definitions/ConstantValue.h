#pragma once

namespace DefsValue::ConstantValue {

inline constexpr int START_NAV_GROUP_ID = 1;         ///< navigation group the world starts in
inline constexpr int DECO_OBJECT_MAKE_ANVILL_ID = 1; ///< id of the deco object that is the deco making anvil
inline constexpr int DECO_OBJECT_INVITE_CAT_ID =
    2; ///< id of the deco object through which travelers are invited to the island
inline constexpr int DECO_ISLAND_GROUP_ID = 99;        ///< navigation group of the deco island
inline constexpr int FIRST_ACTOR_ID = 1;               ///< id of the first traveler
inline constexpr int CHECK_EPIC_ID = 5000;             ///< traveler ids above this are epic travelers
inline constexpr int CHECK_VIP_ID = 10000;             ///< traveler ids above this are VIP travelers
inline constexpr int SPECIAL_MATERIAL_ID = 10016;      ///< item id of the special material
inline constexpr int MINIGAME_COIN_ID = 10019;         ///< item id of the mini-game coin
inline constexpr int COSTUME_SHOP_OPEN_AREA_ID = 4;    ///< travel area whose opening opens the costume shop
inline constexpr int HEART_BOOSTING_TICKET_ID = 30007; ///< item id of the heart boosting ticket
inline constexpr int AD_SKIP_TICKET_ID = 30011;        ///< item id of the ad skip ticket
inline constexpr int CHECK_EVENT_MATERIAL_ID = 90000;  ///< item ids above this are event materials
inline constexpr int NORMAL_FRIEND_TICKET = 38001;     ///< item id of the normal friend (traveler invitation) ticket
inline constexpr const char* TAG_TREASUREBOX = "Tag_TreasureBox"; ///< scene tag of treasure boxes
inline constexpr const char* TAG_OFFLINEBOX = "Tag_OfflineBox";   ///< scene tag of offline reward boxes
inline constexpr const char* TARGET_VIEW_ACTOR_ID =
    "TARGET_VIEW_ACTOR_ID"; ///< identifier text of the target view's actor entry
inline constexpr const char* TARGET_VIEW_MATERIAL_TOOLTIP =
    "TARGET_VIEW_MATERIAL_TOOLTIP"; ///< identifier text of the target view's material tooltip entry
inline constexpr const char* midnightNotification =
    "midnightNotification";                             ///< key-value store key of the quiet-hours notification flag
inline constexpr const char* push_noti = "push_noti";   ///< key-value store key of the push notification flag
inline constexpr const char* term_agree = "term_agree"; ///< key-value store key of the terms-agreed flag
inline constexpr int DECO_PRESET_COUNT = 6;             ///< number of deco preset slots
inline constexpr int MAIL_PUZZLE_POINT_ID = 111111;     ///< mail item id that stands for personal puzzle points

} // namespace DefsValue::ConstantValue
