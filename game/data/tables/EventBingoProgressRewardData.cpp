/*
 * Loads the reward box's icon from the atlas and sprite named in its row.
 */
#include "game/data/tables/EventBingoProgressRewardData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Asset<Sprite> EventBingoProgressRewardData::GetIcon() const {
    return ResourceManager::LoadSpriteFromAtlas(atlas, icon);
}

} // namespace CSVData
