#pragma once

#include "engine/nav/NavMesh.h"
#include "engine/nav/Path.h"
#include "engine/nav/TileGround.h"
#include "engine/object/Ref.h"

#include <map>

namespace engine {

class PathFinder;
class WalkableGround;

/// The land that can be walked on: the WalkableGround of all scenes, less what each NavigationCut takes away. Separate
/// islands are part of it. It is made of tiles, so that a change is cheap; tiles that changed are built one a frame.
/// PathFinder asks for ways over it.
class Navigation {
public:
    /// Looks anew at the ground that is visible inside the bounds.
    void refresh(const Bounds& bounds);
    void refresh(); ///< everywhere
    /// Whether changes still wait for their turn.
    bool updating() const { return !changed_.empty(); }
    /// Counts up with every tile that changes.
    int version() const { return version_; }
    /// Makes all changes now; for the time behind a loading screen.
    void finish();

    void clear();

    struct Nearest {
        Vec3 point;
        float distance;
    };
    /// The point of the land nearest to any place. None when there is no land.
    std::optional<Nearest> nearest(Vec3 place) const;
    /// The same, of the land that can be reached from `from`: not the top of a tree.
    std::optional<Nearest> nearest(Vec3 place, Vec3 from) const;
    /// The land straight above or below a place, if there is any.
    std::optional<NavMesh::Spot> under(Vec3 place) const;

    /// The frame loop calls it between two frames: builds a tile and answers path requests.
    void frame();

private:
    friend class PathFinder;
    friend class NavigationCut;
    friend class WalkableGround;

    void addGround(const std::vector<Vec3>& triangles, const Bounds& bounds);
    void setCut(uint32_t id, const Mat4& box);
    void removeCut(uint32_t id);
    void change(TilePlace place);
    void changeUnder(const Mat4& box);
    void buildNext();
    std::vector<Mat4> allCuts() const;
    void answerRequests();
    Path findPath(Vec3 from, Vec3 to) const;
    Vec3 onGround(Vec3 point) const;

    NavMesh mesh_;
    std::vector<Ref<WalkableGround>> marked_; ///< and visible
    std::map<TilePlace, TileGround> ground_;
    std::map<uint32_t, Mat4> cuts_; ///< boxes for buildTile, by the id of their component
    std::vector<TilePlace> changed_;
    std::vector<Ref<PathFinder>> asking_;
    int version_ = 0;
};

Navigation& navigation();

} // namespace engine
