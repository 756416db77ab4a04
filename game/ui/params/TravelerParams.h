#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

class LandmarkElement;
class TravelElement;
namespace DefsCustomDics {
struct NarrationDialogueInfo;
}
namespace Pebblestone::Actor {
class BaseActor;
}

ENUM(TargetViewPathInType, Direct, TargetChange, Picture, HappyLevelAlarm)
ENUM(TravelerBookPathInType, Direct, TravelerDetail)
ENUM(UITravelerListType, TicketList, TravelerList)
ENUM(PicturePathInType, TargetViewDetail, Direct, CommonResult)

namespace UI {

/// TravelAreaOpenPopupUI
struct UIParamTravelOpenPopup {
    Found<TravelElement> element;
};

struct UIParamLandmarkInfo {
    std::shared_ptr<LandmarkElement> Element;
};

struct UIParamTravelerData {
    UITravelerListType uITravelerListType{};
};

struct UIParamPlayRewardData {
    int id = 0; ///< of the traveler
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
    PicturePathInType picturePathInType{};
};

/// NarrationUI
struct UIParamNarrationInfo {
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
    AttachPivotType partType{};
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
