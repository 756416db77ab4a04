/*
 * Arranges the children of layout objects, starting from those that are outdated. arrangeChanged()
 * climbs with top() to the layout that decides about each and works down from there: room()
 * measures the content, place() of the subclass hands out positions through put(), and placeAll()
 * goes on into inner layouts. The x axis is finished for a whole tree before y, because the height
 * of wrapped text depends on its width.
 */
#include "engine/ui/Layout.h"

#include "engine/text/Fonts.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Sizing.h"
#include "engine/ui/Text.h"

namespace engine {

COMPONENT(Sizing)

static std::vector<Ref<Layout>> liveLayouts;

static float along(Vec2 v, Axis axis) { return axis == Axis::X ? v.x : v.y; }
static Vec2 with(Vec2 v, Axis axis, float value) { return axis == Axis::X ? Vec2{value, v.y} : Vec2{v.x, value}; }

void Layout::onEnable() {
    liveLayouts.push_back(this);
    outdated_ = true;
}

void Layout::onDisable() {
    std::erase(liveLayouts, this);
    transform().resized();
}

// When

/// One arranged layout may change the size of another that lies deeper, with plain elements between them.
static constexpr int rounds = 4;

void Layout::arrangeChanged() {
    // In the font of another language the same text has another size.
    static int seenFonts = 0;
    if (std::exchange(seenFonts, fonts().changes()) != fonts().changes())
        for (const Ref<Layout>& layout : liveLayouts) layout->outdated_ = true;

    for (int round = 0; round < rounds; round++) {
        bool done = true;
        for (const Ref<Layout>& layout : std::vector(liveLayouts)) {
            if (!layout || !layout->isOutdated()) continue;
            layout->top().arrange();
            done = false;
        }
        if (done) return;
    }
}

bool Layout::isOutdated() const {
    return outdated_ || seenChanges_ != transform().childChanges() || seenSize_ != transform().size();
}

static bool isApart(const Object& object) {
    Ref<Sizing> sizing = object.get<Sizing>();
    return sizing && sizing->apart;
}

static Layout* layoutOf(const Object* object) {
    Layout* layout = object ? object->get<Layout>().get() : nullptr;
    return layout && layout->running() ? layout : nullptr;
}

/// The layout that decides about this one, or this itself.
Layout& Layout::top() {
    // Climbs only through direct parents with a running layout. A change inside can alter what the
    // outer layout wants, so arranging just the inner one would leave its siblings misplaced.
    Layout* above = isApart(object()) ? nullptr : layoutOf(object().parentOrScene());
    return above ? above->top() : *this;
}

void Layout::arrange() {
    const Vec2 before = transform().size();
    for (Axis axis : {Axis::X, Axis::Y}) {
        // Only the topmost layout fits its own size here; inner ones get theirs from the place()
        // of the layout above.
        bool fits = fit_ == Fit::Both || fit_ == (axis == Axis::X ? Fit::Width : Fit::Height);
        if (fits) transform().setSize(with(transform().size(), axis, room(axis).preferred));
        placeAll(axis);
    }
    // A list wants to be as high as its content.
    Ref<Object> above = object().parent();
    if (before != transform().size() && above && above->get<ScrollView>()) above->transform().resized();
}

void Layout::placeAll(Axis axis) {
    place(axis);
    for (Object* part : parts())
        if (Layout* inner = layoutOf(part)) inner->placeAll(axis);
    // Stored after placing, so that changes caused by put() on the way aren't taken for new ones
    // in the next round.
    outdated_ = false;
    seenChanges_ = transform().childChanges();
    seenSize_ = transform().size();
}

// Where

std::vector<Object*> Layout::parts() const {
    std::vector<Object*> found;
    for (Object* child : object().children())
        if (child->shown() && !isApart(*child)) found.push_back(child);
    return found;
}

static Room ownRoom(const Object& part, Axis axis, const Sizing& sizing, bool isInLine) {
    Vec2 size = part.transform().size();
    if (Ref<Text> text = part.get<Text>()) {
        if (axis == Axis::Y) return {0, std::ceil(text->wantedSize(size.x).y)};
        float width = std::ceil(text->wantedSize(sizing.maxWidth.value_or(1e6f)).x);
        if (text->wrap()) return {0, width};
        return {text->shrinkTo() > 0 ? std::ceil(width * text->shrinkTo() / text->fontSize()) : width, width};
    }
    if (Ref<ScrollView> list = part.get<ScrollView>(); list && list->vertical() && axis == Axis::Y && isInLine) {
        constexpr float fewRows = 160;
        // Content 500 high gives a minimum of 160 and 340 to take away first; content 100 high
        // keeps its 100 and gives nothing.
        float whole = list->contentObject().transform().size().y;
        const float least = std::min(whole, fewRows);
        return {least, whole, 0, whole - least};
    }
    float length = sizing.grow > 0 ? 0 : along(size, axis); // what grows may shrink again
    return {length, length};
}

Room Layout::roomOf(const Object& part, Axis axis, bool isInLine) {
    static const Sizing plain;
    Ref<Sizing> own = part.get<Sizing>();
    const Sizing& sizing = own ? *own : plain;
    Layout* layout = layoutOf(&part);
    Room room = layout ? layout->room(axis) : ownRoom(part, axis, sizing, isInLine);
    bool isX = axis == Axis::X;
    if (auto fixed = isX ? sizing.width : sizing.height) room.min = room.preferred = *fixed;
    if (auto least = isX ? sizing.minWidth : sizing.minHeight) room.min = *least;
    if (isX && sizing.maxWidth) room.preferred = std::min(room.preferred, *sizing.maxWidth);
    // The minimum wins as it is applied last: minWidth 100 with maxWidth 80 gives a preferred
    // width of 100.
    room.preferred = std::max(room.min, room.preferred);
    room.lists = std::min(room.lists, room.preferred - room.min);
    room.grow = sizing.grow;
    return room;
}

float Layout::inside(Axis axis) const { return along(transform().size(), axis) - before(axis) - after(axis); }

// Rounds both edges instead of the size, so that neighbours meet without a gap: start 10.4 and
// size 20.4 end at 30.8, which gives start 10 and size 21.
void Layout::put(Object& part, Axis axis, float start, float size) {
    // Edges on whole units are crisp.
    size = std::round(start + size) - std::round(start);
    start = std::round(start);
    constexpr Vec2 topLeft{0, 1};
    Transform& place = part.transform();
    if (place.anchorMin() != topLeft || place.anchorMax() != topLeft) {
        // With spread anchors the size delta isn't the size, so the size is read before the
        // anchors change and written back after.
        Vec2 whole = place.size();
        place.setAnchors(topLeft, topLeft);
        place.setSizeDelta(whole);
    }
    place.setSizeDelta(with(place.sizeDelta(), axis, size));
    // Positions grow upwards while start counts down from the top: start 10, size 40 and a pivot
    // of 0.5 give 30 on x and -30 on y.
    float pivot = axis == Axis::X ? start + size * place.pivot().x : -start - size * (1 - place.pivot().y);
    place.setAnchoredPosition(with(place.anchoredPosition(), axis, pivot));
}

} // namespace engine
