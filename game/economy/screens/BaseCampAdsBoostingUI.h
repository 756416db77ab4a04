#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/ui/effects/WorldPositionFollow.h"

/// A button over the base camp while a boost of hearts is on offer.
class BaseCampAdsBoostingUI : public GameRoutine<WorldPositionFollow> {
public:
    FIELDS(BaseCampAdsBoostingUI, boostBtn)
    OPERATIONS(BaseCampAdsBoostingUI, OnClick)

    void Execute(float fElapsed) override;
    void OnClick();

private:
    void onStart() override;
    void _UpdateOffer();

    Ref<Object> boostBtn;
    bool _isOffered = false;
    MessageListeners _messages;
};
