/*
 * Builds a button, a tab bar and a slider from markup, then works them by touch and by code.
 * Listeners record what each control reports, which shows that a change is told once and that
 * setting the same state again is silent.
 */
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Panel.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

/// Controls as the kit in content/templates/ui makes them, in the middle of the screen.
using ControlsTest = ScreenTest;

TEST_F(ControlsTest, AButtonWorksAndLooksAsItsStateSays) {
    Ref<Button> button = build("<object><price-button text='1'/></object>").find("price-button")->get<Button>();
    CanvasGroup& group = screen.add<CanvasGroup>();
    Ref<Panel> panel = button->get<Panel>();
    int clicks = 0;
    button->click.add([&] { clicks++; });

    // The cases build on each other: each starts from the state the last one left, and clicks is
    // the running total after the tap.
    struct Case {
        const char* what;
        std::function<void()> change;
        int clicks;
        const char* style;
    };
    for (const Case& c :
         std::initializer_list<Case>{{"as made", [] {}, 1, "button"},
                                     {"switched off", [&] { button->setInteractable(false); }, 1, "button-off"},
                                     {"clicked by code", [&] { button->click(); }, 2, "button-off"},
                                     {"switched on", [&] { button->setInteractable(true); }, 3, "button"},
                                     {"group off", [&] { group.setInteractable(false); }, 3, "button-off"},
                                     {"group on", [&] { group.setInteractable(true); }, 4, "button"}}) {
        c.change();
        EXPECT_EQ(panel->style(), c.style) << c.what;
        tap({360, 640});
        frame(20);
        EXPECT_EQ(clicks, c.clicks) << c.what;
    }
}

TEST_F(ControlsTest, OfTabsOneIsOn) {
    Object& bar = build("<tab-bar width='300' height='50'><tab on='true'/><tab/><tab/></tab-bar>");
    frame();
    auto tabs = bar.findAll<Toggle>();
    std::string heard;
    for (size_t i = 0; i < 3; i++)
        tabs[i]->changed.add([&heard, i](bool on) { heard += std::to_string(i) + (on ? "+" : "-"); });
    tap({360, 640});
    tap({360, 640});
    tabs[2]->setOn(true);
    tabs[2]->setOn(true);
    // The first tap turns tab 0 off before tab 1 goes on; the second hits a tab that is on already
    // and is silent. The same holds for the two setOn calls.
    EXPECT_EQ(heard, "0-1+1-2+");
    EXPECT_EQ(tabs[0]->get<Panel>()->style(), "tab");
    EXPECT_EQ(tabs[2]->get<Panel>()->style(), "tab-on");
}

TEST_F(ControlsTest, ASliderFollowsFingersAndCode) {
    Ref<Slider> slider =
        build("<object><slider width='400' max='10' whole='true' value='3'/></object>").find("slider")->get<Slider>();
    std::string heard;
    slider->changed.add([&](float value) { heard += std::to_string(int(value)) + " "; });
    slider->setValue(3);
    slider->setValue(12);
    slider->setValue(std::nanf(""));
    down({360, 640});
    move({401, 640});
    move({402, 640});
    move({1000, 640});
    up({1000, 640});
    // The track runs from 160 to 560, so one step is 40 units: 360 gives 5, and 401 gives 6.025,
    // rounded to 6. 402 also rounds to 6 and is not told again. 12 is limited to 10, NaN becomes
    // 0, and 1000 ends at 10.
    EXPECT_EQ(heard, "10 0 5 6 10 ");
    EXPECT_EQ(slider->object().find("handle")->transform().position().x, 560);
}
