#include "engine/render/Sprite.h"

#include "engine/content/Content.h"
#include "engine/fields/Error.h"
#include "engine/fields/Text.h"
#include "engine/render/PortraitStudio.h"
#include "engine/render/Texture.h"

#include <map>
#include <sstream>

namespace engine {

namespace {

constexpr float pixelsPerUnit = 2; // pictures are made for phones of twice the reference size

/// One texture with many sprites. Its index has a line for each: its name, then x, y, width and height in pixels from
/// the upper left corner.
struct Atlas {
    std::filesystem::path file;
    std::map<std::string, Area, std::less<>> places;
    std::weak_ptr<const Texture> texture; ///< as long as one of its sprites is used
};

} // namespace

/// Blending and scaling down need colours that fade with their alpha.
static Picture loadPicture(const std::string& file) {
    Picture picture = Picture::load(file);
    for (int y = 0; y < picture.height(); y++)
        for (uint8_t* pixel = picture.row(y); pixel < picture.row(y) + picture.width() * 4; pixel += 4)
            for (int part = 0; part < 3; part++) pixel[part] = uint8_t((pixel[part] * pixel[3] + 127) / 255);
    return picture;
}

static Atlas* findAtlas(const std::string& name) {
    static std::map<std::string, Atlas> atlases;
    std::string key = lowerCase(name);
    if (auto known = atlases.find(key); known != atlases.end()) return &known->second;
    auto index = content().read("atlas/" + name + ".txt");
    auto file = content().file("atlas/" + name + ".webp");
    if (!index || !file) return nullptr;
    Atlas atlas{*file};
    std::istringstream lines(*index);
    std::string sprite;
    Area place;
    while (lines >> sprite >> place.min.x >> place.min.y >> place.size.x >> place.size.y)
        atlas.places[lowerCase(sprite)] = place;
    if (!lines.eof()) throw Error("atlas/" + name + ".txt: after '" + sprite + "' four numbers are missing");
    return &(atlases[key] = std::move(atlas));
}

std::shared_ptr<const Sprite> Sprite::load(const std::string& path) {
    if (auto file = content().file(path)) {
        auto texture = Texture::ofFile(*file, loadPicture);
        return std::make_shared<Sprite>(Sprite{texture, {{0, 0}, {1, 1}}, texture->size() / pixelsPerUnit});
    }
    size_t slash = path.rfind('/');
    if (slash == std::string::npos) return nullptr;
    std::string atlasName = path.substr(0, slash), name = lowerCase(path.substr(slash + 1));
    Atlas* atlas = findAtlas(atlasName);
    if (!atlas || !atlas->places.contains(name)) return PortraitStudio::sprite(atlasName, name);
    auto texture = atlas->texture.lock();
    if (!texture) atlas->texture = texture = Texture::ofFile(atlas->file, loadPicture);
    Area place = atlas->places.at(name);
    Vec2 whole = texture->size();
    place.min.y = whole.y - place.max().y; // textures begin at the bottom
    return std::make_shared<Sprite>(
        Sprite{texture, {place.min / whole, place.size / whole}, place.size / pixelsPerUnit});
}

} // namespace engine
