#pragma once

#include "game/Engine.h"

/// The themes of the island. A tap shows one on it, for as long as this is open.
class CustomizeThemeUI : public Component {
public:
    FIELDS(CustomizeThemeUI, _originSlot)

    void Open();
    void Close();

private:
    void _Refresh();

    Ref<Object> _originSlot;
};
