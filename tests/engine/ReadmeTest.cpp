/*
 * Checks that the example in the engine's README is the code of this very file and that it works.
 * The test cuts the C++ and XML blocks out of the page, looks for the first in this source and
 * builds a screen from the second. Candle therefore has to match the page to the letter: even a
 * comment inside it must be added there too.
 */
#include "engine/object/Link.h"
#include "engine/object/Routines.h"
#include "engine/ui/Button.h"
#include "tests/engine/ui/ScreenTest.h"

#include <sstream>

using namespace engine;

namespace {

// The example of engine/README.md, word by word
/// Lights a flame for a while.
class Candle : public Component {
public:
    FIELDS(Candle, flame_, seconds_, wentOut)
    OPERATIONS(Candle, light)

    Event<> wentOut;
    void light() {
        burning_.stop();
        burning_ = burn();
    }

private:
    Routine burn() {
        flame_->show();
        co_await gameSeconds(seconds_);
        flame_->hide();
        wentOut();
    }

    Ref<Object> flame_;
    float seconds_ = 5;
    Routine burning_;
};
COMPONENT(Candle)

std::string textOf(const char* path) {
    // The paths count from the folder of the whole project, so the tests must be started there.
    std::ostringstream text;
    text << std::ifstream(path).rdbuf();
    return text.str();
}

/// What stands between ```language and ``` in a page.
std::string example(const std::string& page, const std::string& language) {
    // Skips the three backticks, the language and the line break: 3 + 3 + 1 = 7 characters for
    // cpp.
    size_t begin = page.find("```" + language) + language.size() + 4;
    return page.substr(begin, page.find("```", begin) - begin);
}

class ReadmeTest : public ScreenTest {};

} // namespace

TEST_F(ReadmeTest, TheExampleWorks) {
    std::string page = textOf("engine/README.md");
    EXPECT_NE(textOf("tests/engine/ReadmeTest.cpp").find(example(page, "cpp")), std::string::npos);

    Object& candle = build(example(page, "xml"));
    Ref<Object> flame = candle.child("flame");
    EXPECT_FALSE(flame->shown());
    tap({360, 640});
    EXPECT_TRUE(flame->shown());
    // The flame must be out after 120 frames, so the page has to set fewer seconds than the 5 of
    // the class.
    frame(60 * 2);
    EXPECT_FALSE(flame->shown());
}
