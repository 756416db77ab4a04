/*
 * Checks how XML templates turn into trees of objects with linked components, and what the errors
 * say about text that can't be loaded. Two small components declare fields and operations, and
 * attributes of the same names in the XML fill or call them. Each test writes its templates as
 * files, adds their folder to the content and then loads them by name. A loaded template yields
 * its tree through make(), while the faulty ones already throw in load(). The folder is removed
 * after each test.
 */
#include "engine/template/Template.h"

#include "engine/content/Content.h"
#include "engine/object/Link.h"
#include "engine/object/Scenes.h"
#include "tests/TestFolder.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

namespace {

class Lamp : public Component {
public:
    FIELDS(Lamp, power, switched, spare)
    OPERATIONS(Lamp, onDim, onToggle)
    float power = 1;
    Event<bool> switched;
    OptionalRef<Lamp> spare;
    void onDim(float by) { power -= by; }
    // The bool becomes 1 or 0 and replaces the old power, so a lamp of power 3 stands at 1 once it
    // is switched on.
    void onToggle(bool on) { power = on; }
};
COMPONENT(Lamp)

class Porch : public Component {
public:
    FIELDS(Porch, big, near)
    OPERATIONS(Porch, onKnock)
    Ref<Lamp> big;
    // Filled from the object named near: its two lamps are taken, while its plain object, which
    // has no Lamp, is passed over.
    std::vector<Ref<Lamp>> near;
    int knocks = 0;
    void onKnock() { knocks++; }
};
COMPONENT(Porch)

/// Templates written into a folder of their own.
class TemplateTest : public testing::Test {
protected:
    std::filesystem::path folder = testFolder() / "template";

    void write(const std::string& name, const std::string& text) {
        std::filesystem::create_directories(folder / "templates");
        // The temporary stream closes at the end of this statement, so the text is in the file
        // before the folder is added. Writing the same name again replaces the earlier text.
        std::ofstream(folder / "templates" / (name + ".xml")) << text;
        content().addFolder(folder);
    }
    // Gives the message that load() throws, or a fixed text when it throws nothing, so that a
    // missing error shows up as a plain mismatch.
    std::string errorOf(const std::string& text) {
        write("broken", text);
        try {
            Template::load("broken");
        } catch (const Error& error) {
            return error.what();
        }
        return "no error";
    }
    ~TemplateTest() override { std::filesystem::remove_all(folder); }
};

} // namespace

TEST_F(TemplateTest, LinksBindingsAndParametersOfAPorch) {
    // The parameter power is 3 unless the user sets it, and row doesn't. The inner lamp shares the
    // name big with a lamp of the porch.
    write("twin-lamp", R"x(<template power="3" note=""><lamp power="{power}" switched="onToggle">
                             <lamp name="big"/><content/><object name="{note}" if="{note}"/></lamp></template>)x");
    write("bell", R"x(<object name="knocker"/>)x");
    write("porch", R"x(<object width="100" height="40"><Porch/><bell/><bell name="second"/>
                         <twin-lamp name="row" switched="onKnock"><lamp name="inside"/><lamp name="deep" into="big"/></twin-lamp>
                         <object name="near"><lamp count="2" name="l{index}"/><object/></object>
                         <lamp name="big" power="7" switched="onDim(0.5)"/></object>)x");
    Object& porch = Template::load("porch")->make();
    Ref<Porch> owner = porch.get<Porch>();

    EXPECT_EQ(owner->big->power, 7) << "the inside of a template must not be caught";
    EXPECT_TRUE(owner->big->object().isBelow(porch)) << "links point into the copy";
    ASSERT_EQ(owner->near.size(), 2u);
    // {index} counts from 0, so count="2" makes l0 and l1.
    EXPECT_EQ(owner->near[1]->name(), "l1");
    Ref<Lamp> row = porch.find("row")->get<Lamp>();
    EXPECT_EQ(row->power, 3);
    row->switched(true);
    EXPECT_EQ(row->power, 1);
    EXPECT_EQ(owner->knocks, 1) << "both the template and its user bound the event";
    // The 0.5 written in the binding reaches onDim in place of the event's bool: 7 - 0.5 = 6.5,
    // where true would have left 6.
    owner->big->switched(true);
    EXPECT_EQ(owner->big->power, 6.5f);
    EXPECT_TRUE(porch.find("knocker") && porch.find("second")) << "a template may name itself";
    EXPECT_EQ(porch.find("inside")->parent()->name(), "row") << "content goes to its place";
    EXPECT_EQ(porch.find("deep")->parent()->parent()->name(), "row") << "or into an object of the template";
    porch.destroyNow();
}

TEST_F(TemplateTest, ErrorsSayWhere) {
    struct Case {
        const char *text, *error;
    };
    // The number behind the file name is the line of the faulty element. The first case breaks the
    // line before its lamp, hence the 2.
    for (const Case& c : std::initializer_list<Case>{
             {"<object>\n<lamp powr='1'/></object>", "templates/broken.xml:2: <lamp> powr: there is no such field"},
             {"<lamp power='high'/>", "templates/broken.xml:1: <lamp> power: 'high' is no number"},
             {"<Porch big='x' near=''/>", "templates/broken.xml:1: <Porch>: a component stands inside an object"},
             {"<object><Porch/></object>", "templates/broken.xml:1: <Porch>: Porch.big: nothing is called 'big'"},
             {"<lamp switched='onFly'/>",
              "templates/broken.xml:1: <lamp> switched: no component around it has an operation onFly"},
             {"<lamp switched='onDim(1,2)'/>", "templates/broken.xml:1: <lamp> switched: onDim takes 1 arguments"},
             {"<broken/>", "templates/broken.xml:1: <broken>: a template can't contain itself"},
             {"<shed/>", "templates/broken.xml:1: <shed>: there is neither a template nor a component of that name"},
             {"<object>hello</object>", "templates/broken.xml:1: <object>: text belongs into an attribute"},
             {"<object", "templates/broken.xml:1: <>: Error parsing start element tag"},
             {"", "templates/broken.xml:1: <>: No document element found"}})
        EXPECT_EQ(errorOf(c.text), c.error) << c.text;
}
