#pragma once

#include "engine/fields/EnumType.h"
#include "engine/motion/Motion.h"

#include <deque>
#include <functional>
#include <map>
#include <string>

/// What the services of a device are asked for.
ENUM(ServiceCall, signIn, savedGame, consent, adStart, adLoad, adShow, banner, push, permission, inviteLink, products,
     purchase)

/// How the services of a computer answer: at once and well, unless a played script has other plans.
class Answers {
public:
    /// What becomes of the next answer to that call: it is `wrong`, `absent`, or takes that many seconds.
    void plan(const std::string& call, const std::string& fate);
    /// Says in the next frame, or whenever it was planned, whether the service does what it was asked for. Killing
    /// the wait takes the question back.
    engine::Motion give(ServiceCall call, std::function<void(bool good)> answer);

private:
    std::map<ServiceCall, std::deque<std::string>> planned_;
};

Answers& answers();
