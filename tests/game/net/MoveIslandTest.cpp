/*
 * Fills in the popup that prepares moving an island to another device and checks its warnings, its
 * button and the code it hands out. The table of passwords runs through one open screen, so each
 * row overwrites the last. Its final row leaves a valid password behind, which the click on the
 * button then needs.
 */
#include "engine/ui/Button.h"
#include "engine/ui/TextField.h"
#include "game/framework/localization/LocalFont.h"
#include "tests/game/net/ServerTest.h"

namespace {

class MoveIslandTest : public ServerTest {
protected:
    Ref<UIBase> open(E_UIType type) {
        UIManager::Instance().Show(type);
        wait();
        return UIManager::Instance().GetUI(type);
    }
    static void type(UIBase& screen, const char* field, const char* text) {
        screen.object().find(field)->get<TextField>()->setText(text);
    }
    static Button& button(UIBase& screen, const char* name) { return *screen.object().find(name)->get<Button>(); }
};

} // namespace

TEST_F(MoveIslandTest, ThePasswordMustBeGoodAndTypedTwice) {
    ASSERT_TRUE(login());
    UIBase& screen = *open(E_UIType::MoveDataReadyPopupUI);
    // An empty repetition raises no warning but keeps the button off, as with "fern" alone. The
    // length may be 4 to 12: "fer" and the 13 characters of "fernhollow123" are refused, while
    // "fernhollow12" passes. The underscore and the Cyrillic letters bring the second warning. A
    // space does not count, so "fe rn" matches "fern".
    struct {
        const char *password, *again, *problem;
        bool isRepeated, isGood;
    } const cases[] = {{"", "", "", true, false},
                       {"fer", "fer", "local_system_movecode_password_input_warning", true, false},
                       {"fernhollow123", "", "local_system_movecode_password_input_warning", true, false},
                       {"fern_1", "fern_1", "local_system_movecode_password_input_warning2", true, false},
                       {"папоротник", "", "local_system_movecode_password_input_warning2", true, false},
                       {"fern", "", "", true, false},
                       {"fern", "fir", "", false, false},
                       {"fe rn", "fern", "", true, true},
                       {"fernhollow12", "fernhollow12", "", true, true}};
    for (auto& [password, again, problem, isRepeated, isGood] : cases) {
        type(screen, "passwordTxt", password);
        type(screen, "repasswordTxt", again);
        EXPECT_EQ(screen.object().find("passwordWarningTxt")->get<LocalFont>()->key(), problem) << password;
        EXPECT_EQ(screen.object().find("repasswordWarning")->shown(), !isRepeated) << password;
        EXPECT_EQ(button(screen, "getMovecodeBtn").interactable(), isGood) << password;
    }
    button(screen, "getMovecodeBtn").click();
    wait();
    EXPECT_EQ(screen.object().find("moveCodeTxt")->get<Text>()->text(), player->User.move_code);
    EXPECT_EQ(player->User.move_code.size(), 10u);
    button(screen, "copyBtn").click();

    screen.Close();
    wait();
    open(E_UIType::MoveDataReadyPopupUI);
    // The reference from before closing is used again, so this relies on the manager showing the
    // same screen object a second time.
    EXPECT_TRUE(screen.object().find("moveCodePopObj")->shown()) << "the code is still good";
}
