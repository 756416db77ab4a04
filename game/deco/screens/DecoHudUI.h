#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameRoutine.h"

class LocalFont;
class WorldPositionFollow;

/// What floats over the player's island: a button for each decoration that does something, and the price of the next
/// piece of land.
class DecoHudUI : public GameRoutine<> {
public:
    FIELDS(DecoHudUI, atHome, _originSlot, _decoPlaceOpenUI, _tfPrice)
    OPERATIONS(DecoHudUI, OnClickOpenPlaceUI)

    void Execute(float deltaTime) override;
    void OnClickOpenPlaceUI();

private:
    void onStart() override;
    void _Refresh();
    void _ShowNextPlace();

    Ref<Object> atHome, _originSlot;
    Ref<WorldPositionFollow> _decoPlaceOpenUI;
    Ref<LocalFont> _tfPrice;
    std::vector<Ref<WorldPositionFollow>> _shown;
    bool _isStale = true;
    MessageListeners _messages;
};
