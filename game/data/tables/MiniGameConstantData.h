#pragma once

#include "engine/fields/Fields.h"
#include "game/data/tables/ShootingStarPace.h"

namespace CSVData {

/// Constants of the mini games.
struct MiniGameConstantData : ShootingStarPace<MiniGameConstantData> {
    float minigame_play_period_day = 0;         ///< length of a pass period
    int minigame_rainbow_coin_to_ruby_rate = 0; ///< rubies paid for a rainbow coin of the pass
    float fishing_one_move_time = 0;            ///< seconds the fishing marker takes for one sweep
    float fishing_first_speed = 0; ///< speed of the marker before the first hit, after it and after the second
    float fishing_second_speed = 0;
    float fishing_third_speed = 0;
    int fishing_bar_1_select_rate = 0; ///< weights of the five bars
    int fishing_bar_2_select_rate = 0;
    int fishing_bar_3_select_rate = 0;
    int fishing_bar_4_select_rate = 0;
    int fishing_bar_5_select_rate = 0;
    int fishing_grade_perfect_score = 0; ///< points of a hit
    int fishing_grade_great_score = 0;
    int fishing_grade_good_score = 0;
    int fishing_gauge_total_score = 0; ///< points that fill the fishing gauge
    int fishing_fail_reward_id = 0;    ///< what a game gives that earns no better reward
    int fishing_fail_reward_amount = 0;
    int pudding_game_play_time = 0;       ///< seconds of the serving game
    int pudding_game_last_time = 0;       ///< time value of the serving game that its rules do not read
    float pudding_game_adj_rate_time = 0; ///< seconds after which a rail raises its chance to bring a wanted dish
    float pudding_game_adj_rate = 0;      ///< percentage points added to that chance each time (drawn against 0 to 100)
    int pudding_game_first_speed = 0;     ///< speed of the rails at the start and at most
    int pudding_game_max_speed = 0;
    float pudding_game_miss_time = 0;        ///< seconds the miss mark stays
    int pudding_game_max_traveler_count = 0; ///< travelers taking part as guests
    int pudding_fail_reward_id = 0;
    int pudding_fail_reward_amount = 0;
    int dark_game_fake_traveler_count = 0;   ///< decoy travelers in the dark
    int dark_game_answer_traveler_count = 0; ///< travelers to be found
    int dark_game_answer_check_length = 0;   ///< distance within which the search light finds a traveler
    int dark_game_play_time = 0;             ///< seconds of the dark game
    int dark_game_fail_reward_id = 0;
    int dark_game_fail_reward_amount = 0;
    int matchcard_play_time_sec = 0;      ///< seconds of the card game
    int matchcard_shuffle_pair_count = 0; ///< pairs moved by a shuffle (twice this many cards)
    int matchcard_add_time = 0;           ///< seconds added by the add-time card
    int matchcard_joker_rate = 0;         ///< weights of the special cards
    int matchcard_insight_rate = 0;
    int matchcard_addtime_rate = 0;
    int matchcard_shuffle_rate = 0;
    int matchcard_max_match_count = 0; ///< matches that give the top reward tier
    int matchcard_fail_reward_id = 0;
    int matchcard_fail_reward_amount = 0;
    int shootingstar_start_life_cnt = 0; ///< lives at the start of the catch game
    int shootingstar_mid_play_time = 0;  ///< seconds of play at which the game is at its middle and at its end pace
    int shootingstar_end_play_time = 0;
    int shootingstar_max_play_time = 0;     ///< length of a catch game in seconds
    float shootingstar_first_make_time = 0; ///< seconds between two spawns
    float shootingstar_mid_make_time = 0;
    float shootingstar_end_make_time = 0;
    int shootingstar_first_speed = 0; ///< how fast stars fall
    int shootingstar_mid_speed = 0;
    int shootingstar_end_speed = 0;
    int shootingstar_first_normal_rate = 0; ///< weights of normal and trash stars
    int shootingstar_first_trash_rate = 0;
    int shootingstar_mid_normal_rate = 0;
    int shootingstar_mid_trash_rate = 0;
    int shootingstar_end_normal_rate = 0;
    int shootingstar_end_trash_rate = 0;
    int shootingstar_make_min_count = 0; ///< stars of one spawn
    int shootingstar_make_mid_count = 0;
    int shootingstar_make_max_count = 0;
    int shootingstar_max_score_star_count = 0; ///< caught stars that give the top reward tier
    int shootingstar_fail_reward_id = 0;
    int shootingstar_fail_reward_amount = 0;

    FIELDS(MiniGameConstantData, minigame_play_period_day, minigame_rainbow_coin_to_ruby_rate, fishing_one_move_time,
           fishing_first_speed, fishing_second_speed, fishing_third_speed, fishing_bar_1_select_rate,
           fishing_bar_2_select_rate, fishing_bar_3_select_rate, fishing_bar_4_select_rate, fishing_bar_5_select_rate,
           fishing_grade_perfect_score, fishing_grade_great_score, fishing_grade_good_score, fishing_gauge_total_score,
           fishing_fail_reward_id, fishing_fail_reward_amount, pudding_game_play_time, pudding_game_last_time,
           pudding_game_adj_rate_time, pudding_game_adj_rate, pudding_game_first_speed, pudding_game_max_speed,
           pudding_game_miss_time, pudding_game_max_traveler_count, pudding_fail_reward_id, pudding_fail_reward_amount,
           dark_game_fake_traveler_count, dark_game_answer_traveler_count, dark_game_answer_check_length,
           dark_game_play_time, dark_game_fail_reward_id, dark_game_fail_reward_amount, matchcard_play_time_sec,
           matchcard_shuffle_pair_count, matchcard_add_time, matchcard_joker_rate, matchcard_insight_rate,
           matchcard_addtime_rate, matchcard_shuffle_rate, matchcard_max_match_count, matchcard_fail_reward_id,
           matchcard_fail_reward_amount, shootingstar_start_life_cnt, shootingstar_mid_play_time,
           shootingstar_end_play_time, shootingstar_max_play_time, shootingstar_first_make_time,
           shootingstar_mid_make_time, shootingstar_end_make_time, shootingstar_first_speed, shootingstar_mid_speed,
           shootingstar_end_speed, shootingstar_first_normal_rate, shootingstar_first_trash_rate,
           shootingstar_mid_normal_rate, shootingstar_mid_trash_rate, shootingstar_end_normal_rate,
           shootingstar_end_trash_rate, shootingstar_make_min_count, shootingstar_make_mid_count,
           shootingstar_make_max_count, shootingstar_max_score_star_count, shootingstar_fail_reward_id,
           shootingstar_fail_reward_amount)
};

} // namespace CSVData
