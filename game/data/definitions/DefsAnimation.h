/*
 * Gathers the names by which code addresses the animators, so that each text is written once.
 * Constants beginning with `trigger_` name triggers, those with `param_` name parameters that take
 * a value. The text is what must agree with the animator; the constant's own name may differ from
 * it and can be changed freely.
 */
#pragma once

#include "engine/fields/Name.h"
#include "game/Engine.h"

/// What tells the animators of travelers what to do.
namespace DefsAnimation {

// Fixed numbers, not read from the clips: when a clip gets longer or shorter, these must be
// changed by hand.
inline constexpr float jumpEndAnimationLength = 0.833f, huntingEndAnimationLength = 1.17f; ///< seconds

// `inline` gives the whole program one object for each name, however many sources include the
// header.
inline const Name trigger_Reset = "Reset";
inline const Name trigger_EndLoop = "EndLoop";
inline const Name trigger_WarmingUp = "Warmup";
inline const Name trigger_Trampoline = "Trampoline_Jumping";
inline const Name trigger_SplashingHand = "Splashing_Hand";
inline const Name trigger_SplashingFoot = "Splashing_Foot";
inline const Name trigger_Lounge = "Whale_Lounge";
inline const Name trigger_EndInternalLoop = "EndInternalLoop";
// The text says only "State"; that it belongs to the lower one is told by the constant alone.
inline const Name param_LowerState = "State";
inline const Name param_Speed = "Speed";
inline const Name param_Result = "Result";
inline const Name trigger_ForceLowerState = "ForceLowerUpdate";
inline const Name trigger_Attachaccessory = "AttachAccessory";
inline const Name param_AccessoryType = "AccessoryType";
inline const Name trigger_Feed = "Feed";
inline const Name param_Material = "Material";
inline const Name param_LowerIdle = "LowerIdle";
inline const Name trigger_Skilling = "Skilling";
inline const Name trigger_FlyingStart = "Flying_Start";
inline const Name trigger_FlyingEnd = "Flying_End";
inline const Name trigger_Whealing = "Cat_Wheel";
inline const Name trigger_EatingCooking = "Eating_Cookie";
// Bread and cake have two triggers each, the second with "Order" put before the same text.
inline const Name trigger_EatingBread = "Eating_Bread";
inline const Name trigger_OrderBread = "OrderEating_Bread";
inline const Name trigger_EatingCake = "Eating_Cake";
inline const Name trigger_OrderCake = "OrderEating_Cake";
inline const Name trigger_Dash_Surprise = "HuntDash_Surprise";
inline const Name trigger_Deco1 = "Deco_House_1";
inline const Name trigger_Deco2 = "Deco_House_2";
inline const Name trigger_GameShop1 = "GameShop_1";
inline const Name trigger_GameShop2 = "GameShop_2";
inline const Name param_Story = "StoryType";
inline const Name trigger_DecoBox = "Deco_Box";
inline const Name trigger_Seesaw = "Seesaw";
inline const Name trigger_SeesawWait = "Seesaw_Wait";
inline const Name trigger_FlowerJumpStart = "Flower_Jump_Start";
inline const Name trigger_FlowerJump = "Flower_Jumping";
// The V058 pair stands beside the plain flower jump and does not replace it: all four texts
// differ, so start and jump must be taken from the same pair.
inline const Name trigger_FlowerJumpStartV058 = "Flower_Jump_Start_V058";
inline const Name trigger_FlowerJumpV058 = "Flower_Jumping_V058";
inline const Name trigger_E_Story = "E_Story";
inline const Name trigger_V061_Dancing = "V061_Dancing";
inline const Name trigger_Idol_Dancing = "Idol_Dancing";
inline const Name trigger_Halloween_SpookyTV = "Halloween_SpookyTV";
inline const Name trigger_Halloween_Coffin = "Halloween_Coffin";
inline const Name trigger_Eating_Popcorn = "Eating_Popcorn";
inline const Name trigger_Ice_Fishing = "Ice_Fishing";
inline const Name trigger_Cat_WaterPumping = "Cat_WaterPumping";
// Plain words that say nothing of inviting, so search for the constant and not for "Open" or
// "Close".
inline const Name trigger_inviteIn = "Open";
inline const Name trigger_inviteOut = "Close";

} // namespace DefsAnimation
