/*
 * Follows the game's texts from a CSV file to the labels on the screen: splitting the table,
 * finding a text by its key, choosing a language, and the fonts and number formats that go with
 * it. The fixture writes a small table and adds its folder to the content; a test then calls
 * startIn, which saves a language and starts Localization with it. The instance and the saved
 * setting outlive a test, so the destructor removes both.
 */
#include "engine/content/Content.h"
#include "engine/store/Store.h"
#include "engine/ui/Text.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/DynamicLocalFont.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/TextTable.h"
#include "tests/engine/ui/ScreenTest.h"

using Table = std::vector<std::vector<std::string>>;

namespace {

class LocalizationTest : public ScreenTest {
protected:
    LocalizationTest() {
        std::filesystem::create_directories(testFolder() / "localization/texts");
        // Cells left out at the end of a row count as empty. The last row repeats the key
        // test_hello with spaces around it, yet the tests expect "Hello Pim": the first row with a
        // key wins.
        std::ofstream(testFolder() / "localization/texts/a.csv")
            << "note,key,ko,en,ja,zh-Hant,zh-Hans,th,vi,id,fr,de,es,ru,pt\n"
               ",test_hello,안녕 {0},Hello {0},,,,สวัสดี {0},,,Bonjour {0}\n"
               ",test_short,,Short\n"
               ",test_lines,,One\\nTwo,,,,,,,\n"
               ", test_hello ,,Twice\n";
        content().addFolder(testFolder() / "localization");
    }
    ~LocalizationTest() override {
        Localization::Instance().object().destroyNow();
        settings().remove(Localization::SAVE_LOCAL_NAME);
    }

    // The setting has to be in place before Init, which takes the starting language from it.
    Localization& startIn(int savedLanguage) {
        settings().set(Localization::SAVE_LOCAL_NAME, int64_t(savedLanguage));
        Localization::Instance().Init();
        return Localization::Instance();
    }
};

} // namespace

TEST(TextTable, SplitsAsPeopleWriteByHand) {
    // Empty lines vanish and a comma at the end of a line opens no further cell, while an empty
    // cell between others stays. Within quotes, commas and line breaks belong to the cell, and a
    // quote may be doubled or follow a backslash.
    const std::pair<const char*, Table> cases[] = {
        {"a,b\r\n\r\nc,,d\n", {{"a", "b"}, {"c", "", "d"}}},
        {"a,b,\n", {{"a", "b"}}},
        {"a,\"b,\n\"\"c\"\" \\\"d\\\" \\ne\",f", {{"a", "b,\n\"c\" \"d\" \ne", "f"}}},
        {"\"\",x", {{"", "x"}}},
        {"a,\"never closed", {{"a", "never closed"}}},
    };
    for (const auto& [text, rows] : cases) EXPECT_EQ(splitTextTable(text), rows) << text;
}

TEST_F(LocalizationTest, ATextIsFoundInTheLanguageOrInEnglish) {
    Localization& texts = startIn(Language::French);
    EXPECT_EQ(texts.GetLocalTextFormat("test_hello", {"Pim"}), "Bonjour Pim");
    // The row has no French text, so the English one is taken; spaces around the key are ignored.
    EXPECT_EQ(texts.GetLocalText(" test_short "), "Short");
    EXPECT_EQ(texts.GetLocalText("test_lines"), "One\nTwo");
    EXPECT_EQ(texts.GetLocalText(""), "LocalKey Empty");
    EXPECT_EQ(texts.GetLocalText("test_none"), "[test_none] key Not Found");
    EXPECT_EQ(texts.GetLocalTextFormat("test_hello", {}), "") << "an argument is missing";
}

TEST_F(LocalizationTest, DevicesGetALanguageThatWeSpeak) {
    const std::pair<int, int> cases[] = {
        {Language::Korean, Language::Korean},
        {6, Language::ChineseSimplified}, // a device that does not say which Chinese
        {21, Language::English},          // Italian
        {42, Language::English},
    };
    for (auto [saved, shown] : cases) {
        EXPECT_EQ(startIn(saved).currentLanguage, shown) << saved;
        EXPECT_EQ(settings().integer(Localization::SAVE_LOCAL_NAME), shown);
        // Without this the next round would meet an instance that already has a language.
        Localization::Instance().object().destroyNow();
    }
}

TEST_F(LocalizationTest, LabelsFollowTheLanguage) {
    Localization& texts = startIn(Language::English);
    Object& labels = build("<object><label text='test_short'/><label text='test_short'/></object>");
    auto greeting = labels.children()[0]->get<LocalFont>();
    auto own = labels.children()[1]->get<Text>();
    greeting->SetLocalizedText("test_hello", Localization::Args{"Pim"});
    EXPECT_EQ(greeting->text(), "Hello Pim");
    texts.ChangeLocalizationLanguage(Language::French);
    // When two changes come before the next frame, labels must end up in the last one.
    texts.ChangeLocalizationLanguage(Language::Thai);
    frame(2);
    EXPECT_EQ(greeting->text(), "สวัสดี Pim");
    EXPECT_EQ(own->font(), "Thai");
    // The next change must not reach a label that is gone.
    labels.children()[0]->destroyNow();
    texts.ChangeLocalizationLanguage(Language::Korean);
    frame(2);
    EXPECT_EQ(own->font(), "") << "that of the language";
}

TEST_F(LocalizationTest, PlayersReadAmountsAsTheirLanguageWritesThemAndLogsAlwaysTheSame) {
    startIn(Language::German);
    EXPECT_EQ(Phrase::amount(12345).text(), "12,34A");
    EXPECT_EQ(Pebblestone::NumericalFormatter::Format(BigInteger(12345)), "12.34A");
}

TEST_F(LocalizationTest, WhatOthersWroteHasTheFontOfTheirLanguage) {
    startIn(Language::English);
    Object& name = build("<text><DynamicLocalFont/></text>");
    // The game runs in English here, so the Thai font can come only from the language passed with
    // the text.
    name.get<DynamicLocalFont>()->SetText("สวัสดี", Language::Thai);
    EXPECT_EQ(name.get<Text>()->text(), "สวัสดี");
    EXPECT_EQ(name.get<Text>()->font(), "Thai");
}
