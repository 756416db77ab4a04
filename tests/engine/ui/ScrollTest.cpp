/*
 * Checks how scroll views, pages and buttons share touches, and how a list reuses its rows.
 * ScrollTest nests a vertical list in a sideways pager, feeds fingers frame by frame and looks at
 * which of the two moved, how far, and whether the button counted a click. The last test needs
 * only the plain screen: it scrolls a list of 10000 rows and reads back what is visible.
 */
#include "engine/ui/Button.h"
#include "engine/ui/ListView.h"
#include "engine/ui/PageView.h"
#include "engine/ui/Text.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

class ScrollTest : public ScreenTest {
protected:
    /// Pages of 400 beside each other; on the first a list of 1000 in a view of 300, with a button on top.
    Object& pages = build(R"(<page-view name='pages' horizontal='true' vertical='false' width='400' height='300'>
        <row name='content' fit='Both'>
            <scroll-view name='list' width='400' height='300'>
                <graphic name='content' width='400' height='1000'><button name='button' anchor='0.5 1' y='-50'>
                    <Graphic/></button></graphic>
            </scroll-view>
            <object width='400' height='300'/><object width='400' height='300'/>
        </row></page-view>)");
    Ref<PageView> book = pages.get<PageView>();
    Ref<ScrollView> list = pages.find("list")->get<ScrollView>();
    int clicks = 0;

    ScrollTest() {
        pages.find("button")->get<Button>()->click.add([this] { clicks++; });
        frame();
    }
    /// From the middle of the view, which is that of the screen.
    void swipe(Vec2 way, int frames) {
        // The view spans y 490 to 790 and the button hangs 50 below its top, so at offset 0 each
        // swipe starts on the button. That is why tests can check that a drag does not click.
        Vec2 from{360, 740};
        down(from);
        for (int i = 1; i <= frames; i++) move(from + way * (float(i) / float(frames)));
        up(from + way);
    }
};

} // namespace

TEST_F(ScrollTest, TheContentFollowsTheFingerAndGlidesOn) {
    down({360, 600});
    move({362, 640});
    move({362, 700});
    // The offset counts from where the finger went down, 700 - 600 = 100, so the way made before
    // the drag was recognised is not lost.
    EXPECT_EQ(list->offset(), (Vec2{0, 100}));
    EXPECT_EQ(book->offset(), (Vec2{0, 0}));
    // After a second without movement the speed has died away, so letting go starts no glide.
    frame(60); // the finger rests
    up({362, 700});
    frame(30);
    EXPECT_NEAR(list->offset().y, 100, 1);

    // 100 pixels in 3 frames are about 2000 a second. The finger itself brings the offset to 200;
    // what goes beyond that is the glide.
    swipe({0, 100}, 3);
    EXPECT_GT(list->speed().y, 500);
    frame(120);
    EXPECT_GT(list->offset().y, 300);
    // Position is a share of the way and counts from the bottom, while offset is in pixels from
    // the top: 0 gives 1000 - 300 = 700.
    list->setPosition({0, 0});
    EXPECT_EQ(list->offset().y, 700);
    EXPECT_EQ(clicks, 0);
}

TEST_F(ScrollTest, OneFingerAtATimeMovesAList) {
    down({200, 600}); // a thumb that holds the phone
    down({360, 600}, 1);
    move({360, 640}, 1);
    move({360, 700}, 1);
    EXPECT_EQ(list->offset().y, 100);
    // Finger 0 has been down longest, yet neither it nor a third finger may move the list while
    // finger 1 drags it.
    move({200, 700});
    down({300, 600}, 2);
    move({300, 700}, 2);
    EXPECT_EQ(list->offset().y, 100) << "the other hand has it";

    for (int finger : {0, 1, 2}) up({300, 700}, finger);
    list->setOffset({});
    down({200, 600});
    tap({360, 600}, 1);
    move({200, 640});
    move({200, 700});
    EXPECT_EQ(list->offset().y, 100) << "the other hand has only tapped";
}

TEST_F(ScrollTest, AFingerThatStopsItPressesNothing) {
    Transform& button = pages.find("button")->transform();
    // The place is read anew at each tap, because the button moves with the list.
    auto tapButton = [&] { tap(button.screenArea().center()); };
    swipe({0, 40}, 2);
    EXPECT_GT(list->speed().y, 100);
    // The first tap stops the glide and is used up by that; only the second, on a list at rest,
    // reaches the button.
    tapButton();
    EXPECT_EQ(clicks, 0);
    EXPECT_EQ(list->speed().y, 0);
    tapButton();
    EXPECT_EQ(clicks, 1);

    // 90 pixels are less than half a page of 400, but 4 frames make them fast enough to turn it.
    // The tap during the slide must not leave it between pages.
    swipe({-90, 0}, 4);
    tap({360, 640}); // a page does not stop halfway
    frame(60);
    EXPECT_EQ(book->offset(), (Vec2{400, 0}));
}

TEST_F(ScrollTest, BeyondItsEndsItYieldsAndComesBack) {
    down({360, 700});
    move({360, 600});
    // The finger pulls 100 beyond the top, but the content follows only part of the way.
    EXPECT_LT(list->offset().y, -20);
    EXPECT_GT(list->offset().y, -80);
    up({360, 600});
    frame(60);
    EXPECT_EQ(list->offset().y, 0);
}

TEST_F(ScrollTest, ASidewaysSwipeTurnsThePageAroundTheList) {
    int turned = -1;
    book->turned.add([&](int page) { turned = page; });
    swipe({-90, 5}, 4);
    frame(60);
    EXPECT_EQ(turned, 1);
    EXPECT_EQ(book->offset(), (Vec2{400, 0}));
    EXPECT_EQ(list->offset(), (Vec2{0, 0}));
    // One pixel a frame is 60 a second, and 30 pixels are a small part of 400, so the page springs
    // back.
    swipe({-30, 0}, 30);
    frame(60);
    EXPECT_EQ(book->page(), 1) << "not far and not fast enough";
    // There are three pages, so 7 is held to the last one, at 2 * 400. With true it jumps, hence
    // no frame before the check.
    book->turnTo(7, true);
    EXPECT_EQ(book->offset(), (Vec2{800, 0}));
}

TEST_F(ScrollTest, SwitchedOffItLeavesTheDragToOthers) {
    list->setEnabled(false);
    swipe({0, 100}, 3);
    EXPECT_EQ(list->offset().y, 0);
    EXPECT_EQ(clicks, 0);
    // Only the scroll view component is off, not its object, so the button inside it still works.
    tap({360, 740});
    EXPECT_EQ(clicks, 1);
}

TEST_F(ScreenTest, AListUsesItsRowsAgain) {
    Object& object = build(R"(<scroll-view width='400' height='300'><ListView gap='10' padding='0 20 0 30'/>
        <object name='content' width='400'/><text name='row' height='90'/></scroll-view>)");
    Ref<ListView> list = object.get<ListView>();
    Ref<ScrollView> view = object.get<ScrollView>();
    int filled = 0;
    auto bind = [&](Object& row, int index) {
        row.get<Text>()->setText(std::to_string(index));
        filled++;
    };
    /// The texts of the rows in view, from top to bottom.
    auto seen = [&] {
        std::map<float, std::string> texts;
        for (const Ref<Text>& text : view->contentObject().findAll<Text>(Hidden::Skip)) {
            Area area = text->transform().screenArea();
            // Bounds of 149 instead of 150 leave out rows that merely touch the edge. As y grows
            // upwards, the negated key sorts the topmost row first.
            if (area.max().y > 640 - 149 && area.min.y < 640 + 149) texts[-area.min.y] = text->text();
        }
        std::string all;
        for (auto& [top, text] : texts) all += text + " ";
        return all;
    };
    list->show(10000, bind);
    // A row takes 90 + 10 = 100, the last one has no gap after it, and the view's own height is
    // not scrolled: 999740.
    EXPECT_EQ(view->reach().y, 30 + 10000 * 100 - 10 + 20 - 300);
    EXPECT_EQ(seen(), "0 1 2 ");
    // The last offset is 199 * 47 = 9353. Some 97 rows have come into view by then, so fewer than
    // 110 calls of bind leave little room for filling a row twice.
    for (int i = 0; i < 200; i++) {
        view->setOffset({0, float(i) * 47});
        frame();
    }
    EXPECT_EQ(seen(), "93 94 95 96 ");
    EXPECT_LT(filled, 110) << "each once";
    Ref<Object> tapped = list->rowOf(94);
    list->refresh();
    EXPECT_EQ(list->rowOf(94), tapped) << "what follows its tap still concerns it";
    list->goTo(5000, true);
    frame();
    EXPECT_EQ(seen(), "5000 5001 5002 ");
    // Without true it glides, hence the 120 frames. Row 9999 cannot get to the top; the list stops
    // at its end with three rows in view.
    list->goTo(9999);
    frame(120);
    EXPECT_EQ(seen(), "9997 9998 9999 ");
    EXPECT_LE(view->contentObject().children().size(), 7u);

    list->show(0, bind);
    frame();
    EXPECT_EQ(seen(), "");
}
