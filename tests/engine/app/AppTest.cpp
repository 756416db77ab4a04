#include "engine/app/App.h"

#include "engine/object/Link.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class LastGuest : public Component {
public:
    FIELDS(LastGuest)
    inline static std::string diary;

private:
    void onFrame() override {
        diary += "stays ";
        if (diary.size() > 10) window().close();
    }
    void onQuit() override { diary += "leaves"; }
};
COMPONENT(LastGuest)

} // namespace

TEST(AppTest, GoesOnUntilTheGameClosesIt) {
    testWindow();
    Object& guest = Object::make("guest");
    guest.add<LastGuest>();
    runUntilClosed();
    EXPECT_EQ(LastGuest::diary, "stays stays leaves");
    guest.destroyNow();
}
