/*
 * Keeps one cleaning function for each asset type whose cache has been set up, and calls them in
 * that order.
 */
#include "engine/content/Asset.h"

#include <vector>

namespace engine {

static std::vector<std::function<void()>>& caches() {
    static std::vector<std::function<void()>> caches;
    return caches;
}

void detail::onRelease(std::function<void()> releaseUnused) { caches().push_back(std::move(releaseUnused)); }

void releaseUnusedAssets() {
    for (auto& release : caches()) release();
}

} // namespace engine
