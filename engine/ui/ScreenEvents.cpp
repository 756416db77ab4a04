/*
 * Turns touches, mouse moves and the wheel into events for the components of screens. Each finger
 * has a contact that remembers what it pressed, may click, drags and hovers over; in a frame it is
 * moved first, then presses or drags, then is released. `hit` finds what is drawn topmost at a
 * pixel, and `reach` also lends a finger a control nearby. Times and places of the last lift, tap
 * and click outlive the contacts, so that a wanted tap can be told from one meant for what stood
 * there before.
 */
#include "engine/ui/ScreenEvents.h"

#include "engine/object/Cast.h"
#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"

#include <algorithm>
#include <limits>

namespace engine {

static constexpr double secondsBetweenClicks = 0.22; ///< from the end of one to where the next begins
static constexpr double secondsOfHaste = 0.6;  ///< in which a hasty finger taps two or three times, and reads nothing
static constexpr double secondsToSeePrice = 2; ///< after which whoever still taps there wants it

ScreenEvents& screenEvents() {
    static ScreenEvents& events = *new ScreenEvents; // outlives every other static
    return events;
}

// Who is told

template <class Handler> static std::vector<Ref<Component>> handlersOf(const Object& object) {
    // Collected before anybody is told, as a handler may add or end components.
    std::vector<Ref<Component>> found;
    for (Component* component : object.components())
        if (component->running() && castTo<Handler>(component)) found.push_back(component);
    return found;
}

/// All objects from `object` upwards that have a component for the event, the nearest first.
template <class Handler> static std::vector<Ref<Object>> handlingAbove(Ref<Object> object) {
    std::vector<Ref<Object>> found;
    for (Object* above = object.get(); above; above = above->parentOrScene())
        if (!handlersOf<Handler>(*above).empty() && !screenEvents().isDeaf(*above)) found.push_back(above);
    return found;
}

template <class Handler> static Ref<Object> nearestHandling(Ref<Object> object) {
    auto all = handlingAbove<Handler>(object);
    return all.empty() ? nullptr : all.front();
}

template <class Handler>
static void tell(Ref<Object> object, void (Handler::*event)(const Pointer&), const Pointer& pointer) {
    if (!object) return;
    for (const Ref<Component>& component : handlersOf<Handler>(*object))
        if (component) // an earlier one may have ended it
            guarded(*component, "pointer event", [&] { (dynamic_cast<Handler&>(*component).*event)(pointer); });
}

/// Whether any of the object's handlers says so. All are asked.
static bool ask(const Object& object, bool (DragHandler::*question)(const Pointer&), const Pointer& pointer) {
    bool any = false;
    for (const Ref<Component>& component : handlersOf<DragHandler>(object))
        guarded(*component, "drag", [&] { any |= (dynamic_cast<DragHandler&>(*component).*question)(pointer); });
    return any;
}

static bool isCostly(Ref<Object> element) {
    const Ref<Control> control = element ? element->get<Control>() : nullptr;
    return control && control->isCostly();
}

// The frame

void ScreenEvents::frame() {
    if (!on_) return;
    for (const Touch& touch : input().touches()) follow(touch);
    // A pressed mouse already came as a touch, and moving its contact twice would set `moved` to
    // 0.
    if (input().hovers() && !input().touch(Input::mouse))
        moveTo(contactOf(Input::mouse, input().pointer()), input().pointer());
    std::erase_if(contacts_, [](auto& contact) { return !contact.down && contact.hovered.empty(); });
    if (input().wheel() != 0) turnWheel(input().wheel());
}

void ScreenEvents::setOn(bool on) {
    // Set first, so that handlers told below find nothing with `hit`. Presses and drags end as
    // cancelled ones, without a click.
    on_ = on;
    if (on) return;
    for (Contact& contact : contacts_) {
        release(contact, true);
        hover(contact, nullptr);
    }
}

ScreenEvents::Contact& ScreenEvents::contactOf(int finger, Vec2 position) {
    for (Contact& contact : contacts_)
        if (contact.pointer.finger == finger) return contact;
    return contacts_.emplace_back(Contact{{.finger = finger, .position = position}});
}

void ScreenEvents::follow(const Touch& touch) {
    Contact& contact = contactOf(touch.finger, touch.position);
    // The order counts: `press` reads what `moveTo` found, and a drag hears of its last step
    // before its end. A touch that begins and ends in one frame can still click.
    moveTo(contact, touch.position);
    if (touch.phase == Touch::Phase::Began)
        press(contact);
    else
        drag(contact);
    if (touch.over()) release(contact, touch.phase == Touch::Phase::Cancelled);
}

/// Whether a pixel is on the element, or where its edge was before it sank below a finger.
static bool isAtEdge(const Object& element, Vec2 pixel) {
    constexpr float margin = 0.05f; // of its size
    const Area area = element.transform().screenArea();
    // When something else covers the middle, the old edge doesn't count. Otherwise a size of 200
    // allows 10 more on each side.
    const Ref<Object> middle = screenEvents().hit(area.center());
    return middle && middle->isBelow(element) &&
           Area{area.min - area.size * margin, area.size * (1 + 2 * margin)}.contains(pixel);
}

void ScreenEvents::moveTo(Contact& contact, Vec2 position) {
    Pointer& pointer = contact.pointer;
    pointer.moved = position - pointer.position;
    pointer.position = position;
    Ref<Object> over = reach(position);
    // An element that shrinks when pressed may leave the finger beside it. Without this, the lift
    // there would be no click.
    if (contact.down && contact.clicked && nearestHandling<ClickHandler>(over) != contact.clicked &&
        isAtEdge(*contact.clicked, position))
        over = contact.clicked;
    hover(contact, over);
}

void ScreenEvents::hover(Contact& contact, Ref<Object> over) {
    contact.pointer.over = over;
    // The new list is stored before anybody is told. Objects in both lists hear nothing, so going
    // from one child to another doesn't leave their parent.
    auto before = std::exchange(contact.hovered, handlingAbove<HoverHandler>(over));
    auto isIn = [](auto& list, auto& object) { return std::find(list.begin(), list.end(), object) != list.end(); };
    for (const Ref<Object>& object : before)
        if (!isIn(contact.hovered, object)) tell(object, &HoverHandler::onPointerExit, contact.pointer);
    // A copy, as a handler may call `setOn`, which changes the list.
    for (const Ref<Object>& object : std::vector(contact.hovered))
        if (!isIn(before, object)) tell(object, &HoverHandler::onPointerEnter, contact.pointer);
}

// Whether another finger that is primary already drags, and both came down below the same nearest
// drag handler.
bool ScreenEvents::hasRival(const Contact& contact) const {
    auto draggable = [](const Contact& of) { return nearestHandling<DragHandler>(of.start); };
    return std::ranges::any_of(contacts_, [&](const Contact& other) {
        return &other != &contact && other.dragged && other.pointer.primary && draggable(other) == draggable(contact);
    });
}

void ScreenEvents::press(Contact& contact) {
    Pointer& pointer = contact.pointer;
    pointer.pressPosition = pointer.position;
    contact.start = pointer.over;
    contact.pressed = nearestHandling<PressHandler>(pointer.over);
    contact.clicked = nearestHandling<ClickHandler>(pointer.over);
    pointer.primary = !hasRival(contact);
    contact.mayClick = true;
    contact.downSince = clocks().engine();
    // The contact itself isn't down yet, so it is skipped. When a second finger follows after 0.1
    // seconds, neither clicks; after 0.5 seconds the first loses its click and the new one keeps
    // it.
    for (Contact& other : contacts_) {
        if (!other.down || other.clicked != contact.clicked) continue;
        const bool isPinch = contact.downSince - other.downSince < secondsBetweenClicks;
        contact.mayClick &= !isPinch;
        other.mayClick = false;
    }
    contact.down = true;
    select(pointer.over ? pointer.over->findAbove<Control>() : nullptr);
    bool stops = false;
    for (const Ref<Object>& object : handlingAbove<DragHandler>(contact.start))
        stops |= object && ask(*object, &DragHandler::onPotentialDrag, pointer);
    // `start` stays, so the finger can still drag what it stopped.
    if (stops) contact.pressed = contact.clicked = nullptr;
    // Settled here, as a finger that trembles comes down again at once, and may stay for a while.
    const bool goesOn = contact.downSince - lastLiftTime_ < secondsOfHaste &&
                        length(pointer.position - lastLiftPosition_) < dragThreshold_ * 2;
    const Ref<Object> price = isCostly(contact.clicked) ? contact.clicked : nullptr;
    // For a finger that taps on without a pause, a new price counts as seen 2 seconds from now,
    // and further taps on it don't put that off. After a pause it counts as seen at once.
    if (!goesOn || price != price_) {
        price_ = price;
        priceSeenTime_ = contact.downSince + (goesOn ? secondsToSeePrice : 0);
    }
    contact.isHasty = isHastyTap(pointer.position);
    contact.isForAnother = isForAnother(contact);
    if (contact.isForAnother) contact.pressed = nullptr; // what answers to presses can't tell
    tell(contact.pressed, &PressHandler::onPointerDown, pointer);
}

void ScreenEvents::drag(Contact& contact) {
    Pointer pointer = contact.pointer;
    if (!contact.down) return;
    if (!contact.dragged) {
        // The first step covers the whole way since the press, so that what is dragged catches up
        // with the finger.
        pointer.moved = pointer.position - pointer.pressPosition;
        if (length(pointer.moved) < dragThreshold_) return;
        // Once lost, it stays lost until the next press.
        pointer.primary = contact.pointer.primary &= !hasRival(contact);
        for (const Ref<Object>& object : handlingAbove<DragHandler>(contact.start)) {
            if (!object || !ask(*object, &DragHandler::takesDrag, pointer)) continue;
            contact.dragged = object;
            break;
        }
        // When nobody takes the drag, they are asked again in the next frame, and the click stays
        // possible.
        if (!contact.dragged) return;
        contact.mayClick = false;
        // An object that is both pressed and dragged hears of the end of its press at the release.
        if (contact.dragged != contact.pressed)
            tell(std::exchange(contact.pressed, nullptr), &PressHandler::onPointerUp, pointer);
        tell(contact.dragged, &DragHandler::onBeginDrag, pointer);
    }
    if (pointer.moved != Vec2{}) tell(contact.dragged, &DragHandler::onDrag, pointer);
}

void ScreenEvents::release(Contact& contact, bool cancelled) {
    // Contacts that merely hover have nothing to end, nor has one whose handler switches events
    // off during its release.
    if (!std::exchange(contact.down, false)) return;
    tell(std::exchange(contact.pressed, nullptr), &PressHandler::onPointerUp, contact.pointer);
    if (!cancelled && contact.mayClick) click(contact);
    tell(std::exchange(contact.dragged, nullptr), &DragHandler::onEndDrag, contact.pointer);
    // Comes after the click, which looks at what the pointer is over. A mouse that hovers stays
    // there.
    if (contact.pointer.finger != Input::mouse || !input().hovers()) hover(contact, nullptr);
}

bool ScreenEvents::isAtLastClick(Vec2 pixel) const {
    return clocks().engine() - lastClickTime_ < secondsOfHaste &&
           length(pixel - lastClickPosition_) < dragThreshold_ * 2;
}

bool ScreenEvents::isHastyTap(Vec2 pixel) const {
    // Each hasty lift renews `lastTapTime_`, so a chain of taps holds while its gaps stay below
    // 0.22 seconds, but not beyond 0.6 seconds after the last recorded click.
    return clocks().engine() - lastTapTime_ < secondsBetweenClicks && isAtLastClick(pixel);
}

bool ScreenEvents::isForAnother(const Contact& contact) const {
    const Vec2 pixel = contact.pointer.position;
    // Asked before the next test, so that it holds even for the element that was clicked last.
    if (isCostly(contact.clicked) && contact.downSince < priceSeenTime_) return true;
    if (contact.clicked && contact.clicked == lastClicked_) return false;
    // Whether this element now lies where the last click went, though that went to something else.
    // A neighbour beside that place isn't held back by this.
    const auto hasJustCome = [&] {
        return contact.clicked == nearestHandling<ClickHandler>(reach(lastClickPosition_));
    };
    return isHastyTap(pixel) || (isAtLastClick(pixel) && hasJustCome());
}

void ScreenEvents::click(Contact& contact) {
    const double now = clocks().engine();
    // Noted before any return, so that `press` also knows of taps on nothing.
    lastLiftTime_ = now;
    lastLiftPosition_ = contact.pointer.position;
    if (contact.isHasty) lastTapTime_ = now; // also where nothing takes it, as while a screen closes
    if (!contact.clicked || contact.clicked != nearestHandling<ClickHandler>(contact.pointer.over)) return;
    const float way = length(contact.pointer.position - contact.pointer.pressPosition);
    if (way > fingerWidth * contact.clicked->findAbove<Canvas>()->scale()) return; // a swipe, though nothing follows it
    const bool isSame = contact.clicked == lastClicked_;
    const bool isQuick = contact.isHasty || contact.downSince - lastClickTime_ < secondsBetweenClicks;
    // Whoever goes on tapping means it, as where one reward after the other waits in the same place.
    const bool again =
        contact.isForAnother || (isSame && isQuick && contact.downSince - firstClickTime_ < secondsOfHaste);
    // Lifts at 0, 0.25 and 0.5 count 1, 2 and 3 when the finger came down at 0.15 and 0.4 in
    // between. Coming down at 0.65 is past 0.6 seconds from the first, and counts 1 again.
    clicks_ = again ? clicks_ + 1 : 1;
    if (!again) firstClickTime_ = now;
    // Impatient clicks on what can't be used yet are no reason to miss the first one afterwards.
    const Ref<Control> control = contact.clicked->get<Control>();
    // A tap on something new that was meant for another isn't recorded. `lastClicked_` stays as it
    // was, so the taps that follow are still told apart.
    if ((isSame || !again) && (!control || control->usable())) {
        lastClicked_ = contact.clicked;
        lastClickTime_ = lastTapTime_ = now;
        lastClickPosition_ = contact.pointer.position;
    }
    // Taps meant for another are told too; the count that goes on lets a handler know them.
    contact.pointer.clicks = clicks_;
    tell(contact.clicked, &ClickHandler::onPointerClick, contact.pointer);
}

void ScreenEvents::turnWheel(float turns) {
    Vec2 position = input().pointer();
    Pointer pointer{.finger = Input::mouse, .position = position, .over = hit(position), .wheel = turns};
    tell(nearestHandling<WheelHandler>(pointer.over), &WheelHandler::onWheel, pointer);
}

void ScreenEvents::select(Ref<Control> control) {
    if (control == selected_) return;
    // Changed before the refreshes, so that both controls find the new selection.
    Ref<Control> before = std::exchange(selected_, control);
    if (before) before->refresh();
    if (control) control->refresh();
}

// What is where

namespace {

/// Goes through what is drawn, from the undermost element to the topmost.
struct Search {
    Vec2 pixel;
    Ref<Object> found = {};
    int foundOrder = std::numeric_limits<int>::min();

    void visit(Object& object, int order) {
        if (!object.active()) return;
        const Graphic* graphic = nullptr;
        for (Component* component : object.components()) {
            if (auto* canvas = castTo<Canvas>(component)) {
                // A canvas that is off takes everything below it out, while other disabled
                // components are just skipped.
                if (!canvas->enabled()) return;
                // Orders add up: a canvas of 5 within one of 10 is at 15.
                order += canvas->order();
            }
            if (!component->enabled()) continue;
            if (auto* group = castTo<CanvasGroup>(component); group && !group->touchable()) return;
            if (castTo<Mask>(component) && !object.transform().covers(pixel)) return;
            if (auto* own = castTo<Graphic>(component)) graphic = own;
        }
        // Among equal orders the later one wins, as it is drawn on top.
        if (order >= foundOrder && graphic && graphic->touchable() && graphic->contains(pixel)) {
            found = &object;
            foundOrder = order;
        }
        // Also when the object itself missed the pixel, as children may stick out of it.
        for (Object* child : object.children()) visit(*child, order);
    }
};

} // namespace

Ref<Object> ScreenEvents::hit(Vec2 pixel) const {
    Search search{pixel};
    if (on_)
        for (const Ref<Canvas>& canvas : Canvas::tops()) search.visit(canvas->object(), 0);
    return search.found;
}

/// How far a point lies from the area, or infinity when a finger on the area's middle would not cover it.
static float distanceForFinger(Vec2 point, const Area& area, float finger) {
    // With a finger of 100, an element 40 wide is reached up to 50 from its middle: 45 gives 25,
    // and 55 infinity. One 200 wide gains nothing.
    auto beside = [finger](float away, float size) {
        return away > std::max(size, finger) / 2 ? std::numeric_limits<float>::infinity()
                                                 : std::max(away - size / 2, 0.f);
    };
    Vec2 away = point - area.center();
    return length(Vec2{beside(std::abs(away.x), area.size.x), beside(std::abs(away.y), area.size.y)});
}

/// Whether a part of the element is out of sight: `top` lies over it, or a list around it ends before.
static bool isHidden(const Object& element, Vec2 pixel, const Object& top) {
    for (const Object* above = &element; above; above = above->parentOrScene())
        if (above->get<Mask>() && !above->transform().covers(pixel)) return true;
    return !element.isBelow(top);
}

Ref<Object> ScreenEvents::reach(Vec2 pixel) const {
    Ref<Object> under = hit(pixel);
    if (!under || nearestHandling<ClickHandler>(under) || nearestHandling<PressHandler>(under)) return under;
    // Within something that drags, such as a list, a tap between controls goes to none outside it.
    const Ref<Object> moved = nearestHandling<DragHandler>(under);
    Ref<Object> nearest = under;
    float least = std::numeric_limits<float>::infinity();
    for (const Ref<Canvas>& canvas : Canvas::tops()) {
        for (const Ref<Control>& control : canvas->object().findAll<Control>(Hidden::Skip)) {
            const Object& object = control->object();
            const Area area = control->transform().screenArea();
            float distance = distanceForFinger(pixel, area, fingerWidth * canvas->scale());
            if (distance >= least || isDeaf(object) || (moved && !object.isBelow(*moved))) continue;
            // A control that lies under the pixel but is covered there must not be pressed through
            // its cover.
            if (control->transform().covers(pixel) && isHidden(object, pixel, *under)) continue;
            Ref<Object> middle = hit(area.center());
            if (!middle || !middle->isBelow(object)) continue;        // something else covers it
            nearest = control->usable() ? &control->object() : under; // a grey one leaves no tap to its neighbour
            least = distance;
        }
    }
    return nearest;
}

} // namespace engine
