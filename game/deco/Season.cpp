#include "engine/render/MeshRenderer.h"
#include "game/Engine.h"

/// The season of an island, as its theme has it.
class Season : public Component {
public:
    FIELDS(Season, number)
    static int Shown() { return _all.empty() ? 0 : _all.back()->number; }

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
        if (std::exchange(_season, Season::Shown()) == Season::Shown()) return;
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
