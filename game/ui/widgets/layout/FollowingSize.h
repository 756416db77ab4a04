#pragma once

#include "game/framework/loop/GameRoutine.h"

/// Takes its size from that of something else: when it starts, when it is told to, and with `checkUpdate` whenever
/// that has changed.
class FollowingSize : public GameRoutine<> {
public:
    FIELDS(FollowingSize, checkUpdate, sizeOffset, fixedWidth, fixedHeight, fixedSize)

    void CheckFixedSize();
    void Execute(float) override;

protected:
    void onStart() override { CheckFixedSize(); }
    /// None without anything to follow.
    virtual std::optional<Vec2> _TargetSize() const = 0;
    virtual Vec2 _SizeFor(Vec2 target) const { return _Fixed(target + sizeOffset); }
    Vec2 _Fixed(Vec2 size) const { return {fixedWidth ? fixedSize.x : size.x, fixedHeight ? fixedSize.y : size.y}; }

private:
    bool checkUpdate = false;
    Vec2 sizeOffset;
    bool fixedWidth = false, fixedHeight = false; ///< that is the one of `fixedSize`
    Vec2 fixedSize;
    std::optional<Vec2> _prevSize;
};
