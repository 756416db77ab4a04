/*
 * Takes the running game through its languages, logs what is wrong on the screens in each, and
 * pastes pictures of a few side by side. Texts count as untranslated if the same label reads the
 * same in English and in Thai. Every language change acts on the live game, so both public
 * functions note the current language first and return to it at the end.
 */
#include "game/desktop/ContactSheet.h"

#include "engine/app/App.h"
#include "engine/app/Flaws.h"
#include "engine/app/Person.h"
#include "engine/device/Log.h"
#include "engine/render/RenderTarget.h"
#include "engine/text/Markup.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "engine/ui/TextField.h"
#include "game/framework/localization/DynamicLocalFont.h"
#include "game/framework/localization/Localization.h"

#include <algorithm>
#include <map>
#include <regex>

using namespace engine;

static void readIn(int language) {
    constexpr int framesToChange = 3;
    Localization::Instance().ChangeLocalizationLanguage(language);
    // The frames let the change reach the screens before anything is read or drawn.
    for (int i = 0; i < framesToChange; i++) person::frame();
}

static void paste(Picture& sheet, const Picture& tile, int left) {
    // Four bytes a pixel. The sheet must be at least as high as the tile and have room for it from
    // that column on.
    for (int y = 0; y < tile.height(); y++)
        std::copy_n(tile.row(y), size_t(tile.width()) * 4, sheet.row(y) + size_t(left) * 4);
}

/// What the game itself says on the screens.
static std::map<const Text*, std::string> wordsOnScreens() {
    std::map<const Text*, std::string> words;
    // Leaves out labels with a dynamic font and the contents of text fields.
    for (const Ref<Canvas>& canvas : Canvas::tops())
        for (const Ref<Text>& label : canvas->object().findAll<Text>(Hidden::Skip))
            if (!label->object().get<DynamicLocalFont>() && !label->object().findAbove<TextField>())
                words[label.get()] = readMarkup(label->text(), false).text;
    return words;
}

std::string textsLeftInEnglish() {
    const int before = Localization::Instance().currentLanguage;
    readIn(Language::English);
    const auto english = wordsOnScreens();
    readIn(Language::Thai);
    std::string left;
    for (const auto& [label, words] : wordsOnScreens()) {
        static const std::regex word("[a-z]{3}"); // rather than "Lv." or "VIP"
        // Labels are matched by address, so one that was not on the screens in English is passed
        // over.
        auto found = english.find(label);
        if (std::regex_search(words, word) && found != english.end() && found->second == words)
            left += (left.empty() ? "" : "\n  ") + label->object().path() + " stays '" + words + "'";
    }
    readIn(before);
    return left;
}

Picture contactSheet(std::span<const std::string> missingTexts) {
    constexpr int pictured[] = {Language::English, Language::German, Language::Thai, Language::Japanese};
    constexpr int tileWidth = 480, gap = 8;
    const int before = Localization::Instance().currentLanguage;
    if (std::string left = textsLeftInEnglish(); !left.empty()) log(Level::Warning, "th: " + left);
    Picture sheet;
    int left = 0;
    for (const Cv2LanguageData& language : Localization::Instance().listLanguage) {
        readIn(language.language);
        if (std::string flaws = flawsOnScreens(missingTexts); !flaws.empty())
            log(Level::Warning, std::string(Localization::CodeOf(language.language)) + ": " + flaws);
        // Flaws are logged before this, so languages without a picture are checked too.
        if (!std::ranges::count(pictured, language.language)) continue;
        drawFrame();
        Picture seen = readWindow();
        // The first picture sets the height for all: a window of 1280 by 720 gives tiles of 480 by
        // 270 and a sheet 4 * 488 - 8 = 1944 wide.
        if (sheet.empty())
            sheet =
                Picture((tileWidth + gap) * int(std::size(pictured)) - gap, tileWidth * seen.height() / seen.width());
        // The exchange hands over the old column and moves on to the next: 0, 488, 976, 1464.
        // Tiles thus follow the order of the language list.
        paste(sheet, seen.scaled(tileWidth, sheet.height()), std::exchange(left, left + tileWidth + gap));
    }
    readIn(before);
    return sheet;
}
