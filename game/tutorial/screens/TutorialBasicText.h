#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/framework/loop/GameRoutine.h"

/// Which way a text reaches from its place.
ENUM(TutorialTextAlignment, Middle, Left, Right)

/// A speech box at a control, at a thing of the world, or at a place of its own. It never leaves the screen.
class TutorialBasicText : public GameRoutine<> {
public:
    FIELDS(TutorialBasicText, guideText, bgImgRectTr)

    struct Place {
        Ref<Object> target;
        bool is3DUI = false;
        TutorialTextAlignment alignment = TutorialTextAlignment::Middle;
        Vec3 basicPos; ///< from the middle of the screen, when there is no target
        Vec3 offset;
    };

    virtual void Close();
    void Execute(float fElapsed) override;

protected:
    void Show(const Place& place);
    /// Taken, so that nobody else gets it, but not seen yet.
    void _ShowUnseen();
    void _PlayHide();

    Ref<LocalFont> guideText;

private:
    Vec2 _Goal() const;
    void _Place();
    Routine _HideAfterMotion();

    Ref<Object> bgImgRectTr;
    Place _place;
    Vec2 _nextPos;
    Routine _hiding;
};
