#pragma once

#include "engine/ui/Button.h"
#include "game/framework/MessageListeners.h"
#include "game/ui/effects/WorldPositionFollow.h"

namespace Pebblestone::Actor {
class BaseActor;
}

/// The button over one traveler. It is there while the server is.
class SpecialTravelerUI_Slot : public WorldPositionFollow {
public:
    FIELDS(SpecialTravelerUI_Slot, slotBtn)
    using BaseActor = Pebblestone::Actor::BaseActor;

    Ref<Button> slotBtn;

    virtual void Init(BaseActor& traveler);
    Ref<BaseActor> Traveler() const { return _traveler; }
    /// Called after a screen that it has led to.
    void CheckNetworkState();

    void Execute(float fElapsed) override;
    void _UpdatePosition() override;

protected:
    virtual bool _NeedsServer() const { return true; }

private:
    void _ChangeNetworkState();

    Ref<BaseActor> _traveler;
    bool _isOffered = true;
    MessageListeners _messages;
};
