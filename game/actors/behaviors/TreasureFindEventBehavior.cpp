/*
 * Decides when a search for treasure happens, what it yields and where the box goes. An ended
 * action and a random timer both lead to _Search, the timer only while _currentTarget is empty.
 * _DrawTreasure picks a recipe or a material and hands it to _Show, which may wait before _PutBox
 * takes a pooled box and hangs it on treasurePosTr. The result also sends the actor, if there is
 * one, on to successSpot or failSpot. The two Force methods go straight to _PutBox.
 */
#include "game/actors/behaviors/TreasureFindEventBehavior.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AttachObject.h"
#include "game/actors/spots/BaseSpot.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/deco/DecoObjectController.h"
#include "game/framework/loop/Main.h"
#include "game/items/InventoryController.h"
#include "game/items/TreasureElement.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(TreasureFindEventBehavior)

// With nobody near

void TreasureFindEventBehavior::onEnable() {
    GameRoutine::onEnable();
    _ResetAutoMakeTreasure();
}

void TreasureFindEventBehavior::_ResetAutoMakeTreasure() {
    _passedTime = 0;
    // A fresh limit is drawn each round, so that spots enabled together do not keep trying in
    // step.
    _autoTimeLimit = worldDice().range(20.f, 120.f);
}

void TreasureFindEventBehavior::Execute(float fElapsed) {
    if ((_passedTime += fElapsed) < _autoTimeLimit) return;
    _ResetAutoMakeTreasure();
    // One try in five goes on. Limits from 20 to 120 average 70, so an idle spot searches about
    // once in 350.
    if (worldDice().range(0.f, 1.f) <= 0.2f) MakeTreasureBoxWithOutActor();
}

void TreasureFindEventBehavior::MakeTreasureBoxWithOutActor() {
    if (!_currentTarget) _Search(nullptr);
}

// Searching

void TreasureFindEventBehavior::OnStartAction(BaseActor& actor, UpperBodyAction, float) { _currentTarget = &actor; }
void TreasureFindEventBehavior::OnEndAction(BaseActor& actor, UpperBodyAction) { _Search(&actor); }

// The timer passes no actor. Then send does nothing, but a box may still be drawn.
void TreasureFindEventBehavior::_Search(Ref<BaseActor> actor) {
    constexpr int treasureTutorial = DefsValue::TutorialValue::TUTORIAL_OPEN_TREASURE_BOX_END_ID;
    auto send = [&](Ref<BaseSpot> spot) {
        if (actor && spot) spot->RequestMovement(*actor);
    };
    // Until this tutorial is cleared or skipped, the actor goes to failSpot and nothing is drawn.
    if (!LocalUserInfo::Instance()->IsClearedTutorial(treasureTutorial) && !Main::Instance().isTutorialSkip)
        return send(failSpot);
    if (!canMakeTreasure || GamePlayManager::Instance()->PlayMode() != GamePlayMode::Normal) return;
    send(_DrawTreasure() ? successSpot : failSpot);
    _currentTarget = nullptr;
}

bool TreasureFindEventBehavior::_DrawTreasure() {
    auto& tables = CSVDataManager::Instance();
    InventoryController& inventory = *InventoryController::Instance();
    auto show = [&](const auto& content) {
        if (content) _Show(*content);
        return bool(content);
    };
    const bool isRecipe = dice().range(0.f, 1.f) <= tables.constantData().treasure_recipe_drop_rate_by_online;
    // A recipe draw falls through to materials while custom decoration is closed or the recipe
    // list is empty. Once the inventory is asked, though, an empty answer is final and counts as a
    // failed search.
    if (isRecipe && DecoObjectController::Instance()->IsCustomOpen() && (isRandom || !recipeList.empty()))
        return show(inventory.GetTreasureRecipeInOnline(isRandom ? TreasureDrops::ANY
                                                                 : tables.GetRecipeIdInList(true, recipeList)));
    if (!isRandom && materialdList.empty()) return false;
    return show(inventory.GetTreasureMaterialInOnline(isRandom ? TreasureDrops::ANY
                                                               : tables.GetMaterialIdInList(true, materialdList)));
}

// Boxes

Asset<Template> TreasureFindEventBehavior::GetTreasureObj(bool isMaterial) {
    return Asset<Template>::find(isMaterial ? "treasure-box" : "recipe-box");
}

template <class Content>
Ref<TreasureElement> TreasureFindEventBehavior::_PutBox(const Content& content, float lifeTime) {
    const Asset<Template> prefab = GetTreasureObj(std::is_same_v<Content, MaterialElement>);
    // Five are pooled before Take, which by itself would make a pool of one.
    AttachObject::Prepare(prefab, 5);
    auto box = AttachObject::Take(prefab).as<TreasureElement>();
    if (!box) return nullptr;
    box->Init(content, lifeTime);
    box->Attach(treasurePosTr);
    return box;
}

// The content is taken by value, because the wait can outlast the caller's object that it was
// copied from.
template <class Content> Routine TreasureFindEventBehavior::_Show(Content content) {
    if (delayToShow > 0) co_await gameSeconds(delayToShow);
    // Only a drawn box gets this spot as its parent; the forced ones have none.
    if (auto box = _PutBox(content, treasureLifeTime)) box->SetParentSpot(*this);
}

void TreasureFindEventBehavior::ForceMakeMaterialTreasureBox(int mId, int count) {
    _PutBox(MaterialElement(mId, count), -1);
}

void TreasureFindEventBehavior::ForceMakeRecipeTreasureBox(int mId, int count) {
    _PutBox(RecipeElement(mId, count), -1);
}
