#pragma once

#include "game/ui/widgets/buttons/SlidingPanel.h"

/// The buttons at the foot of a page, which make way for what comes up there: `func-buttons` of the kit.
class MoveFuncButton : public SlidingPanel {
public:
    FIELDS(MoveFuncButton, _btnRectTr, _backButtonPanelCanvasGroup, _offSetY)

    /// It is hidden until it is shown.
    void Init();
    void DoShowBackButton(bool bFade);
    void DoHideBackButton();
    /// It stands so much higher.
    void DoSetOffsetY(float offsetY);

private:
    /// 1 is up, -1 down.
    Motion _Slide(float direction) const;

    Ref<Object> _btnRectTr;
    Ref<CanvasGroup> _backButtonPanelCanvasGroup;
    float _offSetY = 0; ///< how far it goes either way from where the template has it

    std::optional<Vec2> _origin;
    float _fAddOffsetY = 0;
    bool _bShow = false;
};
