#pragma once

#include "game/framework/loop/GameRoutine.h"

/// Covers an area with tiles that drift without an end while the game is played: `drifting-pattern` of the kit.
class LoopImageScroll : public GameRoutine<> {
public:
    FIELDS(LoopImageScroll, markerTr, originImgTr, imgSize, moveX, moveY, scrollSpeed)

    void Execute(float) override;

    Vec2 imgSize{100, 100};
    bool moveX = false, moveY = false; ///< the ways in which it has tiles enough, and moves them
    Vec2 scrollSpeed{1, 0};            ///< units a frame

protected:
    void onCreate() override { originImgTr->hide(); }
    void onEnable() override;
    void onDisable() override;

private:
    /// How many tiles cover the area, either way.
    Vec2 _Reach() const;
    void _Build();
    void _RemoveTiles();

    Ref<Object> markerTr;    ///< the area
    Ref<Object> originImgTr; ///< the tiles are copies of it, and lie beside it
    std::vector<Ref<Object>> _childList;
    Vec2 _builtReach, _builtImgSize;
};
