/*
 * Picks a banner's texts and addresses for the player's language, with the English column for
 * languages that have none.
 */
#include "game/lobby/banners/BannerData.h"

#include "game/framework/localization/Localization.h"

namespace DataObject {

Phrase wordsOf(const std::string& news) {
    return Localization::Instance().HasKey(news) ? Phrase(news) : Phrase::plain(news);
}

using Column = const std::string&;

// Returns a reference to one of its arguments, so pass fields that live on, not temporaries.
static Column inLanguage(Column kr, Column us, Column cn, Column tw, Column jp) {
    switch (Localization::Instance().currentLanguage) {
    case Language::Korean: return kr;
    case Language::ChineseSimplified: return cn;
    case Language::ChineseTraditional: return tw;
    case Language::Japanese: return jp;
    default: return us;
    }
}

const std::string& BannerData::PageURL() const {
    Column own = inLanguage(kr_url, us_url, cn_url, tw_url, jp_url);
    // A Japanese player whose jp_url is empty gets us_url.
    return own.empty() ? us_url : own;
}

Phrase BannerData::NoticeTitle() const {
    Column own = inLanguage(kr_notice_title, us_notice_title, cn_notice_title, tw_notice_title, jp_notice_title);
    return wordsOf(own.empty() ? us_notice_title : own);
}

const std::string& BannerData::NoticeDataURL() const {
    // Has no English fallback: an empty address stays empty, and BannerManager then skips the
    // download.
    return inLanguage(kr_notice_data_url, us_notice_data_url, cn_notice_data_url, tw_notice_data_url,
                      jp_notice_data_url);
}

} // namespace DataObject
