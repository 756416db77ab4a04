#include "game/camera/FaceView.h"

#include "game/actors/BaseActor.h"
#include "game/scenery/ClearView.h"
#include "game/travelers/TravelerController.h"

#include <span>

using Pebblestone::Actor::BaseActor;

static int guestsBetween(Vec3 eye, Vec3 subject, const BaseActor& guest) {
    constexpr float width = 0.9f;
    const Vec2 way = (subject - eye).xz();
    int count = 0;
    auto travelers = TravelerController::Instance();
    if (!travelers) return 0;
    for (const auto& [id, other] : travelers->travelerDic) {
        if (other == &guest || !other->object().active()) continue;
        const Vec2 place = (other->transform().position() - eye).xz();
        const float share = dot(place, way) / dot(way, way);
        count += share > 0 && share < 1 && length(place - way * share) < width;
    }
    return count;
}

bool isFaceSeen(const BaseActor& guest, Vec3 subject, Vec3 eye) {
    constexpr float profile = 0.55f;
    return dot(normalized((eye - subject).xz()), normalized(guest.transform().forward().xz())) > profile &&
           guestsBetween(eye, subject, guest) == 0;
}

Vec3 anglesToFace(const BaseActor& guest, Vec3 subject, Vec3 usual, float distance) {
    constexpr int step = 15, widest = 45; // beyond that only a cheek is seen
    constexpr float crowded = 60;
    constexpr size_t closelyLookedAt = 3; // which takes a while; what is in the way fades anyhow
    struct View {
        Vec3 angles, eye;
        float oddness;
    };
    std::vector<View> views;
    const float front = Quat::look(-guest.transform().forward()).angles().y;
    for (int aside = -widest; aside <= widest; aside += step) {
        const Vec3 angles{usual.x, front + float(aside), 0}, eye = subject - Quat::euler(angles) * Vec3{0, 0, distance};
        const float unusual = std::fabs(deltaAngle(usual.y, angles.y)) / 2, turned = float(aside * aside) / widest;
        views.push_back({angles, eye, unusual + turned + crowded * float(guestsBetween(eye, subject, guest))});
    }
    std::ranges::sort(views, {}, &View::oddness);
    const auto close = std::span(views).first(closelyLookedAt);
    auto clear = std::ranges::find_if(
        close, [&](View& view) { return ClearView::Between(view.eye, guest.transform().position()).empty(); });
    return clear == close.end() ? views.front().angles : clear->angles;
}
