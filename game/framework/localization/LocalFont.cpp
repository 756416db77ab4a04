#include "game/framework/localization/LocalFont.h"

#include "engine/fields/Text.h"

COMPONENT(LocalFont)

void LocalFont::onFieldsSet() {
    if (!_tfText) _tfText = get<Text>();
}

void LocalFont::onCreate() {
    onFieldsSet();
    _localKey = trimmed(_localKey);
    if (_tfText) {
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

void LocalFont::SetLocalizedText(const std::string& key, std::optional<Localization::Args> args) {
    _localKey = key;
    _args = std::move(args);
    _SetLocalizedFont();
    _SetLocalizedText();
}

void LocalFont::SetChangeLocalText(const Callback<void()>& callback) {
    _onChangeText = callback;
    _onChangeText();
}

void LocalFont::setText(const std::string& text) {
    if (_tfText) _tfText->setText(text);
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
    if (!_tfText || _localKey.empty()) return;
    const Localization& localization = Localization::Instance();
    _tfText->setText(_args ? localization.GetLocalTextFormat(_localKey, *_args) : localization.GetLocalText(_localKey));
}
