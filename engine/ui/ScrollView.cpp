/*
 * Places a content child within the view and keeps it moving. Offsets count from the content's
 * upper left corner and grow as it goes left and up, and whatever changes one ends in
 * moveContent(). A drag, the wheel or setOffset() moves the content at once, while a goal or
 * leftover speed is worked off by glide() in onLateFrame(). That late step also takes the speed of
 * a drag, fades the ends and raises the event, so it has to come after the frame's moves.
 */
#include "engine/ui/ScrollView.h"

#include "engine/object/Link.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Mask.h"

namespace engine {

COMPONENT(ScrollView)

static constexpr float keptPerSecond = 0.13f; ///< of the speed, when it glides
static constexpr float springiness = 14, wheelStep = 120;
static constexpr float restingSpeed = 5, restingDistance = 0.5f;

void ScrollView::onCreate() {
    // It hangs on its beginning, so that a growing content grows at its end.
    Transform& place = content->transform();
    // The size is taken before the anchors change and set again after them, so that the content
    // keeps it whatever its anchors were.
    Vec2 size = place.size(), pivot = place.pivot(), min = place.anchorMin(), max = place.anchorMax();
    if (horizontal_) pivot.x = min.x = max.x = 0;
    if (vertical_) pivot.y = min.y = max.y = 1;
    place.setPivot(pivot);
    place.setAnchors(min, max);
    place.setSize(size);
    setOffset({});
}

// Where the content is

Vec2 ScrollView::offset() const {
    // Compares corners in the view's own space: with the view's left edge at -50 and the content's
    // at -80, the offset is 30. A locked axis reads 0.
    const Transform& place = content->transform();
    Area view = transform().area(), inner = place.area();
    Vec2 from = place.localPosition().xy() + inner.min;
    return {horizontal_ ? view.min.x - from.x : 0, vertical_ ? from.y + inner.size.y - view.max().y : 0};
}

Vec2 ScrollView::reach() const {
    Vec2 hidden = content->transform().size() - transform().size();
    return {horizontal_ ? std::max(hidden.x, 0.f) : 0, vertical_ ? std::max(hidden.y, 0.f) : 0};
}

Vec2 ScrollView::offsetOf(const Object& part) const {
    const Area all = content->transform().area(), own = part.transform().area();
    const Vec2 place = content->transform().toLocal(part.transform().position()).xy();
    return {place.x + own.min.x - all.min.x, all.max().y - place.y - own.max().y};
}

Vec2 ScrollView::limited(Vec2 offset) const {
    Vec2 end = reach();
    return {clamp(offset.x, 0.f, end.x), clamp(offset.y, 0.f, end.y)};
}

void ScrollView::moveContent(Vec2 offset) {
    // Only the difference is added, so this works from wherever the content stands. The signs
    // differ because x grows to the left and y upwards.
    Vec2 way = offset - this->offset();
    Transform& place = content->transform();
    place.setAnchoredPosition(place.anchoredPosition() + Vec2{horizontal_ ? -way.x : 0, vertical_ ? way.y : 0});
}

// The offset is not limited here. One beyond reach is pulled back by glide() in the following
// frames, unless a finger holds the content.
void ScrollView::setOffset(Vec2 offset) {
    goal_.reset();
    speed_ = {};
    moveContent(offset);
}

void ScrollView::bringIn(const Object& part) {
    // Pending layout changes come first, as the places measured below depend on them.
    Layout::arrangeChanged();
    const Vec4 kept = content->get<Layout>()->padding();
    const Vec2 first = offsetOf(part), at = offset();
    // At `first` the part touches the view's beginning, at `last` its end. In a view 300 high, a
    // part 100 high at 500 with 20 kept free gives 320 and 500: from 0 it glides to 320, while
    // from 400 it stays.
    const Vec2 last = first + part.transform().size() + Vec2{kept.z, kept.y} - transform().size();
    glideTo(limited({clamp(at.x, last.x, first.x), clamp(at.y, last.y, first.y)}));
}

Vec2 ScrollView::position() const {
    Vec2 end = reach(), at = offset();
    return {inverseLerp(0, end.x, at.x), 1 - inverseLerp(0, end.y, at.y)};
}

void ScrollView::setPosition(Vec2 position) { setOffset(Vec2{position.x, 1 - position.y} * reach()); }

// Fingers

bool ScrollView::onPotentialDrag(const Pointer& pointer) {
    constexpr float aimable = 100; // while it moves more slowly, a finger means what it hits
    if (!pointer.primary) return false;
    // Has to be read before setOffset(), which clears both goal and speed. That call stops the
    // content under the finger.
    const bool flung = !goal_ && length(speed_) > aimable;
    setOffset(offset());
    return flung;
}

bool ScrollView::takesDrag(const Pointer& pointer) {
    if (!pointer.primary) return false;
    Vec2 way{std::abs(pointer.moved.x), std::abs(pointer.moved.y)};
    // A view that scrolls only vertically takes a move of 10 across and 30 up, but not 30 across
    // and 10 up. Equal ways are taken.
    return (horizontal_ || way.x <= way.y) && (vertical_ || way.y <= way.x);
}

void ScrollView::onBeginDrag(const Pointer& pointer) {
    dragging_ = true;
    // Starts from where the finger was pressed, so the way it went before the drag began counts
    // too.
    Vec2 finger = transform().toLocal(pointer.pressPosition).xy();
    grabbed_ = offset() + Vec2{finger.x, -finger.y};
}

/// The further it is pulled beyond an end, the less it follows.
static float pulled(float offset, float end, float view) {
    // Within the ends `over` is 0 and the offset stays as it is. Pulled 100 beyond an end in a
    // view of 300, the content follows by about 46, and however far the finger goes, by less than
    // the view's size.
    float over = offset - clamp(offset, 0.f, end);
    float follows = view * (1 - 1 / (std::abs(over) * 0.55f / std::max(view, 1.f) + 1));
    return offset - over + std::copysign(follows, over);
}

void ScrollView::onDrag(const Pointer& pointer) {
    if (!dragging_) return;
    Vec2 finger = transform().toLocal(pointer.position).xy(), view = transform().size(), end = reach();
    Vec2 wanted = grabbed_ - Vec2{finger.x, -finger.y};
    moveContent({pulled(wanted.x, end.x, view.x), pulled(wanted.y, end.y, view.y)});
}

void ScrollView::onEndDrag(const Pointer&) { dragging_ = false; }

void ScrollView::onWheel(const Pointer& pointer) {
    float way = -pointer.wheel * wheelStep;
    // The wheel turns the horizontal axis only where there is no vertical one. Unlike a finger it
    // cannot pull beyond an end.
    setOffset(limited(offset() + Vec2{vertical_ ? 0 : way, way}));
}

void ScrollView::onDisable() {
    // A drag cut short ends within reach at once, as no later frame may come to pull it back.
    // Clearing the flag makes onDrag() ignore the rest of it.
    if (std::exchange(dragging_, false)) setOffset(limited(offset()));
}

// By itself

void ScrollView::onLateFrame() {
    float seconds = clocks().delta();
    if (!dragging_)
        glide(seconds);
    else if (seconds > 0)
        speed_ = lerp(speed_, (offset() - last_) / seconds, 1 - std::exp(-25 * seconds));
    fadeEnds();
    if (Vec2 now = offset(); now != last_) {
        // Set before the event is raised, so that a handler that moves the content causes another
        // event in the next frame.
        last_ = now;
        scrolled(position());
    }
}

/// No row looks cut where more of them follow.
void ScrollView::fadeEnds() {
    constexpr float most = 40;
    Ref<Mask> mask = get<Mask>();
    if (!mask || !vertical_) return;
    // The fade is as wide as what is hidden, up to `most`: 15 units above give a fade of 15, and
    // an end that is reached has none.
    float above = offset().y, below = reach().y - above;
    mask->setFade({clamp(above, 0.f, most), clamp(below, 0.f, most)});
}

/// A spring that comes to rest without swinging, exact for steps of any length.
static void pull(float& at, float& speed, float goal, float seconds) {
    // From 100 away and at rest, 0.1 seconds leave about 59. Both lines below need `push` from the
    // old speed and distance.
    float away = at - goal, push = speed + springiness * away, decay = std::exp(-springiness * seconds);
    at = goal + (away + push * seconds) * decay;
    speed = (speed - springiness * push * seconds) * decay;
    // Lands exactly on the goal, which glide() relies on to see that it has arrived.
    if (std::abs(at - goal) < restingDistance && std::abs(speed) < restingSpeed) at = goal, speed = 0;
}

static bool isNear(float a, float b) { return std::abs(a - b) < 0.01f; }

void ScrollView::glide(float seconds) {
    // Without a goal it aims at the nearest offset within reach, so an axis inside coasts and one
    // outside springs back.
    Vec2 at = offset(), goal = goal_.value_or(limited(at));
    if (!goal_ && speed_ == Vec2{} && isNear(at.x, goal.x) && isNear(at.y, goal.y)) return;
    for (float Vec2::*axis : {&Vec2::x, &Vec2::y}) {
        float &place = at.*axis, &speed = speed_.*axis;
        if (goal_ || !isNear(place, goal.*axis)) {
            pull(place, speed, goal.*axis, seconds);
        } else {
            place += speed * seconds;
            // A power of the time keeps the loss independent of the frame rate: 13 percent of the
            // speed is left after a second.
            speed = std::abs(speed) < restingSpeed ? 0 : speed * std::pow(keptPerSecond, seconds);
        }
    }
    moveContent(at);
    if (goal_ == at) goal_.reset();
}

} // namespace engine
