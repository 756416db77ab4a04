/*
 * Shows the letter of one level in the look that fits its state, and reports a tap with that
 * level.
 */
#include "game/travelers/screens/LetterButton.h"

#include "engine/ui/Button.h"
#include "game/actors/BaseActor.h"
#include "game/travelers/Letters.h"

COMPONENT(LetterButton)

void LetterButton::Init(Pebblestone::Actor::BaseActor& traveler, int level, Callback<void(int)> onTap) {
    object().setName("letter" + std::to_string(level));
    // The state's number is the index into letterObj, so both must keep the same order.
    const auto look = size_t(Letters::stateOf(*traveler.LocalData, level));
    for (size_t i = 0; i < letterObj.size(); i++) letterObj[i]->setShown(i == look);
    reward->show(Letters::rewardOf(traveler.TableData(), level));
    get<Button>()->click.set([onTap, level] { onTap(level); });
}
