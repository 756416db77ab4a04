#pragma once

#include "engine/app/Witness.h"
#include "engine/math/Random.h"

#include <map>
#include <set>

/// Plays as somebody who has just found the game, by touches alone: follows the tutorial's hand, takes what is offered,
/// buys what gold and hearts can buy, and else goes where a dot, the quest or curiosity leads. Keeps a diary of all
/// that is new.
class Newcomer {
public:
    explicit Newcomer(uint64_t seed)
        : chance_(seed) {}

    /// Throws an Error when its Witness does.
    void play(double minutes);

private:
    struct Choice {
        Ref<engine::Object> control;
        std::string name; ///< the same for all rows of a list
        double appeal;
    };
    void act();
    void touch(const Choice& choice);
    void leave();
    void lookAround();
    void scroll();
    void touchAnything();
    std::vector<Choice> choices();
    double appealOf(const engine::Object& control) const;

    void writeDiary();
    void write(const std::string& news);

    engine::Random chance_;
    std::map<std::string, double> boredom_; ///< with each control, and each screen
    std::map<std::string, int> reached_;
    std::set<std::string> screensSeen_;
    engine::Witness witness_;
    double lastNews_ = 0, longestWait_ = 0;
};
