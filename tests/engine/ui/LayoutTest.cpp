/*
 * Builds rows, columns and grids from XML and checks where their elements end up and how large
 * they are. A layout isn't arranged when it is built or changed, but by Layout::arrangeChanged()
 * or by the next frame, so one of the two has to come before places are read. Expected sizes of
 * texts are computed from their own wantedSize(), rounded up, and not written as numbers, which
 * keeps the tests free of the font's measures.
 */
#include "engine/ui/Layout.h"

#include "engine/ui/Text.h"
#include "tests/engine/ui/ScreenTest.h"

using namespace engine;

namespace {

class LayoutTest : public ScreenTest {
protected:
    /// Places of the named elements in their parents: left, top, width, height.
    static std::string places(Object& root, std::initializer_list<const char*> names) {
        std::string all;
        for (const char* name : names) {
            Transform& place = root.find(name)->transform();
            Vec2 size = place.size(), at = place.anchoredPosition();
            // The position is that of the pivot, with y pointing up, and becomes the upper left
            // corner with y pointing down. A size of 20 by 30 with its pivot in the middle at (15,
            // -23) gives left 15 - 10 = 5 and top 23 - 15 = 8.
            float left = at.x - size.x * place.pivot().x, top = -at.y - size.y * (1 - place.pivot().y);
            for (float value : {left, top, size.x, size.y}) all += std::to_string(std::lround(value)) + " ";
            // The space after the last number becomes the mark between two elements.
            all.back() = ';';
        }
        return all;
    }
};

} // namespace

TEST_F(LayoutTest, PlacesAndSizes) {
    struct Case {
        const char *what, *text, *places;
    };
    // In the first case b starts at 5 + 20 + 10 = 35: padding, width of a, gap. To the lower
    // right, both and the gap take 70 of 300 and start at 230. The grid of 125 has 110 left beside
    // its padding, just enough for 50 + 10 + 50. Two filling columns share 300 - 10 and get 145
    // each.
    for (const Case& c : std::initializer_list<Case>{
             {"a row", "<row width='300' height='100' gap='10' padding='5 6 7 8' align='0 1'>",
              "5 8 20 30;35 8 40 50;"},
             {"to the lower right", "<row width='300' height='100' gap='10' align='1 0'>",
              "230 70 20 30;260 50 40 50;"},
             {"a column", "<column width='300' height='100' gap='10' align='0.5 1'>", "140 0 20 30;130 40 40 50;"},
             {"filling across", "<column width='300' height='100' fill='true'>", "0 0 300 30;0 30 300 50;"},
             {"a grid", "<grid width='50' height='300' cell='50 60' gap='0 5'>", "0 0 50 60;0 65 50 60;"},
             {"with room for more", "<grid width='125' height='300' cell='50 60' gap='10 5' padding='15 0 0 0'>",
              "15 0 50 60;75 0 50 60;"},
             {"of two columns", "<grid width='300' height='300' cell='50 60' gap='10 5' columns='2' fill='true'>",
              "0 0 145 60;155 0 145 60;"}}) {
        // The name between the bracket and the first space, needed for the closing tag. Each case
        // must therefore have an attribute.
        std::string element(c.text + 1, strchr(c.text, ' '));
        // The hidden object and the one set apart stand between a and b. If either took part, b
        // would be moved by its gap.
        Object& layout = build(std::string(c.text) +
                               "<object name='a' width='20' height='30'/><object name='hidden' shown='false'/>"
                               "<object name='out'><Sizing apart='true'/></object>"
                               "<object name='b' width='40' height='50'/></" +
                               element + ">");
        Layout::arrangeChanged();
        EXPECT_EQ(places(layout, {"a", "b"}), c.places) << c.what;
        // Takes the layout off the screen before the next case builds its own.
        layout.destroyNow();
    }
}

TEST_F(LayoutTest, ATextTakesWhatItsNeighboursLeaveAndTheRowGrowsWithIt) {
    Object& list = build(R"(<column width='400' height='10' fill='true' fit='Height'>
        <row name='row' gap='10' padding='10 10 10 10' align='0 0.5'>
            <object name='icon' width='50' height='50'/>
            <column name='lines' fill='true'><Sizing grow='1'/>
                <text name='title'/><object name='note' height='20'/></column>
            <row name='button' padding='15 5 15 5'><text name='price' wrap='false'/></row>
        </row></column>)");
    Ref<Text> title = list.find("title")->get<Text>(), price = list.find("price")->get<Text>();
    title->setText("short");
    price->setText("12");
    Layout::arrangeChanged();
    float line = std::ceil(title->wantedSize().y), cost = std::ceil(price->wantedSize().x);
    // The width is what remains of 400 after the row's padding, its two gaps, the icon, the
    // button's padding and the price. The height is the title and the note of 20 below it.
    EXPECT_EQ(list.find("lines")->transform().size(), (Vec2{400 - 20 - 20 - 50 - 30 - cost, line + 20}));
    // The row adds its padding of 20 to the height of the lines, and the column fits itself around
    // the row instead of keeping its 10.
    EXPECT_EQ(list.transform().size(), (Vec2{400, line + 40}));

    price->setText("1200000000");
    Layout::arrangeChanged();
    EXPECT_EQ(list.find("button")->transform().size().x, 30 + std::ceil(price->wantedSize().x))
        << "follows the text at once";

    list.find("icon")->hide();
    // The note alone now gives 100, so the height is line + 100 + 20 of padding. This time no
    // layout is asked for by hand: the frame must do it.
    list.find("note")->transform().setHeight(100);
    frame();
    EXPECT_EQ(list.transform().size().y, line + 120) << "follows hidden and resized elements before drawing";
}

TEST_F(LayoutTest, ListsGiveWayBeforeTextsDo) {
    Object& window = build(R"(<column width='400' height='500' fill='true'>
        <text name='title' text='Guests'/>
        <graphic name='list'><ScrollView content='rows'/><object name='rows' width='400' height='2000'/></graphic>
        <row name='button' padding='15 5 15 5'><text text='OK'/></row></column>)");
    Layout::arrangeChanged();
    const float title = std::ceil(window.find("title")->get<Text>()->wantedSize().y);
    // Compares just the beginning: the title must stand at the top, over the whole width and in
    // its full height.
    EXPECT_EQ(places(window, {"title", "list", "button"}).find("0 0 400 " + std::to_string(std::lround(title))), 0u);
    EXPECT_EQ(window.find("button")->transform().size().y, title + 10);
    // The list wants 2000 but gets what the title and the button, a line with 10 of padding, leave
    // of the 500.
    EXPECT_EQ(window.find("list")->transform().size().y, 500 - title - title - 10);
}

TEST_F(LayoutTest, ATextThatMustFitEndsWithAnEllipsis) {
    const std::pair<const char*, const char*> cases[] = {
        {"wrap='false' width='100' height='30'", "Sombrero de cáscara"},
        {"wrap='false' width='100' height='30' shrinkTo='18'", "Шляпа-скорлупка"},
        {"wrap='false' width='100' height='30'", "도토리모자를쓴너구리"},
        {"wrap='true' width='100' height='60'", "The frogs have agreed to share the pond"},
        {"wrap='true' width='100' height='30'", "Donaudampfschifffahrt"},
    };
    for (const auto& [form, said] : cases) {
        SCOPED_TRACE(said);
        auto text =
            build("<text fontSize='20' truncate='true' " + std::string(form) + " text='" + said + "'/>").get<Text>();
        EXPECT_FALSE(text->leavesItsArea());
        // The space from the caret behind the text to the right edge. Each case is 100 wide, so
        // less than 60 free means that the text wasn't cut much too early.
        const float free = text->transform().area().max().x - text->caret(text->text().size()).min.x;
        EXPECT_GT(free, 12) << "room for the ellipsis";
        EXPECT_LT(free, 60) << "and for no further word";
    }
}
