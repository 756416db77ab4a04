#pragma once

#include "game/framework/Singleton.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/loop/IGameController.h"

/// A controller that the game loop knows from its start to its end:
///     class QuestController : public GameController<QuestController> { … void Init() override; … };
/// One that has a start or an end of its own calls these too.
template <class T> class GameController : public Pebblestone::SingletonMB<T>, public IGameController {
protected:
    void onStart() override {
        if (auto game = GamePlayManager::Instance()) game->AddRegistRoutine(this);
    }
    void onDestroy() override {
        if (GamePlayManager::CheckInstance()) GamePlayManager::Instance()->RemoveRegistRoutine(this);
        Pebblestone::SingletonMB<T>::onDestroy();
    }
};
