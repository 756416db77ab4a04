#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// Shows what other players wrote, in a font of the language they wrote it in.
class DynamicLocalFont : public Component {
public:
    FIELDS(DynamicLocalFont, _tfText, _curLang)

    void SetText(const std::string& text, int language);

private:
    OptionalRef<Text> _tfText;
    int _curLang = 0;
};
