#pragma once

#include "engine/content/Asset.h"
#include "game/Engine.h"

namespace engine {
class Image;
struct Sprite;
} // namespace engine

/// Two buttons that step through the island and the open areas, round and round.
class DecoAreaUI : public Component {
public:
    FIELDS(DecoAreaUI, leftIcon, rightIcon)
    OPERATIONS(DecoAreaUI, OnClickSelect)

    static Asset<Sprite> IconOf(int areaId);
    void Refresh();
    void OnClickSelect(int step);

private:
    Ref<Image> leftIcon, rightIcon;
};
