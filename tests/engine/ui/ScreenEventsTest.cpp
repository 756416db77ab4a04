/*
 * Sends made-up touches to the screen and checks which element they hit and which components hear
 * of them, in which order. Small components write what reaches them into one shared string, such
 * as "row.enter icon.down", which a test compares as a whole. Touches come from down(), move(),
 * up() and tap(), with a number for further fingers. Time passes through frame(), and it matters:
 * taps that follow each other quickly form a series and are heard as click2. Tests therefore wait
 * some frames and clear the string before a gesture that is to stand alone.
 */
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Mask.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

// Shared by all components and tests. The fixture clears it for each test, and a test with several
// gestures clears it in between.
std::string heard;

// The name is that of the object the component belongs to, so two components on one object write
// the same name.
void hear(const Component& who, const char* what) { heard += (heard.empty() ? "" : " ") + who.name() + "." + what; }

struct Presses : Component, PressHandler {
    FIELDS(Presses)
    void onPointerDown(const Pointer&) override { hear(*this, "down"); }
    void onPointerUp(const Pointer&) override { hear(*this, "up"); }
};
COMPONENT(Presses)

struct Clicks : Component, ClickHandler {
    // A third tap in a series is written as click2 as well, for the count only has to be above
    // one.
    FIELDS(Clicks)
    void onPointerClick(const Pointer& pointer) override { hear(*this, pointer.clicks > 1 ? "click2" : "click"); }
};
COMPONENT(Clicks)

struct Hovers : Component, HoverHandler {
    FIELDS(Hovers)
    void onPointerEnter(const Pointer&) override { hear(*this, "enter"); }
    void onPointerExit(const Pointer&) override { hear(*this, "exit"); }
};
COMPONENT(Hovers)

struct Drags : Component, DragHandler {
    FIELDS(Drags)
    bool sideways = false, upright = false;
    // Adds up what onDrag() is told, to be compared with the way the finger really went.
    Vec2 sum;
    // With sideways set it refuses upright moves, with upright set it refuses sideways ones, and
    // with neither it takes both. A move of (2, 40) is upright, so a list that is upright takes it
    // and sideways pages don't.
    bool takesDrag(const Pointer& pointer) override {
        bool isSideways = std::abs(pointer.moved.x) > std::abs(pointer.moved.y);
        return isSideways ? !upright : !sideways;
    }
    void onBeginDrag(const Pointer&) override { hear(*this, "begin"); }
    void onDrag(const Pointer& pointer) override { sum += pointer.moved; }
    void onEndDrag(const Pointer&) override { hear(*this, "end"); }
};
COMPONENT(Drags)

struct Broken : Control {
    // Throws as soon as its state is to be shown, which a touch brings about.
    FIELDS(Broken)
    void onState(ControlState, bool) override { throw Error("there is nothing to show"); }
};
COMPONENT(Broken)

struct Price : Button {
    FIELDS(Price)
    bool isPaid = false;
    // Can change while the test runs, so that a free button turns into one that costs something
    // under the finger.
    bool isCostly() const override { return isPaid; }
    // Wants only the first click of a series.
    bool takesClick(const Pointer& pointer) const override { return pointer.clicks <= 1; }
};
COMPONENT(Price)

class ScreenEventsTest : public ScreenTest {
protected:
    ScreenEventsTest() { heard.clear(); }
    // Names the element exactly under the point, or gives an empty string where there is none.
    std::string hit(Vec2 at) {
        Ref<Object> found = screenEvents().hit(at);
        return found ? found->name() : "";
    }
    // Like hit(), but asks reach(), which may also answer with a control beside the point.
    std::string reached(Vec2 at) {
        Ref<Object> found = screenEvents().reach(at);
        return found ? found->name() : "";
    }
};

} // namespace

TEST_F(ScreenEventsTest, TheTopmostElementThatCatchesTouchesIsHit) {
    Object& back = element("back", {0, 0}, {400, 400}).object();
    Graphic& front = element("front", {100, 100}, {100, 100});
    // Positions count from the screen's corner even for a child. This one reaches from 150 to 350,
    // while its parent ends at 200.
    Object& inner = element("inner", {150, 150}, {200, 50}, &front.object()).object();
    EXPECT_EQ(hit({120, 120}), "front");
    EXPECT_EQ(hit({160, 160}), "inner") << "children lie above";
    EXPECT_EQ(hit({300, 160}), "inner") << "also outside of their parent";
    EXPECT_EQ(hit({500, 500}), "");

    struct Case {
        const char *what, *hit;
        // The undo has to bring back the state in which inner is hit, because the cases share one
        // screen and that is checked after each.
        std::function<void()> change, undo;
    };
    CanvasGroup& group = front.object().add<CanvasGroup>();
    Mask& mask = front.object().add<Mask>();
    // Off during the cases and switched on only for the last check, which needs it.
    mask.setEnabled(false);
    Canvas& own = back.add<Canvas>();
    // The first case undoes nothing, so inner stays invisible and must still be hit in all that
    // follow. Switching off the group or scaling front to nothing takes its child along, so the
    // touch falls through to back.
    for (const Case& c : std::initializer_list<Case>{
             {"see-through", "inner", [&] { inner.get<Graphic>()->setAlpha(0); }, [] {}},
             {"let through", "front", [&] { inner.get<Graphic>()->setTouchable(false); },
              [&] { inner.get<Graphic>()->setTouchable(true); }},
             {"hidden", "front", [&] { inner.hide(); }, [&] { inner.show(); }},
             {"scaled to nothing", "back", [&] { front.transform().setLocalScale(0); },
              [&] { front.transform().setLocalScale(1); }},
             {"group off", "back", [&] { group.setTouchable(false); }, [&] { group.setTouchable(true); }},
             {"order of its own", "back", [&] { own.setOrder(1); }, [&] { own.setOrder(0); }},
             {"canvas off", "", [&] { screen.get<Canvas>()->setEnabled(false); },
              [&] { screen.get<Canvas>()->setEnabled(true); }},
             {"events off", "", [&] { screenEvents().setOn(false); }, [&] { screenEvents().setOn(true); }}}) {
        c.change();
        EXPECT_EQ(hit({160, 160}), c.hit) << c.what;
        c.undo();
        EXPECT_EQ(hit({160, 160}), "inner") << "after " << c.what;
    }
    mask.setEnabled(true);
    // The same point hit inner while the mask was off, as inner sticks out of front there.
    EXPECT_EQ(hit({300, 160}), "back") << "a mask cuts off what stands out";
}

TEST_F(ScreenEventsTest, WhoHearsWhatInWhichOrder) {
    // Pages hold a list, the list a row, the row an icon. Each has other handlers, so a touch on
    // the icon shows how far up an event travels until somebody takes it.
    Object& pages = element<Drags>("pages", {0, 0}, {400, 400}).object();
    pages.get<Drags>()->sideways = true;
    Object& list = element<Drags>("list", {0, 0}, {400, 400}, &pages).object();
    list.get<Drags>()->upright = true;
    Object& row = element<Clicks>("row", {0, 0}, {400, 100}, &list).object();
    // Gives the row an area of its own to hit, beside the icon.
    row.add<Graphic>();
    row.add<Hovers>();
    Object& icon = element("icon", {0, 0}, {100, 100}, &row).object();
    icon.add<Presses>();
    element("gap", {0, 200}, {400, 100}, &list);

    struct Case {
        const char* what;
        std::function<void()> gesture;
        const char* heard;
    };
    for (const Case& c :
         std::initializer_list<Case>{{"tap",
                                      [&] {
                                          // The icon hears the press, and the click goes on to the
                                          // row because the icon has no use for it.
                                          tap({50, 50});
                                      },
                                      "row.enter icon.down icon.up row.click row.exit"},
                                     {"double tap",
                                      [&] {
                                          // This point lies on the row beside the icon, so nobody
                                          // hears down or up.
                                          tap({350, 50}), tap({350, 50});
                                      },
                                      "row.enter row.click row.exit row.enter row.click2 row.exit"},
                                     {"trembling finger",
                                      [&] {
                                          // A move of (5, 3) is too short for a drag, and the tap
                                          // remains a click.
                                          down({50, 50}), move({55, 53}), up({50, 50});
                                      },
                                      "row.enter icon.down icon.up row.click row.exit"},
                                     {"upward swipe",
                                      [&] {
                                          // The drag begins after 40 upright, and the icon's press
                                          // ends before it does. The finger returns to its start,
                                          // yet no click follows a drag.
                                          down({50, 50}), move({52, 90}), up({50, 50});
                                      },
                                      "row.enter icon.down icon.up list.begin list.end row.exit"},
                                     {"sideways swipe",
                                      [&] {
                                          // The list takes only upright drags, so the pages above
                                          // it get this one. The finger leaves the row on its way,
                                          // hence the exit before the end.
                                          down({50, 50}), move({90, 52}), up({90, 300});
                                      },
                                      "row.enter icon.down icon.up pages.begin row.exit pages.end"},
                                     {"swipe into the open",
                                      [&] {
                                          // Without any move in between, letting go far away still
                                          // makes a whole drag.
                                          down({350, 50}), up({600, 50});
                                      },
                                      "row.enter row.exit pages.begin pages.end"},
                                     {"pinch",
                                      [&] {
                                          // Both fingers enter and leave the row on their own, but
                                          // two at once on the same row make no click.
                                          down({50, 50}), down({350, 50}, 1), up({350, 50}, 1), up({50, 50});
                                      },
                                      "row.enter icon.down row.enter row.exit icon.up row.exit"},
                                     {"taken away by the device",
                                      [&] {
                                          // The icon must hear that the press is over, but nothing
                                          // was clicked.
                                          down({50, 50}), touch(Touch::Phase::Cancelled, {50, 50});
                                      },
                                      "row.enter icon.down icon.up row.exit"},
                                     {"hidden under the finger",
                                      [&] {
                                          // Once the row is hidden, neither it nor the icon hears
                                          // anything more of this finger, not even the exit.
                                          down({50, 50}), row.hide(), up({50, 50}), row.show();
                                      },
                                      "row.enter icon.down"},
                                     {"nobody there",
                                      [&] {
                                          tap({600, 600});
                                      },
                                      ""}}) {
        frame(30); // no double clicks across cases
        heard.clear();
        c.gesture();
        EXPECT_EQ(heard, c.heard) << c.what;
    }
}

TEST_F(ScreenEventsTest, AThumbThatRestsOnTheGlassIsInNobodysWay) {
    element("panel", {0, 300}, {100, 100});
    Object& list = element<Drags>("list", {200, 0}, {400, 400}).object();
    // The second letter tells the two names apart: "one" goes to x 200 and "other" to 400.
    for (const char* name : {"one", "other"})
        element<Clicks>(name, {name[1] == 'n' ? 200.f : 400.f, 0}, {100, 100}, &list).object().add<Graphic>();
    down({50, 350});
    // The first finger stays down on the panel all the while, and the second one clicks and drags
    // as if it were alone.
    down({250, 50}, 1), up({250, 50}, 1);
    EXPECT_EQ(heard, "one.click");
    down({250, 50}, 1), move({250, 90}, 1), up({250, 90}, 1);
    EXPECT_EQ(heard, "one.click list.begin list.end");
    frame(30); // no double click
    heard.clear();
    // Both fingers are down at the same time, but on different rows, and each gets its click.
    down({250, 50}, 1), down({450, 50}, 2), up({250, 50}, 1), up({450, 50}, 2);
    EXPECT_EQ(heard, "one.click other.click") << "two quick thumbs";
    up({50, 350});

    heard.clear();
    // This finger rests on the very element that the other one taps.
    down({210, 10}); // on what fills a screen, and is tapped anywhere
    frame(60);
    tap({280, 80}, 1);
    EXPECT_EQ(heard, "one.click");
    // Letting go after the other finger's tap gives no second click.
    up({210, 10});
    EXPECT_EQ(heard, "one.click");
}

TEST_F(ScreenEventsTest, WhatAHastyFingerTapsIsMeantForWhatItsFirstTapHasHit) {
    // Both cover the same area. The one made last is on top and gets the first tap.
    for (const char* name : {"below", "above"}) element<Clicks>(name, {0, 0}, {400, 400}).object().add<Graphic>();
    Ref<Object> below = screen.find("below");
    below->add<Presses>();
    tap({50, 50});
    screen.find("above")->hide();
    below->hide();
    frame(10);
    // Both are hidden now, so the tap reaches nobody.
    tap({55, 50});
    EXPECT_EQ(heard, "above.click") << "while a screen closes, nothing lies there";
    below->show();
    frame(20); // half a second after the first tap nobody has read yet what came
    // Comes 30 frames after the first tap and still belongs to its series, though another element
    // lies there now. So it is a second click, and no down or up is heard.
    tap({50, 50});
    EXPECT_EQ(heard, "above.click below.click2") << "it is pressed by nobody";
    heard.clear();
    frame(30);
    tap({55, 50});
    // Far from the tap before, so a new series begins and this is a plain click.
    tap({300, 300});
    screen.find("above")->show();
    // The same place again, but now the other element has come over it and gets the second click
    // of the series.
    tap({300, 300});
    EXPECT_EQ(heard, "below.down below.up below.click below.down below.up below.click2 above.click2")
        << "it came over the other";
}

TEST_F(ScreenEventsTest, AFingerThatComesDownAgainAtOnceMeansNothingNewHoweverLongItStays) {
    Object& price = element<Clicks>("price", {0, 0}, {100, 100}).object();
    price.add<Graphic>();
    // Waits until older taps no longer count, taps, and touches again 10 frames later for 50
    // frames. How long the second touch lasts must not make it a new first click.
    auto touchTwice = [&] {
        frame(60);
        heard.clear();
        tap({50, 50});
        frame(10);
        down({55, 50});
        frame(50);
        up({50, 50});
        return heard;
    };
    EXPECT_EQ(touchTwice(), "price.click price.click2");
    Object& opener = element<Clicks>("opener", {0, 0}, {100, 100}).object();
    opener.add<Graphic>();
    // Hides itself when clicked, so that the second touch lands on the price that lay below.
    opener.add<Button>().click.add([&] { opener.hide(); });
    EXPECT_EQ(touchTwice(), "opener.click price.click2");
}

TEST_F(ScreenEventsTest, AFingerThatGoesOnTappingPaysNoPriceThatWasNotThereBefore) {
    Object& free = element<Clicks>("free", {0, 0}, {100, 100}).object();
    free.add<Graphic>();
    Price& price = free.add<Price>();
    // Taps with 24 frames between them, after a pause that ends any older series.
    auto tapOn = [&](int times) {
        frame(60);
        heard.clear();
        while (times-- > 0) {
            tap({50, 50});
            frame(24);
        }
        return heard;
    };
    // The first click makes the button costly, so the three that follow meet a price that wasn't
    // there when the tapping began.
    price.click.add([&] { price.isPaid = true; });
    EXPECT_EQ(tapOn(4), "free.click free.click2 free.click2 free.click2");
    // After the pause the price has been there from the first tap on, and each tap is a click of
    // its own.
    EXPECT_EQ(tapOn(3), "free.click free.click free.click") << "it has seen the price";

    Object& opener = element<Clicks>("opener", {0, 0}, {100, 100}).object();
    opener.add<Graphic>();
    opener.add<Button>().click.add([&] { opener.hide(); });
    // Here the price is not new but uncovered: the opener goes away at the first tap, and the rest
    // of the series falls on what was below.
    EXPECT_EQ(tapOn(4), "opener.click free.click2 free.click2 free.click2");
    opener.show();
    // With enough taps the series ends by itself, and the last one counts as a first click again.
    EXPECT_TRUE(tapOn(8).ends_with(" free.click")) << "whoever wants it need not stop first";
    opener.show();
    // Each click that the price takes covers it with the opener once more, so it keeps coming up
    // anew.
    price.click.add([&] { opener.show(); });
    EXPECT_TRUE(tapOn(11).ends_with("free.click2")) << "what comes back is as new as before";
}

TEST_F(ScreenEventsTest, ImpatientClicksCountFromWhenTheControlCanBeUsed) {
    Object& ok = element<Clicks>("ok", {0, 0}, {100, 100}).object();
    ok.add<Graphic>();
    Button& button = ok.add<Button>();
    button.setInteractable(false);
    // These taps fall on a control that can't be used yet. They must not make the first tap after
    // it becomes usable a second click.
    for (int taps = 0; taps < 3; taps++) {
        tap({50, 50});
        frame(10);
    }
    heard.clear();
    button.setInteractable(true);
    tap({50, 50});
    tap({50, 50});
    EXPECT_EQ(heard, "ok.click ok.click2");
}

TEST_F(ScreenEventsTest, WhoGoesOnTappingIsHeardAgain) {
    element<Clicks>("claim", {0, 0}, {100, 100}).object().add<Graphic>();
    // Three pauses of 11 frames lie between the first tap and the fourth, 33 in all. By then the
    // series is over and the fourth is a plain click, with the fifth as its second.
    for (int taps = 0; taps < 5; taps++) {
        tap({50, 50});
        frame(11);
    }
    EXPECT_EQ(heard, "claim.click claim.click2 claim.click2 claim.click claim.click2");
}

TEST_F(ScreenEventsTest, ADragLosesNoneOfItsWay) {
    Drags& list = element<Drags>("list", {0, 0}, {400, 400});
    list.object().add<Graphic>();
    screenEvents().setDragThreshold(50);
    down({100, 100});
    move({130, 100});
    // 30 is less than the threshold of 50, so no drag has begun.
    EXPECT_EQ(list.sum, (Vec2{0, 0}));
    move({160, 120});
    move({170, 120});
    // The way before the threshold is handed in later: from (100, 100) to (170, 120) it is 70 and
    // 20, not just the last steps.
    EXPECT_EQ(list.sum, (Vec2{70, 20}));
    // The setting belongs to the shared screenEvents() and would otherwise reach into the
    // following tests.
    screenEvents().setDragThreshold(10);
}

TEST_F(ScreenEventsTest, ASwipeIsNoClick) {
    element<Clicks>("page", {0, 0}, {400, 400}).object().add<Graphic>();
    down({100, 100});
    // Nobody here takes drags, and 40 on a large page is still forgiven. The 200 of the second
    // touch are not.
    move({140, 100});
    up({140, 100});
    EXPECT_EQ(heard, "page.click");
    down({100, 300});
    move({300, 300});
    up({300, 300});
    EXPECT_EQ(heard, "page.click");
}

TEST_F(ScreenEventsTest, AButtonThatSinksKeepsTheFingerAtItsEdge) {
    element<Clicks>("window", {0, 0}, {720, 600}).object().add<Graphic>();
    Graphic& button = element("button", {100, 100}, {400, 100}, screen.find("window"));
    button.transform().setPivot({0.5f, 0.5f});
    // The pivot now lies in the middle, so the position has to name the middle of the area from
    // (100, 100) to (500, 200).
    button.transform().setPosition({300, 150});
    button.object().add<Clicks>();
    auto press = [&](Vec2 until) {
        heard.clear();
        button.transform().setLocalScale(1);
        down({102, 101});
        // Shrinks the button around its middle to 384 by 96, so it begins at (108, 102). The
        // finger at (102, 101) is then outside of it without having moved, and the click must
        // still count.
        button.transform().setLocalScale(0.96f);
        up(until);
        return heard;
    };
    EXPECT_EQ(press({102, 101}), "button.click");
    // 80 is outside of the button at its full size too. The window below gets no click either,
    // since the press didn't begin there.
    EXPECT_EQ(press({80, 101}), "") << "it has left";
    Object& cover = element("cover", {0, 0}, {720, 600}).object();
    cover.hide();
    frame(30);
    heard.clear();
    down({102, 101});
    // Made after the button, so it lies above it when the finger goes up.
    cover.show();
    up({102, 101});
    EXPECT_EQ(heard, "") << "something came over it";
}

TEST_F(ScreenEventsTest, ABrokenControlStopsNobodyElse) {
    element<Broken>("broken", {0, 0}, {100, 100}).object().add<Graphic>();
    element<Clicks>("button", {200, 0}, {100, 100}).object().add<Graphic>();
    // The error thrown here must not leave tap(), and the next tap must find everything working.
    tap({50, 50});
    tap({250, 50});
    EXPECT_EQ(heard, "button.click");
}

TEST_F(ScreenEventsTest, AFingerBesideASmallControlMeansIt) {
    Object& window = element("window", {100, 100}, {400, 400}).object();
    Object& list = element<Drags>("list", {100, 100}, {400, 200}, &window).object();
    list.add<Graphic>();
    Object& cross = element("cross", {460, 460}, {40, 40}, &window).object();
    Object& help = element("help", {400, 460}, {40, 40}, &window).object();
    element<Clicks>("row", {200, 460}, {190, 40}, &window).object().add<Graphic>();
    element("flat", {300, 305}, {100, 10}, &window).object().add<Button>();
    for (Object* small : {&cross, &help}) small->add<Button>();
    // 20 above the cross still means it, and 30 doesn't.
    EXPECT_EQ(reached({480, 440}), "cross");
    EXPECT_EQ(reached({480, 430}), "window") << "too far away";
    // Between two small controls the nearer one wins: 8 to the cross against 12 to the help. At
    // 447 it is 13 against 7.
    EXPECT_EQ(reached({452, 480}), "cross");
    EXPECT_EQ(reached({447, 480}), "help");
    EXPECT_EQ(reached({395, 480}), "help");
    // A touch that lies on an element with a use for it stays there, though the help is only 15
    // away.
    EXPECT_EQ(reached({385, 480}), "row") << "which wants it";
    // Outside of the window nothing is reached, though the cross ends just 10 above.
    EXPECT_EQ(reached({480, 510}), "") << "the world";
    EXPECT_EQ(reached({350, 330}), "flat");
    // The flat button is 15 away here as well, as in the check before, but the list underneath has
    // a use for the touch itself.
    EXPECT_EQ(reached({350, 290}), "list") << "which may be dragged";
    help.get<Button>()->setInteractable(false);
    EXPECT_EQ(reached({453, 480}), "cross");
    EXPECT_EQ(reached({447, 480}), "window") << "it was meant for what is grey, not for its neighbour";
    EXPECT_EQ(reached({395, 480}), "window");

    cross.get<Button>()->click.add([] { heard = "closed"; });
    // A real tap goes the same way as reached(): the finger is beside the cross and still clicks
    // it.
    tap({480, 440});
    EXPECT_EQ(heard, "closed");
}

TEST_F(ScreenEventsTest, AControlOutOfSightIsNotBesideTheFinger) {
    element("ground", {0, 0}, {720, 1280}).object().add<Button>();
    Object& card = element("card", {100, 100}, {500, 400}).object();
    Object& list = element("list", {100, 200}, {500, 200}, &card).object();
    list.add<Mask>();
    // The row begins at 140 and the list, which masks it, only at 200, so its upper part isn't
    // seen.
    element("row", {100, 140}, {500, 160}, &list).object().add<Button>();
    EXPECT_EQ(reached({300, 900}), "ground");
    // The card takes no clicks itself, yet it covers the ground here, and the touch must not go
    // through to that button.
    EXPECT_EQ(reached({300, 450}), "card") << "though the middle of the ground is free";
    EXPECT_EQ(reached({300, 250}), "row");
    EXPECT_EQ(reached({300, 170}), "card") << "where the row is scrolled out of the list";
}
