/*
 * Saves pictures as files through one Gallery that can be replaced. setGallery() destroys the one
 * before, so no reference from gallery() may be kept across it.
 */
#include "engine/device/Gallery.h"

#include "engine/device/Folders.h"
#include "engine/device/Log.h"
#include "engine/render/Picture.h"

namespace engine {

static std::unique_ptr<Gallery> currentGallery = std::make_unique<Gallery>();

Gallery& gallery() { return *currentGallery; }
void setGallery(std::unique_ptr<Gallery> gallery) { currentGallery = std::move(gallery); }

std::filesystem::path Gallery::folder() const { return picturesFolder(); }

void Gallery::save(const Picture& picture, const std::string& name) {
    // folder() is virtual: a derived class can change the place and keep this save().
    std::filesystem::path file = folder() / name;
    picture.save(file);
    log(Level::Info, "saved " + file.string());
}

} // namespace engine
