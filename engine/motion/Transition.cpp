/*
 * Reads a transition from text and decides whether its tests hold. fromText passes one Words
 * through the whole text, and each successful take moves it on, so the order of the calls is the
 * grammar.
 */
#include "engine/motion/Transition.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"

namespace engine {

// Is and IsNot compare exactly, with no tolerance for rounded sums.
bool Transition::Test::holds(double now) const {
    switch (compare) {
    case Compare::Set: return now != 0;
    case Compare::NotSet: return now == 0;
    case Compare::Is: return now == value;
    case Compare::IsNot: return now != value;
    case Compare::Above: return now > value;
    case Compare::Below: return now < value;
    }
    return false;
}

namespace {

/// Takes a text apart, word by word.
struct Words {
    std::string_view rest;

    // Only looks ahead; at the end of the text the word is empty.
    std::string_view next() const { return trimmed(rest).substr(0, trimmed(rest).find(' ')); }
    std::string_view take() {
        std::string_view word = next();
        if (word.empty()) throw Error("the end is missing");
        // The word points into `rest`, so the difference counts leading blanks too: of "  Walk
        // when" 6 characters go, 2 blanks and the word.
        rest.remove_prefix(word.data() + word.size() - rest.data());
        return word;
    }
    // Moves on only if the word matches, so callers can try one keyword after another.
    bool take(std::string_view word) { return next() == word && !take().empty(); }
};

Transition::Test readTest(Words& words) {
    using Compare = Transition::Compare;
    // Asked first, or "not" would be taken for the name of a parameter.
    if (words.take("not")) return {words.take(), Compare::NotSet};
    Transition::Test test{words.take()};
    // "State is not 3" becomes IsNot with 3. A parameter without a comparison returns early as Set
    // and reads no number.
    if (words.take("is"))
        test.compare = words.take("not") ? Compare::IsNot : Compare::Is;
    else if (words.take("above"))
        test.compare = Compare::Above;
    else if (words.take("below"))
        test.compare = Compare::Below;
    else
        return test;
    test.value = parseReal(words.take());
    return test;
}

} // namespace

Transition Transition::fromText(std::string_view text) {
    Transition transition;
    transition.text_ = text;
    Words words{text};
    // "Walk when State is 3 and not Tired" gives the target Walk and the tests State Is 3 and
    // Tired NotSet.
    while (!words.next().empty()) {
        if (words.take("when")) {
            do {
                transition.tests.push_back(readTest(words));
            } while (words.take("and"));
        } else if (words.take("at")) {
            transition.at = float(parseReal(words.take()));
        } else if (words.take("fade")) {
            transition.fade = float(parseReal(words.take()));
        } else if (!transition.to) {
            // The first loose word is the target; a second one, as Run in "Walk Run", ends in the
            // Error below.
            transition.to = words.take();
        } else {
            throw Error("'" + std::string(words.take()) + "' is neither 'when', 'and', 'at' nor 'fade'");
        }
    }
    return transition;
}

} // namespace engine
