#include "game/ui/UIManager.h"

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "game/ui/params/ValueParams.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

using UI::UIOpenType;

namespace {

/// Writes down what happens to it.
class NotedScreen : public UIBase {
public:
    FIELDS(NotedScreen)
    std::string heard;
    Callback<void()> inStep;

    void OnOpenStart(const UI::UIParam& param) override {
        UIBase::OnOpenStart(param);
        heard += "open" + numberIn(param);
    }
    void OnUpdateUI(const UI::UIData& data) override { heard += "back" + numberIn(data.uiDataParamObject); }
    void OnOpenEnd() override {
        UIBase::OnOpenEnd();
        heard += "opened ";
    }
    void OnCloseEnd() override {
        UIBase::OnCloseEnd();
        heard += "closed ";
    }
    void Execute(float) override { inStep(); }

private:
    static std::string numberIn(const UI::UIParam& param) {
        auto number = param.as<UI::UIParamInt>();
        return (number ? std::to_string(number->value) : "") + " ";
    }
};
COMPONENT(NotedScreen)

// Types that have no template of their own.
constexpr E_UIType a = E_UIType::StoryBookUI, b = E_UIType::NeglectModeUI, c = E_UIType::PlayRewardUI;

} // namespace

class UIManagerTest : public testing::Test {
protected:
    UIManagerTest() {
        static const bool written = [] {
            for (E_UIType type : {a, b, c})
                testTemplate(enumName(type), R"(
                <object stretch="0">
                    <NotedScreen uiOpenType="Popup"/>
                    <object>
                        <UIShowTween/>
                        <Tween id="Show" kind="Scale" from="0" duration="0.2"/>
                        <Tween id="Hide" kind="Scale" to="0" duration="0.1"/>
                    </object>
                </object>)");
            return true;
        }();
        EXPECT_TRUE(written);
        canvas = &Asset<Template>::find("ui-canvas")->make();
        screens = &UIManager::Instance();
    }
    ~UIManagerTest() override { canvas->destroyNow(); }

    Ref<NotedScreen> screen(E_UIType type) { return screens->GetUI<NotedScreen>(type); }
    std::string heard(E_UIType type) { return std::exchange(screen(type)->heard, ""); }
    void wait(float seconds) {
        for (int frames = int(seconds * 60); frames > 0; frames--) runFrame(1 / 60.f, Drawing::Off);
    }

    Ref<Object> canvas;
    Ref<UIManager> screens;
};

TEST_F(UIManagerTest, APopupCoversTheOneBelowUntilItCloses) {
    screens->Show(a, UI::UIParamInt{1});
    wait(0.5);
    screens->Show(b);
    wait(0.5);
    EXPECT_FALSE(screen(a)->object().shown());
    EXPECT_TRUE(screens->IsOpen(a));
    EXPECT_EQ(screen(b)->PrevUI, screen(a));
    EXPECT_EQ(heard(a), "open1 opened ");

    screen(b)->Close();
    EXPECT_TRUE(screens->IsActivated(a));
    EXPECT_FALSE(screens->IsOpen(b));
    EXPECT_EQ(heard(a), "back1 ");
    wait(0.5);
    EXPECT_EQ(heard(b), "open opened closed ");
    EXPECT_FALSE(screen(b)->object().shown());
}
