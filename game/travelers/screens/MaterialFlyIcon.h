#pragma once

#include "engine/motion/Ease.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/ui/effects/UIObjectPool.h"

enum class FlyItemType { HairBall, Material, Letter, Inven };

/// A picture that flies over the close view of a traveler, shrinks and fades.
class MaterialFlyIcon : public IPoolObject {
public:
    FIELDS(MaterialFlyIcon, aniIcon, amountText, hairBallEffectObj)

    struct Flight {
        FlyItemType type{};
        Asset<Sprite> sprite;
        Vec3 start, end; ///< within its pool
        Callback<void()> endAction;
        int amount = 0; ///< of hairballs
    };

    void Start(Flight flight);
    void Execute(float fElapsed) override;

private:
    Ref<Image> aniIcon;
    Ref<Text> amountText;
    Ref<Object> hairBallEffectObj;

    Flight _flight;
    Vec3 _vMiddlePosition01, _vMiddlePosition02;
    float _time = 0; ///< from 0 to 1
};
