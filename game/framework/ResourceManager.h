#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"

/// Finds what tables and screens name in two parts. Whatever is missing is none.
class ResourceManager {
public:
    template <class T> static engine::Asset<T> LoadAsset(const std::string& path, const std::string& assetName) {
        if (path.empty() || assetName.empty()) return {};
        return engine::Asset<T>::find(path + "/" + assetName);
    }

    /// "b" stands for a blank in tables.
    static engine::Asset<engine::Sprite> LoadSpriteFromAtlas(const std::string& atlasName,
                                                             const std::string& spriteName) {
        if (atlasName == "b" || spriteName == "b") return {};
        return LoadAsset<engine::Sprite>(atlasName, spriteName);
    }
};
