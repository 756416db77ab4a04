/*
 * Draws small screens into a test window and reads single pixels back to see what lies above, what
 * is cut off, what fades and when pictures appear. The fixture lays a black ground over the window
 * first, so black means that nothing else was drawn there. A test adds elements, calls draw() to
 * run a frame and fetch the window, and changes something before it draws again. Other tests count
 * calls of paint() or ask a texture whether it is forgotten. The clocks and the textures outlive a
 * single test, and what one test does to them can be seen in the next.
 */
#include "engine/particles/Emitter.h"
#include "engine/render/RenderTarget.h"
#include "engine/render/Texture.h"
#include "engine/time/Clocks.h"
#include "engine/ui/CameraView.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Painter.h"
#include "engine/ui/ScreenDrawing.h"
#include "engine/ui/Text.h"
#include "tests/engine/TestWindow.h"
#include "tests/engine/ui/ScreenTest.h"

#include <thread>

using namespace engine;

static constexpr Color red{1, 0, 0, 1}, blue{0, 0, 1, 1}, black{0, 0, 0, 1};

class DrawingTest : public ScreenTest {
protected:
    DrawingTest() {
        testWindow();
        frame();
        // The first element of the screen, so that whatever a test adds later lies above it.
        box("ground", {0, 0}, {720, 1280}, black);
    }

    Image& box(const char* name, Vec2 from, Vec2 size, Color color, Ref<Object> parent = {}) {
        Image& made = element<Image>(name, from, size, parent);
        made.setColor(color);
        return made;
    }
    Picture draw() {
        frame();
        return readWindow();
    }
};

TEST_F(DrawingTest, PositionsArePixels) {
    box("box", {100, 200}, {30, 10}, red);
    Picture seen = draw();
    // The box covers x from 100 to 129 and y from 200 to 209. The points below lie one pixel
    // outside of each of its four sides.
    EXPECT_EQ(seen.at(100, 200), red);
    EXPECT_EQ(seen.at(129, 209), red);
    for (auto [x, y] : {std::pair{99, 205}, {130, 205}, {110, 199}, {110, 210}}) EXPECT_EQ(seen.at(x, y), black);
}

TEST_F(DrawingTest, LaterSiblingsAndHigherOrdersLieAbove) {
    Object& low = box("low", {100, 100}, {50, 50}, red).object();
    Image& high = box("high", {100, 100}, {50, 50}, blue);
    EXPECT_EQ(draw().at(110, 110), blue);
    // An order counts before the place among siblings, so moving the other box to the front
    // doesn't help it. Once the canvas is disabled, the siblings' order decides again.
    low.add<Canvas>().setOrder(1);
    EXPECT_EQ(draw().at(110, 110), red);
    high.object().moveToFront();
    EXPECT_EQ(draw().at(110, 110), red);
    low.get<Canvas>()->setEnabled(false);
    EXPECT_EQ(draw().at(110, 110), blue);
}

TEST_F(DrawingTest, ParticlesLieInTheOrderOfTheScreen) {
    // One star that stands still, 200 wide around (200, 200). At (190, 200) it is seen alone, at
    // (210, 210) the box made after it covers it.
    Object& stars = build(R"(<emitter sprite="lobby/star" burst="1" rate="0" speed="0 0" size="200 200"/>)");
    stars.transform().setPosition({200, 200});
    box("above", {200, 200}, {50, 50}, blue);
    Picture seen = draw();
    EXPECT_GT(seen.at(190, 200).r, 0.5f);
    EXPECT_EQ(seen.at(210, 210), blue);
    stars.get<Emitter>()->clear();
    EXPECT_EQ(draw().at(190, 200), black);
}

TEST_F(DrawingTest, MasksCutAndGroupsFade) {
    Graphic& round = element("round", {100, 100}, {100, 100});
    round.object().add<Mask>().setRadius(50);
    box("inside", {0, 0}, {300, 300}, red, &round.object());
    Picture seen = draw();
    // The radius makes a circle around (150, 150). The point (150, 101) is 49 away from the middle
    // and inside; the corner (105, 105) is about 64 away and cut off, though the child reaches far
    // beyond it.
    EXPECT_EQ(seen.at(150, 101), red);
    EXPECT_EQ(seen.at(150, 98), black);
    EXPECT_EQ(seen.at(105, 105), black) << "a corner";
    round.get<Mask>()->setRadius(0);
    EXPECT_EQ(draw().at(101, 101), red);

    round.object().add<CanvasGroup>().setAlpha(0.5f);
    EXPECT_NEAR(draw().at(150, 150).r, 0.5f, 0.01f);
}

TEST_F(DrawingTest, AScreenFadesInThoughNothingElseIsPaintedAnew) {
    Graphic& screen = box("screen", {100, 100}, {50, 50}, red);
    CanvasGroup& group = screen.object().add<CanvasGroup>();
    screen.object().add<Canvas>();
    for (float alpha : {0.f, 0.5f, 1.f}) {
        // The alpha is all that changes between the draws. The first one is 0, so the screen has
        // to appear from nothing.
        group.setAlpha(alpha);
        EXPECT_NEAR(draw().at(120, 120).r, alpha, 0.01f);
    }
}

TEST_F(DrawingTest, APictureIsFoundInAnyLetterCaseAndStaysWhenTheNextIsMissing) {
    Image& image = element<Image>("image", {100, 100}, {80, 80});
    image.setSprite("LOBBY/money_GOLD");
    ASSERT_TRUE(image.sprite());
    EXPECT_GT(draw().at(140, 140).r, 0.5f);
    image.setSprite("lobby/money_of_nobody");
    // The missing name left the old sprite in place.
    EXPECT_EQ(image.sprite(), Asset<Sprite>::find("lobby/Money_gold"));
    // Only letter case is forgiven, not another folder.
    EXPECT_FALSE(Asset<Sprite>::find("nowhere/Money_gold"));
}

TEST_F(DrawingTest, ACameraShowsItsWorldBetweenWhatLiesBehindAndAbove) {
    box("behind", {100, 100}, {50, 50}, blue);
    CameraView& view = element<CameraView>("view", {100, 100}, {50, 50});
    view.camera = &Object::make("camera", &view.object()).add<Camera>();
    view.camera->background = red;
    // Leaves the camera nothing to show but its background, so red can come from nowhere else.
    view.camera->layers = 0;
    box("above", {100, 100}, {10, 10}, blue);
    Picture seen = draw();
    EXPECT_EQ(seen.at(130, 130), red);
    EXPECT_EQ(seen.at(105, 105), blue);
}

/// Counts how often it is painted.
class Painted : public Graphic {
public:
    FIELDS(Painted)
    void paint(Painter&) const override { times++; }
    static inline int times = 0;
};
COMPONENT(Painted)

TEST_F(DrawingTest, PaintsOnlyAfterAChangeAndOnlyWhatIsSeenOfAList) {
    // The column grows to 100 rows of 50, but the mask shows only 300 of that height.
    build(R"(<object width="300" height="300"><Mask/>
                 <column name="rows" width="300" height="10" fit="Height"><painted height="50" count="100"/></column>
             </object>)");
    frame();
    // The frame before has done the first painting, which must not be counted.
    Painted::times = 0;
    frame(5);
    EXPECT_EQ(Painted::times, 0);
    screen.find("rows")->transform().setAnchoredPosition({0, 20});
    frame();
    // Scrolled by 20, the mask shows the heights from 20 to 320, which touches 7 rows. The bounds
    // leave room for a few more but not for all 100.
    EXPECT_GT(Painted::times, 5);
    EXPECT_LT(Painted::times, 12);
}

/// Its picture takes a while to make, as a portrait does.
class SlowPicture : public Graphic {
public:
    FIELDS(SlowPicture)
    void paint(Painter& painter) const override {
        // Takes a corner as a part of the area, from 0 to 1. The same pair serves as the place in
        // the texture.
        auto corner = [&](Vec2 part) {
            const Area area = transform().area();
            return Painter::Corner{painter.toPixel(area.min + area.size * part), part, painter.ink(white)};
        };
        painter.addQuad(&texture_, {corner({0, 0}), corner({1, 0}), corner({1, 1}), corner({0, 1})});
    }

private:
    static Picture make() {
        // Long enough that four such pictures don't all get made within one frame.
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
        Picture picture(1, 1);
        picture.set(0, 0, red);
        return picture;
    }
    // Gets the function and not a finished picture, so that the making is put off until the
    // texture is needed.
    Texture texture_{1, 1, make};
};
COMPONENT(SlowPicture)

TEST_F(DrawingTest, ManyNewPicturesComeOverAFewFramesAndAtOnceInAPlayedScript) {
    constexpr float count = 4;
    auto showAt = [&](float x) {
        for (float i = 0; i < count; i++) element<SlowPicture>("slow", {x, 100 * i}, {50, 50});
    };
    showAt(0);
    Picture seen = draw();
    EXPECT_EQ(seen.at(10, 10), red);
    EXPECT_EQ(seen.at(10, 310), clocks().played() ? red : black); // by a test before this one
    // Three more frames for the three pictures left: at least one has to come in each.
    for (float i = 1; i < count; i++) seen = draw();
    EXPECT_EQ(seen.at(10, 310), red);
    renewTestWindow();
    EXPECT_EQ(draw().at(10, 310), red) << "nobody sees them come once more";

    clocks().play(0);
    // With played clocks all four new pictures must be there after a single draw, so that a script
    // sees the same each time.
    showAt(100);
    EXPECT_EQ(draw().at(110, 310), red);
}

TEST_F(DrawingTest, WhatAppearsByItselfWaitsForNoOtherPicture) {
    element<SlowPicture>("slow", {100, 0}, {50, 50});
    Image& icon = element<Image>("icon", {200, 0}, {50, 50});
    icon.setSprite("lobby/money_gold");
    // Drops the icon's texture, which then has to be made again behind the slow picture in the
    // same frame.
    Texture::forgetUnused(-1);
    screenDrawing().showWhole(icon.object());
    draw();
    EXPECT_FALSE(icon.sprite()->texture->forgotten());
}

TEST_F(DrawingTest, AScreenThatIsKeptComesBackWithItsPictures) {
    Image& icon = element<Image>("icon", {200, 0}, {50, 50});
    icon.setSprite("lobby/money_gold");
    screenDrawing().keep(icon.object());
    draw();
    icon.object().hide();
    // Ten rounds of 300 steps of 0.1 are 300 seconds in which the hidden icon is never drawn.
    for (int seconds = 0; seconds < 300; seconds += 30) {
        for (int i = 0; i < 300; i++) clocks().advance(0.1f);
        draw();
    }
    EXPECT_FALSE(icon.sprite()->texture->forgotten());
}

TEST_F(DrawingTest, TheNextScreenHasItsPicturesBeforeItIsSeen) {
    clocks().play(0);
    // Detached from the screen, so drawing alone would not fetch its picture. The test has to
    // destroy it itself.
    Object& next = Object::makeDetached("next");
    next.add<Image>().setSprite("lobby/money_gold");
    const Texture& picture = *next.get<Image>()->sprite()->texture;
    Texture::forgetUnused(-1);
    EXPECT_TRUE(picture.forgotten());
    screenDrawing().prepare(next);
    draw();
    EXPECT_FALSE(picture.forgotten());
    next.destroyNow();
}

TEST_F(DrawingTest, TheCaretStandsBetweenLettersAndATouchFindsIt) {
    Text& text = element<Text>("text", {100, 100}, {300, 200});
    text.setText("ab\nกี่d");
    EXPECT_EQ(text.characterCount(), 4);
    EXPECT_GT(text.wantedSize().x, 0);
    float last = -1000;
    // The second line begins at byte 3. Its first letter and two signs take 9 bytes, so the next
    // place is 12, and 13 is the end.
    for (size_t offset : {3u, 12u, 13u}) { // a letter with its signs is one place
        Area caret = text.caret(offset);
        EXPECT_GT(caret.min.x, last);
        // Up is positive here, so a smaller y means the line below.
        EXPECT_LT(caret.max().y, text.caret(0).max().y);
        EXPECT_EQ(text.offsetAt(caret.center()), offset);
        last = caret.min.x;
    }
    // Far to the right of the first line the answer is 2, in front of the line break; 3 would
    // already be the second line.
    EXPECT_EQ(text.offsetAt({1000, 1000}), 2u) << "before the line's end";
}
