/*
 * Loads the face from its atlas by path and name.
 */
#include "game/social/UserProfileImgData.h"

#include "game/framework/ResourceManager.h"

Asset<Sprite> UserProfileImgData::sprite() const { return ResourceManager::LoadSpriteFromAtlas(ImagePath, ImageName); }
