#pragma once

#include "game/Engine.h"

namespace CSVData {
struct CustomizeThemeData;
}

/// The themes of the island. A tap shows one on it, for as long as this is open.
class CustomizeThemeUI : public Component {
public:
    FIELDS(CustomizeThemeUI, _originSlot, _objReady)

    void Open();
    void Close();
    static Asset<Sprite> IconOf(const CSVData::CustomizeThemeData& theme);

private:
    void _Refresh();

    Ref<Object> _originSlot;
    Ref<Object> _objReady; ///< the place of a theme to come
};
