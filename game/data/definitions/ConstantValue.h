#pragma once

/// Rows that code knows by their ids, and keys of what is saved on the device.
namespace DefsValue::ConstantValue {

inline constexpr int START_NAV_GROUP_ID = 1; ///< where the world begins
inline constexpr int DECO_ISLAND_GROUP_ID = 99;

// Decorations, of which the second invites travelers to the island
inline constexpr int DECO_OBJECT_MAKE_ANVILL_ID = 1;
inline constexpr int DECO_OBJECT_INVITE_CAT_ID = 2;
inline constexpr int DECO_PRESET_COUNT = 6;

// Travelers with a greater id are epic, or VIPs
inline constexpr int FIRST_ACTOR_ID = 1;
inline constexpr int CHECK_EPIC_ID = 5000;
inline constexpr int CHECK_VIP_ID = 10000;
inline constexpr int SUBSCRIBE_ACTOR_ID = 10004; ///< comes with the subscription

inline constexpr int COSTUME_SHOP_OPEN_AREA_ID = 4; ///< the area with which it opens

// Items
inline constexpr int SPECIAL_MATERIAL_ID = 10016;
inline constexpr int MINIGAME_COIN_ID = 10019;
inline constexpr int HEART_BOOSTING_TICKET_ID = 30007;
inline constexpr int AD_SKIP_TICKET_ID = 30011;
inline constexpr int NORMAL_FRIEND_TICKET = 38001;    ///< invites any ordinary traveler
inline constexpr int CHECK_EVENT_MATERIAL_ID = 90000; ///< greater ids are those of event materials
inline constexpr int MAIL_PUZZLE_POINT_ID = 111111;   ///< in a mail only, for points towards a puzzle's free box

// Tags of boxes in the world
inline constexpr const char* TAG_TREASUREBOX = "Tag_TreasureBox";
inline constexpr const char* TAG_OFFLINEBOX = "Tag_OfflineBox";

// Keys of settings and of the store
inline constexpr const char* TARGET_VIEW_ACTOR_ID = "TARGET_VIEW_ACTOR_ID";                 ///< who was looked at last
inline constexpr const char* TARGET_VIEW_MATERIAL_TOOLTIP = "TARGET_VIEW_MATERIAL_TOOLTIP"; ///< the hint was seen
inline constexpr const char* midnightNotification = "midnightNotification"; ///< reminders may come at night
inline constexpr const char* push_noti = "push_noti";                       ///< there may be any
inline constexpr const char* term_agree = "term_agree";

} // namespace DefsValue::ConstantValue
