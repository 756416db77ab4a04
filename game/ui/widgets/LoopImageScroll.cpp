/*
 * Lays copies of a template in a grid and shifts them by a fixed step in each Execute, wrapping
 * either axis on its own. _Build makes the grid that _Reach asks for, and Execute builds it anew
 * instead of moving it when the reach or the tile size has changed. The tiles are made on enabling
 * and destroyed on disabling.
 */
#include "game/ui/widgets/LoopImageScroll.h"

COMPONENT(LoopImageScroll)

void LoopImageScroll::onEnable() {
    GameRoutine::onEnable();
    _Build();
}

void LoopImageScroll::onDisable() {
    GameRoutine::onDisable();
    _RemoveTiles();
}

Vec2 LoopImageScroll::_Reach() const {
    // A tile counts as at least 1 unit wide and high, which keeps the division from zero. An axis
    // that does not move gets a reach of 0.
    Vec2 tiles = markerTr->transform().size() / Vec2{std::max(imgSize.x, 1.f), std::max(imgSize.y, 1.f)};
    return {moveX ? std::ceil(tiles.x) : 0, moveY ? std::ceil(tiles.y) : 0};
}

void LoopImageScroll::_RemoveTiles() {
    for (const Ref<Object>& tile : std::exchange(_childList, {}))
        if (tile) tile->destroyNow();
}

void LoopImageScroll::_Build() {
    _RemoveTiles();
    _builtReach = _Reach();
    _builtImgSize = imgSize;
    for (float column = -1; column <= _builtReach.x; column++) {
        for (float row = 0; row <= _builtReach.y; row++) {
            Object& tile = *_childList.emplace_back(&originImgTr->copy(originImgTr->parent()));
            tile.transform().setAnchors({0, 0}, {0, 0});
            tile.transform().setPivot({0, 0});
            tile.transform().setSize(imgSize);
            tile.transform().setAnchoredPosition(Vec2{column, row} * imgSize);
            tile.show();
        }
    }
}

/// What leaves at one end comes in at the other just as far, so that no seam opens.
static float drifted(float place, float speed, float min, float max) {
    // With min -200, max 300 and a speed of 1, a tile at 299.5 goes on at -199.5: the half unit
    // past the end is kept.
    return min + repeat(place + speed - min, max - min);
}

void LoopImageScroll::Execute(float) {
    if (_Reach() != _builtReach || imgSize != _builtImgSize) return _Build();
    // The range must be as long as the tiles laid in `_Build`, or gaps and overlaps appear. With a
    // reach of 3, columns -1 to 3 are five tiles, and -2 to 3 are five tile widths.
    Vec2 min = Vec2{-2, -1} * imgSize, max = _builtReach * imgSize;
    for (const Ref<Object>& tile : _childList) {
        Vec2 place = tile->transform().anchoredPosition();
        if (moveX) place.x = drifted(place.x, scrollSpeed.x, min.x, max.x);
        if (moveY) place.y = drifted(place.y, scrollSpeed.y, min.y, max.y);
        tile->transform().setAnchoredPosition(place);
    }
}
