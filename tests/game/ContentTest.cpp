/*
 * Checks that the names used in templates and in the game's code lead to real content, and that
 * the text tables are complete and agree with each other. expectAll() searches the sources by
 * expression and hands each match to a check; the other tests walk through the lists that
 * content() gives. Paths such as "game" and "tests/glossary.csv" are relative, so the tests must
 * run from the folder that holds them. Most checks go on after a failure, so that one run reports
 * many.
 */
#include "engine/content/Content.h"

#include "engine/audio/AudioClip.h"
#include "engine/motion/Clip.h"
#include "engine/render/Texture.h"
#include "engine/template/Template.h"
#include "game/framework/ResourceManager.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/TextTable.h"
#include "game/ui/widgets/buttons/CustomButtonSound.h"
#include "game/ui/widgets/buttons/UIButtonScale.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>
#include <regex>

namespace {

/// Looks for what templates and code name; tables are checked when they are packed.
class ContentTest : public testing::Test {
protected:
    // Runs anew for each test, as each gets its own fixture.
    ContentTest() { Localization::Instance().Init(); }

    static bool hasText(const std::string& key) { return Localization::Instance().HasKey(key); }

    /// All that the expression finds in the game's code must exist. exists() gets the match, with its groups.
    template <class Exists> static void expectAll(const char* expression, Exists exists) {
        const std::regex wanted(expression);
        for (auto& file : std::filesystem::recursive_directory_iterator("game")) {
            if (!file.is_regular_file()) continue;
            std::ifstream code(file.path());
            std::string line;
            // Reads line by line, so a call broken over two lines is not matched. Numbers start at
            // 1, so that the failure points to the line in the game's file.
            for (int number = 1; std::getline(code, line); number++)
                for (std::sregex_iterator found(line.begin(), line.end(), wanted), end; found != end; ++found)
                    if (!exists(*found))
                        ADD_FAILURE_AT(file.path().c_str(), number) << "no content for " << found->str();
        }
    }

    template <class T> static bool has(const std::string& path) { return bool(Asset<T>::find(path)); }

    // One long string to search in. Where a match lies is lost, which is enough to ask whether
    // something is used at all.
    static std::string allTemplates() {
        std::string all;
        for (const std::string& path : content().list("templates")) all += *content().read(path);
        return all;
    }
};

} // namespace

TEST_F(ContentTest, TemplatesLoadAndHaveTheirTexts) {
    const std::string all = allTemplates();
    for (const std::string& path : content().list("templates")) {
        std::string name = std::filesystem::path(path).stem();
        // A template is part of others if its name is used as a tag. The character after the name
        // matters: "row" is found in "<row/>" but not in "<row-title>".
        bool partOfOthers = std::ranges::any_of(std::array{" ", "/>", ">"}, [&](const char* after) {
            return all.find("<" + name + after) != std::string::npos;
        });
        if (partOfOthers) continue; // it may not stand without what they tell it
        SCOPED_TRACE(path);
        std::shared_ptr<const Template> made;
        EXPECT_NO_THROW(made = Template::load(name));
        // A failed load is already reported above; there is nothing to look into.
        if (!made) continue;
        for (const Ref<LocalFont>& text : made->prototype().findAll<LocalFont>())
            EXPECT_TRUE(text->key().empty() || hasText(text->key())) << text->object().path() << ": " << text->key();
        for (const Ref<UIButtonScale>& button : made->prototype().findAll<UIButtonScale>())
            EXPECT_TRUE(button->get<CustomButtonSound>()) << button->object().path() << " gives way without a sound";
    }
}

TEST_F(ContentTest, CodeNamesTextsThatExist) {
    // Takes quoted words with local_ in them or with one of the four beginnings. The last
    // character must not be an underscore: "vip_title" is checked, while "vip_" is only a
    // beginning that code completes.
    expectAll(R"re("(\w*local_\w*[^_"]|(?:tutorial|questdata|vip|costumeshop)_\w*[^_"])")re",
              [](const std::smatch& found) { return hasText(found[1]); });
}

TEST_F(ContentTest, CodeNamesAssetsThatExist) {
    // Leads from the type written in the code to the check for that type. A type that is not
    // listed counts as a failure, so a new kind of asset needs an entry here.
    const std::map<std::string, bool (*)(const std::string&)> kinds{{"Template", has<Template>},
                                                                    {"Sprite", has<Sprite>},
                                                                    {"Texture", has<Texture>},
                                                                    {"AudioClip", has<AudioClip>},
                                                                    {"Clip", has<Clip>}};
    // Finds only names written out in the call; one held in a variable passes unseen.
    expectAll(R"re(Asset<(\w+)>::find\("([^"]+)"\))re", [&](const std::smatch& found) {
        auto kind = kinds.find(found[1]);
        return kind != kinds.end() && kind->second(found[2]);
    });
    expectAll(R"re(LoadSpriteFromAtlas\("(\w+)", "(\w+)"\))re",
              [](const std::smatch& found) { return has<Sprite>(found.str(1) + "/" + found.str(2)); });
}

/// A name alone leads to a template wherever it lies, and one at the top would silently take the place of another.
TEST_F(ContentTest, NoTwoTemplatesHaveTheSameName) {
    std::map<std::string, std::string> known;
    for (const std::string& path : content().list("templates")) {
        if (!path.ends_with(".xml")) continue;
        // Keeps what follows the last slash: "templates/shop/row.xml" becomes "row.xml".
        // try_emplace() leaves an earlier entry alone, so the message can name both paths.
        auto [other, isNew] = known.try_emplace(path.substr(path.rfind('/') + 1), path);
        EXPECT_TRUE(isNew) << path << " is called like " << other->second;
    }
}

TEST_F(ContentTest, WhateverTravelersLikeIsSomewhere) {
    const std::string all = allTemplates();
    auto likings = splitTextTable(*content().read("tables/TravelerTagData.csv"));
    // Row 0 is the heading. The closing quote belongs to the search, or the liking 1 would be
    // found in likedBy="12".
    for (size_t i = 1; i < likings.size(); i++)
        EXPECT_NE(all.find("likedBy=\"" + likings[i][0] + '"'), std::string::npos)
            << "no spot is liked by those with the liking " << likings[i][0];
}

TEST_F(ContentTest, TextsAreWholeInAllTheirLanguages) {
    constexpr size_t key = 1, english = 3;
    const std::regex argument(R"(\{\d\})");
    auto argumentsOf = [&](const std::string& text) {
        // A set, so order and repetition do not matter: "{0} of {1}" and "{1}: {0}, {0}" have the
        // same arguments.
        return std::set<std::string>(std::sregex_token_iterator(text.begin(), text.end(), argument), {});
    };
    // A row may end before its heading does; what it lacks counts as empty.
    auto textOf = [](const auto& row, size_t language) { return language < row.size() ? row[language] : ""; };
    std::set<std::string> known;
    std::vector<std::string> columns; // their order is the same everywhere; some files end earlier
    for (const std::string& path : content().list("texts")) {
        auto rows = splitTextTable(*content().read(path));
        const auto header = rows.front();
        rows.erase(rows.begin());
        // The first file sets the columns for the others, which may have fewer but not more.
        if (columns.empty()) columns = header;
        // The size is compared first, so that equal() does not read past the end of columns. The
        // column before the key is left out.
        EXPECT_TRUE(header.size() <= columns.size() &&
                    std::equal(header.begin() + key, header.end(), columns.begin() + key))
            << path << " has other columns";
        // A file may not speak a language yet, but not half of it.
        std::set<size_t> spoken;
        // One filled cell is enough for a language to count as spoken, and then each row but the
        // links must have it.
        for (size_t language = key + 1; language < header.size(); language++)
            if (std::ranges::any_of(rows, [&](auto& row) { return textOf(row, language) != ""; }))
                spoken.insert(language);
        for (const auto& row : rows) {
            SCOPED_TRACE(path + ": " + row[key]);
            // The set outlives the loop over the files, so a key repeated in another file is found
            // too.
            EXPECT_TRUE(known.insert(row[key]).second) << "it is there twice";
            // Ends the test if the row is too short, since the next lines read its English cell.
            ASSERT_GT(row.size(), english);
            EXPECT_NE(row[english], "");
            // A link needs no translation and has no arguments to compare.
            if (row[english].starts_with("https://")) continue;
            for (size_t language : spoken)
                EXPECT_TRUE(textOf(row, language) != "" &&
                            argumentsOf(textOf(row, language)) == argumentsOf(row[english]))
                    << header[language] << ": '" << textOf(row, language) << "'";
        }
    }
}

/// tests/glossary.csv says for some English words what each language calls that thing; "a|b" allows two forms. Letters
/// may call it what they like.
TEST_F(ContentTest, AThingHasOneNameInEachLanguage) {
    std::ifstream file("tests/glossary.csv");
    const auto glossary = splitTextTable(std::string(std::istreambuf_iterator(file), {}));
    // A missing or nearly empty glossary must fail here, or the loops below would pass without
    // checking anything.
    ASSERT_GT(glossary.size(), 5u);
    constexpr size_t firstColumn = 2, english = 3;
    for (const std::string& path : content().list("texts")) {
        if (path == "texts/travelers.csv") continue;
        const auto texts = splitTextTable(*content().read(path));
        for (size_t i = 1; i < glossary.size(); i++) {
            // Whole words in any case: "cat" is found in "Cat!" but not in "category". The
            // brackets keep a term with several forms together between the word limits.
            const std::regex word("\\b(" + glossary[i][0] + ")\\b", std::regex::icase);
            for (const auto& row : texts) {
                if (!std::regex_search(row.at(english), word)) continue;
                for (size_t column = firstColumn; column < row.size(); column++) {
                    // Columns are matched by their headings, not by position. An unknown heading
                    // gives the length of the glossary's first row, which the next line skips, as
                    // it does languages the glossary leaves open.
                    auto named = std::ranges::find(glossary[0], texts[0][column]) - glossary[0].begin();
                    if (column == english || size_t(named) >= glossary[i].size()) continue;
                    const auto names = split(glossary[i][size_t(named)], '|');
                    // One form is enough, and it may be part of a longer word, so "hund" accepts
                    // "Hunde". The text is put in lower case, so the glossary must be written that
                    // way.
                    EXPECT_TRUE(std::ranges::any_of(
                        names,
                        [&](std::string_view name) { return lowerCase(row[column]).find(name) != std::string::npos; }))
                        << path << ": " << row[1] << " says '" << row[column] << "' for " << glossary[i][0];
                }
            }
        }
    }
}
