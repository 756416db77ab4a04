/*
 * Picks the template of a costume or a traveler and lets the base view build it. A known costume
 * wins over the traveler, and if neither id is known the current model stays. Once the model
 * stands on the stage, it gets a PreviewActor that plays the motion looked up from _modelId.
 */
#include "game/items/models/TravelerModelView.h"

#include "game/actors/models/PreviewActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/ResourceManager.h"
#include "game/items/models/ModelViewChangeCurtain.h"

COMPONENT(TravelerModelView)

void TravelerModelView::ShowTraveler(int travelerId, int costumeId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    if (auto costume = tables.GetCostumeData(costumeId))
        ChangeModel(costumeId, ResourceManager::LoadAsset<Template>(costume->equip_view_assets_bundle,
                                                                    costume->equip_view_prefab));
    else if (auto traveler = tables.GetTravelerData(travelerId))
        ChangeModel(travelerId,
                    ResourceManager::LoadAsset<Template>(traveler->view_assets_bundle, traveler->view_prefab));
}

// The traveler table is asked first, so an id found in both tables would get the traveler's
// motion. An id in neither gives an empty name.
static std::string viewMotionOf(int modelId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    if (auto traveler = tables.GetTravelerData(modelId)) return traveler->view_motion;
    auto costume = tables.GetCostumeData(modelId);
    return costume ? costume->equip_view_motion : "";
}

void TravelerModelView::_ModelViewOpenInit() {
    _previewActor = &CurrentModel()->add<class PreviewActor>();
    _previewActor->startRot = {};
    _previewActor->Init();
    _previewActor->PlayAnimation(viewMotionOf(_modelId));
}

void TravelerModelView::_DestroyModel() {
    // The actor is a component of the model, so it has to be closed before the base destroys that
    // object.
    if (_previewActor) _previewActor->Close();
    ModelView::_DestroyModel();
}
