#pragma once

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

#include <functional>
#include <map>
#include <memory>

namespace engine {

/// Something loaded from content once and shared by all who use it. T has
///     static std::shared_ptr<const T> load(const std::string& path);   // none when there is no such thing
/// In templates an Asset field is written as its path.
template <class T> class Asset {
public:
    Asset() = default;

    /// None when it doesn't exist; throws an Error when it is broken.
    static Asset find(std::string_view path);
    static Asset fromText(std::string_view path) {
        Asset found = find(path);
        if (!found && !path.empty()) throw Error("there is no '" + std::string(path) + "'");
        return found;
    }
    std::string toText() const { return path_; }

    explicit operator bool() const { return thing_ != nullptr; }
    const T* get() const { return thing_.get(); }
    const T& operator*() const {
        if (!thing_) throw Error("an asset that is none was used");
        return *thing_;
    }
    const T* operator->() const { return &**this; }
    bool operator==(const Asset& other) const { return thing_ == other.thing_; }

private:
    std::string path_;
    std::shared_ptr<const T> thing_;
};

/// Frees what was loaded and nobody uses any more.
void releaseUnusedAssets();

namespace detail {
void onRelease(std::function<void()> releaseUnused);
}

template <class T> Asset<T> Asset<T>::find(std::string_view path) {
    static auto& cache = []() -> auto& {
        static std::map<std::string, Asset, std::less<>> assets;
        detail::onRelease(
            [] { std::erase_if(assets, [](auto& entry) { return entry.second.thing_.use_count() == 1; }); });
        return assets;
    }
    ();
    if (path.empty()) return {};
    std::string key = lowerCase(path);
    if (auto known = cache.find(key); known != cache.end()) return known->second;
    Asset asset;
    asset.path_ = path;
    asset.thing_ = T::load(asset.path_);
    if (asset.thing_) cache.emplace(key, asset);
    return asset;
}

} // namespace engine
