#include "engine/render/MeshRenderer.h"
#include "game/Engine.h"

/// The season of an island, as its theme has it.
class Season : public Component {
public:
    FIELDS(Season, number)
    /// Away from the island it is always summer.
    static int At(Vec3 place) {
        constexpr float reach = 15; // of all its pieces
        auto near = [&](const Season* one) { return distance(one->transform().position(), place) < reach; };
        auto here = std::ranges::find_if(_all, near);
        return here == _all.end() ? 0 : (*here)->number;
    }

private:
    void onEnable() override { _all.push_back(this); }
    void onDisable() override { std::erase(_all, this); }

    static inline std::vector<const Season*> _all;
    int number = 0; ///< 0 is summer
};
COMPONENT(Season)

/// A tree of the player, whose leaves follow the season.
class SeasonalTree : public Component {
public:
    FIELDS(SeasonalTree, tints)

private:
    void onFrame() override {
        const int season = Season::At(transform().position());
        if (std::exchange(_season, season) == season) return;
        const Vec3 tint = _season == 0 ? Vec3{1, 1, 1} : tints.at(size_t(_season - 1));
        auto mesh = object().find("shape")->get<MeshRenderer>();
        Material material = mesh->material();
        material.color = {tint.x, tint.y, tint.z, material.color.a};
        mesh->setMaterial(material);
    }

    std::vector<Vec3> tints; ///< times its own colours, from season 1 on
    int _season = 0;
};
COMPONENT(SeasonalTree)
