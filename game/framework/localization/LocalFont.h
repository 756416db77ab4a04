#pragma once

#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/localization/TimeUnits.h"

/// Keeps the text on its object in the player's language and in a font that has all its letters.
class LocalFont : public Component {
public:
    FIELDS(LocalFont, _tfText, _localKey, _saveOriginFontName)

    struct Countdown {
        TimeStyle style = TimeStyle::TwoUnits;
        std::string key;        ///< of a text that the time is put into
        Callback<void()> ended; ///< once, as soon as the label is seen at 0; never inside the call
    };

    // Each of these lasts until the next.

    ///     leftTxt->show("local_time_day", days);
    template <class... A> void show(std::string key, const A&... args) { showPhrase(Phrase(std::move(key), args...)); }
    template <class... A> void showPlain(std::string pattern, const A&... args) {
        showPhrase(Phrase::plain(std::move(pattern), args...));
    }
    void showPhrase(Phrase phrase);
    /// What is left until that time of the GameTimer.
    void countDownTo(double time, Countdown countdown);
    void countDownTo(double time) { countDownTo(time, {}); }

    void SetLocalizedText(const std::string& key, const Localization::Args& args = {}) { show(key, args); }
    const std::string& key() const { return _localKey; }
    /// Runs now, and after every change of the language: for texts that come in languages of their own.
    void SetChangeLocalText(const Callback<void()>& callback);

    std::string text() const { return _tfText ? _tfText->text() : ""; }
    Ref<Text> font() const { return _tfText; }

protected:
    void onFieldsSet() override;
    void onCreate() override;
    void onEnable() override;
    void onDestroy() override;
    virtual void _OnChangeLanguange();

private:
    void _SetLocalizedFont();
    void _SetLocalizedText();
    void _StopCounting();
    int64_t _SecondsLeft() const;
    Routine _Count();

    OptionalRef<Text> _tfText;
    std::string _localKey, _saveOriginFontName;
    std::optional<Phrase> _phrase; ///< none: the key that the template gave it
    std::optional<Countdown> _countdown;
    double _countsTo = 0;
    Routine _counting;
    Callback<void()> _onChangeText;
    bool _originTruncate = false;
};
