#pragma once

#include "game/Engine.h"

/// Points at the way to a screen until the player has been there.
class TipUI : public Component {
public:
    FIELDS(TipUI, seenKey)

protected:
    void onEnable() override;

private:
    std::string seenKey; ///< an E_UIType, or what else the screen notes when it has been seen
};
