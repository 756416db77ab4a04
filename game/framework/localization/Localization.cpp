/*
 * Chooses a language, loads its column of the text files into a map, and answers lookups of texts
 * and fonts from there. Init takes the saved language or else that of the device, and passes it
 * through CheckLanguage, as a later change by the player does too. Such a change reloads the map
 * in a routine and then tells the registered listeners, which fetch their texts again.
 */
#include "game/framework/localization/Localization.h"

#include "engine/content/Asset.h"
#include "engine/content/Content.h"
#include "engine/content/Records.h"
#include "engine/device/Device.h"
#include "engine/fields/Text.h"
#include "engine/store/Store.h"
#include "engine/text/Fonts.h"
#include "game/framework/localization/TextTable.h"
#include "game/platform/PushNotiManager.h"
#include "game/state/LocalUserInfo.h"

#include <fmt/args.h>
#include <fmt/format.h>

COMPONENT(Localization)

namespace {

struct Supported {
    int language;
    std::string_view code; ///< by which fonts and line breaks know it
};
/// In the order of the columns of the text files.
constexpr Supported supported[] = {
    {Language::Korean, "ko"},
    {Language::English, "en"},
    {Language::Japanese, "ja"},
    {Language::ChineseTraditional, "zh-Hant"},
    {Language::ChineseSimplified, "zh-Hans"},
    {Language::Thai, "th"},
    {Language::Vietnamese, "vi"},
    {Language::Indonesian, "id"},
    {Language::French, "fr"},
    {Language::German, "de"},
    {Language::Spanish, "es"},
    {Language::Russian, "ru"},
    {Language::Portuguese, "pt"},
};
// Must fit the order of `supported`: the languages start at column 2, and English, second in that
// list, is at column 3.
constexpr size_t keyColumn = 1, firstColumn = 2, englishColumn = 3;

const Supported* findSupported(int language) {
    auto found = std::ranges::find(supported, language, &Supported::language);
    return found == std::end(supported) ? nullptr : found;
}

// Compares whole codes, so a device language that isn't exactly one of these becomes English.
int deviceLanguage() {
    auto found = std::ranges::find(supported, device().language(), &Supported::code);
    return found == std::end(supported) ? Language::English : found->language;
}

/// People who write texts may put \n where a line ends.
std::string withLineBreaks(std::string_view text) {
    std::string result;
    for (size_t i = 0; i < text.size(); i++) {
        bool lineEnds = text.substr(i, 2) == "\\n";
        result += lineEnds ? '\n' : text[i];
        // Skips the n too, so that the two characters give one line break.
        i += lineEnds;
    }
    return result;
}

} // namespace

void Localization::onCreate() {
    if (listLanguage.empty()) listLanguage = readRecords<Cv2LanguageData>("languages.xml", "language");
}

void Localization::Init() {
    if (std::exchange(_isInitialized, true)) return;
    int language = int(settings().integer(SAVE_LOCAL_NAME, Language::NotSet));
    // NotSet is both the default and the upper bound: nothing saved, like any number outside 0 to
    // 42, leaves the choice to the device.
    if (language < 0 || language >= Language::NotSet) language = deviceLanguage();
    currentLanguage = CheckLanguage(language);
    settings().set(SAVE_LOCAL_NAME, currentLanguage);
    LoadLocalizedLanguage();
}

std::string_view Localization::CodeOf(int language) {
    const Supported* known = findSupported(language);
    return known ? known->code : "en";
}

// The first entry in use that is the language, or lists it among its exceptions, decides. Entries
// out of use are passed over together with their exceptions, and an entry without a column in the
// text files ends as English.
int Localization::CheckLanguage(int language) const {
    for (const Cv2LanguageData& entry : listLanguage) {
        if (!entry.isUse) continue;
        if (entry.language != language && !std::ranges::count(entry.exceptions, language)) continue;
        return findSupported(entry.language) ? entry.language : Language::English;
    }
    return Language::English;
}

void Localization::LoadLocalizedLanguage() {
    languageMap.clear();
    const Supported* current = findSupported(currentLanguage);
    // German is at index 9 of `supported`, so its texts are in column 2 + 9 = 11.
    size_t column = current ? firstColumn + size_t(current - supported) : englishColumn;
    fonts().setLanguage(std::string(current ? current->code : "en"));
    for (const std::string& path : content().list("texts")) {
        auto rows = splitTextTable(*content().read(path));
        // Starts at 1, as the first row of each file holds no text to load.
        for (size_t i = 1; i < rows.size(); i++) {
            auto& row = rows[i];
            // Makes row[englishColumn] below valid; the chosen column may still be missing in a
            // short row.
            if (row.size() <= englishColumn) continue;
            // A text not yet translated is shown in English.
            std::string& text = row.size() > column && !row[column].empty() ? row[column] : row[englishColumn];
            // The first text for a key wins, over later rows and later files. Keys are trimmed
            // here and in GetLocalText, so stray spaces on either side don't matter.
            if (!text.empty())
                languageMap.try_emplace(std::string(trimmed(row[keyColumn])), withLineBreaks(trimmed(text)));
        }
    }
}

std::string Localization::GetLocalText(const std::string& key) const {
    if (key.empty()) return "LocalKey Empty";
    auto found = languageMap.find(std::string(trimmed(key)));
    // Puts the missing key on the screen in place of a text, where it can be noticed.
    return found == languageMap.end() ? "[" + key + "] key Not Found" : found->second;
}

std::string Localization::GetLocalTextFormat(const std::string& key, const Args& args) const {
    return Fill(GetLocalText(key), args);
}

std::string Localization::Fill(const std::string& pattern, const Args& args) {
    fmt::dynamic_format_arg_store<fmt::format_context> values;
    for (const std::string& arg : args) values.push_back(arg);
    // A lone brace in a text makes fmt throw as well, and gives an empty text like a missing
    // argument.
    try {
        return fmt::vformat(pattern, values);
    } catch (const fmt::format_error&) {
        return "";
    }
}

Found<const Cv2LanguageData> Localization::GetCurrentLanguageData() const {
    for (const Cv2LanguageData& entry : listLanguage)
        if (entry.isUse && entry.language == currentLanguage) return &entry;
    return nullptr;
}

// The map has to be new before the event, because listeners such as LocalFont read from it at
// once. Unused assets go a frame after that, when labels have moved to their new fonts.
Routine Localization::coReload() {
    LoadLocalizedLanguage();
    co_await nextFrame();
    onChangeLanguange();
    co_await nextFrame();
    releaseUnusedAssets();
}

const std::string& Localization::GetFont(std::string_view name) const {
    // Under Thai and Japanese the name doesn't count: each font becomes the one for that language.
    // Elsewhere the name decides, and unknown names get _ariel.
    if (currentLanguage == Language::Thai) return _thai;
    if (currentLanguage == Language::Japanese) return _jp;
    if (name == "Thai") return _thai;
    if (name == "JP") return _jp;
    if (name == "Spoqa_Bold_Subset") return _spoqa_bold;
    if (name == "Spoqa_Regular_Subset") return _spoqa_reqular;
    return _ariel;
}

void Localization::ChangeLocalizationLanguage(int language) {
    currentLanguage = CheckLanguage(language);
    settings().set(SAVE_LOCAL_NAME, currentLanguage);
    // Stops a reload still under way, so that two quick changes don't both announce themselves.
    // The new one reads currentLanguage, which is therefore set above.
    _reload.stop();
    _reload = coReload();
    auto push = PushNotiManager::Instance();
    auto user = LocalUserInfo::Instance();
    if (push && user) push->SetPushSubscribe(user->isPushNoti());
}
