/*
 * Tests lists and carousels that show many entries with few objects by moving and refilling them.
 * Rows carry their number and pages their index, so the tests read from the screen what stands
 * where and compare it with the scroll offset. Fingers, jumps by code and the carousel's own clock
 * all move the same content, and the tests check which of them wins when they meet.
 */
#include "engine/ui/CanvasGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/events/seasons/screens/TokenEventItem_PackageBanner.h"
#include "game/shop/ShopManager.h"
#include "game/ui/widgets/buttons/MoveFuncButton.h"
#include "game/ui/widgets/lists/CustomScrollRect.h"
#include "game/ui/widgets/lists/InfiniteScrollBase.h"
#include "game/ui/widgets/lists/InfiniteScrollRect.h"
#include "tests/game/ui/WidgetsTest.h"

namespace {

struct NumberedRow : InfiniteScrollBase {
    FIELDS(NumberedRow)
    void Init(int dataIndex) override {
        number = dataIndex;
        filled++;
    }
    int number = -1;
    // Counts the fillings of all rows together, so a test sets it to 0 before it measures.
    inline static int filled = 0;
};
COMPONENT(NumberedRow)

class ListsTest : public WidgetsTest {
protected:
    /// Rows 100 apart in a view of 600.
    InfiniteScrollRect& makeList() {
        return make<InfiniteScrollRect>(
            "<scroll-list height='600' gap='10'><object name='row' height='90'><NumberedRow/></object></scroll-list>");
    }
    /// The number on the row that is seen so far below the top of the view; -1 for none.
    int rowAt(float depth) {
        for (const Ref<NumberedRow>& row : screen.findAll<NumberedRow>(Hidden::Skip))
            if (row->transform().covers({360, 940 - depth})) return row->number;
        return -1;
    }

    /// As "4 ....o": the page in the middle, and the dots.
    std::string page() {
        std::string seen;
        for (const Ref<Text>& text : screen.findAll<Text>(Hidden::Skip))
            if (std::abs(text->transform().position().x - middle.x) < 1) seen = text->text() + " ";
        for (const Ref<Graphic>& dot : screen.find("naviDotSystem")->findAll<Graphic>(Hidden::Skip))
            seen += dot->color() == Color::fromText("#f48c6a") ? "o" : ".";
        return seen;
    }
    InifinityScrollRect& makeCarousel(int pages) {
        auto& carousel = make<InifinityScrollRect>("<carousel width='400'><text name='page' stretch='0'/></carousel>");
        Ref<NaviDotSystem> dots = screen.find<NaviDotSystem>();
        carousel.InitSlot(pages, *screen.find("page"), dots,
                          [](Object& slot, int index) { slot.get<Text>()->setText(std::to_string(index)); });
        dots->InitNaviDat(pages);
        return carousel;
    }
};

} // namespace

TEST_F(ListsTest, TenThousandRowsAreRightInEveryFrameAtAnySpeed) {
    auto& list = makeList();
    Ref<ScrollView> view = list.get<ScrollView>();
    auto expectRightRows = [&] {
        float top = view->offset().y;
        // Goes through each row that reaches into the view and probes it 45 below its top, the
        // middle of its 90 units.
        for (int row = int(top / 100); float(row) * 100 < top + 600; row++)
            ASSERT_EQ(rowAt(float(row) * 100 + 45 - top), row) << "at " << top;
    };
    list.Init(10000);
    for (int goal : {9999, 490, 0}) {
        list.VerticalMoveToIndex(goal, true);
        for (int i = 0; i < 31; i++) frame(), expectRightRows();
        // The content ends near 1000000, so the view's top cannot pass about 999400. A depth of 50
        // there falls into row 9994, even when row 9999 was asked for.
        EXPECT_EQ(rowAt(50), std::min(goal, 9994));
    }
    drag({0, 280});
    for (int i = 0; i < 120; i++) frame(), expectRightRows();
    // The probes are 20 apart and a gap is 10, so at most one of them gives -1. The drag of 280
    // alone would reach row 2 or 3, far too little for this sum.
    EXPECT_GT(rowAt(50) + rowAt(70), 10) << "it glides on";
    EXPECT_LE(view->contentObject().children().size(), 10u);
}

TEST_F(ListsTest, AListIsFilledAnewAsLittleAsItIsToldTo) {
    auto& list = makeList();
    list.Init(500);
    list.VerticalMoveToIndex(490, false);
    frame();
    NumberedRow::filled = 0;
    list.refresh(3);
    list.refresh(491);
    // Row 3 is far out of view and is not filled; row 491 is in view and is filled once.
    EXPECT_EQ(NumberedRow::filled, 1);

    list.VerticalMoveToIndex(0, true);
    frame(15);
    down(middle);
    wait(1);
    EXPECT_GT(rowAt(50) + rowAt(70), 100) << "a finger has stopped it";
    up(middle);

    // The rows are destroyed behind the list's back, so Init has to make new ones and start again
    // at the top.
    list.get<ScrollView>()->contentObject().destroyChildren();
    list.Init(3);
    EXPECT_EQ(screen.findAll<NumberedRow>(Hidden::Skip).size(), 3u);
    EXPECT_EQ(rowAt(50), 0);
}

TEST_F(ListsTest, ADragAcrossAListIsNotItsOwnWhereverItTurns) {
    auto& list = makeList();
    list.Init(100);
    Ref<CustomScrollRect> view = list.get<CustomScrollRect>();
    view->SetDragEventDelegate(note("begin "), note("end "));
    pull({60, 0});
    // The direction is settled by the first 60 units sideways, so the 200 units upwards afterwards
    // must not scroll.
    move(middle + Vec2{60, 200});
    EXPECT_EQ(view->offset().y, 0);
    EXPECT_EQ(heard, "");
    up(middle + Vec2{60, 200});
    tap(middle);
    // An "end " arrives without a "begin " before it, so whoever listens must be able to take one
    // alone.
    EXPECT_EQ(heard, "end ");
    drag({10, 100});
    EXPECT_EQ(heard, "end begin end ");
    EXPECT_GE(view->offset().y, 100);
}

TEST_F(ListsTest, ButtonsOverAListMakeWayWhileItIsDragged) {
    auto& buttons = make<MoveFuncButton>(
        "<object width='400' height='600'>"
        "<scroll-list name='rows' stretch='0'><object name='row' height='90'><NumberedRow/></object></scroll-list>"
        "<func-buttons list='rows'><big-button text='sell'/></func-buttons></object>");
    screen.find<InfiniteScrollRect>()->Init(100);
    Ref<CanvasGroup> group = buttons.get<CanvasGroup>();
    auto isThere = [&] {
        wait(0.5f);
        // The buttons may be touched exactly when they are fully visible, never while faded.
        EXPECT_EQ(group->touchable(), group->alpha() == 1);
        return group->touchable();
    };
    EXPECT_TRUE(isThere()) << "they come up by themselves";
    const float foot = buttons.transform().position().y;
    buttons.DoSetOffsetY(140);
    EXPECT_TRUE(isThere());
    EXPECT_EQ(buttons.transform().position().y, foot + 140);

    pull({0, 100});
    EXPECT_FALSE(isThere());
    up(middle + Vec2{0, 100});
    EXPECT_TRUE(isThere());

    buttons.DoHideBackButton();
    drag({0, 100});
    EXPECT_FALSE(isThere()) << "the end of a drag brings back only what should be there";
    buttons.DoShowBackButton();
    EXPECT_TRUE(isThere());
}

TEST_F(ListsTest, ACarouselGoesRoundWithThreeObjects) {
    makeCarousel(5);
    EXPECT_EQ(page(), "0 o....");
    // The way is rounded to whole pages of 400: 300 is one page back, from 0 round to 4, -190 is
    // none, -210 is one on, and -900 is two.
    for (auto [way, seen] : std::initializer_list<std::pair<float, const char*>>{
             {300, "4 ....o"}, {-190, "4 ....o"}, {-210, "0 o...."}, {-900, "2 ..o.."}}) {
        drag({way, 0});
        wait(0.5f);
        EXPECT_EQ(page(), seen) << way;
    }
    EXPECT_EQ(screen.findAll<Text>().size(), 3u);
}

TEST_F(ListsTest, ACarouselTurnsByItselfWhenItWasLeftAlone) {
    auto& carousel = makeCarousel(2);
    auto after = [&](float seconds) {
        // The carousel's clock moves by this call alone; the half second after it just lets the
        // turn finish.
        carousel.Execute(seconds);
        wait(0.5f);
        return page();
    };
    EXPECT_EQ(after(3.9f), "0 o.");
    EXPECT_EQ(after(0.2f), "1 .o");
    EXPECT_EQ(after(3.9f), "1 .o");
    pull({50, 0});
    // Ten seconds under a finger neither turn the page nor count towards the next turn.
    after(10);
    up(middle + Vec2{50, 0});
    wait(0.5f);
    EXPECT_EQ(after(3.9f), "1 .o") << "the wait began anew";
    EXPECT_EQ(after(0.2f), "0 o.");
}

TEST_F(ListsTest, ASingleBannerStandsStill) {
    world.add<ShopManager>();
    auto& carousel = make<InifinityScrollRect>("<carousel><package-banner/></carousel>");
    auto& banner = *screen.find<TokenEventItem_PackageBanner>();
    for (int shopId : {100, 0}) {
        // The second InitSlot must reuse the banner instead of adding one. With a single entry,
        // neither the clock nor a drag may move it.
        carousel.InitSlot({CSVDataManager::Instance().GetShopData(shopId)}, banner, nullptr);
        carousel.Execute(10);
        pull({-300, 0});
        EXPECT_EQ(banner.transform().position().x, middle.x);
        up(middle);
        EXPECT_EQ(screen.findAll<TokenEventItem_PackageBanner>().size(), 1u);
        EXPECT_EQ(screen.find<Image>()->sprite().toText(), shopId ? "CharacterIcon/raccoon-figaro" : "lobby/star");
    }
}
