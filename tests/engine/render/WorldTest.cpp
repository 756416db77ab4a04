/*
 * Builds small scenes, draws them and checks chosen pixels, or compares two whole pictures, for
 * cameras, meshes, billboards, footprints, lights, shadows, sky and moods. Many tests draw the
 * same scene again after one change, so that the difference can come from that change alone.
 * Objects vanish with the scene of the fixture, but settings of the renderer other than its
 * surroundings have to be put back by the test itself. A few tests at the end of a subject ask the
 * shadow fit or the frustum directly, without drawing.
 */
#include "tests/engine/render/World.h"

#include "engine/app/App.h"
#include "engine/math/Frustum.h"
#include "engine/object/Frames.h"
#include "engine/render/Billboard.h"
#include "engine/render/Footprint.h"
#include "engine/render/Light.h"
#include "engine/render/Mood.h"
#include "engine/render/SunShadow.h"
#include "engine/template/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "tests/engine/ReadTemplate.h"

TEST_F(World, FindsPointsAndPixelsBothWays) {
    camera->transform().setPose({3, 8, -5}, Quat::euler(40, 20, 0));
    for (bool orthographic : {false, true}) {
        camera->orthographic = orthographic;
        for (Vec2 pixel : {Vec2{0, 0}, Vec2{40, 12}, Vec2{64, 64}}) {
            // A point 20 along the ray through a pixel has to land on that pixel again. The third
            // coordinate tells the side: positive before the camera, negative behind it.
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
    // The nearest of the three: were its back drawn, it would hide both others.
    square(green, {0, 0, 5}, 2, {0, 0, 1}); // turned away
    Picture seen = draw();
    EXPECT_TRUE(isRed(seen.at(22, 32)));
    EXPECT_TRUE(isGreen(seen.at(42, 32)));
    // At a distance of 12 the green square ends before this pixel, so the background shows.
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
    // The camera draws nothing but layer 9 by now, so the copy is seen only if it took over the
    // layer. It also has to outlast its original, which goes at once.
    near.object().copy().transform().setPosition({1, 0, 10});
    near.object().destroyNow();
    EXPECT_TRUE(isRed(draw().at(45, 32)));
}

/// Their vertices lie in pages that grow, and begin anew when much of them is of no more use.
TEST_F(World, ShowsEachNewMeshAndForgetsThoseThatAreGone) {
    MeshData large = square(red, {-1, 0, 10}).mesh()->data();
    // No triangle uses the added vertices. The picture stays that of a plain square, while each
    // mesh takes up 5000 places and the twenty together 100000.
    large.vertices.resize(5000);
    draw();
    const unsigned edition = meshPages().edition();
    for (int i = 0; i < 20; i++) {
        MeshRenderer& next = square(green, {1, 0, 10});
        next.setMesh(std::make_shared<Mesh>(large));
        const Picture seen = draw();
        // The red square has been there from the start and has to stay whole even when the pages
        // are laid out anew around it.
        EXPECT_TRUE(isRed(seen.at(22, 32)));
        EXPECT_TRUE(isGreen(seen.at(42, 32)));
        next.object().destroyNow();
        frames().bury();
    }
    EXPECT_GT(meshPages().edition(), edition);
}

TEST_F(World, CamerasDrawOverEachOther) {
    // Without a target the camera draws into the window, which is why this test reads the window
    // instead of calling draw().
    camera->setTarget(nullptr);
    camera->layers = ~layerBit(9);
    square(red, {0, 0, 10}, 10);
    square(green, {0, 0, 10}).object().setLayer(9);
    auto& above = Object::make("above").add<Camera>();
    above.order = 1;
    above.layers = layerBit(9);
    // An opaque background would wipe out the red that the camera of lower order has drawn.
    above.background = transparent;
    // The two views have to fit together at half the pixels too.
    for (float pixels : {1.f, 0.5f}) {
        renderer().quality.pixels = pixels;
        renderer().draw();
        Picture seen = readWindow();
        EXPECT_TRUE(isGreen(seen.at(seen.width() / 2, seen.height() / 2)));
        EXPECT_TRUE(isRed(seen.at(seen.width() / 2, 10)));
    }
    // The fixture resets the surroundings but not the quality, so the half pixels would last into
    // later tests.
    renderer().quality = {};
}

TEST_F(World, SurvivesTheLossOfTheDriver) {
    camera->setTarget(nullptr);
    // A light, a mesh, a sprite and a text are all in view, so that whatever one of these kinds
    // fails to build up again changes the picture.
    Object& sun = Object::make("sun");
    sun.add<Light>();
    sun.transform().setRotation(Quat::euler(30, 20, 0));
    Asset<Template>::find("beehive")->make().transform().setPose({0, -1, 8}, Quat::euler(0, 160, 0));
    Object& icon = Object::make("icon");
    icon.transform().setPosition({0, 1, 7});
    icon.add<Billboard>().sprite = Asset<Sprite>::find("lobby/money_gold");
    Object& canvas = Object::make("canvas");
    canvas.add<Canvas>();
    Object::make("title", &canvas).add<Text>().setText("Fernhollow");

    drawFrame();
    std::string before = readWindow().encodePng();
    renewTestWindow();
    drawFrame();
    // Encoded pictures are compared byte for byte, so a single differing pixel fails.
    EXPECT_EQ(readWindow().encodePng(), before);
}

/// The same picture, with fewer triangles.
TEST_F(World, LooksTheSameWithLessDetail) {
    Object& hive = Asset<Template>::find("beehive")->make();
    hive.transform().setPose({0, -0.4f, 12}, Quat::euler(0, 20, 0));
    camera->fieldOfView = 8;
    // Without a coarser level to choose, both pictures would use the same triangles and the
    // comparison would prove nothing.
    ASSERT_GT(hive.get<MeshRenderer>()->mesh()->levelFor(0.04f), 0);
    Picture rough = draw();
    // Sixteen times as many pixels each way make the hive larger on the picture, which calls for
    // finer triangles; scaled down, it can be compared pixel by pixel.
    camera->setTarget(std::make_shared<RenderTarget>(1024, 1024));
    Picture fine = draw().scaled(64, 64);
    float change = 0;
    for (int y = 0; y < 64; y++)
        for (int x = 0; x < 64; x++) change += std::fabs(rough.at(x, y).g - fine.at(x, y).g);
    // The mean for each pixel: the sum may reach about 102 over the 4096 pixels.
    EXPECT_LT(change / (64 * 64), 0.025f);
}

TEST_F(World, MixesClearSurfacesFromBackToFront) {
    // Made from front to back, so the order of drawing has to come from the distance. Plain mixing
    // turns white into (0.5, 1, 0.5) under green and then into (0.75, 0.5, 0.25) under red. The
    // other way round green would outweigh red.
    square(red.withAlpha(0.5f), {0, 0, 9}, 0.5f);
    square(green.withAlpha(0.5f), {0, 0, 10});
    square(white, {0, 0, 12}, 2);
    Color through = draw().at(32, 32);
    EXPECT_GT(through.r, through.g + 0.1f);
    EXPECT_GT(through.g, through.b + 0.1f);
}

TEST_F(World, ABeamOfLightIsNoPaneBeforeTheEye) {
    renderer().surroundings.night = 1;
    Material beam = white.withAlpha(0.99f);
    beam.surface = "beam";
    auto brightnessWithOneAt = [&](float far) {
        // The size grows with the distance, so both beams fill the same part of the view and
        // differ in nearness alone. The first one stays in the scene while the second is drawn.
        square(white, {0, 0, far}, far).setMaterial(beam);
        return draw().at(32, 32).r;
    };
    EXPECT_EQ(brightnessWithOneAt(8), 0);
    EXPECT_GT(brightnessWithOneAt(40), 0.2f);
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
    // A plain square turned like this would show its edge and vanish.
    dot.transform().setAngles({0, 90, 0});
    EXPECT_TRUE(isRed(middle()));
    EXPECT_TRUE(isGreen(draw().at(2, 32))) << "it is round";
    // Half the width of the view at a distance of 8; the picture is square, so the field of view
    // holds both ways.
    const float edge = 8 * std::tan(camera->fieldOfView / 2 * degrees); // of what is seen there
    // With a height of 4 the dot reaches 2 to each side: from 1.5 inside the edge to 2.5 beyond
    // it. Leaving it out by its middle would lose the visible part.
    dot.transform().setPosition({edge + 0.5f, 0, 8});
    EXPECT_TRUE(isRed(draw().at(63, 32))) << "its middle is out of view, but not its left half";
    dot.transform().setPosition({0, 0, 8});
    dot.glow = 1;
    renderer().surroundings.night = 1;
    EXPECT_GT(middle().r, 0.9f);
    EXPECT_GT(middle().g, 0.4f) << "it only adds to what is behind it";
    dot.object().hide();
    EXPECT_TRUE(isGreen(middle()));
}

TEST_F(World, ShowsThePictureOfAModelAtOnce) {
    Billboard& sign = Object::make("sign").add<Billboard>();
    sign.transform().setPosition({0, 0, 8});
    sign.sprite = Asset<Sprite>::find("lobby/menu_bag");
    sign.height = 4;
    // The very first picture has to hold the sprite already, and a second one may differ in
    // nothing, so no part may arrive late.
    const Picture first = draw();
    EXPECT_NE(first.at(32, 32), (Color{0, 0, 0, 1}));
    EXPECT_EQ(first.encodePng(), draw().encodePng());
}

TEST_F(World, PaintsFootprintsOnTheGroundAlone) {
    // Looks straight down with +z at the top of the picture, so a forward direction needs its own
    // up vector here.
    camera->transform().setPose({0, 20, 0}, Quat::look({0, -1, 0}, {0, 0, 1}));
    const Color grey{0.4f, 0.4f, 0.4f, 1};
    square(grey, {0, 0, 0}, 10, {0, 1, 0});
    square(grey, {1.5f, 1, 0}, 0.5f, {0, 1, 0}); // the top of something that stands there
    Object& place = Object::make("place");
    place.transform().setPose({1, 0, 0}, Quat::euler(0, 90, 0));
    auto& footprint = place.add<Footprint>();
    footprint.size = {1, 3};
    footprint.color = {red};
    // Draws anew at each call, so the same point can be asked again after the place is hidden.
    auto colorAt = [&](Vec3 point) {
        Vec3 pixel = camera->toScreen(point);
        return draw().at(int(pixel.x), int(pixel.y));
    };
    // Turned by 90 degrees, the long side of 3 lies along x and covers the origin, one unit from
    // the middle. The point (1, 0, 1), which the unturned shape would cover, stays grey.
    EXPECT_TRUE(isRed(colorAt({0, 0, 0}))) << "it is turned";
    EXPECT_FALSE(isRed(colorAt({1, 0, 1})));
    EXPECT_FALSE(isRed(colorAt({1.5f, 1, 0})));
    place.hide();
    EXPECT_FALSE(isRed(colorAt({0, 0, 0})));
}

TEST_F(World, ThrowsShadowsAwayFromTheSun) {
    camera->ambient = Color{0.2f, 0.2f, 0.2f, 1};
    camera->transform().setPose({0, 20, 0}, Quat::look({0, -1, 0}, {0, 0, 1}));
    Object& sun = Object::make("sun");
    sun.add<Light>();
    // The light moves one unit along +x for each unit down, so the roof at height 2 shades the
    // ground around x = 2, from 1.5 to 2.5. The point at -2 stays lit.
    sun.transform().setRotation(Quat::look({1, -1, 0}));
    MeshRenderer& ground = square(white, {0, 0, 0}, 10, {0, 1, 0});
    MeshRenderer& roof = square(white, {0, 2, 0}, 0.5f, {0, 1, 0});
    auto brightness = [&](float x) {
        Vec3 pixel = camera->toScreen({x, 0, 0});
        return draw().at(int(pixel.x), int(pixel.y)).g;
    };
    EXPECT_LT(brightness(2), brightness(-2) - 0.2f);
    roof.setCastsShadow(false);
    EXPECT_EQ(brightness(2), brightness(-2));

    // How much darker the shaded point gets on a material. The shadow is switched off first
    // because an earlier call leaves it on.
    auto shadowOn = [&](const Material& material) {
        ground.setMaterial(material);
        roof.setCastsShadow(false);
        const float lit = brightness(2);
        roof.setCastsShadow(true);
        return lit - brightness(2);
    };
    Material sea;
    sea.surface = "sea";
    const float onWater = shadowOn(sea);
    EXPECT_GT(onWater, 0.02f);
    // Water shows a shadow, but less than 60 percent as strongly as a plain surface of its deep
    // colour.
    EXPECT_LT(onWater, shadowOn(renderer().surroundings.deepWater) * 0.6f);
}

/// Drawn with fewer triangles than its size on the shadow's picture asks for.
TEST_F(World, SurfacesDoNotShadeThemselves) {
    Object& ball = readTemplate(R"(<object><sphere radius="1"/></object>)")->make();
    ball.transform().setPosition({0, 0, 20});
    // At a distance of 20 the view is about 1.2 to each side, so the ball of radius 1 nearly fills
    // it.
    camera->fieldOfView = 7;
    camera->ambient = Color{0.2f, 0.2f, 0.2f, 1};
    Light& sun = Object::make("sun").add<Light>();
    sun.transform().setRotation(Quat::euler(50, 30, 0));
    ASSERT_GT(ball.get<MeshRenderer>()->mesh()->levelFor(0.04f), 0);
    Picture shaded = draw();
    sun.shadows = 0;
    Picture bright = draw();
    float change = 0;
    // Only darkening counts: the largest loss of light at one pixel, not the mean, since wrong
    // shadows may be small spots.
    for (int y = 0; y < 64; y++)
        for (int x = 0; x < 64; x++) change = std::max(change, bright.at(x, y).g - shaded.at(x, y).g);
    EXPECT_LT(change, 0.2f); // where light turns into shade, corners show
}

TEST_F(World, KeepsShadowsStillWhileTheCameraMoves) {
    camera->orthographic = true;
    camera->height = 6.4f; // ten pixels a unit
    camera->ambient = Color{0.2f, 0.2f, 0.2f, 1};
    Object& sun = Object::make("sun");
    sun.add<Light>();
    sun.transform().setRotation(Quat::euler(50, 30, 0));
    square(white, {0, 0, 0}, 30, {0, 1, 0});
    square(white, {0, 2, 0}, 0.7f, {0, 1, 0}).object().transform().setAngles({90, 20, 0});
    camera->smoothing = false;
    auto seenFrom = [&](int pixels) {
        // A step of 0.1 units is one whole pixel, so the ground looks the same but for its place
        // in the picture.
        camera->transform().setPose({float(pixels) * 0.1f, 20, 0}, Quat::look({0, -1, 0}, {0, 0, 1}));
        return draw();
    };
    Picture first = seenFrom(0);
    for (int step : {1, 2, 3, 5, 8}) {
        Picture moved = seenFrom(step);
        float change = 0;
        // As the camera goes right, the scene goes left: column x of the first picture is column x
        // - step of the moved one. Starting at `step` keeps that column from being negative.
        for (int y = 0; y < 64; y++)
            for (int x = step; x < 64; x++)
                change = std::max(change, std::fabs(first.at(x, y).g - moved.at(x - step, y).g));
        EXPECT_LT(change, 0.05f) << step << " pixels on";
    }
}

/// Edges across long narrow texels look like saws.
TEST_F(World, ShadowsAreAboutAsFineAlongTheViewAsAcross) {
    camera->setTarget(std::make_shared<RenderTarget>(30, 64)); // as a phone is held
    for (float down : {10.f, 25.f, 80.f}) {
        camera->transform().setPose({0, 4, 0}, Quat::euler(down, 0, 0));
        SunShadow shadow;
        shadow.fit({0, -1, 0}, camera->transform().forward(), camera->projection() * camera->view(),
                   {{-50, 0, -50}, {50, 5, 50}}, 0, 512);
        Vec2 size = shadow.texture().size();
        // Texels of the shadow for one unit of ground, here across the view and below along it.
        // The limit of 1.2 on the logarithm lets one be about 2.3 times as fine as the other,
        // whichever it is.
        float across = shadow.toTexture().direction({1, 0, 0}).x * size.x;
        float along = shadow.toTexture().direction({0, 0, 1}).y * size.y;
        EXPECT_LT(std::fabs(std::log2(std::fabs(along / across))), 1.2f) << down << " degrees down";
    }
}

TEST_F(World, WhoeverLooksIntoTheSkyAboveAllThatThrowsShadowsSeesNone) {
    // From height 9 the view goes steeply up, while the box ends at height 5. Nothing in view can
    // take a shadow, and the fit still has to give finite, usable numbers.
    camera->transform().setPose({0, 9, 0}, Quat::euler(-80, 0, 0));
    SunShadow shadow;
    shadow.fit({0, -1, 0}, camera->transform().forward(), camera->projection() * camera->view(),
               {{-50, 0, -50}, {50, 5, 50}}, 0, 512);
    EXPECT_TRUE(std::isfinite(shadow.texel()));
    EXPECT_GT(shadow.texture().size().x, 0);
}

static void addLamp(Vec3 place, float intensity) {
    Light& lamp = Object::make("lamp").add<Light>();
    lamp.kind = LightKind::Lamp;
    lamp.color = {1, 0, 0, 1};
    lamp.intensity = intensity;
    lamp.range = 3;
    lamp.transform().setPosition(place);
}

TEST_F(World, LampsLightWhatIsNearThem) {
    camera->ambient = Color{0, 0, 0, 1};
    square(white, {-3, 0, 12}, 0.5f);
    square(white, {3, 0, 12}, 0.5f);
    // These stand 18 behind the squares with a range of 3 and light nothing, yet there are many of
    // them and they come first. The lamp that matters is added last.
    for (int i = 0; i < 60; i++) addLamp({3, 0, 30}, 0.1f);
    addLamp({-3, 0, 11}, 3);
    Picture seen = draw();
    auto at = [&](float x) {
        Vec3 pixel = camera->toScreen({x, 0, 12});
        return seen.at(int(pixel.x), int(pixel.y));
    };
    EXPECT_TRUE(isRed(at(-3))) << "the one that counts is among those that are drawn";
    // The strong lamp is more than 6 away from this square, twice its range.
    EXPECT_LT(at(3).r, 0.01f);
}

TEST_F(World, NoLampBlinksAsTheViewMoves) {
    camera->ambient = Color{0, 0, 0, 1};
    square(white, {0, 0, 12}, 0.5f);
    for (int i = 0; i < 60; i++) addLamp({0, 0, 30}, 8); // more than are ever drawn at once
    addLamp({0, 0, 11}, 3);
    auto brightness = [&](float z) {
        camera->transform().setPosition({0, 0, z});
        return draw().at(32, 32).r;
    };
    float last = brightness(-6);
    EXPECT_LT(last, 0.01f) << "from there the others look larger";
    // Two hundred small steps towards the square: its lamp has to win over the sixty others on the
    // way, and may do so only gradually, by less than 0.25 a step.
    for (float z = -6; z < 4; z += 0.05f) {
        const float now = brightness(z);
        EXPECT_NEAR(now, last, 0.25f) << z;
        last = now;
    }
    EXPECT_GT(last, 0.8f);
}

TEST_F(World, ShowsTheSkyBehindEverything) {
    // Without a background colour the sky is drawn, here looking steeply up at its top.
    camera->background.reset();
    renderer().surroundings.fog = false;
    renderer().surroundings.skyTop = red;
    renderer().surroundings.nightTop = green;
    camera->transform().setAngles({-60, 0, 0});
    EXPECT_TRUE(isRed(draw().at(32, 32)));
    renderer().surroundings.night = 1;
    EXPECT_TRUE(isGreen(draw().at(32, 32)));
    // Even at a distance of 300 a surface has to cover the sky.
    square({0, 0, 1, 1}, camera->transform().forward() * 300, 100, -camera->transform().forward());
    EXPECT_LT(draw().at(32, 32).g, 0.2f);
}

TEST_F(World, MoodsTakeTurns) {
    Object &day = Object::make("day"), &night = Object::make("night");
    day.add<Mood>().surroundings.night = 0;
    // Hidden before it gets its mood, so that show() is what brings the mood in.
    night.hide();
    night.add<Mood>().surroundings.night = 1;
    night.show();
    EXPECT_EQ(renderer().surroundings.night, 1);
    // Hiding the mood that is not in force changes nothing; showing it again puts it in force, as
    // the one shown last.
    day.hide();
    EXPECT_EQ(renderer().surroundings.night, 1);
    day.show();
    EXPECT_EQ(renderer().surroundings.night, 0);
}

TEST(Frustum, MissesOnlyWhatCannotBeSeen) {
    // At 90 degrees the view reaches as far to each side as it is deep: 50 at a depth of 50. The
    // box at -50.5 still reaches in to -49.5, while one at 53 begins at 52 and stays out.
    Frustum frustum(Mat4::perspective(90, 1, 1, 100));
    auto box = [](Vec3 middle) { return Bounds{middle - Vec3{1, 1, 1}, middle + Vec3{1, 1, 1}}; };
    EXPECT_TRUE(frustum.touches(box({0, 0, 50})));
    EXPECT_TRUE(frustum.touches(box({-50.5f, 0, 50})));
    EXPECT_TRUE(frustum.touches({{-500, -500, -500}, {500, 500, 500}}));
    for (Vec3 outside : {Vec3{0, 0, -2}, Vec3{0, 0, 102}, Vec3{53, 0, 50}, Vec3{0, -53, 50}})
        EXPECT_FALSE(frustum.touches(box(outside)));
    // The second argument sweeps the box along a way. Moved down by 2 it reaches from 50 to 52 and
    // comes into view; 0.5 is too little, and upwards leads away.
    EXPECT_TRUE(frustum.touches(box({0, 53, 50}), {0, -2, 0}));
    EXPECT_FALSE(frustum.touches(box({0, 53, 50}), {0, -0.5f, 0}));
    EXPECT_FALSE(frustum.touches(box({0, 53, 50}), {0, 9, 0}));
}
