/*
 * The holds own one Taken together while Holders merely watches it, so its destructor gives back
 * when the last hold goes.
 */
#include "engine/object/Hold.h"

#include "engine/object/Guard.h"

namespace engine {

namespace {

struct Taken {
    Callback<void()> giveBack;

    ~Taken() {
        // An exception that left the destructor would end the program.
        try {
            giveBack();
        } catch (const std::exception& fault) {
            reportFault("hold", fault);
        }
    }
};

} // namespace

Hold Holders::take(Callback<void()> giveBack) {
    Hold hold;
    hold.share_ = shares_.lock();
    if (hold) return hold;
    auto taken = std::make_shared<Taken>();
    taken->giveBack = std::move(giveBack);
    shares_ = hold.share_ = taken;
    return hold;
}

} // namespace engine
