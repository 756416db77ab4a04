/*
 * Writes a text, and sets the font again only when its language differs from the one before, so a
 * list that reuses its rows pays for the font just at a change.
 */
#include "game/framework/localization/DynamicLocalFont.h"

#include "game/framework/localization/Localization.h"

COMPONENT(DynamicLocalFont)

void DynamicLocalFont::SetText(const std::string& text, int language) {
    if (!_tfText) _tfText = get<Text>();
    if (language != _curLang) {
        _curLang = language;
        bool thai = language == Language::Thai, japanese = language == Language::Japanese;
        _tfText->setFont(Localization::Instance().GetFont(thai ? "Thai" : japanese ? "JP" : "Spoqa_Regular_Subset"));
        if ((thai || japanese) && _tfText->shrinkTo() == 0) _tfText->setTruncate(false);
    }
    _tfText->setText(text);
}
