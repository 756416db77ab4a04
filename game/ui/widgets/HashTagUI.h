#pragma once

#include "engine/ui/Text.h"
#include "game/Engine.h"

/// One of the words of a HashTagController.
class HashTagUI : public Component {
public:
    FIELDS(HashTagUI, tagText)

    void SetText(const std::string& text) { tagText->setText(text); }

    Ref<Text> tagText;
};
