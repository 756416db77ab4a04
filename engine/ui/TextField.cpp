/*
 * Lets the player edit one line of text: each frame onFrame() takes typed letters, a word being
 * composed and keys, and passes them to write(), erase() and select(). A change of the text ends
 * in setText(), which limits its length, keeps both places within it and raises changed. caret_
 * and anchor_ are byte offsets in the true text; for a secret the letters hold marks instead, so
 * shownOffset() and offsetUnder() translate between the two. place() then moves letters, caret and
 * selection to match.
 */
#include "engine/ui/TextField.h"

#include "engine/device/Input.h"
#include "engine/device/Window.h"
#include "engine/object/Link.h"
#include "engine/text/Characters.h"
#include "engine/text/Fonts.h"
#include "engine/time/Clocks.h"
#include "engine/ui/ScreenEvents.h"

namespace engine {

COMPONENT(TextField)

static constexpr double secondsOfBlinking = 1;
static constexpr std::string_view secretMark = "•";

static std::string marksFor(const std::string& text) {
    std::string marks;
    for (size_t count = characterStarts(text).size(); count > 0; count--) marks += secretMark;
    return marks;
}

// Its text

void TextField::setText(std::string text) {
    text = firstUtf16(text, size_t(maxLength_));
    if (text == this->text()) return;
    if (secret) secretText_ = text;
    letters->setText(secret ? marksFor(text) : text);
    // Done before changed is raised, so that a listener already finds both places within the new
    // text.
    select(std::min(anchor_, text.size()), std::min(caret_, text.size()));
    if (hint) hint->setShown(text.empty());
    changed(text);
}

void TextField::select(size_t from, size_t to) {
    anchor_ = from;
    caret_ = to;
    // Starts the blinking anew, so a caret that has just moved is seen.
    caretMoved_ = clocks().engine();
}

std::string TextField::selectedText() const {
    return text().substr(std::min(caret_, anchor_), std::max(caret_, anchor_) - std::min(caret_, anchor_));
}

size_t TextField::before(size_t offset) const {
    size_t found = 0;
    for (uint32_t start : characterStarts(text()))
        if (start < offset) found = start;
    return found;
}

size_t TextField::after(size_t offset) const {
    for (uint32_t start : characterStarts(text()))
        if (start > offset) return start;
    return text().size();
}

void TextField::erase(size_t from, size_t to) {
    std::string left = text();
    left.erase(from, to - from);
    select(from, from);
    setText(std::move(left));
}

void TextField::write(std::string_view piece) {
    std::string fitting = fonts().readable(piece);
    if (digits_) std::erase_if(fitting, [](char c) { return c < '0' || c > '9'; });
    std::string whole = text();
    size_t from = std::min(caret_, anchor_), to = std::max(caret_, anchor_);
    // The limit counts UTF-16 units, while places count bytes. With a limit of 10, a text of 8
    // units with 3 selected keeps 5, so 5 new ones fit.
    size_t kept = utf16Length(whole) - utf16Length(selectedText());
    fitting = firstUtf16(fitting, size_t(std::max(maxLength_ - int(kept), 0)));
    whole.replace(from, to - from, fitting);
    select(from + fitting.size(), from + fitting.size());
    setText(std::move(whole));
    if (!fonts().isReadable(piece)) refused();
}

/// It is selected, so that what comes next takes its place.
void TextField::compose(const std::string& word) {
    // Read before write() moves both places. Each state of the word replaces the one before, and
    // an empty one removes it.
    size_t from = std::min(caret_, anchor_);
    write(word);
    select(from, caret_);
}

// The player

void TextField::startTyping() { screenEvents().select(this); }
void TextField::stopTyping() {
    // Without this check it would take the selection away from another control.
    if (selected()) screenEvents().select(nullptr);
}

void TextField::onState(ControlState state, bool atOnce) {
    Control::onState(state, atOnce);
    if (hint) hint->setShown(text().empty());
    bool types = selected() && usable();
    // Past this line typing has just begun or ended, so ended is raised once for each time,
    // however often the state changes.
    if (types == typing_) return;
    typing_ = types;
    if (hasWindow()) window().setTyping(types);
    if (types) select(text().size(), text().size());
    place();
    if (!types) ended(text());
}

void TextField::onFrame() {
    if (!typing_) return;
    // Finished letters come first, as they replace the composed word that is still selected from
    // an earlier frame.
    if (!input().typed().empty()) write(input().typed());
    if (input().composed()) compose(*input().composed());
    for (Key key : input().keys()) press(key);
    place();
}

void TextField::press(Key key) {
    size_t from = std::min(caret_, anchor_), to = std::max(caret_, anchor_);
    auto stand = [&](size_t offset) { select(offset, offset); };
    switch (key) {
    case Key::Left: return stand(from == to ? before(from) : from);
    case Key::Right: return stand(from == to ? after(to) : to);
    case Key::Home: return stand(0);
    case Key::End: return stand(text().size());
    case Key::Backspace: return erase(from == to ? before(from) : from, to);
    case Key::Delete: return erase(from, from == to ? after(to) : to);
    case Key::SelectAll: return select(0, text().size());
    case Key::Cut:
    case Key::Copy:
        if (hasWindow() && !secret) window().setClipboard(selectedText());
        // Of a secret nothing is copied, yet a cut still erases.
        return key == Key::Cut ? erase(from, to) : void();
    case Key::Paste:
        if (hasWindow()) write(window().clipboard());
        return;
    case Key::Enter:
    case Key::Back: return stopTyping();
    }
}

size_t TextField::offsetUnder(const Pointer& pointer) const {
    const size_t shown = letters->offsetAt(letters->transform().toLocal(pointer.position).xy());
    if (!secret) return shown;
    // A mark takes 3 bytes. In the secret "é1" the places 0, 2 and 3 are shown at 0, 3 and 6, so a
    // shown 3 gives 2.
    size_t offset = 0;
    while (offset < text().size() && shownOffset(offset) < shown) offset = after(offset);
    return offset;
}

size_t TextField::shownOffset(size_t offset) const {
    return secret ? marksFor(text().substr(0, offset)).size() : offset;
}

void TextField::onPointerDown(const Pointer& pointer) {
    Control::onPointerDown(pointer);
    if (typing_ && hasWindow()) window().setTyping(true); // the phone may have put its keyboard away
    // Must follow the base call: if that begins typing, onState() puts the caret at the end.
    select(offsetUnder(pointer), offsetUnder(pointer));
}

void TextField::onPointerClick(const Pointer& pointer) {
    if (pointer.clicks > 1) select(0, text().size());
}

bool TextField::takesDrag(const Pointer& pointer) { return std::abs(pointer.moved.x) > std::abs(pointer.moved.y); }
void TextField::onDrag(const Pointer& pointer) { select(anchor_, offsetUnder(pointer)); }

// What is seen of it

/// The letters move aside so that the caret stays in the area around them.
void TextField::place() {
    Transform& line = letters->transform();
    Area at = letters->caret(shownOffset(caret_)), from = letters->caret(shownOffset(anchor_));
    if (caret) {
        Transform& mark = caret->transform();
        float left = at.min.x - line.area().min.x + line.anchoredPosition().x, width = mark.size().x;
        line.setAnchoredPosition(
            {line.anchoredPosition().x - (left - clamp(left, 0.f, line.size().x - width)), line.anchoredPosition().y});
        mark.setHeight(at.size.y);
        // Reads the position just set, so the letters must have moved before.
        mark.setLocalPosition(line.localPosition() + at.center());
        double blink = std::fmod(clocks().engine() - caretMoved_, secondsOfBlinking);
        caret->setShown(typing_ && blink < secondsOfBlinking / 2);
        if (typing_ && hasWindow()) window().setCaret(mark.screenArea().min, mark.screenArea().size);
    }
    if (selection) {
        selection->setShown(typing_ && caret_ != anchor_);
        selection->transform().setSize({std::abs(at.min.x - from.min.x), at.size.y});
        selection->transform().setLocalPosition(line.localPosition() + (at.center() + from.center()) * 0.5f);
    }
}

} // namespace engine
