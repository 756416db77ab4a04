/*
 * Finds the meshes between the camera and its subjects, and fades them out and in again. _Look()
 * runs every 0.2 s and fills _inTheWay from Between(), which gathers candidates with
 * PiecesAround() and tests each with Hides(). _Fade() runs each frame and moves what is in _faded
 * towards faint or usual, depending on that list. The tests go from rough to fine: the box of a
 * mesh, the boxes of its bundles, then triangles.
 */
#include "game/scenery/ClearView.h"

#include "engine/nav/WalkableGround.h"
#include "game/actors/BaseActor.h"
#include "game/actors/Sidestep.h"
#include "game/actors/spots/MovableSpotCarrier.h"
#include "game/camera/CameraManager.h"
#include "game/deco/DecoObject.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/economy/TravelAreaController.h"
#include "game/economy/world/LandmarkObject.h"
#include "game/framework/Lists.h"
#include "game/scenery/Things.h"
#include "game/scenery/TravelPlace.h"
#include "game/travelers/TravelerController.h"

#include <map>
#include <span>

COMPONENT(ClearView)

/// Seen along an axis, or across one and the way, those that lie apart leave a gap.
static bool crossesBox(const Bounds& box, Vec3 from, Vec3 to) {
    // A box from -1 to 1 on each axis and a way from x = -3 to x = -2: the middle is 2.5 away, but
    // room and reach add up to 1.5, so they are apart. All six comparisons must hold for a
    // crossing.
    const Vec3 room = box.size() * 0.5f, half = (to - from) * 0.5f, away = from + half - box.center();
    const Vec3 reach{std::fabs(half.x), std::fabs(half.y), std::fabs(half.z)}, aside = cross(away, half);
    return std::fabs(away.x) <= room.x + reach.x && std::fabs(away.y) <= room.y + reach.y &&
           std::fabs(away.z) <= room.z + reach.z && std::fabs(aside.x) <= room.y * reach.z + room.z * reach.y &&
           std::fabs(aside.y) <= room.x * reach.z + room.z * reach.x &&
           std::fabs(aside.z) <= room.x * reach.y + room.y * reach.x;
}

static bool crossesTriangle(Vec3 from, Vec3 way, Vec3 a, Vec3 b, Vec3 c) {
    const Vec3 ab = b - a, ac = c - a, across = cross(way, ac), away = from - a, up = cross(away, ab);
    const float volume = dot(ab, across);
    // The way runs parallel to the triangle, or the triangle has no area, and the divisions below
    // would fail. A negative volume is kept, so triangles count from both sides.
    if (volume == 0) return false;
    const float u = dot(away, across) / volume, v = dot(way, up) / volume, along = dot(ac, up) / volume;
    // The first three conditions keep the point inside the triangle, the last two between the ends
    // of the way.
    return u >= 0 && v >= 0 && u + v <= 1 && along >= 0 && along <= 1;
}

// Has to stay a multiple of 3, or a triangle would be split between two bundles.
constexpr size_t bundle = 3 * 32; ///< indices of triangles that mostly are neighbours

/// Around each bundle of its triangles: an island has thousands of them, and is asked for in each frame.
static const std::vector<Bounds>& boxesOf(const std::shared_ptr<const Mesh>& mesh) {
    // Weak keys let a mesh go while its boxes are still known. The boxes are built once, so a mesh
    // that changed its vertices later would be tested against old ones.
    static std::map<std::weak_ptr<const Mesh>, std::vector<Bounds>, std::owner_less<>> known;
    if (auto found = known.find(mesh); found != known.end()) return found->second;
    // Only a mesh that is asked for the first time pays for this sweep.
    std::erase_if(known, [](const auto& each) { return each.first.expired(); });
    const MeshData& data = mesh->data();
    // Rounded up, so that the rest gets a box too: 96 indices need one, 100 need two.
    std::vector<Bounds> boxes((data.indices.size() + bundle - 1) / bundle);
    for (size_t i = 0; i < data.indices.size(); i++) boxes[i / bundle].add(data.vertices[data.indices[i]].position);
    return known[mesh] = std::move(boxes);
}

static bool crossesMesh(const MeshRenderer& mesh, Vec3 from, Vec3 to) {
    if (mesh.bounds().empty() || !crossesBox(mesh.bounds(), from, to)) return false;
    // The line is brought into the space of the mesh, where the known boxes and the vertices can
    // be used as they are.
    const Vec3 start = mesh.transform().toLocal(from), end = mesh.transform().toLocal(to);
    const MeshData& data = mesh.mesh()->data();
    auto corner = [&](size_t index) { return data.vertices[data.indices[index]].position; };
    const std::vector<Bounds>& boxes = boxesOf(mesh.mesh());
    for (size_t box = 0; box < boxes.size(); box++) {
        if (!crossesBox(boxes[box], start, end)) continue;
        for (size_t i = box * bundle; i < std::min((box + 1) * bundle, data.indices.size()); i += 3)
            if (crossesTriangle(start, end - start, corner(i), corner(i + 1), corner(i + 2))) return true;
    }
    return false;
}

static constexpr float apart = 0.9f; // who is nearer to the subject stands in or on it, or belongs to it

bool ClearView::Hides(const MeshRenderer& mesh, Vec3 eye, Vec3 subject) {
    constexpr float ownRoom = 0.7f, faceRoom = 0.3f, reach = 0.1f;
    // So close together that no thin post fits between.
    constexpr Vec3 body[]{{0, 0.2f, 0}, {-0.45f, 0.5f, 0}, {-0.3f, 0.5f, 0}, {-0.15f, 0.5f, 0},
                          {0, 0.5f, 0}, {0.15f, 0.5f, 0},  {0.3f, 0.5f, 0},  {0.45f, 0.5f, 0}};
    constexpr Vec3 face[]{{-0.2f, 0.75f, 0}, {-0.1f, 0.85f, 0}, {0, 0.9f, 0}, {0.1f, 0.85f, 0}, {0.2f, 0.75f, 0}};
    // Turns the points to face the eye, so that their x runs across the view. The lines end short
    // of the subject by the room given, and what is nearer than that doesn't hide it.
    const Quat facing = Quat::look(subject - eye);
    auto hidesAny = [&](std::span<const Vec3> points, float room) {
        return std::ranges::any_of(points, [&](Vec3 point) {
            return crossesMesh(mesh, eye, subject + facing * Vec3{point.x, point.y, -room});
        });
    };
    // The box of the piece reaches the subject's own spot, seen from above. The face then gets the
    // wide room of 0.7 instead of 0.3.
    const bool surrounds = distance(mesh.bounds().nearest(subject).xz(), subject.xz()) < reach;
    return hidesAny(body, ownRoom) || hidesAny(face, surrounds ? ownRoom : faceRoom);
}

std::vector<Ref<MeshRenderer>> ClearView::PiecesAround(Vec3 subject, float reach) {
    // A place is measured from its start position. With the eye 6 away, a place that starts 15
    // from the subject is searched, and one at 17 is not.
    constexpr float widestPlace = 10;
    std::vector<Ref<MeshRenderer>> pieces;
    auto add = [&](const Object& things) {
        std::ranges::copy_if(things.findAll<MeshRenderer>(Hidden::Skip), std::back_inserter(pieces),
                             [](auto& mesh) { return Things::Owns(*mesh); });
    };
    auto isAt = [&](const Component& model) {
        return distance(model.transform().position().xz(), subject.xz()) <= apart;
    };
    auto addAround = [&](const auto& models) {
        for (const auto& model : models)
            if (!isAt(*model)) add(model->object());
    };
    if (auto areas = TravelAreaController::Instance())
        for (const Ref<TravelPlace>& place : areas->GetOpenedTravelPlaceList()) {
            // A balloon may be far from the place that it belongs to.
            if (place->wandering) addAround(place->wandering->findAll<MovableSpotCarrier>(Hidden::Skip));
            if (distance(place->startPosition, subject) <= widestPlace + reach)
                for (const Ref<Things>& things : place->object().findAll<Things>(Hidden::Skip)) add(things->object());
        }
    if (auto landmarks = LandmarkController::Instance())
        addAround(landmarks->object().findAll<LandmarkObject>(Hidden::Skip));
    // Being near isn't enough to be left out here: the subject must also be inside the room of the
    // decoration, where the nearest point is the subject itself.
    if (auto decorations = DecoObjectController::Instance())
        for (const auto& deco : decorations->object().findAll<DecoObject>(Hidden::Skip))
            if (!isAt(*deco) || deco->Room().nearest(subject) != subject) add(deco->object()); // a plant before a chair
    return pieces;
}

std::vector<Ref<MeshRenderer>> ClearView::Between(Vec3 eye, Vec3 subject, float turn) {
    // Turning around the subject keeps the distance, so one gathering serves all the eyes below.
    const std::vector<Ref<MeshRenderer>> pieces = PiecesAround(subject, distance(eye, subject));
    std::vector<Vec3> eyes{eye};
    constexpr int steps = 4;
    // A turn of 30 degrees adds eyes at 7.5, 15, 22.5 and 30, so that a narrow thing in between is
    // less easily missed.
    for (int step = 1; step <= steps && turn != 0; step++)
        eyes.push_back(subject + Quat::euler({0, turn * float(step) / steps, 0}) * (eye - subject));
    std::vector<Ref<MeshRenderer>> found;
    // One eye from which it hides the subject is enough.
    for (const Ref<MeshRenderer>& hiding : pieces)
        if (std::ranges::any_of(eyes, [&](Vec3 from) { return Hides(*hiding, from, subject); }))
            for (const Ref<MeshRenderer>& piece : pieces)
                if (piece->object().isBelow(hiding->object())) addOnce(found, piece);
    return found;
}

bool ClearView::IsBehindLand(Vec3 eye, Vec3 subject) {
    constexpr Vec3 face{0, 0.8f, 0}, middle{0, 0.4f, 0};
    auto areas = TravelAreaController::Instance();
    if (!areas) return false;
    return std::ranges::any_of(areas->GetOpenedTravelPlaceList(), [&](const Ref<TravelPlace>& place) {
        const auto land = place->object().find<WalkableGround>(); // the first; all others stand on it
        // Land that doesn't even rise to the subject's middle is passed over before the costly
        // test of its triangles.
        if (!land || land->bounds().max.y < subject.y + middle.y) return false;
        const MeshRenderer& slopes = *land->get<MeshRenderer>();
        return crossesMesh(slopes, eye, subject + face) || crossesMesh(slopes, eye, subject + middle);
    });
}

/// How far a point lies from the nearest one between two others.
static float distanceFromLine(Vec3 point, Vec3 from, Vec3 to) {
    const Vec3 way = to - from;
    // The clamp keeps the nearest point between the ends: for a way from 0 to 10, a point beside
    // 12 is measured from 10. The ends must differ, since the squared length is the divisor.
    return distance(point, from + way * clamp01(dot(point - from, way) / dot(way, way)));
}

/// Each fades as a whole, with all that it wears. Where it stands decides: by its shape, one who breathes beside the
/// subject would come and go.
static void addGuestsBetween(Vec3 eye, Vec3 subject, std::vector<Ref<MeshRenderer>>& found) {
    constexpr float room = 0.7f;
    constexpr Vec3 middle{0, 0.5f, 0}, face{0, 0.8f, 0}, feet{0, 0.2f, 0};
    auto travelers = TravelerController::Instance();
    if (!travelers) return;
    for (const auto& [id, guest] : travelers->travelerDic) {
        const Vec3 place = guest->sidestep->transform().position(), body = place + middle;
        const bool isCompany = guest->IsViewed() || guest->IsOnSpot(); // as on a bench
        const bool isBehind = distance(place, eye) > distance(subject, eye);
        // Leaves out the subject itself, when it is a guest being viewed, and whoever sits close
        // by. Farther company can still be in the way.
        if (isBehind || (isCompany && distance(place.xz(), subject.xz()) <= apart)) continue;
        // Both lines start at the eye, one to the face and one to the feet, and passing near
        // either is enough.
        if (std::min(distanceFromLine(body, eye, subject + face), distanceFromLine(body, eye, subject + feet)) > room)
            continue;
        for (const Ref<MeshRenderer>& mesh : guest->object().findAll<MeshRenderer>(Hidden::Skip))
            if (mesh->object().findAbove<BaseActor>() == guest) found.push_back(mesh); // others may sit on its spots
    }
}

/// A whole place is seen with all that is on it.
void ClearView::_Look(float looksAhead) {
    // Cleared before the early returns, so that without a subject everything in _faded comes back.
    _inTheWay.clear();
    auto cameras = CameraManager::Instance();
    if (!cameras) return;
    // Exchanged at each look, so the turn is what happened since the last one, and the next look
    // starts from here.
    const float yaw = cameras->transform().angles().y, turn = deltaAngle(std::exchange(_yaw, yaw), yaw);
    const Vec3 eye = cameras->transform().position();
    auto clear = [&](Vec3 subject, float turning = 0) {
        const auto hiding = Between(eye, subject, turning);
        // Several subjects may list the same piece twice. That does no harm, as _Fade() only asks
        // whether a piece is in the list.
        _inTheWay.insert(_inTheWay.end(), hiding.begin(), hiding.end());
    };
    _faintest = 0.015f; // many surfaces of a house may lie one behind the other
    for (const Ref<Object>& subject : stage) clear(subject->transform().position());
    // On its way back the camera sees the place again, where nothing may come and go.
    if (!cameras->IsTargetView() || cameras->targetViewController->IsLeaving()) return;
    TargetViewData& target = cameras->targetViewController->targetData;
    if (target.targetType == TargetViewTargetType::Travel) return;
    if (target.targetType == TargetViewTargetType::DecoObject) _faintest = 0.4f; // to see what leaves no room
    // A camera that turned 5 degrees since the last look is also tested up to 10 degrees further
    // on.
    clear(target.feet(), turn * looksAhead);
    const bool isLandmark = target.targetType == TargetViewTargetType::LandMark && target.target &&
                            target.target->findAbove<LandmarkObject>();
    if (isLandmark) // is wide, and begins below its middle
        for (Vec3 edge : {Vec3{-0.7f, -0.7f, 0}, Vec3{0.7f, -0.7f, 0}})
            clear(target.feet() + Quat::look(target.feet() - eye) * edge);
    if (target.targetType == TargetViewTargetType::Traveler) addGuestsBetween(eye, target.feet(), _inTheWay);
}

Routine ClearView::_CoLook() {
    constexpr float looksAhead = 2; // or a camera that turns is inside a tree before that has faded
    for (;; co_await engineSeconds(0.2)) _Look(looksAhead);
}

void ClearView::_Fade(float seconds) {
    // Opacity per second: from full to the faintest 0.015 takes about a quarter of a second, less
    // than the two looks that _CoLook() thinks ahead.
    constexpr float pace = 4;
    // The usual alpha has to be read before the first fading, and only once, or a faded value
    // would be taken for the usual one.
    for (const Ref<MeshRenderer>& mesh : _inTheWay)
        if (mesh && std::ranges::count(_faded, mesh, &Faded::mesh) == 0)
            _faded.push_back({mesh, mesh->material().color.a});
    for (auto& [mesh, usual, alpha] : _faded) {
        if (!mesh) continue;
        const float step = std::ranges::count(_inTheWay, mesh) ? -pace : pace;
        alpha = clamp(alpha + step * seconds, _faintest, 1.f);
        Material material = mesh->material();
        // Scales the usual alpha instead of replacing it: a pane of 0.5 at a fade of 0.2 gets 0.1.
        material.color.a = usual * alpha;
        mesh->setMaterial(material);
    }
    // Runs after the materials are set, so a piece is forgotten only when it has its usual alpha
    // again. The clamp yields exactly 1, which makes the comparison reliable.
    std::erase_if(_faded, [](const Faded& faded) { return !faded.mesh || faded.alpha == 1; });
}

void ClearView::onFrame() { _Fade(clocks().delta()); }

void ClearView::Finish() {
    _Look(0);
    // What is already more than half gone is kept in the way, even if this last look no longer
    // finds it.
    for (const Faded& each : _faded)
        if (each.alpha < 0.5f) _inTheWay.push_back(each.mesh);
    // One second at that pace moves further than the whole range, so each piece lands at the
    // faintest or at its usual alpha.
    _Fade(1);
}
