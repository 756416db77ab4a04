#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Constants of a factory event, one row per event.
struct EventFactoryConstantData {
    int event_id = 0;                 ///< the event (dictionary key)
    int event_vip_id = 0;             ///< traveler id of the factory's VIP, shown on the lucky and fever cards
    float random_bonus_rate = 0;      ///< chance in 10,000 that a product sold by hand earns a bonus
    float random_bonus_gold_rate = 0; ///< sale-price bonus rate of such a bonus product
    int cheer_cool_time = 0;          ///< seconds until the next slot asks for help
    float cheer_debuff_rate = 0;      ///< how much longer a slot takes that asks for help
    int cheer_max_gauge = 0;          ///< size of the cheer-up gauge
    int cheer_one_swipe_gauge = 0;    ///< how eagerly the gauge follows the finger
    int cheer_on_time = 0;            ///< seconds a cheered slot stays fast
    float cheer_on_rate = 0;          ///< a cheered slot's cycle is divided by this rate
    int lucky_cool_time = 0;          ///< seconds from set-up or from the end of a lucky event until the next one
    int lucky_on_time = 0;            ///< a lucky bag is worth the production of this many seconds of every open slot
    float lucky_on_vip_rate = 0;      ///< what the VIP adds to a lucky bag
    int lucky_need_ruby = 0;          ///< rubies that buy the lucky bag
    int fever_cool_time = 0;          ///< seconds from set-up or from the end of a fever until the next one
    float fever_on_product_rate = 0;  ///< during a fever each slot's cycle is divided by this rate
    float fever_on_rail_rate = 0;     ///< speed factor of the conveyor rail during a fever
    float fever_on_gold_scale = 0;    ///< during a fever a product sold by hand pays that many times its price
    int fever_on_time = 0;            ///< length of a fever in seconds
    int fever_on_vip_add_time = 0;    ///< seconds added to a fever when the player has the VIP
    int fever_need_ruby = 0;          ///< rubies that start a fever
    int offline_reward_min_time = 0;  ///< seconds away that earn nothing yet
    int offline_reward_max_time = 0;  ///< at most this many seconds away are counted
    float offline_ad_reward_rate = 0; ///< multiplier of the offline reward when the player watches an ad
    float offline_total_reward_rate = 0; ///< share of the offline production paid
    float offline_debuff_rate = 0;       ///< factor on each slot's cycle while the player is away
    float rail_speed_rate = 0;           ///< speed factor of the conveyor rail
    int slot2_open_condition_value = 0;  ///< level that the slot before must reach
    int slot3_open_condition_value = 0;
    int slot4_open_condition_value = 0;
    double slot1_level_up_fee = 0; ///< base fee of the slot's level-ups
    double slot2_level_up_fee = 0;
    double slot3_level_up_fee = 0;
    double slot4_level_up_fee = 0;
    int slot1_product_cool_time = 0; ///< seconds for one product
    int slot2_product_cool_time = 0;
    int slot3_product_cool_time = 0;
    int slot4_product_cool_time = 0;

    FIELDS(EventFactoryConstantData, event_id, event_vip_id, random_bonus_rate, random_bonus_gold_rate, cheer_cool_time,
           cheer_debuff_rate, cheer_max_gauge, cheer_one_swipe_gauge, cheer_on_time, cheer_on_rate, lucky_cool_time,
           lucky_on_time, lucky_on_vip_rate, lucky_need_ruby, fever_cool_time, fever_on_product_rate,
           fever_on_rail_rate, fever_on_gold_scale, fever_on_time, fever_on_vip_add_time, fever_need_ruby,
           offline_reward_min_time, offline_reward_max_time, offline_ad_reward_rate, offline_total_reward_rate,
           offline_debuff_rate, rail_speed_rate, slot2_open_condition_value, slot3_open_condition_value,
           slot4_open_condition_value, slot1_level_up_fee, slot2_level_up_fee, slot3_level_up_fee, slot4_level_up_fee,
           slot1_product_cool_time, slot2_product_cool_time, slot3_product_cool_time, slot4_product_cool_time)
};

} // namespace CSVData
