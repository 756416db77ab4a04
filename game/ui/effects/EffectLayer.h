#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

/// A part of the lobby that shows what messages tell of. Unlike a GameRoutine it goes on while it is hidden, so that
/// what it has begun comes to its end.
class EffectLayer : public Component, public IGameRoutineUpdate {
protected:
    void _JoinGameLoop() {
        if (auto game = GamePlayManager::Instance()) game->AddRegistRoutine(this);
    }
    void onDestroy() override {
        if (GamePlayManager::CheckInstance()) GamePlayManager::Instance()->RemoveRegistRoutine(this);
        _messages.StopListening();
    }

    MessageListeners _messages;
};

/// The pixel at which an effect begins. Its message names one, or a place in the layer.
template <class Effect> Vec3 startOf(const Effect& effect, const Component& layer) {
    return effect.isNotConvertStartPosition ? layer.transform().toWorld(effect.vStartPosition) : effect.vStartPosition;
}
