#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"

/// How a part of a button looks in one state.
struct ButtonStateInfo {
    Color color;
    Asset<Sprite> sprite; ///< of an image; may be left out
    FIELDS(ButtonStateInfo, color, sprite)

    /// As the graphic looks now.
    static ButtonStateInfo Of(Ref<Graphic> graphic) {
        Ref<Image> image = graphic.as<Image>();
        return {graphic->color(), image ? image->sprite() : Asset<Sprite>()};
    }

    /// A look without a sprite has that of `usual`.
    void ShowSprite(Ref<Graphic> graphic, const ButtonStateInfo& usual) const {
        Ref<Image> image = graphic.as<Image>();
        if (image && (sprite || usual.sprite)) image->setSprite(sprite ? sprite : usual.sprite);
    }
};
