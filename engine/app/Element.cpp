/*
 * Turns paths from a script into objects of the loaded scenes, and objects into pixels to touch. A
 * path is first matched against all scenes, hidden objects included, and the shown matches are
 * moved to the front; the functions built on that differ in how they treat hidden, ambiguous or
 * covered ones. Whether a finger gets through is settled by asking the screen events what they hit
 * at the middle of an element. Nothing is kept between calls.
 */
#include "engine/app/Element.h"

#include "engine/device/Window.h"
#include "engine/fields/Text.h"
#include "engine/object/Scenes.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScreenEvents.h"

#include <algorithm>
#include <span>

namespace engine {

static bool isNumber(std::string_view text) {
    return !text.empty() && text.find_first_not_of("0123456789") == std::string_view::npos;
}

// Uses up one name for each level and recurses with the rest; an object reached with no name left
// is a match. With an `a` inside another `a`, the path a/b comes to the same b twice, so a match
// is looked for before it is added.
static void collect(Object& from, std::span<const std::string_view> names, std::vector<Object*>& found) {
    if (names.empty()) {
        if (std::find(found.begin(), found.end(), &from) == found.end()) found.push_back(&from);
    } else if (isNumber(names[0])) {
        auto index = size_t(parseInteger(names[0]));
        // An index past the end matches nothing, without an error. A name made of digits is taken
        // as an index here and is not compared with the names of objects.
        if (index < from.children().size()) collect(*from.children()[index], names.subspan(1), found);
    } else {
        from.search(Hidden::Include, [&](Object& object) {
            if (&object != &from && object.name() == names[0]) collect(object, names.subspan(1), found);
            return false;
        });
    }
}

/// Those that are shown come first.
static std::vector<Object*> allElements(std::string_view path) {
    std::vector<Object*> found;
    for (const Ref<Object>& scene : scenes().all()) collect(*scene, split(path, '/'), found);
    // With the shown ones in front, the first entry tells whether any is shown and the second
    // whether there is more than one. Being stable, it leaves both halves in the order of the
    // search.
    std::stable_partition(found.begin(), found.end(), [](Object* object) { return object->active(); });
    return found;
}

bool isShown(std::string_view path) {
    auto found = allElements(path);
    return !found.empty() && found[0]->active();
}

Object& findElement(std::string_view path) {
    auto found = allElements(path);
    if (found.empty()) throw Error("there is no " + std::string(path));
    if (!found[0]->active()) throw Error(found[0]->path() + " is hidden");
    if (found.size() > 1 && found[1]->active())
        throw Error("it could be " + found[0]->path() + " or " + found[1]->path());
    return *found[0];
}

Elements withinReach(const Elements& elements) {
    const Area screen{{}, window().size()};
    Elements reached;
    for (const Ref<Object>& element : elements) {
        Vec2 middle = element->transform().screenArea().center();
        if (!screen.contains(middle)) continue;
        Ref<Object> touched = screenEvents().hit(middle);
        if (touched && touched->isBelow(*element) && !screenEvents().isDeaf(*element)) reached.push_back(element);
    }
    return reached;
}

Object& findWithinReach(std::string_view path) {
    Elements shown;
    for (Object* element : allElements(path))
        if (element->active()) shown.push_back(element);
    Elements reached = withinReach(shown);
    if (reached.empty()) throw Error("no " + std::string(path) + " is within reach");
    return *reached[0];
}

template <class Handler> static bool handles(const Object& element) {
    return std::ranges::any_of(element.components(), [](Component* part) { return dynamic_cast<Handler*>(part); });
}

/// A control that can be used, or what is held like one and let go where the finger leaves it.
static bool answersPresses(const Object& element) {
    // Where there is a Control its word is final, even if handlers beside it would answer.
    if (auto control = element.get<Control>()) return control->usable();
    return handles<PressHandler>(element) && handles<HoverHandler>(element);
}

Elements controlsWithinReach() {
    Elements usable;
    for (const Ref<Canvas>& canvas : Canvas::tops())
        canvas->object().search(Hidden::Skip, [&](Object& element) {
            if (answersPresses(element)) usable.push_back(&element);
            return false;
        });
    return withinReach(usable);
}

// What stands in the world has no rectangle on the screen, so the center of its collider is
// projected through the camera. Anything that the screens catch at that pixel counts as a cover.
static Vec2 touchPointInWorld(const Object& thing) {
    Ref<Collider> body = thing.get<Collider>();
    if (!body || !renderer().camera()) throw Error(thing.path() + " is not on a screen");
    Vec2 middle = renderer().camera()->toScreen(thing.transform().toWorld(body->center())).xy();
    if (Ref<Object> touched = screenEvents().hit(middle)) throw Error(touched->path() + " covers it");
    return middle;
}

Vec2 touchPoint(const Object& element) {
    if (!element.transform().isRect()) return touchPointInWorld(element);
    Vec2 middle = element.transform().screenArea().center();
    Ref<Object> touched = screenEvents().hit(middle);
    if (!touched) throw Error(element.path() + " catches no touches");
    // A label passes its touches to the button around it.
    if (!touched->isBelow(element) && !element.isBelow(*touched)) throw Error(touched->path() + " covers it");
    return middle;
}

std::optional<Vec2> alikePoint(const Object& element, const Object& among) {
    const Asset<Sprite>& wanted = element.find<Image>(Hidden::Skip)->sprite();
    for (const Ref<Image>& image : among.findAll<Image>()) {
        if (image->sprite() != wanted || image->object().isBelow(element)) continue;
        // From a hidden picture this climbs to the nearest shown parent, which is touched instead.
        // A climb that ends at `among` found nothing smaller than the whole group, so that picture
        // is passed over.
        const Object* shown = &image->object();
        while (!shown->active() && shown != &among) shown = shown->parent().get();
        Vec2 middle = shown->transform().screenArea().center();
        Ref<Object> touched = shown == &among ? nullptr : screenEvents().hit(middle);
        if (touched && (touched->isBelow(*shown) || shown->isBelow(*touched))) return middle;
    }
    return std::nullopt;
}

} // namespace engine
