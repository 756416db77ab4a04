#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// The game's tuning constants.
struct ConstantData {
    float area_fee_scale_by_level = 0;     ///< growth of an area's fees per level
    int area_level_max = 0;                ///< highest level of a travel area
    float area_product_scale_by_level = 0; ///< growth of an area's gold per level
    int basecamp_tier_max = 0;
    int basic_area_product_gold = 0;      ///< base gold amount that area products and area fees start from
    int basic_area_product_gold_term = 0; ///< production term to which that amount belongs
    int basic_heart_living_max = 0;
    int basic_invite_fee = 0;               ///< gold for inviting the first traveler
    float basic_prodcut_big_heart_rate = 0; ///< chance that a heart counts twice
    float basic_prodcut_big_heart_scale = 0;
    int basic_product_heart = 0;                        ///< hearts of one production
    float camera_mission_cool = 0;                      ///< cool-down between two photo missions
    float camera_mission_reward_scale = 0;              ///< reward scale of the photo mission
    float camera_mission_reward_scale_talent_level = 0; ///< added by each talent level
    int craft_exchange_time_by_ruby = 0;                ///< seconds of crafting that a ruby buys
    int craft_immediate_commit_time_by_ads = 0;         ///< seconds of making that an ad takes off
    int craft_traveler_id = 0;                          ///< the traveler who runs accessory crafting
    int get_ruby_cool_by_ads = 0;
    int gold_box_cool = 0;                             ///< cool-down in seconds of the gift-gold reward
    float gold_box_resource_scale_by_talent_level = 0; ///< how much bigger each level of its landmark makes the whale
    int gold_box_reward_scale = 0;                     ///< seconds of gold production that the gift pays
    float gold_box_reward_scale_by_talent_level = 0;   ///< added by each talent level
    int hairball_drop_material_id = 0;                 ///< material that a traveler drops as a hairball
    float hairball_drop_rate = 0; ///< chance of a hairball per drop roll, times the hairball skill effect
    int hairball_drop_term = 0;   ///< happiness points between two drop rolls
    float happiness_bonus_scale_by_happiness_level = 0; ///< growth of the happiness bonus per level of any traveler
    int heart_boosting_base_product_scale = 0;          ///< times as many hearts while boosting
    float heart_boosting_base_reduce_product_term = 0;  ///< factor on a heart production term while boosting runs
    int heart_boosting_cool_by_ads = 0;
    int heart_boosting_duration_sec_by_ads = 0;           ///< seconds of heart boosting that one ad gives
    int heart_boosting_increase_auto_collecting_rate = 0; ///< factor on the heart auto-collect rate while boosting runs
    float heart_boosting_reduce_living_time = 0;          ///< factor on a heart's life time while boosting runs
    int heart_box_reward_cool = 0;
    int heart_box_reward_scale = 0;
    float heart_box_reward_scale_by_talent_level = 0;
    float heart_product_auto_collecting_rate = 0; ///< rate at which hearts collect themselves
    int heart_product_living_time = 0;            ///< life time of a produced heart
    float material_drop_2x_rate = 0;              ///< chance that a found material counts twice
    float material_drop_rate_by_offline = 0;      ///< chance per offline treasure roll that a treasure is found
    float material_drop_rate_by_online = 0;       ///< chance per online treasure roll, times the drop-rate skill effect
    float material_drop_term_by_offline = 0;      ///< seconds away between two treasure rolls
    float material_drop_term_by_online = 0;       ///< seconds of play between two treasure rolls
    float neglect_mode_target_change_time = 0;
    float neglect_mode_wait_time = 0;
    int offline_reward_added_max_time = 0; ///< seconds per level of the talent IncreaseOfflineReward: level × value
    int offline_reward_max_time = 0;       ///< seconds away that earn something, before any bonus
    int offline_reward_min_time = 0;       ///< offline seconds needed before an offline reward is offered
    float order_action_accept_rate_weight_by_like = 0;
    float order_action_cooltime_weight_by_like = 0; ///< factor on a spot's cool-down for a traveler who likes it
    float order_action_duration_weight_by_like = 0;
    float order_product_heart_rate = 0;
    int order_product_heart_term = 0;
    int point_reward_added_point_by_ads = 0; ///< ad points added per watched ad
    int point_reward_max_point = 0;
    int point_reward_need_point = 0;             ///< ad points that earn the ad-point reward
    int point_reward_amount = 0;                 ///< amount of the ad-point reward
    DefsValue::E_RewardType point_reward_type{}; ///< kind of the ad-point reward
    int point_reward_character_id = 0;           ///< traveler obtained through the ad-point route
    int point_reward_character_need_point = 0;
    int point_reward_character_period = 0;
    float product_bonus_scale_by_envirionment_level = 0;     ///< growth of the production per level of the camp
    float product_bonus_scale_by_talent_level = 0;           ///< growth of gold per talent level
    float product_bonus_scale_by_tourist_count = 0;          ///< growth of the production per invited traveler
    float product_heart_bonus_scale_by_talent_level = 0;     ///< growth of hearts per talent level
    float reduce_fee_bonus_scale_by_talent_level = 0;        ///< taken off areas' fees by each talent level
    float reduce_invite_fee_bonus_scale_by_talent_level = 0; ///< taken off invitations by each talent level
    int ticket_common_scale = 0;
    int ticket_uncommon_scale = 0;
    int ticket_rare_scale = 0;
    int ticket_epic_scale = 0;
    int ticket_legendary_scale = 0;
    float wander_product_heart_rate = 0;
    int wander_product_heart_term = 0;
    int guide_ad_show_time = 0; ///< seconds that each guide stays up while an ad plays
    int talent_max_Level = 0;   ///< cap on a talent's bonus level
    DefsValue::E_RewardType deco_quest_all_clear_1_reward_type{}; ///< first reward for clearing all deco quests
    int deco_quest_all_clear_1_reward_id = 0;
    int deco_quest_all_clear_1_reward_amount = 0;
    DefsValue::E_RewardType deco_quest_all_clear_2_reward_type{}; ///< second reward, same form
    int deco_quest_all_clear_2_reward_id = 0;
    int deco_quest_all_clear_2_reward_amount = 0;
    DefsValue::E_RewardType deco_quest_all_clear_3_reward_type{}; ///< third reward, same form
    int deco_quest_all_clear_3_reward_id = 0;
    int deco_quest_all_clear_3_reward_amount = 0;
    float treasure_recipe_drop_rate_by_offline = 0; ///< chance that a treasure is a recipe in place of a material
    float treasure_recipe_drop_rate_by_online = 0;  ///< the same for treasures found online
    int shop_daily_reset_ruby_value = 0;
    float deco_gacha_pickup_rate = 0;
    int happy_mark_material_id = 0;                ///< material credited when a happy-mark mileage item is bought
    int puzzle_gacha_event_period_min = 0;         ///< period sent to the server when a personal puzzle event is opened
    int traveler_quest_slot_reset_fee = 0;         ///< rubies that reset a daily request slot
    DefsValue::E_RewardType gallery_reward_type{}; ///< reward for the first shared photo
    int gallery_reward_amount = 0;
    int social_healing_product_cooltime = 0; ///< seconds between two productions of a healing point
    int social_daily_help_count = 0;         ///< friend helps allowed per day
    int social_help_receive_max = 0;
    int social_heal_point_base_revise = 0; ///< healing points that each normal production adds
    int social_heal_point_help_bonus = 0;  ///< healing points that each help adds
    int ranked_condition_step = 0;         ///< value shown in the healing-point reward guide
    int social_help_reward_by_bonus = 0;
    int nickname_change_fee = 0; ///< rubies for a nickname change
    float playtime_event_count_sec = 0;
    int playtime_eventreward_traveler_id = 0;        ///< the traveler that attendance earns
    int playtime_traveler_ticket_id = 0;             ///< item id of the ticket that invites that traveler
    int traveler_ticket_duplicate_ruby = 0;          ///< for a ticket whose traveler is here already
    int free_invitation_duplicate_ruby = 0;          ///< for one when all whom it could bring are here
    int personal_event_ad_openboxpoint = 0;          ///< open-box points added by the ad box of a personal puzzle event
    int personal_event_ruby_openboxpoint = 0;        ///< open-box points per ruby box draw
    int personal_event_rainbowcoin_openboxpoint = 0; ///< open-box points per rainbow-coin box draw
    int personal_event_max_openboxpoint = 0;         ///< open-box points that fill the gauge and can be spent
    float open_fee_revise_value = 0;                 ///< correction factor in the open fee of heart objects
    float reduce_heartproduct_fee_bonus_scale_by_talent_level = 0; ///< taken off by each talent level
    int reset_random_acc_ruby_price = 0;                           ///< rubies to reset the shop's random accessory list
    int reset_random_deco_ruby_price = 0;                          ///< rubies to reset the random deco list
    int reset_random_recipe_ruby_price = 0;                        ///< rubies to reset the random recipe list
    int random_costume_box_ruby_price = 0;
    int random_costume_box_get_count = 0;
    float gift_gold_normal_rate = 0;              ///< share of the gift gold paid without an ad
    float gift_gold_ad_rate = 0;                  ///< share of the gift gold paid with an ad
    float adboosting_normal_rate = 0;             ///< factor on the boosting time without an ad
    float adboosting_ad_rate = 0;                 ///< the same for the ad choice
    float adj_gold_second_rate = 0;               ///< share added to the gold per second
    float adj_heart_second_rate = 0;              ///< the same for the base heart product
    int deco_grade_recipe_c_price = 0;            ///< price of a deco recipe of grade 1, by DefsFunc::GetDecoGradePrice
    int deco_grade_recipe_b_price = 0;            ///< grade 2
    int deco_grade_recipe_a_price = 0;            ///< grade 3
    int deco_grade_recipe_s_price = 0;            ///< grade 4
    int deco_grade_recipe_ss_price = 0;           ///< grade 5
    int costume_grade_common_price = 0;           ///< ruby price of a costume of grade Common
    int costume_grade_uncommon_price = 0;         ///< ruby price of a costume of any grade but Common
    float costume_grade_a_sale_rate = 0;          ///< factor on the Common price during a costume sale
    float costume_grade_s_sale_rate = 0;          ///< the same on the other price
    int favorite_traveler_max_count = 0;          ///< most travelers that can be favourites
    int multi_gacha_count = 0;                    ///< boxes opened by one press of the multi button
    float token_product_term = 0;                 ///< seconds per token production, times the token-speed skill effect
    float token_product_success_rate = 0;         ///< chance that a production yields a token
    float token_product_auto_collecting_rate = 0; ///< rate at which tokens collect themselves
    int token_product_basic_value = 0;            ///< base token product
    float token_product_living_time = 0;          ///< life time of a produced token
    float token_big_product_rate = 0;             ///< chance of a big token, times the big-token skill effect
    float token_big_product_scale = 0;            ///< multiplier of a big token, rounded up
    int token_boosting_reduce_product_term = 0;   ///< divisor of the token production term while token boosting runs
    int token_boosting_product_scale = 0;         ///< token multiplier while token boosting runs
    int token_boosting_increase_auto_collecting_rate = 0; ///< factor on the token auto-collect rate while boosting runs
    int token_boosting_cool_by_ads = 0;                   ///< seconds before the next token boosting by ad
    int token_boosting_duration_sec_by_ads = 0;           ///< seconds of token boosting that one ad gives
    int token_boosting_ruby_fee = 0;                      ///< rubies for token boosting
    int fatigue_time_level_1 = 0; ///< happiness level up to which a traveler is at exploration fatigue level 1
    int fatigue_time_level_2 = 0; ///< happiness level up to which it is at fatigue level 2
    int fatigue_time_level_3 = 0;
    int fatigue_recovery_time_1 = 0;           ///< fatigue time at fatigue level 1
    int fatigue_recovery_time_2 = 0;           ///< fatigue time at fatigue level 2
    int fatigue_recovery_time_3 = 0;           ///< fatigue time at fatigue level 3
    int fatigue_ad_recovery_amount = 0;        ///< fatigue removed by one ad
    int fatigue_exchange_by_ruby = 0;          ///< rubies per point of fatigue removed
    int exploration_ads_cooltime = 0;          ///< seconds between two exploration ads
    int exploration_ad_reduction_time = 0;     ///< seconds that one ad takes off a running exploration
    int exploration_time_exchange_default = 0; ///< length in seconds of one paid unit of remaining exploration time
    int exploration_time_exchange_by_ruby = 0; ///< rubies for each unit begun
    int exploration_rank_calc_time = 0;        ///< seconds between two refreshes of the exploration ranking

    FIELDS(ConstantData, area_fee_scale_by_level, area_level_max, area_product_scale_by_level, basecamp_tier_max,
           basic_area_product_gold, basic_area_product_gold_term, basic_heart_living_max, basic_invite_fee,
           basic_prodcut_big_heart_rate, basic_prodcut_big_heart_scale, basic_product_heart, camera_mission_cool,
           camera_mission_reward_scale, camera_mission_reward_scale_talent_level, craft_exchange_time_by_ruby,
           craft_immediate_commit_time_by_ads, craft_traveler_id, get_ruby_cool_by_ads, gold_box_cool,
           gold_box_resource_scale_by_talent_level, gold_box_reward_scale, gold_box_reward_scale_by_talent_level,
           hairball_drop_material_id, hairball_drop_rate, hairball_drop_term, happiness_bonus_scale_by_happiness_level,
           heart_boosting_base_product_scale, heart_boosting_base_reduce_product_term, heart_boosting_cool_by_ads,
           heart_boosting_duration_sec_by_ads, heart_boosting_increase_auto_collecting_rate,
           heart_boosting_reduce_living_time, heart_box_reward_cool, heart_box_reward_scale,
           heart_box_reward_scale_by_talent_level, heart_product_auto_collecting_rate, heart_product_living_time,
           material_drop_2x_rate, material_drop_rate_by_offline, material_drop_rate_by_online,
           material_drop_term_by_offline, material_drop_term_by_online, neglect_mode_target_change_time,
           neglect_mode_wait_time, offline_reward_added_max_time, offline_reward_max_time, offline_reward_min_time,
           order_action_accept_rate_weight_by_like, order_action_cooltime_weight_by_like,
           order_action_duration_weight_by_like, order_product_heart_rate, order_product_heart_term,
           point_reward_added_point_by_ads, point_reward_max_point, point_reward_need_point, point_reward_amount,
           point_reward_type, point_reward_character_id, point_reward_character_need_point,
           point_reward_character_period, product_bonus_scale_by_envirionment_level,
           product_bonus_scale_by_talent_level, product_bonus_scale_by_tourist_count,
           product_heart_bonus_scale_by_talent_level, reduce_fee_bonus_scale_by_talent_level,
           reduce_invite_fee_bonus_scale_by_talent_level, ticket_common_scale, ticket_uncommon_scale, ticket_rare_scale,
           ticket_epic_scale, ticket_legendary_scale, wander_product_heart_rate, wander_product_heart_term,
           guide_ad_show_time, talent_max_Level, deco_quest_all_clear_1_reward_type, deco_quest_all_clear_1_reward_id,
           deco_quest_all_clear_1_reward_amount, deco_quest_all_clear_2_reward_type, deco_quest_all_clear_2_reward_id,
           deco_quest_all_clear_2_reward_amount, deco_quest_all_clear_3_reward_type, deco_quest_all_clear_3_reward_id,
           deco_quest_all_clear_3_reward_amount, treasure_recipe_drop_rate_by_offline,
           treasure_recipe_drop_rate_by_online, shop_daily_reset_ruby_value, deco_gacha_pickup_rate,
           happy_mark_material_id, puzzle_gacha_event_period_min, traveler_quest_slot_reset_fee, gallery_reward_type,
           gallery_reward_amount, social_healing_product_cooltime, social_daily_help_count, social_help_receive_max,
           social_heal_point_base_revise, social_heal_point_help_bonus, ranked_condition_step,
           social_help_reward_by_bonus, nickname_change_fee, playtime_event_count_sec, playtime_eventreward_traveler_id,
           playtime_traveler_ticket_id, traveler_ticket_duplicate_ruby, free_invitation_duplicate_ruby,
           personal_event_ad_openboxpoint, personal_event_ruby_openboxpoint, personal_event_rainbowcoin_openboxpoint,
           personal_event_max_openboxpoint, open_fee_revise_value, reduce_heartproduct_fee_bonus_scale_by_talent_level,
           reset_random_acc_ruby_price, reset_random_deco_ruby_price, reset_random_recipe_ruby_price,
           random_costume_box_ruby_price, random_costume_box_get_count, gift_gold_normal_rate, gift_gold_ad_rate,
           adboosting_normal_rate, adboosting_ad_rate, adj_gold_second_rate, adj_heart_second_rate,
           deco_grade_recipe_c_price, deco_grade_recipe_b_price, deco_grade_recipe_a_price, deco_grade_recipe_s_price,
           deco_grade_recipe_ss_price, costume_grade_common_price, costume_grade_uncommon_price,
           costume_grade_a_sale_rate, costume_grade_s_sale_rate, favorite_traveler_max_count, multi_gacha_count,
           token_product_term, token_product_success_rate, token_product_auto_collecting_rate,
           token_product_basic_value, token_product_living_time, token_big_product_rate, token_big_product_scale,
           token_boosting_reduce_product_term, token_boosting_product_scale,
           token_boosting_increase_auto_collecting_rate, token_boosting_cool_by_ads, token_boosting_duration_sec_by_ads,
           token_boosting_ruby_fee, fatigue_time_level_1, fatigue_time_level_2, fatigue_time_level_3,
           fatigue_recovery_time_1, fatigue_recovery_time_2, fatigue_recovery_time_3, fatigue_ad_recovery_amount,
           fatigue_exchange_by_ruby, exploration_ads_cooltime, exploration_ad_reduction_time,
           exploration_time_exchange_default, exploration_time_exchange_by_ruby, exploration_rank_calc_time)
};

} // namespace CSVData
