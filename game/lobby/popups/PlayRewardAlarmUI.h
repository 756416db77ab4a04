#pragma once

#include "engine/ui/Image.h"
#include "game/ui/UIBase.h"

class LocalFont;

/// Tells, once, that the player holds the ticket of the traveler who comes for faithful players.
class PlayRewardAlarmUI : public UIBase {
public:
    FIELDS(PlayRewardAlarmUI, inviteFriendTxt, travelerImg)
    OPERATIONS(PlayRewardAlarmUI, OnClickInviteFriend)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;
    void OnClickInviteFriend();

private:
    Ref<LocalFont> inviteFriendTxt;
    Ref<Image> travelerImg;
    bool _invites = false;
};
