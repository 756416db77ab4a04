// Packs the pictures that the lists in a folder name into atlases: OUT/lobby.webp, and beside it OUT/lobby.txt with
// a line for each sprite: its name, then x, y, width and height in pixels from the upper left corner.
//
//     pack_icons LISTS PICTURES OUT
//
// A line of a list is a sprite, the emoji whose picture it shows, and perhaps by how many degrees its colours turn
// around the colour wheel: `lobby/Money_gold 🪙` or `lobby/gift_blue 🎁 180`.

#include "engine/fields/Error.h"
#include "engine/render/Picture.h"

#include <cmath>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <map>
#include <set>
#include <sstream>
#include <vector>

namespace fs = std::filesystem;
using engine::Color;
using engine::Error;
using engine::Picture;

static constexpr int iconSize = 160; ///< pixels; enough for the largest on a phone of twice the reference size
static constexpr int gap = 2;        ///< between icons, so that none bleeds into the next when drawn smaller

struct Icon {
    std::string emoji;
    int hue = 0; ///< degrees
    auto operator<=>(const Icon&) const = default;
};
struct Sprite {
    std::string name;
    Icon icon;
};
using Atlases = std::map<std::string, std::vector<Sprite>>;

static void readList(const fs::path& path, Atlases& atlases, std::set<std::string>& known) {
    std::ifstream file(path);
    if (!file) throw Error("can't read " + path.string());
    std::string line;
    for (int number = 1; std::getline(file, line); number++) {
        std::istringstream words(line.substr(0, line.find('#')));
        std::string name;
        if (!(words >> name)) continue;
        size_t slash = name.find('/');
        Icon icon;
        bool complete = slash != std::string::npos && words >> icon.emoji;
        if (!complete || (!(words >> icon.hue) && !words.eof()))
            throw Error(path.string() + ":" + std::to_string(number) + ": expected 'atlas/sprite emoji [degrees]'");
        if (!known.insert(name).second)
            throw Error(path.string() + ":" + std::to_string(number) + ": " + name + " stands twice");
        atlases[name.substr(0, slash)].push_back({name.substr(slash + 1), icon});
    }
}

static Atlases readLists(const fs::path& folder) {
    Atlases atlases;
    std::set<std::string> known;
    for (const fs::path& path : std::set<fs::path>(fs::directory_iterator(folder), {}))
        if (path.extension() == ".txt") readList(path, atlases, known);
    return atlases;
}

/// The picture of 🪙 is called 1fa99.webp, that of one with several code points 2764-fe0f.webp.
static std::string fileName(const std::string& emoji) {
    std::ostringstream name;
    name << std::hex;
    for (size_t i = 0; i < emoji.size();) {
        auto byte = uint8_t(emoji[i++]);
        int more = byte >= 0xf0 ? 3 : byte >= 0xe0 ? 2 : byte >= 0xc0 ? 1 : 0;
        uint32_t code = more ? byte & (0x3f >> more) : byte;
        for (; more > 0 && i < emoji.size(); more--) code = code << 6 | (uint8_t(emoji[i++]) & 0x3f);
        name << (name.tellp() > 0 ? "-" : "") << code;
    }
    return name.str() + ".webp";
}

/// All that are missing at once, so that they can be mended at once.
static void checkPictures(const Atlases& atlases, const fs::path& pictures) {
    std::string missing;
    for (auto& [atlas, sprites] : atlases)
        for (const Sprite& sprite : sprites)
            if (!fs::exists(pictures / fileName(sprite.icon.emoji)))
                missing += "\nthere is no picture of " + sprite.icon.emoji + " for " + atlas + "/" + sprite.name;
    if (!missing.empty()) throw Error("icons are missing:" + missing);
}

/// Turns a colour around the grey axis, which keeps light colours light.
static Color turned(Color color, int degrees) {
    float turn = float(degrees) * float(M_PI) / 180, c = std::cos(turn), s = std::sin(turn) / std::sqrt(3.f);
    float same = (1 + 2 * c) / 3, next = (1 - c) / 3 - s, last = (1 - c) / 3 + s;
    auto [r, g, b, a] = color;
    return {same * r + next * g + last * b, last * r + same * g + next * b, next * r + last * g + same * b, a};
}

static void draw(const Icon& icon, const fs::path& pictures, Picture& atlas, int left, int top) {
    Picture picture = Picture::load(pictures / fileName(icon.emoji)).scaled(iconSize, iconSize);
    for (int y = 0; y < iconSize; y++)
        for (int x = 0; x < iconSize; x++)
            atlas.set(left + x, atlas.height() - top - iconSize + y, turned(picture.at(x, y), icon.hue));
}

/// Sprites that show the same icon share its place.
static void pack(const std::string& name, const std::vector<Sprite>& sprites, const fs::path& pictures,
                 const fs::path& out) {
    std::map<Icon, int> places;
    for (const Sprite& sprite : sprites) places.emplace(sprite.icon, int(places.size()));
    int count = int(places.size()), columns = int(std::ceil(std::sqrt(float(count)))), step = iconSize + gap;
    Picture atlas(columns * step, (count + columns - 1) / columns * step);
    for (auto& [icon, place] : places) draw(icon, pictures, atlas, place % columns * step, place / columns * step);
    atlas.save(out / (name + ".webp"));

    std::ofstream index(out / (name + ".txt"));
    for (auto& [sprite, icon] : sprites) {
        int place = places[icon];
        index << sprite << ' ' << place % columns * step << ' ' << place / columns * step << ' ' << iconSize << ' '
              << iconSize << '\n';
    }
    if (!index.flush()) throw Error("can't write " + name + ".txt");
}

int main(int count, char** arguments) try {
    if (count != 4) throw Error("usage: pack_icons LISTS PICTURES OUT");
    fs::path pictures = arguments[2], out = arguments[3];
    Atlases atlases = readLists(arguments[1]);
    checkPictures(atlases, pictures);
    fs::remove_all(out);
    fs::create_directories(out);
    for (auto& [name, sprites] : atlases) pack(name, sprites, pictures, out);
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
