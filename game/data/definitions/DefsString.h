#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/localization/Phrase.h"

/// Keys of what the store keeps, and texts put together of others.
namespace DefsString {

inline constexpr const char* guestGPGSKey = "IsGuestInGPGS";
inline constexpr const char* graphicOptionKey = "GraphicOption";
inline constexpr const char* BGMVolume = "BGMVolume";
inline constexpr const char* SFXVolume = "SFXVolume";

/// Tracks that code looks for in cut-scenes.
namespace TimeLineTrackStr {
inline constexpr const char *cameraRig = "SubTrack_Camera", *character = "SubTrack_Character",
                            *cameraBrain = "CameraBrain", *camera = "Camera";
} // namespace TimeLineTrackStr

/// What a craft makes; `name` is that of its one thing.
Phrase GetCraftTypeText(CraftType type, const Phrase& name);

} // namespace DefsString
