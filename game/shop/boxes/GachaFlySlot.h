#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"

/// The picture of a prize on its leap out of the box.
class GachaFlySlot : public Component {
public:
    FIELDS(GachaFlySlot, moveDuration, moveRangeX, moveRangeY)

    void AniStart(Asset<Sprite> icon, float delay);
    /// Moves on to `time`, in seconds since the box was shown.
    void Execute(float time);
    bool HasLeft(float time) const { return time >= _delay; }

private:
    float moveDuration = 0.7f, moveRangeX = 0;
    Vec2 moveRangeY, _vEndPosition;
    float _delay = 0;
};
