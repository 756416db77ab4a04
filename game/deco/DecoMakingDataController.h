/*
 * Declares the owner of the recipe handlers, which listens for messages from Init until Release
 * and otherwise works from the per-frame Execute.
 */
#pragma once

#include "game/deco/DecoMakingHandler.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameRoutineUpdate.h"

#include <deque>

/// The recipes of the anvil, of which one at a time is being made or waits to be collected.
class DecoMakingDataController : public GameController<DecoMakingDataController>, public IGameRoutineUpdate {
public:
    FIELDS(DecoMakingDataController)

    void Init() override;
    void Release() override { _messages.StopListening(); }
    void Execute(float elapsed) override;

    std::deque<DecoMakingHandler>& Recipes() { return recipeDic; }
    Found<DecoMakingHandler> GetMakingData(int recipeId);
    Found<DecoMakingHandler> GetMakingDataByObjectId(int objectId);
    Found<DecoMakingHandler> CurrentMakingHandler() const { return _currentMakingHandler; }
    bool IsHaveRecipeByObjectId(int objectId);
    bool IsPossibleMakingObject(int objectId);

private:
    void onPause(bool isPaused) override;
    void _OnRecipeChange();
    void _OnMakingState();

    // Appending to a deque does not move its elements, so handlers already given out keep their
    // address. Clearing it in Init invalidates them.
    std::deque<DecoMakingHandler> recipeDic;
    // Refers to an element of recipeDic and does not own it; null while no recipe is busy.
    Found<DecoMakingHandler> _currentMakingHandler;
    MessageListeners _messages;
};
