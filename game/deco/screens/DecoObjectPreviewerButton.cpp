/*
 * Keeps the id of one decoration and opens the previewer with it on a tap; with -1 the lens is
 * hidden and a tap does nothing.
 */
#include "game/deco/screens/DecoObjectPreviewerButton.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/DecoParams.h"

COMPONENT(DecoObjectPreviewerButton)

void DecoObjectPreviewerButton::SetDecoId(int id) {
    _decoId = id;
    _lens->setShown(id != -1);
}

void DecoObjectPreviewerButton::SetReward(const DefsValue::RewardInfo& reward) {
    if (reward.RewardType == DefsValue::E_RewardType::Deco) return SetDecoId(reward.RewardId);
    // Any other type is looked up as a recipe by its id. Without such a row the id becomes -1.
    auto recipe = CSVDataManager::Instance().GetDecoRecipeData(reward.RewardId);
    SetDecoId(recipe ? recipe->linked_making_id : -1);
}

void DecoObjectPreviewerButton::OnClickOpenPreviewer() {
    if (_decoId != -1)
        UIManager::Instance().Show(E_UIType::DecoObjectPreviewerUI, UI::DecoPreviewerParam{.decoId = _decoId});
}
