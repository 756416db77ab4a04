/*
 * Labels get their text from one of three sources, a countdown, a phrase or the key from the
 * template, and _SetLocalizedText picks among them. Creation registers the label with
 * Localization, whose change event sets font and text anew; a countdown also has a routine that
 * rewrites the text as the seconds pass.
 */
#include "game/framework/localization/LocalFont.h"

#include "engine/fields/Text.h"
#include "game/framework/time/GameTimer.h"

COMPONENT(LocalFont)

void LocalFont::onFieldsSet() {
    if (!_tfText) _tfText = get<Text>();
}

void LocalFont::onCreate() {
    onFieldsSet();
    _localKey = trimmed(_localKey);
    if (_tfText) {
        // Read before the first setFont: GetFont maps from the name that the template chose, and
        // later the text would only tell the mapped font.
        if (_saveOriginFontName.empty()) _saveOriginFontName = _tfText->font();
        _originTruncate = _tfText->truncate();
    }
    _SetLocalizedFont();
    _SetLocalizedText();
    Localization::Instance().AddRegistChangeLanguange({this, &LocalFont::_OnChangeLanguange});
}

void LocalFont::onDestroy() {
    if (Localization::CheckInstance())
        Localization::Instance().RemoveRegistChangeLanguange({this, &LocalFont::_OnChangeLanguange});
}

void LocalFont::_OnChangeLanguange() {
    _SetLocalizedFont();
    _SetLocalizedText();
    _onChangeText();
}

void LocalFont::showPhrase(Phrase phrase) {
    _StopCounting();
    _localKey = phrase.key();
    _phrase = std::move(phrase);
    _SetLocalizedFont();
    _SetLocalizedText();
}

void LocalFont::countDownTo(double time, Countdown countdown) {
    _StopCounting();
    _countsTo = time;
    _countdown = std::move(countdown);
    // _Count writes only when the number changes, so the first text has to come from here.
    _SetLocalizedText();
    _counting = _Count();
}

void LocalFont::_StopCounting() {
    _counting.stop();
    _countdown.reset();
}

void LocalFont::onEnable() {
    if (!_countdown || _counting.running()) return;
    _SetLocalizedText();
    _counting = _Count();
}

int64_t LocalFont::_SecondsLeft() const {
    // Rounds up, so 4.2 s read as 5 and 0 appears only when the time has come; times in the past
    // stay at 0.
    return int64_t(std::max(std::ceil(_countsTo - GameTimer::Instance().CurrentTime()), 0.));
}

/// The server tells whole seconds, and so sets time back by up to one: that repeats none.
Routine LocalFont::_Count() {
    int64_t shown = _SecondsLeft();
    do {
        // While 10 is shown, 11 is ignored as a small step back of the clock, but 9 or 12 is
        // written. At 0 the wait is over at once, so a time already past still reaches `ended`.
        co_await until([&] { return shown == 0 || _SecondsLeft() < shown || _SecondsLeft() > shown + 1; });
        shown = _SecondsLeft();
        _SetLocalizedText();
    } while (shown > 0);
    // Taken out before it is called, so it runs once even if the routine is started again.
    std::exchange(_countdown->ended, {})();
}

void LocalFont::SetChangeLocalText(const Callback<void()>& callback) {
    _onChangeText = callback;
    _onChangeText();
}

/// Letters of Thai and Japanese are taller, so that lines may stand out of their area.
void LocalFont::_SetLocalizedFont() {
    if (!_tfText) return;
    const Localization& localization = Localization::Instance();
    _tfText->setFont(localization.GetFont(_saveOriginFontName));
    bool tall = localization.currentLanguage == Language::Thai || localization.currentLanguage == Language::Japanese;
    _tfText->setTruncate(_originTruncate && !(tall && _tfText->shrinkTo() == 0));
}

void LocalFont::_SetLocalizedText() {
    if (!_tfText) return;
    // The countdown outranks the phrase and the phrase outranks the key, which is why showPhrase
    // must drop the countdown first.
    if (_countdown) {
        const Phrase left = Phrase::time(_SecondsLeft(), _countdown->style);
        _tfText->setText(_countdown->key.empty() ? left.text() : localText(_countdown->key, left));
    } else if (_phrase) {
        _tfText->setText(_phrase->text());
    } else if (!_localKey.empty()) {
        _tfText->setText(localText(_localKey));
    }
}
