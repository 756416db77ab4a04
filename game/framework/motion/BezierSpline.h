#pragma once

#include "engine/motion/Curve.h"
#include "engine/motion/Spline.h"
#include "game/Engine.h"

/// A piece of a path, from the end of the one before it.
struct SplinePointGroup {
    std::vector<Vec3> pointList; ///< where a straight piece ends; for a curve its two handles and its end
    float speed = 1;             ///< there, against the other pieces
    FIELDS(SplinePointGroup, pointList, speed)
};

/// A path that a template lays out around its object:
///     <BezierSpline _startPoint="0 0 0"> <_groupList pointList="4 0 0"/> <_groupList pointList="6 0 0; 8 0 2; 8 0 4"/>
class BezierSpline : public Component {
public:
    FIELDS(BezierSpline, _startPoint, _groupList, _loop)

    bool Loop() const { return _loop; }
    /// The point of the world after that share of the whole distance.
    Vec3 GetPoint(float t) const { return transform().toWorld(_spline.at(t)); }
    /// The share of the whole distance after that share of the time that it takes.
    float ShareAfter(float time) const { return _pace.at(time * _pace.seconds()) / _pace.at(_pace.seconds()); }

    /// Puts a mover there, turned towards where it goes by a share of what is missing.
    static void Lead(Transform& mover, Vec3 position, float turn);

private:
    void onFieldsSet() override;

    Vec3 _startPoint;
    std::vector<SplinePointGroup> _groupList;
    bool _loop = false; ///< who follows it begins again at its end
    Spline _spline;
    Curve _pace; ///< the distance after some time
};
