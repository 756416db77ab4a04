/*
 * Declares a list entry that knows its own language and listens for the chosen one, so that the
 * entries update their marks without knowing each other.
 */
#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

namespace Message {
struct OptionLanguageChange;
}

/// One of the languages to choose from, under its own name.
class OptionLangueageButton : public Component {
public:
    FIELDS(OptionLangueageButton, languageText, selectBgObj)
    OPERATIONS(OptionLangueageButton, OnClickBtnLangeage)

    void Init(int currentLanguage, int language, const std::string& displayName);
    void OnClickBtnLangeage();

private:
    void _OnReceiveOptionLanguageChange(const Message::OptionLanguageChange& message);

    Ref<Text> languageText;
    Ref<Object> selectBgObj;
    // Set by Init; until then it is 0, whatever language that may be.
    int _language = 0;
    MessageListeners _messages;
};
