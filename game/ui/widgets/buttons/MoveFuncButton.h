#pragma once

#include "engine/motion/Motion.h"
#include "game/ui/widgets/lists/CustomScrollRect.h"

/// Buttons at the foot of a page: `func-buttons`. They come up with it, stand higher above a card, and make way while
/// the list below them is dragged or something else needs their place.
class MoveFuncButton : public Component {
public:
    FIELDS(MoveFuncButton, list, _offSetY)

    void DoShowBackButton();
    void DoHideBackButton();
    /// Lets the buttons stand that much higher.
    void DoSetOffsetY(float offsetY);

private:
    void onCreate() override;
    void onEnable() override;
    void _OnDrag(bool isDragged);
    void _Slide();
    bool _IsShown() const { return _bShow && !_isDragged; }

    OptionalRef<CustomScrollRect> list;
    float _offSetY = 0; ///< how far below their place they come from

    Vec2 _origin;
    float _fAddOffsetY = 0;
    bool _bShow = true, _isDragged = false;
    Motion _backButtonSeq;
};
