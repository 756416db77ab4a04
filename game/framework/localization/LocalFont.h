#pragma once

#include "engine/ui/Text.h"
#include "game/framework/localization/Localization.h"

/// Keeps the text on its object in the player's language and in a font that has all its letters.
class LocalFont : public Component {
public:
    FIELDS(LocalFont, _tfText, _localKey, _saveOriginFontName)

    /// Other arguments for the same key are told in the same way. Without arguments the text is shown as it stands,
    /// braces and all.
    void SetLocalizedText(const std::string& key, std::optional<Localization::Args> args = std::nullopt);
    const std::string& key() const { return _localKey; }
    /// Runs now, and after every change of the language.
    void SetChangeLocalText(const Callback<void()>& callback);

    std::string text() const { return _tfText ? _tfText->text() : ""; }
    /// Until the language changes.
    void setText(const std::string& text);
    Ref<Text> font() const { return _tfText; }

protected:
    void onFieldsSet() override;
    void onCreate() override;
    void onDestroy() override;
    virtual void _OnChangeLanguange();

private:
    void _SetLocalizedFont();
    void _SetLocalizedText();

    OptionalRef<Text> _tfText;
    std::string _localKey, _saveOriginFontName;
    std::optional<Localization::Args> _args;
    Callback<void()> _onChangeText;
    bool _originTruncate = false;
};
