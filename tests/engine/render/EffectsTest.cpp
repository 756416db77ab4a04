/*
 * Draws a small scene with effects of the camera and compares single pixels with `before`, the
 * same view without them. An effect is a component on an object of its own: it works from the next
 * draw() on and ends when that object is hidden. Effects that are not hidden add up, so some tests
 * measure against a picture that already has one. The pictures are 64 pixels wide, and row 32
 * crosses the square.
 */
#include "engine/render/effects/BlackAndWhite.h"
#include "engine/render/effects/Bloom.h"
#include "engine/render/effects/Blur.h"
#include "engine/render/effects/ColorAdjustments.h"
#include "engine/render/effects/DepthOfField.h"
#include "engine/render/effects/FilmGrain.h"
#include "engine/render/effects/Outline.h"
#include "engine/render/effects/PictureLook.h"
#include "engine/render/effects/Vignette.h"
#include "engine/render/effects/WhiteBalance.h"
#include "tests/engine/render/World.h"

/// A red square before a dark wall.
class Effects : public World {
protected:
    Effects() {
        camera->effects = true;
        camera->ambient = Color{0.6f, 0.6f, 0.6f, 1};
        // On a layer of its own, by which Outline can pick it out from the wall.
        square(red, {0, 0, 10}).object().setLayer(9);
        square({0.3f, 0.3f, 0.3f, 1}, {0, 0, 20}, 10);
        before = draw();
    }
    /// Runs until the end of the test, or until it is hidden.
    template <class Effect> Effect& add() { return Object::make("effect").add<Effect>(); }
    static float brightness(Color c) { return c.r + c.g + c.b; }

    // Columns in row 32: the middle of the square, the wall close to its edge, and the wall
    // further off.
    static constexpr int inside = 32, beside = 45, outside = 48; ///< of the square
    Picture before;
};

TEST_F(Effects, ChangeColorsOfCamerasThatWantThem) {
    auto& grey = add<BlackAndWhite>();
    Color seen = draw().at(inside, 32);
    EXPECT_NEAR(seen.r, seen.g, 0.01f);
    EXPECT_GT(seen.r, 0.1f);
    // The effect is still there; only this camera does without it.
    camera->effects = false;
    EXPECT_TRUE(isRed(draw().at(inside, 32)));
    camera->effects = true;
    grey.shadowTreshold = 0.5f;
    EXPECT_LT(draw().at(inside, 32).r, seen.r / 2) << "it lies in the shadows";
    grey.object().hide();
    EXPECT_EQ(draw().at(inside, 32), before.at(inside, 32));

    Color wall = before.at(outside, 32);
    add<WhiteBalance>().temperature = 1;
    Color warm = draw().at(outside, 32);
    EXPECT_GT(warm.r, wall.r);
    EXPECT_LT(warm.b, wall.b);
    add<ColorAdjustments>().brightness = 2;
    // White balance is still at work, so the comparison is with `warm` and not with `wall`.
    EXPECT_GT(draw().at(outside, 32).r, warm.r * 1.5f);
}

TEST_F(Effects, SpreadLightOnlyFromWhatShines) {
    add<Bloom>();
    // Exactly equal: without anything that glows, bloom must not touch the picture.
    EXPECT_EQ(draw().at(outside, 32), before.at(outside, 32));
    square(white, {0, 0, 9}).setMaterial([] {
        Material material(white);
        material.glow = 4;
        return material;
    }());
    EXPECT_GT(brightness(draw().at(beside, 32)), brightness(before.at(beside, 32)) + 0.03f);
}

TEST_F(Effects, BlurEverythingOrWhatIsOutOfFocus) {
    // How much red has bled from the square onto the wall.
    auto redOutside = [&] { return draw().at(outside, 32).r - before.at(outside, 32).r; };
    auto& blur = add<Blur>();
    // About 15 pixels here.
    blur.radius = 300; // of a screen; this picture is twenty times lower
    float spread = redOutside();
    EXPECT_GT(spread, 0.1f);
    blur.object().hide();
    auto& lens = add<DepthOfField>();
    lens.focalLength = 300;
    // The square stands at 10 and is sharp, the wall at 20 is not. Blurring the wall must not draw
    // in red from the square.
    lens.focusDistance = 10;
    EXPECT_LT(redOutside(), spread / 2) << "what is sharp does not spread";
    EXPECT_TRUE(isRed(draw().at(inside, 32)));
}

TEST_F(Effects, EvenGroundHasNoStripesWhereItIsALittleOutOfFocus) {
    const Color ground{0.31f, 0.52f, 0.4f, 1};
    square(ground, {0, -1, 20}, 18, {0, 1, 0});
    camera->transform().setPose({0, 2, 0}, Quat::euler(30, 0, 0));
    // One colour in even light, so whatever differs from this pixel later comes from the lens.
    const Color even = draw().at(32, 8);
    auto& lens = add<DepthOfField>();
    lens.focalLength = 220;
    lens.focusDistance = 6;
    for (bool blades : {false, true}) {
        lens.showsBlades = blades;
        Picture seen = draw();
        float stripe = 0;
        for (int y = 4; y < 24; y++) {
            float row = 0;
            // The mean of a whole row: grain within it evens out, while a stripe across the
            // picture stays.
            for (int x = 0; x < 64; x++) row += (seen.at(x, y).r - even.r) / 64;
            stripe = std::max(stripe, std::fabs(row));
        }
        // In steps of an 8-bit colour, so less than two of 255.
        EXPECT_LT(stripe * 255, 1.5f) << (blades ? "with" : "without") << " discs";
    }
}

TEST_F(Effects, FarLightsBecomeDiscsOfTheAperture) {
    square(white, {3.3f, 0, 19}, 0.25f);
    auto& lens = add<DepthOfField>();
    lens.focalLength = 300;
    // How much of the light is left two columns further out. A soft spot has already faded there,
    // while a disc stays bright up to its edge.
    auto steepness = [&] { return brightness(draw().at(outside + 2, 32)) / brightness(draw().at(outside, 32)); };
    const float soft = steepness();
    lens.showsBlades = true;
    EXPECT_GT(steepness(), soft + 0.2f) << "a disc has an edge";

    PictureLook look;
    // Fills the look without drawing, so the points of the disc can be read directly.
    lens.addTo(look);
    ASSERT_EQ(look.discs.size(), 42);
    EXPECT_NEAR(look.discs[0].x, 0.36364f, 1e-4f);
    // Straight sides instead of a round rim: a point between two corners moves inwards, as the
    // first one does here.
    lens.bladeCurvature = 0;
    look = {};
    lens.addTo(look);
    EXPECT_LT(look.discs[0].x, 0.36364f) << "between two of its corners";
}

TEST_F(Effects, DrawLinesAroundALayer) {
    auto& outline = add<Outline>();
    outline.color = green;
    outline.width = 40;
    outline.layers = layerBit(9);
    auto greens = [&] {
        Picture seen = draw();
        std::string line;
        for (int x = 0; x < 64; x++) line += isGreen(seen.at(x, 32)) ? 'g' : '.';
        // Cuts off the dots at the end. Without any green, npos + 1 wraps to 0 and the line is
        // empty.
        return line.substr(0, line.find_last_not_of('.') + 1);
    };
    std::string around = greens();
    EXPECT_NE(around.find('g'), std::string::npos);
    // Six plain columns after a green one are the inside of the square.
    EXPECT_NE(around.find("g......"), std::string::npos) << "nothing is drawn inside: " << around;
    // Nearer than the red square and in front of it, but on another layer.
    square(white, {0, 0, 5}, 2);
    EXPECT_EQ(greens(), around) << "it shows through what stands before";
    // Scaled down to so low a picture this would be less than a pixel, and the line must still not
    // vanish.
    outline.width = 1;
    EXPECT_NE(greens().find('g'), std::string::npos) << "on a small display, too";
}

TEST_F(Effects, DrawNoLinesOnFlatGroundHoweverFarItLeads) {
    // Reaches from z 1 to 99. Towards the horizon the depth leaps from row to row, which must not
    // be taken for an edge.
    square(white, {0, -1, 50}, 49, {0, 1, 0}).object().setLayer(8);
    auto& outline = add<Outline>();
    outline.color = green;
    outline.layers = layerBit(8);
    auto lines = [&] {
        Picture seen = draw();
        int count = 0;
        for (int y = 1; y < 64; y++) count += isGreen(seen.at(32, y)); // beyond the lowest row lies nothing to compare
        return count;
    };
    EXPECT_GE(lines(), 1) << "where it ends";
    EXPECT_LE(lines(), 3);
    camera->background.reset();
    renderer().surroundings.fogStart = 10;
    // The fog is full at 20, long before the ground ends at 99.
    renderer().surroundings.fogEnd = 20;
    EXPECT_EQ(lines(), 0) << "in the fog nobody sees it end";
}

TEST_F(Effects, DarkenCornersAndAddGrain) {
    auto& vignette = add<Vignette>();
    EXPECT_NE(draw().at(1, 1), before.at(1, 1));
    // The middle must stay exactly as it was.
    EXPECT_EQ(draw().at(inside, 32), before.at(inside, 32));
    vignette.object().hide();
    add<FilmGrain>();
    Picture seen = draw();
    int changed = 0; // a single pixel may well stay as it was
    for (int y = 0; y < 64; y++) changed += seen.at(outside, y) != before.at(outside, y);
    // More than half of the 64 pixels in this column.
    EXPECT_GT(changed, 32);
}
