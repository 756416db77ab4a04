#pragma once

#include "engine/fields/EnumType.h"
#include "engine/math/Random.h"
#include "game/Engine.h"
#include "game/framework/Lists.h"

namespace Pebblestone::Actor {
class BaseActor;
}
namespace Pebblestone::Interaction {
class ActionSpot;
class BaseSpot;
class InteractiveObject;
} // namespace Pebblestone::Interaction

using Pebblestone::Actor::BaseActor;
using Pebblestone::Interaction::ActionSpot;
using Pebblestone::Interaction::BaseSpot;
using Pebblestone::Interaction::InteractiveObject;

ENUM(InteractionType, Spot, Actor, VIPActor)
/// Animators know these by number.
ENUM(LowerBodyState, None = -1, Standing, SittingChair, SittingGround, Moving, Lying)
ENUM(SpotEventType, None = -1, Enable, Disable, CallActors, NextAction, EndLoopAction)
ENUM(EmotionType, None = -1, DoubleHeart)

/// What an actor does with head and arms. content/templates/spots/README.md tells which have a clip of their own.
ENUM(UpperBodyAction, Idle, Greeting, Watering, Sleeping, Umbrella, NidNod, Smelling, Jumping, Fishing, Hunting,
     WarmingUp, Swimming, Shaking, Diving, OrderDrink, Drinking, Giving, Eating, SplashingFoot, Meditating,
     OrderLantern, FlyingAway, SplashingHand, Shoveling, Cooking, Lighting, Gifting, Planting, Welcoming, Cleaning,
     Sliding, Observing, Finding, Teatime, Playing, Skilling, Dancing, Clapping, Cheering, FlyingStart, Flying,
     Surprise, LineWalking, Trampoline, FlyingEnd, Whealing, Stump, Lounge, EatingCookie, Riding, EatingBread,
     OrderBread, Angel, Valentine, EatingCake, OrderCake, DecoHouse1, DecoHouse2, Junglegym, DashSurprise, HuntDash,
     Cupido, GameShop1, GameShop2, Story, DecoBox, Swing, Boast, Runway, MusicAppreciate, Propose, TreeHammock,
     TreeHammock_End, Sunbed, Action, FlowerDance, Screen, Deco_V048, Deco_Common, SeeSaw, SeeSawWait, FlowerJumpStart,
     FlowerJump, FlowerJumpStartV058, FlowerJumpV058, Scratch, MoonSwing, EStory, V061Dancing, IdolDancing,
     IdolElevator, HalloweenSpookyTV, HalloweenCoffin, EatingPopcorn, IceFishing, Yoga, Loveletter_Sit,
     WispWaterPumping, Waiting, Chatting, LookingOut, Pointing, Counting, Snuggling, Reading, Writing, Shivering,
     Panting, Toasting, Tasting, Kneading, Licking, Pouring, SkippingStones, Soaking, Picking, HangingWashing,
     Hammering, Building, Stamping, Rummaging, TyingWish, Pushing, PlayingBall, Drumming, Fluting, Climbing, Rolling,
     Fleeing, CarryingJar, CarryingLoaves, Strolling, Stargazing)

/// Pieces of land with a meaning of their own.
namespace NavGroup {
inline constexpr int Unplaced = 0, Arrival = 1, DecoIsland = 99;
inline constexpr int Nowhere = -10000; ///< of an element that is reached without a gate from anywhere
} // namespace NavGroup

/// The chance of all that actors do. It has only a thousand beginnings, so nothing that is paid for is drawn from it.
Random& worldDice();
template <class List> auto& anyOf(List& list) { return list[size_t(worldDice().below(int(list.size())))]; }
/// Any point on the level at most `radius` from the center.
Vec3 pointAround(Vec3 center, float radius);
/// The nearest point that can be walked to from there; the place itself while there is no land.
Vec3 onLand(Vec3 place, const Transform& from);
Vec3 quadraticCurve(Vec3 from, Vec3 pull, Vec3 to, float share);
/// Looks along a direction without leaning.
Quat headingOf(Vec3 direction);
