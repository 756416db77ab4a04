#pragma once

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "engine/object/Guard.h"
#include "game/ui/UIManager.h"
#include "tests/engine/TestWindow.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// The canvas of the screens, as the game has it. A fault on it is a failure.
class UITest : public testing::Test {
protected:
    UITest() {
        testWindow();
        canvas = &Asset<Template>::find("ui-canvas")->make();
        screens = &UIManager::Instance();
        // The real one needs a world.
        testTemplate("bare-lobby",
                     "<object stretch='0'><UIBase uiOpenType='Ignore' stays='true'/><world-earnings/></object>");
        screens->UseTemplate(E_UIType::MenuUI, "bare-lobby");
    }
    ~UITest() override {
        canvas->destroyNow();
        EXPECT_EQ(faultCount(), faults);
    }

    static void wait(float seconds) {
        for (int frames = int(seconds * 60); frames > 0; frames--) runFrame(1 / 60.f, Drawing::Off);
    }
    static void pressBack() {
        input().feedKey(Key::Back);
        wait(0.5);
    }
    /// Writes the word into `heard` when it is called.
    Callback<void()> note(const char* word) {
        return Callback<void()>([this, word] { heard += word; });
    }

    int faults = faultCount();
    Ref<Object> canvas;
    Ref<UIManager> screens;
    std::string heard;
};
