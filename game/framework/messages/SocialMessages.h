#pragma once

#include "game/framework/Message.h"
#include "game/framework/localization/Phrase.h"

class HealingPointElement;

namespace Pebblestone::Actor {
class BaseActor;
}

namespace Message {

/// A traveler was touched while visiting a friend's island.
struct SetSocialTargetView : Coded<eMESSAGE_CODE::SetSocialTargetView> {
    Ref<Pebblestone::Actor::BaseActor> actor;
};

/// Whether social features are open (tutorial 25 cleared) was (re)decided.
struct CheckSocialOpenContent : Coded<eMESSAGE_CODE::CheckSocialOpenContent> {};

/// The server accepted a new profile image.
struct ChangeMyProfileImg : Coded<eMESSAGE_CODE::ChangeMyProfileImg> {};

/// A user was bookmarked or unbookmarked.
struct ChangeBookmark : Coded<eMESSAGE_CODE::ChangeBookmark> {
    int UserIdx = 0;
    bool IsBookMark = false;
};

/// Show a notice on the social screen.
struct SocialManageMessage : Coded<eMESSAGE_CODE::SocialManageMessage> {
    Phrase Message;
};

/// A healing point changed state (a state that is set is saved first) or was set up in a state other than the
/// first, on the player's island (isFriend false) or a friend's.
struct UpdateHealingPointState : Coded<eMESSAGE_CODE::UpdateHealingPointState> {
    std::shared_ptr<::HealingPointElement> healingPointElement;
    bool isFriend = false;
};

/// The healing-point rewards of the player changed (reward step or cumulative points, after saving) or the
/// nickname was changed.
struct UpdateSocialAlarm : Coded<eMESSAGE_CODE::UpdateSocialAlarm> {};

/// The world was (re)built for the own island or a friend's island (game scene set up, decoration mode left,
/// friend's or home data loaded).
struct InitVisitingInfo : Coded<eMESSAGE_CODE::InitVisitingInfo> {};

/// Posted right after InitVisitingInfo by the same posters.
struct UpdateVisitingInfo : Coded<eMESSAGE_CODE::UpdateVisitingInfo> {};

} // namespace Message
