/*
 * Takes portraits of models with PortraitStudio and checks them pixel by pixel: the model alone,
 * in the studio's light, in the pose of a clip and with the rest transparent. Taking one must
 * leave both model and world as they were. The last test draws sprites to the window instead, and
 * expects the same picture after their textures were dropped.
 */
#include "engine/render/PortraitStudio.h"

#include "engine/app/App.h"
#include "engine/render/Billboard.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "tests/engine/render/World.h"

TEST_F(World, PortraitsShowTheirModelAloneAndInTheirOwnLight) {
    // Fills the world behind with red, so anything of it that gets into a portrait shows.
    square(red, {0, 0, 10}, 50);
    auto& studio = Object::make("studio").add<PortraitStudio>();
    Object& model = square(green, {300, 20, 7}, 0.1f).object();
    // In front of the model and fifty times as large. Hidden, it must neither cover the model nor
    // count for the size of the view.
    square(red, {300, 20, 6}, 5).object().setParent(&model);
    model.children().front()->hide();
    // The model itself may be hidden and is taken all the same.
    model.hide();
    Picture byDay = studio.take(model, 64)->read();
    EXPECT_TRUE(isGreen(byDay.at(4, 4)) && isGreen(byDay.at(59, 59))) << "it fills the picture, wherever it stands";
    EXPECT_EQ(byDay.at(0, 0).a, 0);
    renderer().surroundings.skyLight = renderer().surroundings.groundLight = {0, 0, 0, 1};
    // The world has gone dark, but the portrait must not change.
    EXPECT_EQ(studio.take(model, 64)->read().at(32, 32), byDay.at(32, 32));
    EXPECT_TRUE(isRed(draw().at(32, 32))) << "the world is drawn as before";
}

TEST_F(World, PortraitsAreTakenInThePoseOfTheirClip) {
    auto& studio = Object::make("studio").add<PortraitStudio>();
    Object& model = Object::make("model");
    Object& eyes = square(green, {0, 0, 7}).object();
    eyes.setName("eyes");
    eyes.setParent(&model);
    EXPECT_TRUE(isGreen(studio.take(model, 64)->read().at(32, 8)));
    studio.clip = Asset<Clip>::find("asleep");
    const Picture asleep = studio.take(model, 64)->read();
    EXPECT_TRUE(isGreen(asleep.at(32, 32)));
    // The pose leaves the middle green but draws the eyes together, so that row 8, green before,
    // is now empty.
    EXPECT_EQ(asleep.at(32, 8).a, 0);
    EXPECT_EQ(eyes.transform().localScale(), (Vec3{1, 1, 1})) << "the model stays as it is";
}

/// On a screen and in the world.
TEST_F(World, PortraitsAreTakenOnceMoreWhenTheDriverHasForgottenThem) {
    camera->setTarget(nullptr);
    Object& icon = Object::make("icon");
    icon.transform().setPosition({0, -1, 7});
    icon.add<Billboard>().sprite = Asset<Sprite>::find("deco/beehive");
    Object& canvas = Object::make("canvas");
    canvas.add<Canvas>();
    Object::make("picture", &canvas).add<Image>().setSprite("deco/barrel");
    auto seen = [] {
        drawFrame();
        return readWindow();
    };
    const Picture before = seen();
    const int middle = before.width() / 2;
    // Makes sure that both sprites are to be seen at all; two empty pictures would be equal, too.
    ASSERT_TRUE(before.at(middle, before.height() / 2).r > 0.1f && before.at(middle, before.height() / 3).r > 0.1f);
    Texture::forgetUnused(-1);
    EXPECT_EQ(seen().encodePng(), before.encodePng());
    renewTestWindow();
    EXPECT_EQ(seen().encodePng(), before.encodePng());
}
