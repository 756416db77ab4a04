#pragma once

/// Steps of the tutorials that other code asks about. A step is done when its id is among the cleared ones.
namespace DefsValue::TutorialValue {

inline constexpr int TUTORIAL_INTRO_END_ID = 2;
inline constexpr int TUTORIAL_INVITE_FIRIEND_ID = 6;
inline constexpr int TUTORIAL_GET_HEART_ID = 7;
inline constexpr int TUTORIAL_BASECAMP_ID = 8;
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_1_ID = 9;
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_2_ID = 10;
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_END_ID = 11;
inline constexpr int TUTORIAL_HAPPY_LEVEL_UP_ID = 12;
inline constexpr int TUTORIAL_INVITE_CRAFT_FRIENT_ID = 13;
inline constexpr int TUTORIAL_DO_CRAFT_ID = 14;
inline constexpr int TUTORIAL_EQUIP_ACCESSORY_ID = 15;
inline constexpr int TUTORIAL_QUEST_INFO = 17;
inline constexpr int TUTORIAL_DECO_START = 19;
inline constexpr int TUTORIAL_DECO_CRAFT = 23;
inline constexpr int TUTORIAL_DECO_END = 25;
inline constexpr int TUTORIAL_HIDE_ACTOR = 28;
inline constexpr int TUTORIAL_END_ID_CHECK = 29;
inline constexpr int TUTORIAL_FACTORY = 128; ///< no page of the book: the event's screen teaches it

/// What the player learns to craft; read from the craft table when a saved game is loaded.
inline int TUTORIAL_ACCESSORY_ID = 26009;

} // namespace DefsValue::TutorialValue
