/*
 * Answers requests to device services with a planned outcome and delay. Plans queue up for each
 * call and every request uses up one; without a plan the answer is good and waits 0 seconds.
 */
#include "game/desktop/Answers.h"

#include "engine/fields/Error.h"
#include "engine/fields/Text.h"
#include "engine/motion/Sequence.h"

using namespace engine;

void Answers::plan(const std::string& call, const std::string& fate) {
    auto known = enumType(ServiceCall()).find(call);
    if (!known) throw Error("no service is asked for " + call);
    // Checked here, so that a bad plan fails when it is made and not when it is used.
    if (fate != "wrong" && fate != "absent") parseReal(fate); // throws when it is no number
    planned_[ServiceCall(known->value)].push_back(fate);
}

Motion Answers::give(ServiceCall call, std::function<void(bool good)> answer) {
    std::string fate = "0";
    if (auto& planned = planned_[call]; !planned.empty()) {
        fate = planned.front();
        planned.pop_front();
    }
    if (fate == "absent") return {};
    bool good = fate != "wrong";
    return sequence().wait(good ? float(parseReal(fate)) : 0).call([answer, good] { answer(good); });
}

Answers& answers() {
    static Answers answers;
    return answers;
}
