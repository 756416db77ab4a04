#pragma once

#include "engine/ui/Image.h"
#include "game/ui/effects/WorldPositionFollow.h"
#include "game/ui/params/WorldIconInfo.h"

/// An icon over something of the world. Whoever has asked for it decides what a tap does.
class WorldIconSlot : public WorldPositionFollow {
public:
    FIELDS(WorldIconSlot, _icon)
    OPERATIONS(WorldIconSlot, OnClickIcon)

    void Init(const WorldIcon::WorldIconInfo& info);
    virtual void OnClickIcon();
    /// Only hides it. It can be shown again.
    void Remove() override;
    /// It goes with what it follows.
    void Execute(float fElapsed) override;
    void _UpdatePosition() override;

    WorldIcon::E_IconType IconType() const { return _iconInfo.IconType; }
    Ref<Object> Target() const { return _iconInfo.Target; }

protected:
    Ref<Image> _icon;

private:
    WorldIcon::WorldIconInfo _iconInfo;
};
