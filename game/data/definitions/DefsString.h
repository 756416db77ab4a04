#pragma once

#include "game/data/Enumerations.h"

/// Keys of what the store keeps, and texts put together of others.
namespace DefsString {

inline constexpr const char* guestGPGSKey = "IsGuestInGPGS";
inline constexpr const char* originalScreenResolution = "OriginalScreenResolution";
inline constexpr const char* graphicOptionKey = "GraphicOption";
inline constexpr const char* customGraphicOptionKey = "CustomGraphicOption";
inline constexpr const char* masterVolume = "MasterVolume";
inline constexpr const char* BGMVolume = "BGMVolume";
inline constexpr const char* ambientVolume = "AmbientVolume";
inline constexpr const char* SFXVolume = "SFXVolume";
inline constexpr const char* weatherDayTime = "WeatherDayTime";
inline constexpr const char* weatherChangeInterval = "WeatherChangeInterval";
inline constexpr const char* bannerCheckVersion = "BannerCheckVersion";
inline constexpr const char* bannerShowInfo = "BannerShowInfo";
inline constexpr const char* prevPlayedEvent = "PrevPlayedEvent";
inline constexpr const char* personalEventCheck = "PersonalPuzzleEventListUI_OpenAniChecker";
inline constexpr const char* personalEventSort = "PersonalEventSort";
inline constexpr const char* prevCostumeShopList = "PrevCostumeShopList";
inline constexpr const char* mainEventCheck1 = "MainEventCheck1";
inline constexpr const char* mainEventCheck2 = "MainEventCheck2";
inline constexpr const char* miniGameCheck = "MiniGame_OpenChecker";
inline constexpr const char* dreamPictureCheck = "DreamPicture_OpenChecker";
inline constexpr const char* capsuleEventLocalPosKey = "Capsule_Position";
inline constexpr const char* decoRecipeNewMark = "DecoRecipeNewMark";
inline constexpr const char* tipTextTypeAreaUpgrade = "TipTextTypeAreaUpgrade";
inline constexpr const char* tipTextTypeHappyLevel = "TipTextTypeHappyLevel";
inline constexpr const char* questGuideToggle = "QuestGuideToggle";
inline constexpr const char* personalPuzzleEventListNewObj = "{0}PersonalPuzzleEventListNewObj";
inline constexpr const char* shopNewMarkObj = "{0}ShopNewMarkObj2";

/// Tracks that code looks for in cut-scenes.
namespace TimeLineTrackStr {
inline constexpr const char *cameraRig = "SubTrack_Camera", *character = "SubTrack_Character",
                            *cameraBrain = "CameraBrain", *camera = "Camera";
} // namespace TimeLineTrackStr

/// What a craft makes; `name` is that of its one thing.
std::string GetCraftTypeText(CraftType type, const std::string& name);

} // namespace DefsString
