/*
 * Carries the opening data of the screens that deal with travelers: who is meant, by reference or
 * by id, and for some what to call back. The path enums tell a screen from where it was reached,
 * so that it can act differently for each way in.
 */
#pragma once

#include "engine/fields/Found.h"
#include "game/Engine.h"
#include "game/data/Enumerations.h"

class TravelElement;
namespace DefsCustomDics {
// Declared only, which is enough for the pointer below. Whoever makes or reads one needs the full
// definition.
struct NarrationDialogueInfo;
}
namespace Pebblestone::Actor {
class BaseActor;
}

ENUM(TargetViewPathInType, Direct, TargetChange, Picture, HappyLevelAlarm)
ENUM(TravelerBookPathInType, Direct, TravelerDetail)
ENUM(PicturePathInType, TargetViewDetail, Direct, CommonResult)

namespace UI {

/// TravelAreaOpenPopupUI
struct UIParamTravelOpenPopup {
    Found<TravelElement> element;
};

/// TravelerDetailUI
struct UIParamBaseActor {
    Ref<Pebblestone::Actor::BaseActor> baseActor;
    Callback<void()> callAction;
};

/// TargetViewDetailUI, MiniGamePuddingUI
struct UIParamTargetView {
    TargetViewPathInType pathInType{};
    Ref<Pebblestone::Actor::BaseActor> baseActor;
    Callback<void()> callAction;
};

/// TravelerBookUI
struct UIParamTravelerBook {
    TravelerBookPathInType pathInType{};
};

/// PictureUI
struct UIParamPictureData {
    // CommonResultUI passes CommonResult when its picture button is pressed.
    PicturePathInType picturePathInType{};
};

/// NarrationUI
struct UIParamNarrationInfo {
    // Shared, so the dialogue stays alive as long as the record, and const, so it can't be changed
    // from here.
    std::shared_ptr<const DefsCustomDics::NarrationDialogueInfo> dialogueInfo;
    Callback<void()> endCallBack;
};

/// LetterUI
struct UIParamLetterData {
    Ref<Pebblestone::Actor::BaseActor> baseActor;
    int happinessLevel = 0;
};

/// ItemAccessoryUI
struct UIParamItemAccessory {
    int actorId = 0;
};

/// CraftUI
struct UIParamCraftData {
    Ref<Pebblestone::Actor::BaseActor> baseActor;
    bool isDirect = false;
    Callback<void()> callAction;
};

/// HealingPointRecoveryUI
struct UIParamHealingPointRecoveryData {
    int objectId = 0;
};

} // namespace UI
