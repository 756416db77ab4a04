#include "engine/app/App.h"
#include "engine/math/Frustum.h"
#include "engine/object/Scenes.h"
#include "engine/render/Billboard.h"
#include "engine/render/Camera.h"
#include "engine/render/DetailLevels.h"
#include "engine/render/Footprint.h"
#include "engine/render/Light.h"
#include "engine/render/Mood.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Renderer.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

using namespace engine;

/// A camera at the middle that looks along +z into a small picture.
class World : public testing::Test {
protected:
    World() {
        testWindow();
        scenes().open("World");
        scenes().setActive("World");
        camera = &Object::make("camera").add<Camera>();
        camera->setTarget(std::make_shared<RenderTarget>(64, 64));
        camera->background = Color{0, 0, 0, 1};
        camera->ambient = white;
    }
    ~World() override {
        scenes().close("World");
        renderer().surroundings = {};
    }

    /// A square of a colour, `size` to each side of `middle`, that faces `towards`.
    MeshRenderer& square(Color color, Vec3 middle, float size = 1, Vec3 towards = {0, 0, -1}) {
        static const auto mesh = std::make_shared<Mesh>(
            MeshData{{{{-1, -1, 0}}, {{-1, 1, 0}}, {{1, 1, 0}}, {{1, -1, 0}}}, {0, 1, 2, 0, 2, 3}});
        Object& object = Object::make("square");
        object.transform().setPose(middle, Quat::look(-towards));
        object.transform().setLocalScale(size);
        auto& renderer = object.add<MeshRenderer>();
        renderer.setMesh(mesh);
        renderer.setMaterial(color);
        return renderer;
    }
    Picture draw() {
        renderer().draw();
        return camera->target()->read();
    }

    Ref<Camera> camera;
};

static bool isRed(Color c) { return c.r > c.g + 0.2f && c.r > c.b + 0.2f; }
static bool isGreen(Color c) { return c.g > c.r + 0.2f && c.g > c.b + 0.2f; }
static constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1};

TEST_F(World, FindsPointsAndPixelsBothWays) {
    camera->transform().setPose({3, 8, -5}, Quat::euler(40, 20, 0));
    for (bool orthographic : {false, true}) {
        camera->orthographic = orthographic;
        for (Vec2 pixel : {Vec2{0, 0}, Vec2{40, 12}, Vec2{64, 64}}) {
            Vec3 point = camera->rayAt(pixel).at(20), seen = camera->toScreen(point);
            EXPECT_NEAR(distance(seen.xy(), pixel), 0, 0.01f);
            EXPECT_GT(seen.z, 0);
        }
    }
    EXPECT_LT(camera->toScreen(camera->transform().position() - camera->transform().forward()).z, 0);
    EXPECT_GT(camera->toScreen(camera->transform().position() + camera->transform().right()).x, 32);
}

TEST_F(World, DrawsWhatIsNearOverWhatIsFar) {
    square(red, {-1, 0, 10});
    square(green, {0, 0, 12}, 2);
    square(green, {0, 0, 5}, 2, {0, 0, 1}); // turned away
    Picture seen = draw();
    EXPECT_TRUE(isRed(seen.at(22, 32)));
    EXPECT_TRUE(isGreen(seen.at(42, 32)));
    EXPECT_EQ(seen.at(2, 32), (Color{0, 0, 0, 1}));
}

TEST_F(World, DrawsRunningObjectsOnTheLayersOfTheCamera) {
    MeshRenderer& near = square(red, {0, 0, 10});
    square(green, {0, 0, 12});
    EXPECT_TRUE(isRed(draw().at(32, 32)));
    near.object().setLayer(9);
    camera->layers = ~layerBit(9);
    EXPECT_TRUE(isGreen(draw().at(32, 32)));
    camera->layers = layerBit(9);
    EXPECT_TRUE(isRed(draw().at(32, 32)));
    near.object().hide();
    EXPECT_EQ(draw().at(32, 32), (Color{0, 0, 0, 1}));
    near.object().show();
    near.object().copy().transform().setPosition({1, 0, 10});
    near.object().destroyNow();
    EXPECT_TRUE(isRed(draw().at(45, 32)));
}

TEST_F(World, MixesClearSurfacesFromBackToFront) {
    square(red.withAlpha(0.5f), {0, 0, 9}, 0.5f);
    square(green.withAlpha(0.5f), {0, 0, 10});
    square(white, {0, 0, 12}, 2);
    Color through = draw().at(32, 32);
    EXPECT_GT(through.r, through.g + 0.1f);
    EXPECT_GT(through.g, through.b + 0.1f);
}

TEST_F(World, TurnsBillboardsToTheCamera) {
    square(green, {0, 0, 9}, 4);
    Billboard& dot = Object::make("dot").add<Billboard>();
    dot.color = red;
    dot.height = 4;
    auto middle = [&] { return draw().at(32, 32); };
    dot.transform().setPosition({0, 0, 10});
    EXPECT_TRUE(isGreen(middle())) << "hidden behind the square";
    dot.above = true;
    EXPECT_TRUE(isRed(middle()));
    dot.above = false;
    dot.transform().setPosition({0, 0, 8});
    dot.transform().setAngles({0, 90, 0});
    EXPECT_TRUE(isRed(middle()));
    EXPECT_TRUE(isGreen(draw().at(2, 32))) << "it is round";
    dot.glow = 1;
    renderer().surroundings.night = 1;
    EXPECT_GT(middle().r, 0.9f);
    EXPECT_GT(middle().g, 0.4f) << "it only adds to what is behind it";
    dot.object().hide();
    EXPECT_TRUE(isGreen(middle()));
}

TEST_F(World, PaintsFootprintsOnTheGroundAlone) {
    camera->transform().setPose({0, 20, 0}, Quat::look({0, -1, 0}, {0, 0, 1}));
    const Color grey{0.4f, 0.4f, 0.4f, 1};
    square(grey, {0, 0, 0}, 10, {0, 1, 0});
    square(grey, {1.5f, 1, 0}, 0.5f, {0, 1, 0}); // the top of something that stands there
    Object& place = Object::make("place");
    place.transform().setPose({1, 0, 0}, Quat::euler(0, 90, 0));
    auto& footprint = place.add<Footprint>();
    footprint.size = {1, 3};
    footprint.color = {red};
    auto colorAt = [&](Vec3 point) {
        Vec3 pixel = camera->toScreen(point);
        return draw().at(int(pixel.x), int(pixel.y));
    };
    EXPECT_TRUE(isRed(colorAt({0, 0, 0}))) << "it is turned";
    EXPECT_FALSE(isRed(colorAt({1, 0, 1})));
    EXPECT_FALSE(isRed(colorAt({1.5f, 1, 0})));
    place.hide();
    EXPECT_FALSE(isRed(colorAt({0, 0, 0})));
}

TEST_F(World, ShowsLessDetailFromAfar) {
    Camera& eye = Object::make("eye").add<Camera>(); // the levels are those for the window
    Object& tree = Object::make("tree");
    for (const char* name : {"fine", "simple"}) Object::make(name, &tree);
    auto& levels = tree.add<DetailLevels>();
    levels.height = 2;
    levels.shares = {0.3f, 0.05f};
    auto seenFrom = [&](float away) {
        eye.transform().setPosition({0, 0, -away});
        runFrame(0.01f, Drawing::Off);
        std::string seen;
        for (Object* level : tree.children())
            if (level->shown()) seen += level->name();
        return seen;
    };
    eye.fieldOfView = 90; // it sees twice as high as it is away
    EXPECT_EQ(seenFrom(3), "fine");
    EXPECT_EQ(seenFrom(4), "simple");
    EXPECT_EQ(seenFrom(30), "");
    tree.transform().setLocalScale(10);
    EXPECT_EQ(seenFrom(30), "fine");
}

TEST_F(World, ThrowsShadowsAwayFromTheSun) {
    camera->ambient = Color{0.2f, 0.2f, 0.2f, 1};
    camera->transform().setPose({0, 20, 0}, Quat::look({0, -1, 0}, {0, 0, 1}));
    Object& sun = Object::make("sun");
    sun.add<Light>();
    sun.transform().setRotation(Quat::look({1, -1, 0}));
    square(white, {0, 0, 0}, 10, {0, 1, 0});
    MeshRenderer& roof = square(white, {0, 2, 0}, 0.5f, {0, 1, 0});
    auto brightness = [&](float x) {
        Vec3 pixel = camera->toScreen({x, 0, 0});
        return draw().at(int(pixel.x), int(pixel.y)).g;
    };
    EXPECT_LT(brightness(2), brightness(-2) - 0.2f);
    roof.setCastsShadow(false);
    EXPECT_EQ(brightness(2), brightness(-2));
}

TEST_F(World, LampsLightWhatIsNearThem) {
    camera->ambient = Color{0, 0, 0, 1};
    square(white, {-3, 0, 12}, 0.5f);
    square(white, {3, 0, 12}, 0.5f);
    auto add = [](Vec3 place, float intensity) {
        Light& lamp = Object::make("lamp").add<Light>();
        lamp.kind = LightKind::Lamp;
        lamp.color = red;
        lamp.intensity = intensity;
        lamp.range = 3;
        lamp.transform().setPosition(place);
    };
    for (int i = 0; i < 30; i++) add({3, 0, 30}, 0.1f);
    add({-3, 0, 11}, 3);
    Picture seen = draw();
    auto at = [&](float x) {
        Vec3 pixel = camera->toScreen({x, 0, 12});
        return seen.at(int(pixel.x), int(pixel.y));
    };
    EXPECT_TRUE(isRed(at(-3))) << "the one that counts is among those that are drawn";
    EXPECT_LT(at(3).r, 0.01f);
}

TEST_F(World, ShowsTheSkyBehindEverything) {
    camera->background.reset();
    renderer().surroundings.fog = false;
    renderer().surroundings.skyTop = red;
    renderer().surroundings.nightTop = green;
    camera->transform().setAngles({-60, 0, 0});
    EXPECT_TRUE(isRed(draw().at(32, 32)));
    renderer().surroundings.night = 1;
    EXPECT_TRUE(isGreen(draw().at(32, 32)));
    square({0, 0, 1, 1}, camera->transform().forward() * 300, 100, -camera->transform().forward());
    EXPECT_LT(draw().at(32, 32).g, 0.2f);
}

TEST_F(World, MoodsTakeTurns) {
    Object &day = Object::make("day"), &night = Object::make("night");
    day.add<Mood>().surroundings.night = 0;
    night.hide();
    night.add<Mood>().surroundings.night = 1;
    night.show();
    EXPECT_EQ(renderer().surroundings.night, 1);
    day.hide();
    EXPECT_EQ(renderer().surroundings.night, 1);
    day.show();
    EXPECT_EQ(renderer().surroundings.night, 0);
}

TEST(Frustum, MissesOnlyWhatCannotBeSeen) {
    Frustum frustum(Mat4::perspective(90, 1, 1, 100));
    auto box = [](Vec3 middle) { return Bounds{middle - Vec3{1, 1, 1}, middle + Vec3{1, 1, 1}}; };
    EXPECT_TRUE(frustum.touches(box({0, 0, 50})));
    EXPECT_TRUE(frustum.touches(box({-50.5f, 0, 50})));
    EXPECT_TRUE(frustum.touches({{-500, -500, -500}, {500, 500, 500}}));
    for (Vec3 outside : {Vec3{0, 0, -2}, Vec3{0, 0, 102}, Vec3{53, 0, 50}, Vec3{0, -53, 50}})
        EXPECT_FALSE(frustum.touches(box(outside)));
}
