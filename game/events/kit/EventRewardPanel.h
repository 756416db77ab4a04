#pragma once

#include "game/Engine.h"
#include "game/data/EventRewardInfo.h"

/// Tells what the player has just been given, above the rest of its screen: `event-rewards`.
class EventRewardPanel : public Component {
public:
    FIELDS(EventRewardPanel, rewardLine, rewardBox, rewardOkBtn, inviteBtn, laterBtn)
    OPERATIONS(EventRewardPanel, OnClickClose, OnClickGetInviteReward)

    void Show(const std::vector<DefsValue::EventRewardInfo>& rewards, Callback<void()> closed = {});
    /// False when it was not open.
    bool Close();

private:
    void OnClickClose() { Close(); }
    void OnClickGetInviteReward();

    Ref<Object> rewardLine; ///< the first
    Ref<Object> rewardBox;
    Ref<Object> rewardOkBtn;
    Ref<Object> inviteBtn, laterBtn; ///< for whose letter was given
    int _guestId = 0;
    Callback<void()> _closed;
};
