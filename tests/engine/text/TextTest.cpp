/*
 * Checks how text is broken into lines, given fonts, cut into characters and cleared of markup.
 * The language is a setting of the shared fonts(), not of a text, so a test has to set it before
 * it shapes or looks anything up, and the fixture puts English back afterwards. Offsets count
 * bytes of the UTF-8 text, except where a function speaks of UTF-16. The expected lines are
 * written as one string with bars, which keeps spaces and line breaks visible.
 */
#include "engine/text/Fonts.h"
#include "engine/text/ShapedText.h"

#include <gtest/gtest.h>

using namespace engine;

class TextTest : public testing::Test {
protected:
    ~TextTest() override { fonts().setLanguage("en"); }

    static ShapedText shaped(std::string_view text) { return {text, {{0, true}}, ""}; }

    /// The lines of a text with a bar between them.
    static std::string broken(std::string_view text, float width) {
        // A line that begins at byte 0 gets no bar. Spaces and line breaks stay at the end of
        // their line, so the result without its bars is the whole text again. A text that ends in
        // a line break has an empty last line, seen as a bar at the very end.
        std::string result;
        for (const TextLine& line : shaped(text).lines(width))
            result += (line.begin ? "|" : "") + std::string(text.substr(line.begin, line.end - line.begin));
        return result;
    }
};

TEST_F(TextTest, BreaksLinesWhereReadersExpectIt) {
    struct Case {
        const char *language, *text;
        float width;
        const char* lines;
    };
    for (const Case& c : std::initializer_list<Case>{
             {"en", "Amber, the Cartographer", 20, "Amber, the Cartographer"},
             {"en", "Pim, the very late Gardener", 13, "Pim, the very |late Gardener"}, // no word alone
             {"en", "One.\n\nPim, the very late Gardener\nTwo.", 13, "One.\n|\n|Pim, the very |late Gardener\n|Two."},
             {"en", "Best soup of the week. We are not telling him why.", 8.4f,
              "Best soup |of the week. |We are not |telling him why."},
             {"en", "one\n\ntwo\n", 20, "one\n|\n|two\n|"},
             {"en", "", 20, ""},
             {"en", "Go 🇰🇷🇩🇪🇫🇷 \uffff", 3, "Go 🇰🇷|🇩🇪🇫🇷 \uffff"},
             {"de", "Donaudampfschiff", 6, "Donaudamp|fschiff"}, // too long for any line
             {"th", "ยินดีต้อนรับสู่หมู่บ้าน", 6, "ยินดีต้อนรับ|สู่หมู่บ้าน"},
             {"th", "มาเอสโตร ฮัลวอร์", 5, "มาเอสโตร |ฮัลวอร์"}, // a name stays whole
             {"ja", "ソレルおばさん", 4, "ソレル|おばさん"},
             {"ja", "くちぶえをふきます", 6, "くちぶえを|ふきます"},
             {"ja", "あらしの配達ぼうし", 5, "あらしの|配達ぼうし"},
             {"ja", "「きのこ」。", 5, "「きの|こ」。"}, // no line begins with 。 or 」
             {"ja", "きのうのカタツムリ", 6, "きのうの|カタツムリ"},
             {"ja", "お客さんはハートをくれるの", 8, "お客さんは|ハートをくれるの"},
             {"ja", "ティルダのまきじゃく", 8, "ティルダの|まきじゃく"},
             {"ja", "きつねが見ています。ここは好き？", 11, "きつねが見ています。|ここは好き？"},
             {"ja", "ランプをみがいたら、中にネズミが見えました。仕事のできそうな顔をしていました。", 21,
              "ランプをみがいたら、中にネズミが見え|ました。仕事のできそうな顔をしていました。"},
             {"ja", "おなかいっぱいです", 6, "おなか|いっぱいです"}, // nor with a small character
             {"zh-Hant", "說不定今天有人生日，先準備吧。", 14, "說不定今天有人生日，|先準備吧。"},
             {"zh-Hant", "罐裝愛心（商店 · 30分鐘）", 8, "罐裝愛心（商店 · |30分鐘）"},
             {"ko", "환영합니다 여러분", 5, "환영합니다 |여러분"},
             {"ko", "송어 Lv.41에 열려요", 6, "송어 Lv.41에 |열려요"},
             {"pt", "Precisa de: O telescópio de latão", 12, "Precisa de: |O telescópio de latão"},
             {"ru", "Загляни на остров и получи рубины", 13, "Загляни на остров |и получи рубины"},
             {"ru", "На моей карте это место — маленькое сердце", 17, "На моей карте это место — |маленькое сердце"},
             {"ru", "Мелодии ждут в меню, в разделе «Музыка»", 18, "Мелодии ждут в меню, |в разделе «Музыка»"},
             {"ru", "Вещь нашлась. Кто-то записал", 9, "Вещь нашлась. |Кто-то записал"},
             {"ru", "Осталось 2 ч до конца пира", 11, "Осталось 2 ч |до конца пира"}, // a unit
         }) {
        // Has to come before the text is shaped, because the case before may have left another
        // language behind.
        fonts().setLanguage(c.language);
        EXPECT_EQ(broken(c.text, c.width), c.lines);
    }
}

TEST_F(TextTest, ATextFitsInTheWidthItAskedFor) {
    for (const char* text : {"1,240", "Feuer am Berg", "กำลัง", "さくら"}) {
        // At a width of 1000 each of these texts is a single line, so this is its natural width.
        // Handing exactly that width back must not wrap it, which a small rounding difference
        // could do in "Feuer am Berg" with its spaces.
        float width = shaped(text).lines(1000).front().width;
        EXPECT_GT(width, 0);
        EXPECT_EQ(shaped(text).lines(width).size(), 1u) << text;
    }
}

TEST_F(TextTest, EveryLetterIsDrawnInTheFontOfItsPeople) {
    ShapedText text = shaped("Aя∞한묭ไทเ汉漢ひế🦊");
    // Glyph 0 is what a font shows for a character it lacks, so any 0 means that no fitting font
    // was found.
    for (const Glyph& glyph : text.glyphs()) EXPECT_NE(glyph.index, 0u) << glyph.offset;
    // Compares fonts by address and leaves the language switched. The character has one code point
    // but is written differently in Japan and China, so only the language can decide on the font.
    auto fontOfHan = [](const char* language) {
        fonts().setLanguage(language);
        return &fonts().find(U'直', "", true);
    };
    EXPECT_NE(fontOfHan("ja"), fontOfHan("zh-Hans"));
    EXPECT_NE(fontOfHan("zh-Hant"), fontOfHan("zh-Hans"));
    // The language is still one of the two Chinese ones here, and the digit comes from the main
    // font all the same.
    EXPECT_EQ(&fonts().find(U'7', "", true), &fonts().main(true)) << "numbers look the same everywhere";
    fonts().setLanguage("ko");
    EXPECT_EQ(&fonts().find(U'7', "", false), &fonts().main(true)) << "Korean letters are always bold";
}

TEST_F(TextTest, NeverCutsACharacterInTwo) {
    const std::string family = "👨‍👩‍👧", e = "e\u0301";
    // The family is three emoji of 4 bytes with two joiners of 3 bytes between them, 18 in all, so
    // it fills bytes 1 to 18. The e with its accent takes 3 bytes from 19, and the Thai letter
    // with its two signs starts at 22 as one character.
    EXPECT_EQ(characterStarts("a" + family + e + "ที่"), (std::vector<uint32_t>{0, 1, 19, 22}));
    // Each emoji takes two UTF-16 units and each joiner one: 1 + 3 * 2 + 2 = 9.
    EXPECT_EQ(utf16Length("a" + family), 9u);
    EXPECT_TRUE(isBlank(" \u00a0\u200b\u3000\u3164"));
    EXPECT_FALSE(isBlank(" ที่"));
    // The limit of 8 would end inside the family, which is then left out whole. With 9 it just
    // fits.
    EXPECT_EQ(firstUtf16("a" + family + "b", 8), "a");
    EXPECT_EQ(firstUtf16("a" + family + "b", 9), "a" + family);
    EXPECT_EQ(firstUtf16(e + e, 3), e);
    EXPECT_EQ(firstUtf16("ab", 5), "ab");
    // These are the first two bytes of a sequence of three, and each yields a code point of its
    // own.
    EXPECT_EQ(codePoints("\xe2\x82").size(), 2u) << "broken bytes don't end the program";
}

TEST_F(TextTest, ReadsOnlyTheMarkupItKnows) {
    MarkedText marked = readMarkup("<b>12</b> <color=#ff0000>of <b>3</b></color> <3 <color=x> </b>", false);
    EXPECT_EQ(marked.text, "12 of 3 <3 <color=x> </b>");
    std::string looks;
    // Offsets count in the text without its tags, and a span reaches to the start of the next. The
    // 3 at offset 6 is bold from its own tag and coloured from the one around it; from 7 on
    // nothing applies.
    for (const TextSpan& span : marked.spans)
        looks += std::to_string(span.begin) + (span.bold ? "b" : "") + (span.color ? "c" : "") + " ";
    EXPECT_EQ(looks, "0b 2 3c 6bc 7 ");
}
