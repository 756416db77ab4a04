#pragma once

#include "game/actors/wandering/WanderingPoint.h"

/// A disc of land with points to wander between. They lie on a loose grid, the same at every start, wherever the ground
/// can be walked on and is no spot's or other area's.
class WanderingArea : public Component {
public:
    FIELDS(WanderingArea, groupIndex, placeId, areaId, range, leastDistance, randomRatio)
    using Point = std::shared_ptr<WanderingPoint>;

    int groupIndex = 1, placeId = 0, areaId = 0;
    float range = 5;
    float leastDistance = 0.5f; ///< of the grid
    float randomRatio = 0;      ///< how much of that a point may stray
    std::vector<Point> wanderingPoints;

    int WanderingPointCount() const { return int(wanderingPoints.size()); }
    int CurrentReservedCount() const;
    float CurrentReservedRatio() const;
    bool IsHalfOver() const { return IsCrowded(WanderingPointCount(), CurrentReservedCount()); }
    static bool IsCrowded(int all, int reserved) { return 10 * reserved >= 6 * all; }

    // Of the free ones
    Point GetNearestWanderingPoint(Vec3 point) const;
    Point GetRandPoint() const;

    /// The saved game remembers them.
    void RemovePointsForGood(Vec3 targetPosition, float targetRadius);
    /// Follows the land as it is now. Points that are still on it stay.
    void UpdateArea();

protected:
    void onEnable() override;
    void onDisable() override;

private:
    std::vector<Point> _PointsOnLand() const;
    bool _IsUnusable(const WanderingPoint& point) const;
    void _Drop(const std::function<bool(const Point&)>& goes);
};
