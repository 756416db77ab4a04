/*
 * Builds one small widget at a time from a line of markup and checks what a player would see of
 * it: texts, sprites, sizes and positions. `make` returns the widget after its first frame, while
 * `build` leaves the frames to the test. Where callbacks or readings matter, they are written into
 * `heard` in their order, and one comparison then covers both their number and their sequence.
 */
#include "tests/game/ui/WidgetsTest.h"

#include "engine/content/Content.h"
#include "game/data/rules/Icons.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/TextTable.h"
#include "game/ui/widgets/HashTagController.h"
#include "game/ui/widgets/LoopImageScroll.h"
#include "game/ui/widgets/ResetTweenBox.h"
#include "game/ui/widgets/RewardIcon.h"
#include "game/ui/widgets/SmoothPrintText.h"

#include <regex>

using DefsValue::E_RewardType;

TEST_F(WidgetsTest, ASlotShowsAnyRewardAfterAnyOther) {
    auto& slot = make<RewardIcon>("<reward-slot><label name='rewardNameText'/></reward-slot>");
    struct Case {
        E_RewardType type;
        int id, count;
        const char* seen;
    };
    // One slot goes through all rows, so their order matters. The unknown item 12345 leaves
    // everything as the row before it had set it, and gold changes the sprite and the amount but
    // not the name.
    for (const Case& c :
         std::initializer_list<Case>{{E_RewardType::Deco, 4, 2, "deco/deco-fairy-lights ×2 A Fairy lights"},
                                     {E_RewardType::Item, 12345, 9, "deco/deco-fairy-lights ×2 A Fairy lights"},
                                     {E_RewardType::Dia, 0, 5, "lobby/Money_Dia 5 Diamonds"},
                                     {E_RewardType::Gold, 0, 1234567, "lobby/Money_gold 1,234,567 Diamonds"},
                                     {E_RewardType::Item, 10004, 25, "item/shell ×25 Shell"},
                                     {E_RewardType::EventMaterial, 90231, 1500, "event/stew-spoon 1,500 Spoon"}}) {
        slot.RewardInit(c.type, c.id, c.count);
        std::string seen = screen.find<Image>()->sprite().toText();
        // Only visible texts are joined, so a label that the slot hides for some kind of reward
        // would be missing from the line.
        for (const Ref<Text>& text : screen.findAll<Text>(Hidden::Skip)) seen += " " + text->text();
        EXPECT_EQ(seen, c.seen);
    }
}

TEST_F(WidgetsTest, ThingsHaveNamesThatFitTheirCards) {
    make<LocalFont>(
        "<row><object width='136' height='156'><item-card title='thing' icon='' amount='' gain=''/></object>"
        "<costume-slot/><event-rewards/><box-reward/></row>");
    const std::string thing = "(accessory|decoobject|eventmaterial|materialdata)_local_name_.*";
    const std::regex reward(thing + "|local_(gold|currency|dia|rainbowcoin|token)");
    // Each label is paired with the keys of the texts it may have to show. One key can match
    // several pairs, as rewards stand on two of the cards.
    const std::pair<std::regex, Ref<LocalFont>> cards[] = {
        {std::regex(thing), screen.find("thing")->get<LocalFont>()},
        {std::regex("costume_local_name_.*"), screen.find("nameText")->get<LocalFont>()},
        {reward, screen.find("nameTxt")->get<LocalFont>()},
        {reward, screen.find("normalNameText")->get<LocalFont>()},
    };
    for (const Cv2LanguageData& language : Localization::Instance().listLanguage) {
        Localization::Instance().ChangeLocalizationLanguage(language.language);
        frame(3);
        // Goes through all the text tables, so a name that is added later is measured without a
        // change here.
        for (const std::string& path : content().list("texts"))
            for (const auto& row : splitTextTable(*content().read(path)))
                for (const auto& [keys, name] : cards) {
                    if (!std::regex_match(row[1], keys)) continue;
                    name->show(row[1]);
                    EXPECT_FALSE(name->font()->leavesItsArea()) << row[1] << ": " << name->text();
                }
    }
}

TEST_F(WidgetsTest, AJarKeepsItsLettersLargeInASeasonsShop) {
    make<LocalFont>("<season-offer width='628'/>");
    screen.find("clearBuyBtn")->hide(); // stands there instead of the price
    LocalFont& name = *screen.find("rewardTitleTxt")->get<LocalFont>();
    for (const Cv2LanguageData& language : Localization::Instance().listLanguage) {
        Localization::Instance().ChangeLocalizationLanguage(language.language);
        for (int jar : {30001, 30002}) {
            name.showPlain("{0}", DefsFunc::GetRewardInfo(E_RewardType::Item, jar).name);
            frame(3);
            // Equal sizes mean that the font was not shrunk to fit the name in.
            EXPECT_EQ(name.font()->shownFontSize(), name.font()->fontSize()) << name.text();
        }
    }
}

TEST_F(WidgetsTest, TagsHugTheirWordsAndStayBesideEachOther) {
    auto& tags = make<HashTagController>("<hash-tags/>");
    for (const char* word : {"calm", "Giấc ngủ trưa"}) {
        // Three equal tags with the same word are the widest row for that word, so the sum below
        // is three times one tag.
        tags.Init(std::vector<Phrase>(3, Phrase::plain(word)));
        frame();
        float total = 0;
        for (const Ref<Text>& text : screen.findAll<Text>(Hidden::Skip)) {
            EXPECT_FALSE(text->leavesItsArea()) << word;
            // The parent is the box around the word. Its width is what grows with the text.
            total += text->object().parent()->transform().size().x;
        }
        EXPECT_LE(total, 500) << word;
    }
}

TEST_F(WidgetsTest, ATipGoesOnceWhatItPointsAtWasSeen) {
    for (auto [tip, key] : {std::pair("checkUI='MailBoxUI'", "MailBoxUI"),
                            {"checkUI='PictureUI' pictureUIType='filter'", "filter"},
                            {"checkUI='GuidePopUpUI' isFromQuest='true'", "QuestGuide"}}) {
        // Two of the tips name a screen but are marked as seen under another key. With the
        // screens' own names set beforehand, those tips must still be there after the first frame.
        settings().set("PictureUI", 1);
        settings().set("GuidePopUpUI", 1);
        Ref<Object> made = &build(std::string("<tip><TipUI ") + tip + "/></tip>");
        frame();
        // Must stop the test here, as the lines below use the object.
        ASSERT_TRUE(made) << tip;
        made->hide();
        settings().set(key, 1);
        made->show();
        // Showing it again makes it look at the setting: it is inactive at once, and gone after
        // one more frame, when the reference turns empty.
        EXPECT_FALSE(made->active()) << tip;
        frame();
        EXPECT_FALSE(made) << tip;
    }
}

TEST_F(WidgetsTest, ObjectsAreSeenWithAnotherOrOnTheirPlatform) {
    build(R"(<object><object name="lamp"/>
        <object name="switch"><ConnectedActiveObj><connectedObjList value="lamp"/></ConnectedActiveObj></object>
        <object name="here"><PlatformCheckComponent/></object><object name="elsewhere"><PlatformCheckComponent _ios="true"/></object>
    </object>)");
    frame();
    EXPECT_TRUE(screen.find("here")->shown());
    EXPECT_FALSE(screen.find("elsewhere")->shown());
    // Starts with false, so the lamp is seen to go out as well as to come on.
    for (bool on : {false, true}) {
        screen.find("switch")->setShown(on);
        EXPECT_EQ(screen.find("lamp")->shown(), on);
    }
}

TEST_F(WidgetsTest, ABoxChangesWhileItIsNotSeen) {
    auto& box =
        make<ResetTweenBox>("<object name='b'><CanvasGroup/><ResetTweenBox rectTr='b' canvasGroup='b'/></object>");
    // Notes the alpha in percent at the moment of the call.
    auto look = [&] { heard += std::to_string(int(box.get<CanvasGroup>()->alpha() * 100)) + " "; };
    // The first two numbers come from the callbacks: one is called while the box is fully seen,
    // the other while it is invisible, which is when its content can change unnoticed. The third
    // is read after the end.
    box.ResetTweenStart(look, look);
    wait(1);
    look();
    EXPECT_EQ(heard, "100 0 100 ");

    box.ResetTweenStart({}, note("never"));
    frame(4);
    // Hiding it in the middle ends the change for good. The second callback is dropped, but alpha
    // and scale must be whole again, or the box would come back half faded.
    box.object().hide();
    box.object().show();
    wait(1);
    look();
    EXPECT_EQ(heard, "100 0 100 100 ");
    EXPECT_EQ(box.transform().localScale().x, 1);
}

TEST_F(WidgetsTest, ATextIsTypedInGameTime) {
    auto& typist = make<SmoothPrintText>("<text text='Hello'><SmoothPrintText printSpeed='2'/></text>");
    Text& text = *typist.get<Text>();
    typist.DoPrintManually();
    EXPECT_EQ(text.typed(), 0);
    // The speed is in whole texts per second: 0.25 seconds at 2 make 0.5. The second with a game
    // scale of 0 must add nothing. One frame types 2/60, about 0.033, which the tolerance allows
    // for.
    wait(0.25f);
    clocks().setGameScale(0);
    wait(1);
    clocks().setGameScale(1);
    EXPECT_NEAR(text.typed(), 0.5f, 0.04f);
    typist.DoPrintOnce();
    EXPECT_EQ(text.typed(), 1);
    EXPECT_FALSE(typist.IsPrinting());
    typist.DoPrintManually();
    tap({10, 10});
    EXPECT_FALSE(typist.IsPrinting()) << "a tap shows all of it";

    typist.object().hide();
    // A call on a hidden text is ignored: neither the new word nor the typing may turn up when it
    // is shown.
    typist.DoPrintManually("Bye");
    typist.object().show();
    EXPECT_EQ(text.text(), "Hello");
    EXPECT_FALSE(typist.IsPrinting());
}

TEST_F(WidgetsTest, AWaitingTextBeginsAgainAndAgain) {
    Text& text = make<Text>("<text text='Жди!'><LoopPrintText/></text>");
    frame(5);
    // Four letters, so the typed share times 4 is the number of letters seen. The readings are ten
    // frames apart, and after the fourth letter it starts with one again.
    for (int i = 0; i < 6; i++, frame(10)) heard += std::to_string(int(text.typed() * 4));
    EXPECT_EQ(heard, "123412");
}

TEST_F(WidgetsTest, DriftingTilesNeverOpenASeam) {
    auto& pattern = make<LoopImageScroll>(R"(<object><LoopImageScroll imgSize="200 50" moveX="true"/>
        <object name="markerTr" width="700" height="50"><graphic name="originImgTr"/></object></object>)");
    for (float speed : {-7.f, 13.f}) {
        pattern.scrollSpeed.x = speed;
        float before = screen.find<Graphic>(Hidden::Skip)->transform().anchoredPosition().x;
        frame(500);
        std::vector<float> lefts;
        for (auto& tile : screen.findAll<Graphic>(Hidden::Skip))
            lefts.push_back(tile->transform().anchoredPosition().x);
        ASSERT_EQ(lefts.size(), 6u);
        // The speed is in units per frame. A tile that runs out on one side returns on the other,
        // a whole row of 6 × 200 = 1200 further, so only the remainder counts: 500 frames at -7
        // are -3500, which is 100 after three rows.
        EXPECT_NEAR(std::remainder(lefts[0] - before - 500 * speed, 1200), 0, 0.1);
        std::ranges::sort(lefts);
        // Together these leave no gap: the first tile starts at or before 0, the last ends at or
        // after 700, and neighbours are exactly one width apart.
        EXPECT_LE(lefts.front(), 0);
        EXPECT_GE(lefts.back() + 200, 700);
        for (size_t i = 1; i < lefts.size(); i++) EXPECT_NEAR(lefts[i] - lefts[i - 1], 200, 0.01f);
    }
    pattern.object().hide();
    // The copies go when the pattern is hidden. Only the original is left, even with hidden ones
    // counted.
    EXPECT_EQ(screen.findAll<Graphic>().size(), 1u);
}
