#pragma once

#include "engine/object/Answer.h"
#include "game/Engine.h"
#include "game/framework/localization/Phrase.h"

namespace UI {
struct UIParamCommonData;
}

/// True when the player confirms; false when the popup goes in any other way, or never comes. The button says what it
/// does, as the title does unless `yes` is given.
[[nodiscard]] Answer<bool> ask(const Phrase& title, const Phrase& text, const Phrase& yes = {});
/// Asks for what takes something away for good: its button is red.
[[nodiscard]] Answer<bool> askToLose(const Phrase& title, const Phrase& text, const Phrase& yes = {});
/// Asks with a picture, a price or other buttons. The two actions of `popup` are not called.
[[nodiscard]] Answer<bool> ask(UI::UIParamCommonData popup);
/// Tells something with one button, which may be waited for.
Answer<bool> tell(const Phrase& title, const Phrase& text);

void toastPhrase(const Phrase& line);
/// A line in passing.
template <class... A> void toast(std::string key, const A&... args) { toastPhrase(Phrase(std::move(key), args...)); }
