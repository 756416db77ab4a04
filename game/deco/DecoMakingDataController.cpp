/*
 * Keeps one handler for each saved recipe and passes frame time to the busy one only. Init has the
 * saved list updated before it builds handlers from it, and subscribes to the messages after that.
 * A state message makes the controller pick the busy handler again and refresh the alarm.
 */
#include "game/deco/DecoMakingDataController.h"

#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/state/DecoDataInfo.h"

COMPONENT(DecoMakingDataController)

void DecoMakingDataController::Init() {
    DecoDataInfo::Instance()->SetDecoMakingData();
    recipeDic.clear();
    // The lookup skips a recipe id that the save holds twice.
    for (const auto& saved : DecoDataInfo::Instance()->DecoMaking.infoList)
        if (!GetMakingData(saved.recipeId)) recipeDic.emplace_back(saved.recipeId);
    _messages.Listen(eMESSAGE_CODE::RecipeChange, this, &DecoMakingDataController::_OnRecipeChange);
    _messages.Listen(eMESSAGE_CODE::UpdateDecoMakingState, this, &DecoMakingDataController::_OnMakingState);
    // Called directly because a production restored from the save must be picked up without
    // waiting for a message.
    _OnMakingState();
}

// The message does not say which recipe changed, so each one is asked; Open does nothing for those
// already open.
void DecoMakingDataController::_OnRecipeChange() {
    for (DecoMakingHandler& recipe : recipeDic) recipe.Open();
}

void DecoMakingDataController::_OnMakingState() {
    // Cleared first, so that nothing is updated per frame once the last product is collected.
    _currentMakingHandler = nullptr;
    // Relies on the order of the enum's values. If several recipes match, the last one wins.
    for (DecoMakingHandler& recipe : recipeDic)
        if (recipe.State() >= DecoMakingSlotState::InProduction) _currentMakingHandler = &recipe;
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(
        E_AlarmType::DecoMaking, DecoDataInfo::Instance()->IsCompleteMaking(), E_AlarmActiveInfo::Red);
}

void DecoMakingDataController::Execute(float elapsed) {
    if (_currentMakingHandler) _currentMakingHandler->Execute(elapsed);
}

void DecoMakingDataController::onPause(bool isPaused) {
    // Frame time does not cover the pause, so the passed time is taken from the clock again.
    if (!isPaused && _currentMakingHandler) _currentMakingHandler->SyncWithClock();
}

Found<DecoMakingHandler> DecoMakingDataController::GetMakingData(int recipeId) {
    auto found = std::ranges::find(recipeDic, recipeId, [](auto& recipe) { return recipe.decoRecipeData.id; });
    return found == recipeDic.end() ? nullptr : &*found;
}

// If several recipes make the same object, the first in the list is returned.
Found<DecoMakingHandler> DecoMakingDataController::GetMakingDataByObjectId(int objectId) {
    auto found = std::ranges::find(recipeDic, objectId, [](auto& recipe) { return recipe.decoObjectData.id; });
    return found == recipeDic.end() ? nullptr : &*found;
}

bool DecoMakingDataController::IsHaveRecipeByObjectId(int objectId) {
    auto recipe = GetMakingDataByObjectId(objectId);
    return recipe && recipe->State() != DecoMakingSlotState::NotOpen;
}

bool DecoMakingDataController::IsPossibleMakingObject(int objectId) {
    auto recipe = GetMakingDataByObjectId(objectId);
    return recipe && recipe->IsPossibleMaking();
}
