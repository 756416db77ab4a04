#pragma once

#include "engine/fields/Found.h"
#include "engine/object/Event.h"
#include "game/framework/Singleton.h"
#include "game/framework/localization/Cv2LanguageData.h"

#include <unordered_map>

/// Turns text keys into texts in the player's language.
class Localization : public Pebblestone::Singleton<Localization> {
public:
    FIELDS(Localization, listLanguage, _spoqa_bold, _spoqa_reqular, _ariel, _thai, _jp)

    static constexpr const char* SAVE_LOCAL_NAME = "Localization";

    /// What stands in for {0}, {1} … in a text.
    using Args = std::vector<std::string>;

    /// Chooses the language and reads the texts; once.
    void Init();

    std::string GetLocalText(const std::string& key) const;
    /// Empty when the text names an argument that is not there.
    std::string GetLocalTextFormat(const std::string& key, const Args& args) const;
    static std::string Fill(const std::string& pattern, const Args& args);
    bool HasKey(const std::string& key) const { return languageMap.contains(key); }

    int currentLanguage = Language::NotSet;
    std::vector<Cv2LanguageData> listLanguage; ///< in the order of the options screen
    Found<const Cv2LanguageData> GetCurrentLanguageData() const;
    void ChangeLocalizationLanguage(int language);
    static std::string_view CodeOf(int language); ///< "de"
    /// The language in which the game is shown on a device that is set to `language`.
    int CheckLanguage(int language) const;

    /// The font to use under the current language for one that a screen names.
    const std::string& GetFont(std::string_view name) const;

    void AddRegistChangeLanguange(const Callback<void()>& callback) { onChangeLanguange.add(callback); }
    void RemoveRegistChangeLanguange(const Callback<void()>& callback) { onChangeLanguange.remove(callback); }

protected:
    void onCreate() override;

private:
    void LoadLocalizedLanguage();
    Routine coReload();

    std::unordered_map<std::string, std::string> languageMap;
    Event<> onChangeLanguange;
    std::string _spoqa_bold, _spoqa_reqular, _ariel; ///< "" is the font that suits each letter
    std::string _thai = "Thai", _jp = "Rounded";
    Routine _reload;
    bool _isInitialized = false;
};
