#pragma once

#include "engine/ui/Image.h"
#include "game/ui/effects/IPoolObject.h"

/// An icon that flies from where something was won to where it is kept.
class AcquireIconSlot : public IPoolObject {
public:
    FIELDS(AcquireIconSlot, _icon)
    static constexpr float seconds = 1;

    /// From and to a pixel of the screen. Icons of one reward swing out to both sides in turn, by their index.
    void Init(const Asset<Sprite>& icon, Vec3 start, Vec3 end, int index, Callback<void()> onArrive);
    void Execute(float fElapsed) override;

private:
    Ref<Image> _icon;
    Vec3 _vStartPosition, _vMiddlePosition01, _vMiddlePosition02, _vEndPosition;
    float _time = 0;
    Callback<void()> _onArrive;
};
