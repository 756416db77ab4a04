#include "game/desktop/ContactSheet.h"

#include "engine/app/App.h"
#include "engine/app/Flaws.h"
#include "engine/app/Person.h"
#include "engine/device/Log.h"
#include "engine/render/RenderTarget.h"
#include "game/framework/localization/Localization.h"

#include <algorithm>

using namespace engine;

static void readIn(int language) {
    constexpr int framesToChange = 3;
    Localization::Instance().ChangeLocalizationLanguage(language);
    for (int i = 0; i < framesToChange; i++) person::frame();
}

static void paste(Picture& sheet, const Picture& tile, int left) {
    for (int y = 0; y < tile.height(); y++)
        std::copy_n(tile.row(y), size_t(tile.width()) * 4, sheet.row(y) + size_t(left) * 4);
}

Picture contactSheet(std::span<const std::string> missingTexts) {
    constexpr int pictured[] = {Language::English, Language::German, Language::Thai, Language::Japanese};
    constexpr int tileWidth = 480, gap = 8;
    const int before = Localization::Instance().currentLanguage;
    Picture sheet;
    int left = 0;
    for (const Cv2LanguageData& language : Localization::Instance().listLanguage) {
        readIn(language.language);
        if (std::string flaws = flawsOnScreens(missingTexts); !flaws.empty())
            log(Level::Warning, std::string(Localization::CodeOf(language.language)) + ": " + flaws);
        if (!std::ranges::count(pictured, language.language)) continue;
        drawFrame();
        Picture seen = readWindow();
        if (sheet.empty())
            sheet =
                Picture((tileWidth + gap) * int(std::size(pictured)) - gap, tileWidth * seen.height() / seen.width());
        paste(sheet, seen.scaled(tileWidth, sheet.height()), std::exchange(left, left + tileWidth + gap));
    }
    readIn(before);
    return sheet;
}
