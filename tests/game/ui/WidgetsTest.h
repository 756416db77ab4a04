#pragma once

#include "engine/net/Transfer.h"
#include "engine/object/Guard.h"
#include "engine/store/Store.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "tests/engine/TestWindow.h"
#include "tests/engine/ui/ScreenTest.h"

/// The small things that screens are made of, while the game is played by somebody who has 100 gold. A fault is a
/// failure.
class WidgetsTest : public ScreenTest {
protected:
    Object& world = Object::make("world");
    GamePlayManager& game = world.add<GamePlayManager>();
    MoneyDataController* money;
    const Vec2 middle{360, 640};
    std::string heard;

    WidgetsTest() {
        testWindow();
        setOnline(false);
        Asset<Template>::find("ui-canvas")->make(&world).find("startBackground")->hide();
        Localization::Instance().Init();
        world.add<LocalUserInfo>().User.gold = "100";
        world.add<InventoryController>();
        money = &world.add<MoneyDataController>();
        money->Init();
        game.StartGame();
    }
    ~WidgetsTest() override {
        screen.destroyChildren();
        world.destroyNow();
        settings().clear();
        setOnline(true);
        EXPECT_EQ(faultCount(), faults);
    }

    /// The first T in what the text describes, after its first frame.
    template <class T> T& make(const std::string& text) {
        Ref<T> made = build(text).find<T>();
        frame();
        return *made;
    }
    Transform& placeOf(const char* name) { return screen.find(name)->transform(); }

    void wait(float seconds) { frame(int(std::lround(seconds * 60))); }
    /// From the middle of the screen, and the finger stays down.
    void pull(Vec2 way) {
        down(middle);
        for (int i = 1; i <= 5; i++) move(middle + way * (float(i) / 5));
    }
    void drag(Vec2 way) {
        pull(way);
        up(middle + way);
    }
    /// Writes the word into `heard` when it is called.
    Callback<void()> note(const char* word) {
        return [this, word] { heard += word; };
    }

private:
    int faults = faultCount();
};
