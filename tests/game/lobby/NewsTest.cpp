/*
 * Feeds banner lists to the news manager through a test server and checks which banners and
 * notices it keeps. Most tests go through fetch(), which plants a reply, downloads and returns the
 * kept numbers in order. What the player has seen lives in the settings, which outlast a fetch.
 */
#include "game/lobby/banners/BannerManager.h"
#include "tests/game/net/ServerTest.h"

namespace {

class NewsTest : public ServerTest {
protected:
    // MarkAllAsSeen() writes to the settings, and a later test would otherwise start with banners
    // already seen.
    ~NewsTest() override { settings().clear(); }

    /// The numbers of the banners that are kept of a list; "" asks for that of the game's own server.
    std::string fetch(const std::string& list) {
        if (!list.empty()) server->mishaps.add("DevBanner", list);
        news.RedownloadUpdateData();
        wait(10);
        std::string numbers;
        for (const DataObject::BannerData& banner : news.GetBannerData()) numbers += std::to_string(banner.seq);
        return numbers;
    }

    BannerManager& news = world->add<BannerManager>();
};

TEST_F(NewsTest, KeepsWhatConcernsThisClientInItsOrder) {
    // In the first list banner 2 is dropped for its os, and banner 3, which has no order, comes
    // before banner 1 with order 1: "31". Broken JSON yields no banners.
    const std::pair<const char*, const char*> lists[] = {
        {R"([{"seq":1,"banner_exposure_order":1},{"seq":2,"os":2},{"seq":3}])", "31"},
        {R"([{"seq":2,"os":2}])", ""},
        {R"([{"seq":1},)", ""},
        {"broken", ""},
        {"", "12"}};
    for (auto [list, kept] : lists) EXPECT_EQ(fetch(list), kept) << list;
    EXPECT_EQ(news.GetUpdateData().size(), 4u);
}

TEST_F(NewsTest, IsNewUntilEachBannerWasSeen) {
    fetch(R"([{"seq":35},{"seq":5}])");
    EXPECT_TRUE(news.IsBannerNewMarkOn());
    news.MarkAllAsSeen();
    EXPECT_EQ(settings().text("BannerShowInfo"), "35;5");
    EXPECT_FALSE(news.IsBannerNewMarkOn());
    // Banner 5 was seen before, but 3 was not, and one unseen banner is enough for the mark.
    fetch(R"([{"seq":5},{"seq":3}])");
    EXPECT_TRUE(news.IsBannerNewMarkOn());
}

TEST_F(NewsTest, FetchesNoNoticeFromAnAddressThatIsNotSecure) {
    fetch(R"([{"seq":1,"type":1,"us_notice_data_url":")" + server->address() + R"(/fh-live/json/update.json"}])");
    EXPECT_TRUE(news.IsBannerInfoExist());
    EXPECT_TRUE(news.GetUpdateData().empty());
}

TEST_F(NewsTest, PagesAndTitlesFallBackToEnglishButNoticeFilesDoNot) {
    Localization::Instance().currentLanguage = Language::Japanese;
    DataObject::BannerData banner{
        .us_url = "us", .us_notice_data_url = "us", .us_notice_title = "us", .jp_notice_title = "jp"};
    EXPECT_EQ(banner.PageURL() + "," + banner.NoticeTitle().text() + "," + banner.NoticeDataURL(), "us,jp,");
}

TEST_F(NewsTest, TellsWhenWorkOnTheServersBegins) {
    // The present lies before this start, so no popup comes; the second span began in 1970 and is
    // still running.
    news.SetServerCheckInfo({{.start_time = "2090-01-01 10:00:00", .end_time = "2090-01-01 11:00:00"}});
    news.StartServerCloseCheck();
    wait(200);
    EXPECT_EQ(popup(), "");
    news.SetServerCheckInfo({{.start_time = "1970-01-01 00:00:00", .end_time = "2090-01-01 11:00:00"}});
    news.StartServerCloseCheck();
    wait(200);
    EXPECT_EQ(popup(), text("local_check_server_desc"));
}

} // namespace
