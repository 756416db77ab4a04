/*
 * Makes each listed actor as many times as asked, then refreshes navigation and calls the
 * manager's PostInitialized last, when the actors are already there.
 */
#include "game/actors/DecoSpotTestMng.h"

#include "engine/nav/Navigation.h"
#include "game/actors/BaseActor.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/framework/ResourceManager.h"

COMPONENT(DecoSpotTestMng)

void DecoSpotTestMng::onStart() {
    // A count of zero or less makes no actors, but the two calls after the loops still run.
    for (int round = 0; round < times; round++)
        for (int id : playerID) {
            const ActorPrivateData data(id);
            const auto& row = *data.tableData;
            BaseActor& actor =
                BaseActor::Make(ResourceManager::LoadAsset<Template>(row.assets_bundle, row.prefab), row, &object());
            actor.object().setName(row.prefab);
            actor.Init(data, areNewbies);
            actor.OnEnableInteraction();
        }
    navigation().refresh();
    InteractiveObjectManager::Instance().PostInitialized();
}
