#pragma once

#include "engine/fields/EnumType.h"

/// What a mail brings: its `reward_type`.
ENUM(MailReward, None, Gold, Heart, Ruby, Ticket, Item, Package, Deco, DecoLimit, Music, Dia, RainbowCoin, HealingPoint,
     Traveler, Token)
