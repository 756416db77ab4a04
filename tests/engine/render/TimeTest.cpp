/*
 * Draws a lit shore with each shader of the content in turn, and rain over the screen, at three
 * moments around the end of a round of shader time. The step across that end may change a picture
 * little more than the equal step before it did. The clock moves forward only, so the moments have
 * to be asked for in rising order.
 */
#include "engine/content/Content.h"
#include "engine/render/effects/RainDropScreenEffect.h"
#include "tests/engine/render/World.h"

#include <filesystem>
#include <map>

static float change(const Picture& from, const Picture& to) {
    float sum = 0;
    for (int y = 0; y < from.height(); y++)
        for (int x = 0; x < from.width(); x++) sum += std::fabs(to.at(x, y).g - from.at(x, y).g);
    return sum;
}

/// Neither waves jump then, nor leaves, stars or drops.
TEST_F(World, NobodySeesTheTimeOfShadersBeginAnew) {
    camera->setTarget(std::make_shared<RenderTarget>(200, 200));
    camera->background.reset();
    renderer().surroundings.night = 1;
    renderer().surroundings.fog = false;
    MeshData shore{{}, {0, 1, 2, 0, 2, 3}};
    for (Vec2 at : {Vec2{0, 0}, Vec2{0, 1}, Vec2{1, 1}, Vec2{1, 0}})
        shore.vertices.push_back({{20 * at.x - 4, -3, 24 * at.y + 4}, {0, 1, 0}, {at.y, at.y, at.y, 1}, at, 0, 1});
    auto& ground = Object::make("shore").add<MeshRenderer>();
    ground.setMesh(std::make_shared<Mesh>(shore));
    auto& rain = Object::make("rain").add<RainDropScreenEffect>();
    rain.distortion = 1;
    rain.speed = float(RainDropScreenEffect::round / Renderer::roundOfTime); // both begin anew at once

    auto seenAt = [&](double moment) {
        while (clocks().engine() < moment) clocks().advance(float(moment - clocks().engine()) + 1e-5f);
        std::map<std::string, Picture> seen;
        for (const std::string& file : content().list("shaders")) {
            Material material;
            material.surface = std::filesystem::path(file).stem().string();
            ground.setMaterial(material);
            seen.emplace(file, draw());
        }
        camera->effects = true;
        seen.emplace("rain", draw());
        camera->effects = false;
        return seen;
    };
    // The next full round after now: with a round of 100 and a clock at 130 it would be 200.
    const double end = (std::floor(clocks().engine() / Renderer::roundOfTime) + 1) * Renderer::roundOfTime;
    auto before = seenAt(end - 0.03), last = seenAt(end - 0.01), anew = seenAt(end + 0.01);
    // The 2 leaves room for shaders that stand still, whose earlier change is 0.
    for (auto& [file, picture] : anew)
        EXPECT_LT(change(last[file], picture), 2 * change(before[file], last[file]) + 2) << file;
}
