#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Found.h"
#include "engine/render/Sprite.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/tables/Rows.h"

#include <string>
#include <vector>

/// A machine of capsules, whose rewards are fixed when they are dealt. The screen charges, grants and saves.
class GachaPongRules {
public:
    static constexpr const char* capsuleEventLocalPosKey = "Capsule_Position"; ///< a setting of the screens

    /// With `isReset` the wait for the next free filling begins. False when the old capsules had to stay.
    static bool SetGachaPongCapsule(int eventId, bool isReset);
    static DefsValue::EventRewardInfo GetGachaPongCapsuleReward(int eventId, int capsuleIdx);
    /// Some capsules hold a piece of a traveler's letter. All of them together become the letter, which is the answer.
    static std::vector<DefsValue::EventRewardInfo> TakeLetter(int eventId);
    static engine::Found<CSVData::EventCapsuleStepData> GetCurrentCapsuleStepData(int eventId);
    static std::string CapsuleLook(Event_Capsule_Type type); ///< the name of its sprite, and of its model
    static engine::Asset<engine::Sprite> GetGachaCapsuleSprite(Event_Capsule_Type capsule_Type, int eventId);
};
