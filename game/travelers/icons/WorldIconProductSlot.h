#pragma once

#include "game/travelers/icons/WorldIconSlot.h"

/// Something that a traveler has for the player. A tap collects it, or it does so by itself after a moment.
class WorldIconProductSlot : public WorldIconSlot {
public:
    FIELDS(WorldIconProductSlot)

    void OnClickIcon() override;
    void Execute(float fElapsed) override;

protected:
    using Frames = std::vector<Asset<Sprite>>;
    /// A scale of 2 is a big one.
    void _Show(const WorldIcon::WorldIconInfo& info, Frames frames, int scale, bool autoCollect);
    virtual void _Acquire(Object& target, int scale) = 0;
    virtual void _ShowTouch(Vec3 position, int scale) = 0;

private:
    void _Collect();

    Frames _currentSequences;
    int _scale = 1, _ticks = 0;
    bool _autoCollect = false;
    float _fAutoCollectTimer = 0;
};
