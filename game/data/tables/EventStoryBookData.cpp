/*
 * Turns an album page's stored names into a title phrase and a picture, requested anew on each
 * call.
 */
#include "game/data/tables/EventStoryBookData.h"

#include "game/Engine.h"
#include "game/framework/ResourceManager.h"

namespace CSVData {

Phrase EventStoryBookData::GetLocalTitle() const { return local_title; }
Asset<Sprite> EventStoryBookData::GetAlbumImg() const { return ResourceManager::LoadSpriteFromAtlas(atlas, img_name); }

} // namespace CSVData
