#pragma once

#include "game/framework/Message.h"

namespace Message {

/// A travel area (table id) gained a level.
struct TravelUpgradeLevel : Coded<eMESSAGE_CODE::TravelUpgradeLevel> {
    int id = 0;
};

/// A travel area was opened.
struct TravelOpen : Coded<eMESSAGE_CODE::TravelOpen> {
    int id = 0;
};

/// An opened travel area's object is now in the world (appearMotion: it appeared with its opening animation,
/// posted when that ends; false: placed at once, as when loading).
struct TravelObjectAppear : Coded<eMESSAGE_CODE::TravelObjectAppear> {
    int id = 0;
    bool appearMotion = false;
};

/// The total gold production per second was recomputed.
struct TravelUpdateTotalProductGold : Coded<eMESSAGE_CODE::TravelUpdateTotalProductGold> {};

/// Play the level-up effect on a screen position (the pressed button).
struct TravelAreaLevelUpEffect : Coded<eMESSAGE_CODE::TravelAreaLevelUpEffect> {
    Vec3 Position;
};

/// Play the level-up effect at the travel area's world position.
struct TravelAreaLevelUpEffectToWorld : Coded<eMESSAGE_CODE::TravelAreaLevelUpEffectToWorld> {
    Vec3 Position;
};

/// Hide (false, while a traveler's detail view is open) or show again (true, when it closes) the travel-area
/// status markers.
struct TravelOpenUIActive : Coded<eMESSAGE_CODE::TravelOpenUIActive> {
    bool bActive = false;
};

/// A traveler was invited (VIP: true).
struct TravelerInvite : Coded<eMESSAGE_CODE::TravelerInvite> {
    int travelerId = 0;
    bool isVip = false;
};

/// Somebody has come to stay, is lent, or has left. Whoever reckons with who is here does so anew.
struct TravelersChange : Coded<eMESSAGE_CODE::TravelersChange> {};

/// A VIP traveler moved to another navigation group.
struct TravelerNavGroup : Coded<eMESSAGE_CODE::TravelerMove> {
    int travelerId = 0;
    int navGroupId = 0;
};

/// A heart is ready over a traveler or heart object (scale 2 for a big heart, else 1; autoCollect: collect it
/// without a touch).
struct TravelHeartAppear : Coded<eMESSAGE_CODE::TravelHeartAppear> {
    int productId = 0;
    Ref<Object> target;
    int scale = 0;
    bool autoCollect = false;
};

/// That heart is gone (product id 0 with no traveler: the tutorial heart).
struct TravelHeartDisappear : Coded<eMESSAGE_CODE::TravelHeartDisappear> {
    int productId = 0;
    Ref<Object> traveler;
};

/// A traveler's happiness level rose.
struct TravelerHappinessLevelUp : Coded<eMESSAGE_CODE::TravelerHappinessLevelUp> {
    int actorId = 0;
};

/// A material was given to a traveler, worth giftPoint happiness points (0 once the traveler is at the top
/// level).
struct TravelerHappinessGiftMaterial : Coded<eMESSAGE_CODE::TravelerHappinessGiftMaterial> {
    int actorId = 0;
    int giftPoint = 0;
};

/// The reward of a traveler's letter was taken.
struct TravelerLetterReward : Coded<eMESSAGE_CODE::TravelerLetterReward> {};

/// The set of favourite travelers changed.
struct TravelerFavoriteChangeUpdate : Coded<eMESSAGE_CODE::TravelerFavoriteChange> {};

/// An event token is ready over a traveler.
struct TravelTokenAppear : Coded<eMESSAGE_CODE::TravelTokenAppear> {
    int actorKey = 0;
    int productId = 0;
    Ref<Object> target;
    int scale = 0;
    bool autoCollect = false;
};

/// That token is gone (collected or reset).
struct TravelTokenDisappear : Coded<eMESSAGE_CODE::TravelTokenDisappear> {
    int actorKey = 0;
    Ref<Object> traveler;
};

} // namespace Message
