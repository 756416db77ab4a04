#pragma once

/// Where content lies. {0} stands for the name of a screen or thing.
namespace DefsPath {

inline constexpr const char* ui_common = "prefabs/ui/common/{0}";
inline constexpr const char* ui_account = "prefabs/ui/Account/{0}";
inline constexpr const char* ui_menu = "prefabs/ui/menu/{0}";
inline constexpr const char* ui_event = "prefabs/ui/event/{0}";
inline constexpr const char* ui_personal_event = "prefabs/ui/personalevent/{0}";
inline constexpr const char* ui_social = "prefabs/ui/social/{0}";
inline constexpr const char* ui_deco = "prefabs/ui/deco/{0}";
inline constexpr const char* ui_decogacha = "prefabs/ui/decogacha/{0}";
inline constexpr const char* ui_play_reward = "prefabs/ui/playreward/{0}";
inline constexpr const char* ui_costume = "prefabs/ui/costume/{0}";
inline constexpr const char* ui_minigame = "prefabs/ui/minigame/{0}";
inline constexpr const char* ui_dreampicture = "prefabs/ui/dreampicture/{0}";
inline constexpr const char* ui_shop = "prefabs/ui/shop/{0}";
inline constexpr const char* ui_package = "prefabs/ui/shop/package/{0}";
inline constexpr const char* outGameDefaultUI = "assets/contents/defaultoutgame/ui/uipopup";
inline constexpr const char* ui_targetView = "prefabs/ui/targetviewdetail";
inline constexpr const char* cutScene_Path = "Prefabs/CutScene";
inline constexpr const char* environment_object_path = "Prefabs/EnvironmentObject";
inline constexpr const char* treasure_object_path = "Prefabs/ActionObject";
inline constexpr const char* treasure_material_object = "TreasureBox";
inline constexpr const char* treasure_recipe_object = "RecipeBox";
inline constexpr const char* whale_big_object = "Whale_Big";
inline constexpr const char* whale_cloud_object = "Whale_Cloud";
inline constexpr const char* rainbow_object = "Rainbow_A01";
inline constexpr const char* whale_cloud_explode = "WhaleCloudExplodeEffect";
inline constexpr const char* lobby_atlas = "lobby";
inline constexpr const char* shop_atlas = "shop";
inline constexpr const char* character_atlas = "CharacterIcon";

} // namespace DefsPath
