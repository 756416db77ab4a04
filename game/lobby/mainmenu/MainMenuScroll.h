#pragma once

#include "game/ui/widgets/lists/CustomScrollRect.h"

/// Four pages in a row, each as wide as the screen, which snap into place.
class MainMenuScroll : public CustomScrollRect {
public:
    FIELDS(MainMenuScroll, _fSpace)

    void Init(Callback<void(int)> onChangeIndex) { _onChangeIndex = std::move(onChangeIndex); }
    void SetIndex(int index, bool bForce);

    void onDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override;

private:
    Vec2 _Destination() const;

    float _fSpace = 20; ///< between two pages
    int _currentIndex = 0;
    Callback<void(int)> _onChangeIndex;
};
