#pragma once

#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/IGameRoutineLateUpdate.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

/// A component that goes on in each frame while it is shown and the game is played:
///     class DialogueUI : public GameRoutine<> { … void Execute(float deltaTime) override; … };
/// With IGameRoutineLateUpdate as its `Pass` it does so after the others.
template <class Base = Component, class Pass = IGameRoutineUpdate> class GameRoutine : public Base, public Pass {
protected:
    void onEnable() override {
        Base::onEnable();
        if (auto game = GamePlayManager::Instance()) game->AddRegistRoutine(this);
    }
    void onDisable() override {
        if (GamePlayManager::CheckInstance()) GamePlayManager::Instance()->RemoveRegistRoutine(this);
        Base::onDisable();
    }
};
