/*
 * Looks over the screens and returns what is wrong with them as text. One pass goes down from the
 * top canvases and judges labels and images; a second, which needs a window, takes the controls
 * within reach and probes how far from their middle a touch still leads to them. Sizes are
 * compared in units of the canvas rather than in pixels, so the limits do not depend on the
 * window. What a tween is just scaling is not blamed for being small.
 */
#include "engine/app/Flaws.h"

#include "engine/app/Element.h"
#include "engine/device/Window.h"
#include "engine/motion/Tween.h"
#include "engine/object/Cast.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScreenEvents.h"
#include "engine/ui/Text.h"

#include <cctype>
#include <fmt/format.h>

namespace engine {

// In units of the screen. As small as one can read and hit them on a common phone, which is 720 units wide.
static constexpr float leastLetters = 16, leastShrunkLetters = 13, leastTarget = 44;

// A brace counts when a digit follows: {0} is found, {name} is not. After a brace at the very end
// comes the terminating null of the string, which is no digit.
static bool hasUnfilledPlace(const std::string& text) {
    for (size_t at = text.find('{'); at != std::string::npos; at = text.find('{', at + 1))
        if (std::isdigit(uint8_t(text[at + 1]))) return true;
    return false;
}

/// Pixels to a unit of the screen that it stands on.
static float pixelsPerUnit(const Object& element) {
    // The loop goes on past the first canvas, so the outermost one decides; without any, a unit is
    // a pixel.
    float pixels = 1;
    for (const Object* above = &element; above; above = above->parent().get())
        if (Ref<Canvas> canvas = above->get<Canvas>()) pixels = canvas->scale();
    return pixels;
}

/// Whether it has yet to come to its full size.
static bool isGrowing(const Object& element) {
    // A tween on a parent counts as well, since it scales what is below it.
    for (const Object* above = &element; above; above = above->parent().get())
        for (Component* component : above->components())
            if (auto* tween = castTo<Tween>(component); tween && tween->kind == TweenKind::Scale && tween->playing())
                return true;
    return false;
}

static std::string flawOf(const Text& label, std::span<const std::string> missingTexts) {
    const std::string quoted = " '" + label.text() + "'";
    for (const std::string& missing : missingTexts)
        if (label.text().find(missing) != std::string::npos) return "lacks its text:" + quoted;
    if (hasUnfilledPlace(label.text())) return "is not filled in:" + quoted;
    if (label.leavesItsArea()) return "leaves its box:" + quoted;
    // Size times scale gives pixels, and the canvas turns them into units: size 30 at scale 2,
    // with 4 pixels to a unit, is seen 15 high. That is too small for a label at its full font
    // size, but enough for one that was shrunk to fit.
    const float size = label.shownFontSize(), seen = size * label.transform().scale().x / pixelsPerUnit(label.object());
    const float least = size < label.fontSize() ? leastShrunkLetters : leastLetters;
    const bool isSmall = seen < least && !label.text().empty() && !isGrowing(label.object());
    return isSmall ? fmt::format("is only {:.1f} units high:{}", seen, quoted) : "";
}

static bool isSeen(const Ref<Graphic>& graphic) { return graphic && graphic->enabled() && graphic->color().a > 0; }

static void addFlaw(std::string& flaws, const Object& element, const std::string& flaw) {
    flaws += (flaws.empty() ? "" : "\n  ") + element.path() + " " + flaw;
}

static void collectFlaws(const Object& element, std::span<const std::string> missingTexts, std::string& flaws) {
    auto group = element.get<CanvasGroup>();
    // Leaves out the whole branch, for nothing below a hidden, transparent or flattened element is
    // seen either.
    if (!element.active() || (group && group->alpha() == 0) || element.transform().localScale().x == 0) return;
    std::string flaw;
    if (auto label = element.get<Text>(); isSeen(label)) flaw = flawOf(*label, missingTexts);
    // On an element with both, this replaces the flaw of the label, so this pass tells one flaw
    // for an element at most.
    if (auto image = element.get<Image>(); isSeen(image) && image->lacksSprite()) flaw = "lacks its sprite";
    if (!flaw.empty()) addFlaw(flaws, element, flaw);
    for (const auto& child : element.children()) collectFlaws(*child, missingTexts, flaws);
}

/// How many units from the middle of a control a finger still means it; no more than are asked for.
static float reachOf(const Object& control, Vec2 direction) {
    constexpr float step = 2;
    const Area screen{{}, window().size()};
    const Vec2 middle = control.transform().screenArea().center();
    const float unit = pixelsPerUnit(control);
    // Probes from 22 units inwards in steps of 2 and stops at the first place that still leads to
    // the control; 0 means that none did.
    for (float away = leastTarget / 2; away > 0; away -= step) {
        const Vec2 place = middle + direction * away * unit;
        const Ref<Object> meant = screen.contains(place) ? screenEvents().reach(place) : nullptr;
        if (meant && meant->isBelow(control)) return away;
    }
    return 0;
}

/// What is large itself may lie half beneath another, as things of the world do.
static void collectSmallTargets(std::string& flaws) {
    for (const Ref<Object>& control : controlsWithinReach()) {
        const Vec2 size = control->transform().screenArea().size / pixelsPerUnit(*control);
        if (std::min(size.x, size.y) >= leastTarget) continue;
        // Both sides add up: 22 to the left and 10 to the right make a width of 32, less than the
        // 44 asked for. A control that looks small still passes if touches around it lead to it.
        const float width = reachOf(*control, {-1, 0}) + reachOf(*control, {1, 0});
        const float height = reachOf(*control, {0, -1}) + reachOf(*control, {0, 1});
        if (std::min(width, height) < leastTarget && !isGrowing(*control))
            addFlaw(flaws, *control, fmt::format("is only {} by {} units to touch", width, height));
    }
}

std::string flawsOnScreens(std::span<const std::string> missingTexts) {
    std::string flaws;
    for (const Ref<Canvas>& canvas : Canvas::tops()) collectFlaws(canvas->object(), missingTexts, flaws);
    if (hasWindow()) collectSmallTargets(flaws);
    return flaws;
}

} // namespace engine
