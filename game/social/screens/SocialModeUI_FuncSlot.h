#pragma once

#include "engine/ui/Image.h"
#include "game/ui/effects/WorldPositionFollow.h"

class HealingPointElement;

/// The button over a friend's plant, with which the player helps it grow.
class SocialModeUI_FuncSlot : public WorldPositionFollow {
public:
    FIELDS(SocialModeUI_FuncSlot, _icon, _drop)
    OPERATIONS(SocialModeUI_FuncSlot, OnClickSlot)

    void SetElement(std::shared_ptr<HealingPointElement> element);
    /// Shows the plant as it is now.
    void Refresh();
    void OnClickSlot();

private:
    Ref<Image> _icon;
    Ref<Object> _drop; ///< the player has yet to help today
    std::shared_ptr<HealingPointElement> _element;
};
