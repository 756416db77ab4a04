/*
 * Dresses one entry of the language list and sends its language as a message when clicked. The
 * click changes no look by itself: the mark moves when the message comes back to the entries.
 */
#include "game/lobby/options/OptionLangueageButton.h"

#include "game/framework/MessageSender.h"
#include "game/framework/localization/Localization.h"

COMPONENT(OptionLangueageButton)

void OptionLangueageButton::Init(int currentLanguage, int language, const std::string& displayName) {
    _language = language;
    // Japanese and Thai get fonts of their own; other languages share the third.
    const char* font = language == Language::Japanese ? "JP"
                       : language == Language::Thai   ? "Thai"
                                                      : "Spoqa_Regular_Subset";
    languageText->setFont(Localization::Instance().GetFont(font));
    languageText->setText(displayName);
    selectBgObj->setShown(language == currentLanguage);
    _messages.Listen(this, &OptionLangueageButton::_OnReceiveOptionLanguageChange);
}

void OptionLangueageButton::OnClickBtnLangeage() { MessageSender::Instance().ChangeOptionLanguage(_language); }

void OptionLangueageButton::_OnReceiveOptionLanguageChange(const Message::OptionLanguageChange& message) {
    // Compares with the language in the message, not with Localization's, so it doesn't matter
    // whether OptionUI has switched yet.
    selectBgObj->setShown(message.selectLanguage == _language);
}
