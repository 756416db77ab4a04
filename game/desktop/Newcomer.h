#pragma once

#include "engine/app/Witness.h"
#include "engine/math/Random.h"
#include "game/camera/Tappable.h"

#include <map>
#include <set>

/// Plays as a sensible person who has just found the game, by touches alone: follows the tutorial's hand, takes what is
/// offered, saves gold for the next place, never pays, and else goes where the quest, a dot or curiosity leads. What
/// takes long and leads to nothing gets boring. Keeps a diary of all that is new.
class Newcomer {
public:
    explicit Newcomer(uint64_t seed)
        : chance_(seed) {}

    bool watchesAds = true;

    /// Throws an Error when its Witness does.
    void play(double minutes);
    /// Out of every screen, to the lobby or to where the tutorial's hand points. Throws an Error when the lobby, the
    /// camera or the sound are not as before.
    void goHome();
    /// Goes from the lobby wherever a dot leads. Throws an Error when one is lit though nothing waits behind it.
    void followDots();

private:
    struct Choice {
        Ref<engine::Object> control;
        std::string name; ///< the same for all rows of a list
        double appeal;
    };
    void begin(bool hasBackKey);
    void act();
    void pause(); ///< after each deed
    bool isInLobby() const;
    bool hasFoundSomething(const Choice& dotted);
    void touch(const Choice& choice);
    void leave();
    void leaveSince(double start);
    engine::Vec2 anywhere();
    std::optional<engine::Vec2> see(Tappable::Rank leastRank);
    void touchAt(engine::Vec2 place);
    void lookAround();
    void scroll(float height); ///< up to that share of the screen
    std::vector<Choice> choices();
    double appealOf(const engine::Object& control) const;
    bool promises(const engine::Object& control) const; ///< something to take, to do or to read

    void writeDiary();
    /// Notes how much of a thing is there, and adds up what has come: much of it is spent again.
    void count(const std::string& name, int held);
    void write(const std::string& news);

    engine::Random chance_;
    std::map<std::string, double> boredom_; ///< with each control
    std::string way_;                       ///< out of the lobby, which bores the more the longer it takes
    std::string last_;                      ///< choice
    bool isInWorld_ = false;                ///< nothing lies over it but the lobby
    bool hasBackKey_ = true;                ///< half of all phones have none
    int leaves_ = 0;                        ///< in a row
    std::map<std::string, int> reached_;
    std::map<std::string, int> held_, earned_;
    std::set<int> guestsMet_;
    std::set<std::string> screensSeen_;
    engine::Elements usable_;
    engine::Witness witness_;
    double lastNews_ = 0, longestWait_ = 0;
};
