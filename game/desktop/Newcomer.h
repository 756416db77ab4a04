#pragma once

#include "engine/app/Element.h"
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

    /// Throws an Error, which tells what was done last, at the first fault, and when nothing answers for a minute.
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
    [[noreturn]] void fail(const std::string& why) const;

    engine::Random chance_;
    std::map<std::string, double> boredom_; ///< with each control
    std::map<std::string, int> reached_;
    std::set<std::string> screensSeen_;
    std::vector<std::string> deeds_;
    bool isHeldUp_ = false;  ///< the last deed has changed nothing
    bool hasBought_ = false; ///< which may leave all as it looked
    double lastNews_ = 0, longestWait_ = 0;
};
