/*
 * Gathers what the feed calls bring between two frames and shows it when next() runs. Touches wait
 * in fed_ and pass through apply(), which may hold one back; keys, text and wheel just change over
 * from their fed twins. A word being composed is kept apart in word_, as it may still arrive as
 * plain text.
 */
#include "engine/device/Input.h"

#include "engine/time/Clocks.h"

#include <algorithm>
#include <utility>

namespace engine {

Input& input() {
    static Input& input = *new Input; // outlives every other static
    return input;
}

const Touch* Input::touch(int finger) const {
    auto found = std::find_if(touches_.begin(), touches_.end(), [&](auto& touch) { return touch.finger == finger; });
    return found == touches_.end() ? nullptr : &*found;
}

bool Input::pressed(Key key) const { return std::find(keys_.begin(), keys_.end(), key) != keys_.end(); }

void Input::feedText(const std::string& text) {
    if (text == std::exchange(endedWord_, {})) return;
    // Of a key that ends a Korean word, Linux first tells what it writes, and then the word.
    fedText_.insert(text == word_ ? wordAt_ : fedText_.size(), text);
    fedComposed_.reset();
}

void Input::feedComposed(const std::string& text) {
    if (text.empty() && word_.empty()) return;
    fedComposed_ = word_ = text;
    // With "ab" fed, the word belongs at 2; a "!" that arrives before it goes to the end, and the
    // word still lands between them.
    wordAt_ = fedText_.size();
    endedWord_.clear();
}

bool Input::endWord() {
    if (word_.empty()) return false;
    endedWord_ = std::exchange(word_, {});
    return true;
}

void Input::writeWord() {
    // Fed before endWord(), after which feedText() would drop it as a late copy.
    if (!word_.empty()) feedText(word_);
    endWord();
}

void Input::next() {
    std::erase_if(touches_, [](const Touch& touch) { return touch.over(); });
    for (Touch& touch : touches_) {
        touch.phase = Touch::Phase::Still;
        touch.moved = {};
    }
    std::vector<Fed> later;
    for (const Fed& event : std::exchange(fed_, {})) {
        // Once an event waits, the later ones of that finger wait too, or they would overtake it.
        bool waits = std::any_of(later.begin(), later.end(), [&](auto& other) { return other.finger == event.finger; });
        if (waits || !apply(event)) later.push_back(event);
    }
    fed_ = std::move(later);
    keys_ = std::exchange(fedKeys_, {});
    typed_ = std::exchange(fedText_, {});
    composed_ = std::exchange(fedComposed_, {});
    // The fed text is empty again, and an old place beyond its end would make insert throw.
    wordAt_ = 0;
    wheel_ = std::exchange(fedWheel_, 0.f);
}

/// False when the touch has begun or ended in this frame and the event must wait for the next.
bool Input::apply(const Fed& event) {
    auto* touch = const_cast<Touch*>(this->touch(event.finger));
    if (event.phase == Touch::Phase::Began) {
        // A second Began for a finger still down is dropped; behind an ended touch it waits until
        // next() has removed that one.
        if (touch) return !touch->over();
        touches_.push_back({event.finger, event.phase, event.position, {}, event.position, clocks().engine()});
    } else if (touch) {
        if (touch->phase == Touch::Phase::Began || touch->over()) return false;
        touch->moved += event.position - touch->position;
        touch->position = event.position;
        touch->phase = event.phase;
    }
    pointer_ = event.position;
    hovers_ = hovers_ && event.finger == mouse;
    return true;
}

} // namespace engine
