#pragma once

#include "engine/fields/Fields.h"
#include "game/framework/localization/Phrase.h"

namespace DataObject {

/// What the makers write stands as it is, or names a text of the game, which has all languages.
Phrase wordsOf(const std::string& news);

/// One of the banners that the makers have put up.
struct BannerData {
    static constexpr int updateNotice = 1, link = 2; ///< types; any other is only looked at

    int seq = 0, type = 0;
    int os = 0; ///< 2 does not concern this client
    std::string kr_url, us_url, cn_url, tw_url, jp_url;
    std::string kr_notice_data_url, us_notice_data_url, cn_notice_data_url, tw_notice_data_url, jp_notice_data_url;
    std::string kr_notice_title, us_notice_title, cn_notice_title, tw_notice_title, jp_notice_title;
    int banner_exposure_order = 0;

    FIELDS(BannerData, seq, type, os, kr_url, us_url, cn_url, tw_url, jp_url, kr_notice_data_url, us_notice_data_url,
           cn_notice_data_url, tw_notice_data_url, jp_notice_data_url, kr_notice_title, us_notice_title,
           cn_notice_title, tw_notice_title, jp_notice_title, banner_exposure_order)

    // In the player's language. The first two are the English ones where that has none.
    const std::string& PageURL() const;
    Phrase NoticeTitle() const;
    const std::string& NoticeDataURL() const;
};

/// An entry of the file that tells what is new.
struct UpdateData {
    static constexpr int eventNotice = 0, updateTitle = 1, contentLine = 2; ///< types

    int id = 0, type = 0;
    std::string start_time, end_time; ///< as they are shown
    std::string main_title_str, sub_title_str, desc_str1, desc_str2, desc_str3;

    FIELDS(UpdateData, id, type, start_time, end_time, main_title_str, sub_title_str, desc_str1, desc_str2, desc_str3)
};

} // namespace DataObject
