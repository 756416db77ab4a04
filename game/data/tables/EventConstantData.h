#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// One row per event, found by event_id.
struct EventConstantData {
    int id = 0;
    int event_id = 0;
    int quest_cooltime = 0;              ///< seconds between two free refreshes of the event quests
    int cooltime_skip_ruby = 0;          ///< rubies that refresh them sooner; GachaPong: the capsule board
    int event_deco_id = 0;               ///< decoration that full deco points earn
    float max_deco_point = 0;            ///< deco points that fill the gauge
    int limited_free_play_count = 0;     ///< free plays a day
    int limited_play_ruby_fee = 0;       ///< rubies for one MatchCard or ShootingStar play after the free plays
    int base_fee = 0;                    ///< main material that one play costs
    int special_fee1 = 0;                ///< plays a day for watching an ad; magic pot: rubies for the third card
    int special_fee2 = 0;                ///< rubies for the second special die of the dice-board events
    int special_fee3 = 0;                ///< rubies for the third special die of the dice-board events
    int add_value_by_ad1 = 0;            ///< MatchCard: seconds added to the game by an ad (and by the add-time card)
    int add_value_by_ad2 = 0;            ///< MatchCard: percent that an ad at the end makes of the points
    int matchcard_play_time_sec = 0;     ///< MatchCard: length of one game in seconds
    int matchcard_get_point_by_pair = 0; ///< MatchCard: points per matched pair
    int matchcard_get_point_by_sec = 0;  ///< MatchCard: points per second left at the end
    int matchcard_need_point_for_openbox = 0; ///< MatchCard: points that open one reward box
    int matchcard_reward_count = 0; ///< MatchCard (and the ShootingStar rate screen): rewards drawn per opened box
    int matchcard_shuffle_pair_count = 0;    ///< MatchCard: pairs moved by the shuffle card (twice this many cards)
    int gachacapsule_cooltime = 0;           ///< GachaPong: seconds between two free refreshes of the capsule board
    int gachacapsule_cooltime_skip_ruby = 0; ///< GachaPong: rubies that refresh the event quests early

    FIELDS(EventConstantData, id, event_id, quest_cooltime, cooltime_skip_ruby, event_deco_id, max_deco_point,
           limited_free_play_count, limited_play_ruby_fee, base_fee, special_fee1, special_fee2, special_fee3,
           add_value_by_ad1, add_value_by_ad2, matchcard_play_time_sec, matchcard_get_point_by_pair,
           matchcard_get_point_by_sec, matchcard_need_point_for_openbox, matchcard_reward_count,
           matchcard_shuffle_pair_count, gachacapsule_cooltime, gachacapsule_cooltime_skip_ruby)
};

} // namespace CSVData
