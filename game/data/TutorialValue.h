#pragma once

/// The pages of the tutorial that others ask about. Saved games hold the numbers.
namespace DefsValue::TutorialValue {

inline constexpr int TUTORIAL_INTRO_END_ID = 2;
inline constexpr int TUTORIAL_FLOWER_UP_ID = 4;
inline constexpr int TUTORIAL_TRAIN_ID = 5;
inline constexpr int TUTORIAL_INVITE_FIRIEND_ID = 6;
inline constexpr int TUTORIAL_GET_HEART_ID = 7;
inline constexpr int TUTORIAL_BASECAMP_ID = 8; ///< the end of the first ones
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_1_ID = 9;
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_2_ID = 10;
inline constexpr int TUTORIAL_OPEN_TREASURE_BOX_END_ID = 11;
inline constexpr int TUTORIAL_HAPPY_LEVEL_UP_ID = 12;
inline constexpr int TUTORIAL_INVITE_CRAFT_FRIENT_ID = 13;
inline constexpr int TUTORIAL_DO_CRAFT_ID = 14;
inline constexpr int TUTORIAL_EQUIP_ACCESSORY_ID = 15;
inline constexpr int TUTORIAL_LEVEL_UP_TALENT = 16;
inline constexpr int TUTORIAL_QUEST_INFO = 17;
inline constexpr int TUTORIAL_DECO_START = 19;
inline constexpr int TUTORIAL_DECO_CRAFT = 23;
inline constexpr int TUTORIAL_DECO_END = 25;
inline constexpr int TUTORIAL_HIDE_ACTOR = 28;
inline constexpr int TUTORIAL_END_ID_CHECK = 29;

inline constexpr int TUTORIAL_ACCESSORY_ID = 26009; ///< that the player makes while learning

} // namespace DefsValue::TutorialValue
