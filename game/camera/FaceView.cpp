/*
 * Judges whether a guest's face can be seen from some eye, and searches for angles from which it
 * can. The search gives each candidate view a cost for its distance from the usual angles, for its
 * turn from the face and for whoever is in between. It then tests the views against land and
 * scenery, cheapest first. Fires count as obstacles just as other travelers do, by way of a shared
 * list that they join while enabled.
 */
#include "game/camera/FaceView.h"

#include "game/actors/BaseActor.h"
#include "game/scenery/ClearView.h"
#include "game/travelers/TravelerController.h"

#include <optional>

using Pebblestone::Actor::BaseActor;

/// Flames, behind which nobody is seen.
class Blaze : public Component {
public:
    FIELDS(Blaze)
    static inline std::vector<const Blaze*> burning;

private:
    // The list holds plain pointers, so a fire has to leave it when disabled, or countBetween
    // could follow one that is gone.
    void onEnable() override { burning.push_back(this); }
    void onDisable() override { std::erase(burning, this); }
};
COMPONENT(Blaze)

static bool isBetween(const Component& thing, Vec3 eye, Vec3 subject) {
    constexpr float width = 0.9f;
    const Vec2 way = (subject - eye).xz(), place = (thing.transform().position() - eye).xz();
    // Share is where along the line from eye to subject the thing comes closest, seen from above:
    // 0 at the eye, 1 at the subject. On a line of 4, a thing 1 along and 0.5 aside has share 0.25
    // and counts, as 0.5 is below width. An eye right above the subject gives 0 / 0, for which no
    // comparison holds, so nothing is between.
    const float share = dot(place, way) / dot(way, way);
    return share > 0 && share < 1 && length(place - way * share) < width;
}

/// Other guests, and fires.
static int countBetween(Vec3 eye, Vec3 subject, const BaseActor& guest) {
    auto count = std::ranges::count_if(Blaze::burning, [&](auto* fire) { return isBetween(*fire, eye, subject); });
    if (auto travelers = TravelerController::Instance())
        for (const auto& [id, other] : travelers->travelerDic)
            count += other != &guest && other->object().active() && isBetween(*other, eye, subject);
    return int(count);
}

bool isFaceSeen(const BaseActor& guest, Vec3 subject, Vec3 eye) {
    // A cosine: the eye may be up to about 57 degrees aside of where the guest faces.
    constexpr float profile = 0.55f;
    return dot(normalized((eye - subject).xz()), normalized(guest.transform().forward().xz())) > profile &&
           countBetween(eye, subject, guest) == 0 && !ClearView::IsBehindLand(eye, guest.transform().position());
}

Vec3 anglesToFace(const BaseActor& guest, Vec3 subject, Vec3 usual, float distance) {
    constexpr int step = 15, widest = 45; // beyond that only a cheek is seen
    constexpr float crowded = 60, steeper = 30, steep = 200;
    struct View {
        Vec3 angles, eye;
        float oddness;
        bool isSteep;
    };
    std::vector<View> views;
    // The camera looks against the guest's forward, so this yaw sees the face straight on.
    const float front = Quat::look(-guest.transform().forward()).angles().y;
    for (bool isSteep : {false, true}) // who faces a slope is seen over its top
        for (int aside = -widest; aside <= widest; aside += step) {
            const Vec3 angles{usual.x + steeper * isSteep, front + float(aside), 0};
            const Vec3 eye = subject - Quat::euler(angles) * Vec3{0, 0, distance};
            // The lowest sum wins. A yaw 40 degrees from the usual costs 20, a view 30 degrees
            // aside of the face 900 / 45 = 20, each one in between 60, and a steep view 200 more.
            const float unusual = std::fabs(deltaAngle(usual.y, angles.y)) / 2 + steep * isSteep;
            const float turned = float(aside * aside) / widest;
            views.push_back(
                {angles, eye, unusual + turned + crowded * float(countBetween(eye, subject, guest)), isSteep});
        }
    std::ranges::sort(views, {}, &View::oddness);

    const Vec3 feet = guest.transform().position();
    // Fetched once, as up to 14 views are tested against the same pieces.
    const std::vector<Ref<MeshRenderer>> pieces = ClearView::PiecesAround(feet, distance);
    // Aside moves the tested point across the view, and pieces that rise no more than height above
    // the feet are ignored.
    auto isFree = [&](const View& view, float aside, float height) {
        const Vec3 at = feet + Quat::euler(view.angles) * Vec3{aside, 0, 0};
        return std::ranges::none_of(pieces, [&](auto& piece) {
            return piece->bounds().max.y - feet.y > height && ClearView::Hides(*piece, view.eye, at);
        });
    };
    constexpr float beside = 0.6f, roof = 2.8f;
    std::optional<Vec3> best;
    for (const View& view : views) {
        if (ClearView::IsBehindLand(view.eye, feet)) continue;
        if (!best) best = view.angles; // what is in the way fades
        // Over a table one sees the guest, over a roof mostly that.
        if (isFree(view, 0, 0) && (!view.isSteep || (isFree(view, -beside, roof) && isFree(view, beside, roof))))
            return view.angles;
    }
    // Reached when no view is free: then the cheapest one that land does not hide, or the cheapest
    // of all if land hides each. The list is never empty, so front is valid.
    return best.value_or(views.front().angles);
}
