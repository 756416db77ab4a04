/*
 * Finds the animator trigger that begins an action, and reads and writes a command as text. Only
 * the action, its seconds and its result pass through the text; a command that was read has the
 * default idle flag and callbacks.
 */
#include "game/actors/ActionCommand.h"

#include "engine/fields/Text.h"
#include "game/data/definitions/DefsAnimation.h"

Name ActionCommand::Trigger() const {
    using enum UpperBodyAction;
    using namespace DefsAnimation;
    switch (action) {
    case Idle:
    // The empty name counts as false, so BaseActor::_PlayActionTrigger fires nothing for these
    // two.
    case Finding: return {};
    case WarmingUp: return trigger_WarmingUp;
    case SplashingFoot: return trigger_SplashingFoot;
    case SplashingHand: return trigger_SplashingHand;
    case FlyingStart: return trigger_FlyingStart;
    case FlyingEnd: return trigger_FlyingEnd;
    case Trampoline: return trigger_Trampoline;
    case Whealing: return trigger_Whealing;
    case Lounge: return trigger_Lounge;
    case EatingCookie: return trigger_EatingCooking;
    case EatingBread: return trigger_EatingBread;
    case OrderBread: return trigger_OrderBread;
    case EatingCake: return trigger_EatingCake;
    case OrderCake: return trigger_OrderCake;
    case DecoHouse1: return trigger_Deco1;
    case DecoHouse2: return trigger_Deco2;
    case DashSurprise: return trigger_Dash_Surprise;
    case GameShop1: return trigger_GameShop1;
    case GameShop2: return trigger_GameShop2;
    case DecoBox: return trigger_DecoBox;
    case SeeSaw: return trigger_Seesaw;
    case SeeSawWait: return trigger_SeesawWait;
    case FlowerJumpStart: return trigger_FlowerJumpStart;
    case FlowerJump: return trigger_FlowerJump;
    case FlowerJumpStartV058: return trigger_FlowerJumpStartV058;
    case FlowerJumpV058: return trigger_FlowerJumpV058;
    // Shares its trigger with BaseActor::StartFeedMaterial, which is why _PlayActionTrigger sets a
    // material of its own before firing it.
    case Scratch: return trigger_Feed;
    case EStory: return trigger_E_Story;
    case V061Dancing: return trigger_V061_Dancing;
    case IdolDancing: return trigger_Idol_Dancing;
    case HalloweenSpookyTV: return trigger_Halloween_SpookyTV;
    case HalloweenCoffin: return trigger_Halloween_Coffin;
    case EatingPopcorn: return trigger_Eating_Popcorn;
    case IceFishing: return trigger_Ice_Fishing;
    case WispWaterPumping: return trigger_Cat_WaterPumping;
    // The action's own name serves as the trigger, "Greeting" for Greeting, so a new action needs
    // a case only if its trigger is called something else.
    default: return enumName(action);
    }
}

ActionCommand ActionCommand::fromText(std::string_view text) {
    std::vector<std::string_view> words = split(trimmed(text), ' ');
    if (words.size() > 3) throw Error("'" + std::string(text) + "' is more than an action, its seconds and a result");
    // "Eating 5 2" gives 5 seconds and result 2, while "Eating" alone leaves both at -1.
    ActionCommand command{parsed<UpperBodyAction>(words[0])};
    if (words.size() > 1) command.duration = parsed<float>(words[1]);
    if (words.size() > 2) command.resultParam = parsed<int>(words[2]);
    return command;
}

std::string ActionCommand::toText() const {
    // All three words are written even at their defaults; a -1 that is read back means the same as
    // a word left out.
    return enumName(action) + " " + engine::toText(duration) + " " + std::to_string(resultParam);
}
