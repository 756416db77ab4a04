/*
 * Sets out a page of dressed actors from one running index, which passes through the accessories
 * first and then through the costumes above common grade. Paging and turning change only the first
 * index or the angle, and show() then rebuilds the whole page. Beyond the last outfit the places
 * stay empty.
 */
#include "tests/gallery/Fitting.h"

#include "game/actors/models/PreviewActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/ResourceManager.h"
#include "game/items/InventoryController.h"

COMPONENT(Fitting)

static constexpr int outfitsOnAPage = 20;

void Fitting::next() {
    first_ += outfitsOnAPage;
    facing_ = 160;
    show();
}

void Fitting::turn() {
    facing_ += 180;
    show();
}

/// None beyond the last.
static Ref<PreviewActor> makeOutfit(size_t index, Object& parent) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto make = [&](const std::string& folder, const std::string& name) {
        return &ResourceManager::LoadAsset<Template>(folder, name)->make(&parent).add<PreviewActor>();
    };
    if (size_t accessories = tables.AccessoryShowData().size(); index >= accessories) {
        // A copy of the list, so that erasing from it leaves the table whole.
        auto costumes = tables.CostumeData();
        std::erase_if(costumes, [](auto* costume) { return costume->grade == CostumeGradeType::Common; });
        index -= accessories;
        return index < costumes.size() ? make(costumes[index]->linked_assets_bundle, costumes[index]->linked_prefab)
                                       : nullptr;
    }
    AccessoryElement accessory;
    accessory.Init(tables.AccessoryShowData()[index]->id);
    auto owner = accessory.GetOwnerOnlyItem();
    // Without an owner the index picks the wearer: of 30 travelers, accessory 31 goes to the one
    // at 1.
    const CSVData::TravelerData& wearer = owner ? *owner : *tables.TravelerData()[index % tables.TravelerData().size()];
    PreviewActor* actor = make(wearer.assets_bundle, wearer.prefab);
    AccessoryPart& part = AccessoryDressRoom::MakePart(accessory);
    actor->AttachAccesory(&part);
    part.object().destroyNow();
    return actor;
}

void Fitting::show() {
    travelers->destroyChildren();
    for (int i = 0; i < outfitsOnAPage; i++)
        if (auto actor = makeOutfit(size_t(first_ + i), *travelers)) {
            actor->Init();
            // Four across and five down: outfit 0 stands at (-3, 4.5), outfit 19 at (3, -6.5).
            actor->SetTransform({0, facing_, 0}, {2 * float(i % 4) - 3, 2.75f * float(2 - i / 4) - 1, 0}, {1, 1, 1});
        }
}
