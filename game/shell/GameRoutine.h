#pragma once

#include "game/shell/GamePlayManager.h"
#include "game/shell/IGameRoutineUpdate.h"

/// A component that goes on in each frame while it is shown and the game is played:
///     class DialogueUI : public GameRoutine<> { … void Execute(float deltaTime) override; … };
template <class Base = Component> class GameRoutine : public Base, public IGameRoutineUpdate {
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
