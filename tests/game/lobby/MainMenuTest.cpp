/*
 * Builds a lobby menu of four pages and four tabs from markup and turns its pages by swipes, tabs
 * and direct calls. The fixture drives time itself: play() steps the menu and the screen together,
 * and seen() then sums up the visible pages as a string. A result such as "2" means that page 2
 * alone is shown and its parts are at rest, so a test must play long enough before it looks.
 */
#include "game/lobby/mainmenu/MainMenu.h"

#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"
#include "game/lobby/mainmenu/MainMenuInOutSlot.h"
#include "game/lobby/mainmenu/MenuTab.h"
#include "game/platform/AdManager.h"
#include "tests/game/ui/WidgetsTest.h"

namespace {

class TestPage : public BaseMenu {
public:
    FIELDS(TestPage, type)
    E_MainMenuType MenuType() const override { return type; }
    E_MainMenuType type{};
};
COMPONENT(TestPage)

class MainMenuTest : public WidgetsTest {
protected:
    MainMenuTest() {
        std::string pages, tabs;
        for (int index = 0; index < 4; index++) {
            pages +=
                "<object stretch='0'><TestPage type='" + enumName(E_MainMenuType(index)) + "'/>" +
                "<object y='400'><MainMenuInOutSlot/></object><object y='-400'><MainMenuInOutSlot/></object></object>";
            tabs += "<menu-tab icon='lobby/star' select='" + std::to_string(index) + "'/>";
        }
        menu = &make<MainMenu>("<object stretch='0'><MainMenu/><object name='_waveBack'/><object name='_normalBack'/>"
                               "<graphic name='_mainScroll' stretch='0'><MainMenuSlide/><CanvasGroup/>"
                               "<object name='_mainMenus' stretch='0'>" +
                               pages +
                               "</object></graphic>"
                               "<object name='_menuTab' y='-590'><CanvasGroup/><MenuTab _menuButtonList='_menuTab'/>" +
                               tabs + "</object></object>");
        menu->Init();
    }

    void play(float seconds) {
        // The frame count is cut to a whole number: 1.5 seconds make 90 frames, and a pause of 0
        // runs none, so the next input meets the menu untouched.
        for (int frames = int(seconds * 60); frames > 0; frames--) menu->Execute(1 / 60.f), frame();
    }
    /// The pages that are seen, and a "*" for each of their parts that is not at rest.
    std::string seen() const {
        std::string pages;
        for (const Ref<TestPage>& page : screen.findAll<TestPage>(Hidden::Skip)) {
            pages += std::to_string(int(page->type));
            for (const auto& part : page->object().findAll<MainMenuInOutSlot>())
                if (part->transform().anchoredPosition().x != 0) pages += "*";
        }
        return pages;
    }
    MenuTab& tabs() const { return *screen.find<MenuTab>(); }

    Ref<MainMenu> menu;
};

TEST_F(MainMenuTest, ASwipeTurnsThePageWhenItIsLongEnoughAndSideways) {
    const struct {
        // A way of 100 turns the page and 60 does not. Pages 0 and 3 have no neighbour on the far
        // side, so even 300 leaves them, and {-200, 300} is more upright than sideways.
        int from;
        Vec2 way;
        const char* to;
    } swipes[] = {{1, {-100, 0}, "2"}, {1, {100, 0}, "0"},   {1, {-60, 0}, "1"},   {1, {60, 0}, "1"},
                  {0, {300, 0}, "0"},  {3, {-300, 20}, "3"}, {1, {-200, 300}, "1"}};
    for (auto [from, way, to] : swipes) {
        menu->Open(from);
        drag(way);
        play(1.5);
        EXPECT_EQ(seen(), to) << from << " by " << way.x;
        EXPECT_TRUE(menu->IsOpenBaseMenu(E_MainMenuType(*to - '0')));
        menu->Close(false);
    }
}

TEST_F(MainMenuTest, LowerPartsFollowTheFingerLater) {
    menu->Open(0);
    // The finger stays down after pull(), so the slide is caught midway with both pages visible,
    // two parts each.
    pull({-300, 0});
    auto parts = screen.findAll<MainMenuInOutSlot>(Hidden::Skip);
    ASSERT_EQ(parts.size(), 4u);
    auto x = [&](size_t index) { return parts[index]->transform().anchoredPosition().x; };
    EXPECT_TRUE(x(0) < x(1) && x(1) < 0) << "leaving to the left";
    EXPECT_TRUE(0 < x(2) && x(2) < x(3)) << "arriving from the right";
}

TEST_F(MainMenuTest, WhateverInterruptsASlideOnePageComesToRest) {
    for (float pause : {0.f, 0.05f, 0.2f, 0.4f}) {
        menu->Open(0);
        drag({-200, 0}), play(pause);
        drag({-200, 0}), play(pause);
        drag({200, 0}), play(pause);
        tabs().SelectTab(3), play(pause);
        tabs().SelectTab(1), play(pause);
        drag({40, 0}), play(pause);
        // The tab is chosen while the finger still holds the page. Letting go where the pull ended
        // must not count as a swipe that leads away from page 2.
        pull({-200, 0});
        tabs().SelectTab(2);
        up(middle + Vec2{-200, 0});
        play(1.5);
        EXPECT_EQ(seen(), "2") << pause;
        menu->Close(false);
    }
}

TEST_F(MainMenuTest, ALockedTabIsOutOfReachAndAKeptPageComesBack) {
    tabs().Lock(2);
    menu->Open(1);
    // With tab 2 locked, neither this call nor the swipe after it leaves page 1.
    menu->Open(2);
    drag({-300, 0});
    play(1.5);
    EXPECT_EQ(seen(), "1");

    menu->Close(true);
    play(0.1);
    EXPECT_EQ(seen(), "") << "its picture has sunk";
    menu->OpenKeepMenu();
    EXPECT_EQ(seen(), "1");
    // Closing with false keeps no page, so OpenKeepMenu() has nothing to bring back.
    menu->Close(false);
    menu->OpenKeepMenu();
    EXPECT_FALSE(menu->IsOpen());
}

} // namespace
