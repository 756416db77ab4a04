#include "game/state/SavedDecoMaking.h"

#include "game/data/tables/DecoMakingData.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/DecoDataInfo.h"

using Making = DataObject::LocalDecoMakingInfoItem;

void SavedDecoMaking::SaveDecoMakingData() { DecoDataInfo::Instance()->AddSaveList(DECO_MAKING, false); }

Found<Making> SavedDecoMaking::GetDecoMakingData(int recipeId) {
    return DecoMaking.infoList.find(&Making::recipeId, recipeId);
}
void SavedDecoMaking::UpdateDecoMakingDataInfo(int recipeId, DecoMakingSlotState newState) {
    auto making = GetDecoMakingData(recipeId);
    if (!making) return;
    making->currentState = newState;
    making->startTime = newState == DecoMakingSlotState::InProduction ? GameTimer::Instance().CurrentTime() : 0;
    if (newState == DecoMakingSlotState::Complete) DecoMaking.makingTotalCount++;
    SaveDecoMakingData();
}

bool SavedDecoMaking::IsInProductionMaking() const {
    return bool(DecoMaking.infoList.find(&Making::currentState, DecoMakingSlotState::InProduction));
}
bool SavedDecoMaking::IsCompleteMaking() const {
    return bool(DecoMaking.infoList.find(&Making::currentState, DecoMakingSlotState::Complete));
}
