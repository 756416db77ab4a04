/*
 * Stands a dozen travelers at a time in the order of their table, and rebuilds them for each page
 * or turn. After the last row the stage stays empty.
 */
#include "tests/gallery/Parade.h"

#include "engine/template/Template.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/ResourceManager.h"

COMPONENT(Parade)

void Parade::next() {
    first_ += 12;
    facing_ = 160;
    show();
}

void Parade::turn() {
    facing_ += 180;
    show();
}

void Parade::show() {
    travelers->destroyChildren();
    const auto& rows = CSVDataManager::Instance().TravelerData();
    for (int i = 0; i < 12 && first_ + i < int(rows.size()); i++) {
        const CSVData::TravelerData& row = *rows[first_ + i];
        auto model = ResourceManager::LoadAsset<Template>(row.view_assets_bundle, row.view_prefab);
        Transform& place = model->make(travelers).transform();
        // Three across and four deep: the first is at x -1.5 and z 6.2, the twelfth at x 1.5 and z
        // -4.6.
        place.setLocalPosition({1.5f * float(i % 3 - 1), 0, 6.2f - 3.6f * float(i / 3)});
        place.setLocalAngles({0, facing_, 0});
    }
}
