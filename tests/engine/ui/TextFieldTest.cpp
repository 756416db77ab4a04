/*
 * Checks a text field from the side of the input: letters, composed words, keys and fingers are
 * fed in, a frame runs, and the result is compared. The fixture logs each change as the text and a
 * semicolon, each end of typing as the text and a full stop, so one string proves the order and
 * number of events. The field is centred on the screen: a tap at {360, 640} hits it, one at {10,
 * 10} misses it and ends the typing.
 */
#include "engine/ui/TextField.h"

#include "tests/engine/TestWindow.h"
#include "tests/engine/ui/ScreenTest.h"

#include <SDL.h>

using namespace engine;

namespace {

class TextFieldTest : public ScreenTest {
protected:
    Ref<TextField> field = build("<graphic width='300' height='60'><TextField maxLength='12'/>"
                                 "<text name='letters' stretch='0' wrap='false'/></graphic>")
                               .get<TextField>();
    std::string heard;

    TextFieldTest() {
        field->changed.add([this](std::string text) { heard += text + ";"; });
        field->ended.add([this](std::string text) { heard += text + "."; });
    }
    void type(const std::string& text) {
        input().feedText(text);
        frame();
    }
    void compose(const std::string& word) {
        input().feedComposed(word);
        frame();
    }
    // All keys are fed before the single frame, so the field has to work through several in their
    // order.
    void press(std::initializer_list<Key> keys) {
        for (Key key : keys) input().feedKey(key);
        frame();
    }
};

} // namespace

TEST_F(TextFieldTest, ThePlayerWritesWhereTheCaretStands) {
    type("nobody listens");
    tap({360, 640});
    ASSERT_TRUE(field->typing());
    type("Pi");
    type("p");
    press({Key::Backspace});
    type("m");
    // From "Pim" the caret goes before P, then behind it; Delete takes the i, and the next letter
    // lands there: "Pam".
    press({Key::Home, Key::Right, Key::Delete});
    type("a");
    tap({10, 10});
    type("nobody listens");
    EXPECT_EQ(heard, "Pi;Pip;Pi;Pim;Pm;Pam;Pam.");
}

TEST_F(TextFieldTest, ATapBringsThePhonesKeyboardBack) {
    Window& window = testWindow();
    tap({360, 640});
    window.setTyping(false); // as a phone's back key does, of which the game hears nothing
    // The field is still typing, so this tap changes nothing for it, yet it has to switch the text
    // input on again.
    tap({360, 640});
    EXPECT_TRUE(SDL_IsTextInputActive());
}

TEST_F(TextFieldTest, ComposedCharactersStayWhole) {
    struct Case {
        const char *what, *text, *withoutLast, *withoutFirst;
    };
    for (const Case& c : std::initializer_list<Case>{
             {"accents of their own", "ne\u0301e\u0301", "ne\u0301", "e\u0301e\u0301"},
             {"a family", "👨‍👩‍👧👨‍👩‍👧", "👨‍👩‍👧", "👨‍👩‍👧"},
             {"Thai vowels", "ที่นี่", "ที่", "นี่"},
             {"Korean", "한글", "한", "글"}}) {
        // One family is three emoji of two units and two joiners, 8 units, so two of them would
        // not fit into the fixture's 12.
        field->setMaxLength(100);
        field->startTyping();
        field->setText(c.text);
        press({Key::End, Key::Backspace});
        EXPECT_EQ(field->text(), c.withoutLast) << c.what;
        field->setText(c.text);
        press({Key::Home, Key::Delete});
        EXPECT_EQ(field->text(), c.withoutFirst) << c.what;
    }
}

TEST_F(TextFieldTest, AWordIsThereWhileItIsComposed) {
    testWindow();
    field->startTyping();
    for (const char* word : {"", "ㅅ", "수"}) compose(word);
    // The space arrives before the finished word, and both before the next frame. The text must
    // still read word first, and the word only once.
    input().feedText(" "); // the key that ends the word
    input().feedText("수");
    compose("");
    EXPECT_EQ(field->text(), "수 ");
    compose("ㅈ");
    compose("지");
    tap({360, 640}); // the word stays, whatever the keyboard still says of it
    compose("");
    // The keyboard delivers the word late, though the tap has already made it part of the text. It
    // must not appear twice, so the log shows no change here.
    type("지");
    compose("ㄴ");
    compose("니");
    tap({10, 10});
    input().writeWord(); // there is none any more
    field->startTyping();
    // The same across an end of typing: the late word is dropped even though the field has been
    // started again.
    type("니");
    EXPECT_EQ(heard, "ㅅ;수;수 ;수 ㅈ;수 지;수 지ㄴ;수 지니;수 지니.");
}

TEST_F(TextFieldTest, AWordStaysThoughItsKeyboardForgetsIt) {
    Window& window = testWindow();
    // Sends one event through the window's own polling, then empties the composed word, as a
    // keyboard does that has forgotten it.
    auto hear = [&](SDL_Event event) {
        SDL_PushEvent(&event);
        window.poll();
        compose("");
    };
    field->startTyping();
    compose("수");
    hear({.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_FOCUS_LOST}});
    EXPECT_EQ(field->text(), "수");

    SDL_version library;
    SDL_GetVersion(&library);
    // The SDL 2 layer over SDL 3 numbers its patches from 50. The loss of focus has been checked
    // by then.
    if (library.patch >= 50) GTEST_SKIP() << "SDL 2 on top of SDL 3 crashes at a text that no keyboard has sent";
    compose("지");
    SDL_SetModState(KMOD_CTRL); // to paste something
    hear({.text = {.type = SDL_TEXTINPUT, .text = "지"}});
    // SDL keeps the modifiers globally, so they are reset before a check can fail or another test
    // begins.
    SDL_SetModState(KMOD_NONE);
    EXPECT_EQ(field->text(), "수지");
}

TEST_F(TextFieldTest, ItsLengthIsHeld) {
    field->startTyping();
    type("0123456789");
    type("ab😀"); // two units each
    EXPECT_EQ(field->text(), "0123456789ab");
    press({Key::Backspace});
    // 11 units are taken and one is free. The emoji needs two, so it is left out whole instead of
    // being cut in half.
    type("😀");
    EXPECT_EQ(field->text(), "0123456789a");
    // Replaces "012345678" and leaves "9a". Of the four characters typed, the two line breaks are
    // dropped.
    field->select(0, 9);
    type("x\n\u2028y");
    EXPECT_EQ(field->text(), "xy9a") << "in place of the selection, on one line";
    field->setText("much longer than twelve");
    EXPECT_EQ(field->text(), "much longer ");
}

TEST_F(TextFieldTest, WhatNobodyCouldReadIsNotWritten) {
    field->setMaxLength(100);
    field->startTyping();
    // Arabic, Hindi and Georgian letters are in no font, Hebrew ones would stand backwards.
    type("Pim مرحبا हिन्दी ქართული שלום Ω Ж ที่ 한 👨‍👩‍👧 "
         "e\u0301");
    // The four dropped words stood among five spaces, of which one remains.
    EXPECT_EQ(field->text(), "Pim Ω Ж ที่ 한 👨‍👩‍👧 e\u0301");
}

TEST_F(TextFieldTest, OnlyAnotherTextIsAChange) {
    field->setText("same");
    field->setText("same");
    EXPECT_EQ(heard, "same;");
    field->startTyping();
    // Switching it off ends the typing, which is heard as "same." without another change.
    field->setInteractable(false);
    EXPECT_EQ(heard, "same;same.") << "one that is switched off takes no more letters";
    type("x");
    EXPECT_EQ(field->text(), "same");
}

TEST_F(TextFieldTest, FingersSelect) {
    field->setText("Hello");
    Area letters = field->object().find("letters")->transform().screenArea();
    float middle = letters.center().y;
    tap({letters.max().x - 5, middle});
    press({Key::Backspace});
    EXPECT_EQ(field->text(), "Hell");
    field->setText("Hello");
    down({letters.min.x + 1, middle});
    move({letters.max().x, middle});
    // Checked while the finger is still down: the selection grows with the drag and does not wait
    // for its end.
    EXPECT_EQ(field->selectedText(), "Hello");
    up({letters.max().x, middle});
    press({Key::Backspace});
    EXPECT_EQ(field->text(), "");
}

TEST_F(TextFieldTest, ASecretIsNeitherShownNorCopied) {
    const Text& letters = *field->object().find<Text>();
    field->secret = true;
    field->startTyping();
    type("fé1");
    // One dot for each character, not each byte: é has two bytes in UTF-8.
    EXPECT_EQ(letters.text(), "•••");
    // The caret is asked for by bytes of the shown text, 6 for two dots, while the same place in
    // the real text is byte 3. The r must land behind the é.
    tap(letters.transform().toWorld(letters.caret(std::string("••").size()).center()).xy());
    type("r");
    EXPECT_EQ(field->text(), "fér1");
    // Known content in the clipboard shows that the copy has left it alone.
    testWindow().setClipboard("as it was");
    press({Key::SelectAll, Key::Copy});
    EXPECT_EQ(window().clipboard(), "as it was");
}
