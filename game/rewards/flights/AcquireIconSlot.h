#pragma once

#include "engine/motion/Ease.h"
#include "engine/ui/Image.h"
#include "game/ui/effects/IPoolObject.h"
#include "game/ui/effects/PlayedOnce.h"

/// The base of an icon that flies from where something was won to where it is kept.
class AcquireIconSlot : public IPoolObject {
public:
    FIELDS(AcquireIconSlot, _icon)

    void Execute(float fElapsed) override;

protected:
    struct Pace {
        float seconds = 1;
        Ease ease = Ease::Linear;
    };
    /// Flies from one pixel of the screen to another. Icons of a reward swing out to both sides in turn, by `index`.
    void _Fly(const Asset<Sprite>& icon, Vec3 start, Vec3 end, int index, Pace pace);
    /// Called when it has landed. It is back in its pool by then.
    virtual void _OnArrive() {}

private:
    Ref<Image> _icon;
    Vec3 _vStartPosition, _vMiddlePosition01, _vMiddlePosition02, _vEndPosition;
    Pace _pace;
    float _time = 0; ///< from 0 to 1
    PlayedOnce _popUp;
};
