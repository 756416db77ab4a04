/*
 * Exercises the parts around the lobby: the money bar, the folding menu with its alarm dots, the
 * shortcuts, the notices of new content and the button for a limited package. Most tests build a
 * small piece of markup with only the named objects a part looks up, then feed it through the
 * shared alarm controller, MessageSender or the controllers' state. They check what is visible
 * afterwards, often after a short wait, since many parts move or refresh over time.
 */
#include "engine/ui/Text.h"
#include "game/data/CSVDataManager.h"
#include "game/data/Enumerations.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/TravelAreaController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/lobby/hud/TopMenuGroup.h"
#include "game/lobby/hud/TopMenuGroupAlarm.h"
#include "game/lobby/notices/MenuContentUnlockNotice.h"
#include "game/lobby/notices/MenuContentUnlockNoticeSlot.h"
#include "game/lobby/notices/MenuPackageNoticeButton.h"
#include "game/lobby/quickmenu/QuickMenuButtonContainer.h"
#include "game/shop/ShopManager.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "tests/game/data/GivenRows.h"
#include "tests/game/ui/WidgetsTest.h"

namespace {

class HudTest : public WidgetsTest {
protected:
    void alarm(E_AlarmType type, int count) {
        game.GameAlarmController().UpdateAlarm(type, count, E_AlarmActiveInfo::Red);
    }
    /// The names of those of its children that are seen.
    std::string seenIn(const char* name) const {
        // Each name is followed by a blank, so the result also shows the order, and an empty text
        // means that none is seen.
        std::string names;
        for (Object* child : screen.find(name)->children())
            if (child->active()) names += child->name() + " ";
        return names;
    }
};

TEST_F(HudTest, TheMoneyBarComesInThoughAScreenPutsTheMusicPlayerAway) {
    UIManager::Instance().Show(E_UIType::TopUI);
    TopUI& bar = *UIManager::Instance().topUI;
    wait(0.05);
    // Falls into the bar's entrance, 0.05 after it began. Hiding the player must not stop the
    // money part from fading in fully.
    bar.HideBGMPlayer();
    wait(1);
    EXPECT_EQ(bar.object().find("moneyUI")->parent()->findAbove<CanvasGroup>()->alpha(), 1);
}

TEST_F(HudTest, WhateverIsOwnedFitsIntoTheMoneyBar) {
    // 888888 with 78 zeros is 888.888 times the 27th power of a thousand. A to Z name the first 26
    // powers, so the 27th is AA, which gives a text with many digits and two letters.
    money->AddGold(*BigInteger::parse("888888" + std::string(78, '0')), true); // 888.88AA
    money->AddHeart(*BigInteger::parse("888888" + std::string(30, '0')), true);
    money->AddFreeRuby(888'888, true);
    money->AddFreeDia(888'888, true);
    UIManager::Instance().Show(E_UIType::TopUI);
    wait(1);
    Object& bar = UIManager::Instance().topUI->object();
    // The right edge of the Dia amount must not pass that of the bar, which would happen if the
    // amounts before it pushed it along.
    EXPECT_LE(bar.find("diaPill")->transform().screenArea().max().x, bar.transform().screenArea().max().x);
    for (const Ref<Text>& amount : bar.find("moneyUI")->findAll<Text>())
        EXPECT_FALSE(amount->leavesItsArea()) << amount->text();
}

TEST_F(HudTest, APartCountsAsHiddenAtOnceAndCanBeCalledBackOnItsWay) {
    auto& part = make<MenuComponentElement>("<hud-part type='TopMenu' away='100 0'/>");
    part.Hide();
    // IsShow tells what was last asked for, while the object itself stays visible until it has
    // moved away.
    EXPECT_TRUE(!part.IsShow() && part.object().shown());
    wait(0.1);
    // Comes while the part is still leaving. The pending end of Hide must be dropped, or it would
    // switch the object off after Show has brought it back.
    part.Show();
    wait(1);
    EXPECT_TRUE(part.object().shown());
    EXPECT_EQ(part.transform().anchoredPosition().x, 0);
    part.Hide();
    wait(0.3);
    EXPECT_FALSE(part.object().shown());
}

TEST_F(HudTest, ButtonsWithAnAlarmStepOutOfTheFoldedGroupByPriority) {
    auto& group = make<TopMenuGroup>(R"(<object><TopMenuGroup/>
        <object name="_btnOpen"/><object name="_btnClose"/><object name="_imgBg"/><object name="_quickGroupContainer"/>
        <object name="_buttonGroups">
            <group-button name="mail"><TopMenuDynamicAlarmButton _alarmType="Mail" _priority="2"/></group-button>
            <group-button name="shop"><TopMenuDynamicAlarmButton _alarmType="Shop" _priority="1"/></group-button>
        </object></object>)");
    alarm(E_AlarmType::Mail, 1);
    alarm(E_AlarmType::Shop, 3);
    // Shop has priority 1 and stands before mail with 2, although mail comes first in the markup
    // and got its alarm first.
    EXPECT_EQ(seenIn("_quickGroupContainer"), "shop mail ");
    alarm(E_AlarmType::Shop, 0);
    // Without an alarm shop returns to the group, which is folded, so it is not seen in either
    // place.
    EXPECT_EQ(seenIn("_quickGroupContainer") + seenIn("_buttonGroups"), "mail ");

    group.OpenMenuGroup();
    // The opened group shows only shop, as mail still has its alarm and stays outside.
    EXPECT_EQ(seenIn("_buttonGroups"), "shop ");
    group.CloseMenuGroup(false);
    wait(0.5);
    EXPECT_EQ(seenIn("_buttonGroups"), "");
    // Folding the group must leave the size of a button that has stepped out untouched.
    EXPECT_EQ(placeOf("mail").localScale().x, 1);
}

TEST_F(HudTest, AClosedMenusDotCountsTheDotsInIt) {
    auto& dot = make<TopMenuGroupAlarm>(R"(<object>
        <TopMenuGroupAlarm/> <text name="_tfCount"/>
        <object name="_menu" shown="false">
            <alarm-count type="Mail"/> <alarm-dot type="Shop"/> <alarm-dot type="Banner"/>
            <object><TopMenuDynamicAlarmButton _alarmType="DreamPicture"/> <alarm-dot type="DreamPicture"/></object>
        </object></object>)");
    alarm(E_AlarmType::DreamPicture, 1); // steps out of the menu
    // The only alarm belongs to a button that leaves the menu, so its dot is not hidden inside and
    // does not count.
    EXPECT_FALSE(dot.object().shown());
    alarm(E_AlarmType::Shop, 2);
    alarm(E_AlarmType::Banner, 5);
    // The alarms amount to 2 and 5, but two dots are lit, so the text is 2 and not 7.
    EXPECT_EQ(screen.find<Text>(Hidden::Skip)->text(), "2");
}

TEST_F(HudTest, EventsOfUnknownKindsShareTheDotOfThePersonalEvent) {
    EXPECT_EQ(MenuUI::_GetAlarmType(Event_Game_Type::Factory), E_AlarmType::EventFactory);
    // The values are cast from plain numbers, so a kind that has no alarm of its own must end in
    // the fallback.
    for (int type : {-1, 10, 11}) EXPECT_EQ(MenuUI::_GetAlarmType(Event_Game_Type(type)), E_AlarmType::PersonalEvent);
}

TEST_F(HudTest, FiveShortcutsAreSeenInTheOrderOfTheirKinds) {
    using enum DefsValue::E_QuickMenuType;
    make<QuickMenuButtonContainer>(R"(<object name="row"><QuickMenuButtonContainer/>
        <object name="_originQuick"><QuickMenuButton/><image name="_imgIcon"/><object name="_EtcIconObj"/>
            <object name="photoMission"/><label name="missionRewardText"/></object></object>)")
        .Init();
    auto add = [&](DefsValue::E_QuickMenuType type, int id, const char* word = "", bool updates = false) {
        MessageSender::Instance().QuickMenuAdd(type, id, "lobby", "star", note(word), white, updates, false);
    };
    auto kinds = [&] {
        std::string digits;
        // Works because the kinds that come into view have numbers of one digit.
        for (auto& button : screen.findAll<QuickMenuButton>(Hidden::Skip))
            digits += std::to_string(int(button->QuickMenuType()));
        return digits;
    };
    for (auto type :
         {TokenEventBuffAds, HappyLevelAlarm, BaseCampLevelUp, PhotoMission, LandmarkSkill, HeartBoostingAds})
        add(type, 0);
    add(MoneyRewardGiftGold, 1, "first");
    add(MoneyRewardGiftGold, 2);
    // Eight shortcuts were added but only five are seen. The two gold gifts are the doubled 2,
    // since they share a kind and differ in id.
    EXPECT_EQ(kinds(), "22347");
    MessageSender::Instance().QuickMenuRemove(PhotoMission, 1);
    MessageSender::Instance().QuickMenuRemove(MoneyRewardGiftGold, 2);
    // One gold gift is gone, so a 2 drops out and the waiting 9 moves up into the free place.
    EXPECT_EQ(kinds(), "23479");

    // Adding the same kind and id again keeps the first action unless updates is true. The click
    // thus runs "first" in the first round and "second" in the next.
    for (bool updates : {false, true}) {
        add(MoneyRewardGiftGold, 1, "second", updates);
        screen.find<QuickMenuButton>(Hidden::Skip)->OnClickQuickButton();
    }
    EXPECT_EQ(heard, "firstsecond");
}

TEST_F(HudTest, TwoEventsAreAnnouncedOnceAndOneTapDismissesAll) {
    using Type = DefsValue::E_UnlockNoticeType;
    world.add<SocialController>();
    // Marks event 2 as already announced, so it gets no line below.
    settings().set("MainEventCheck2", 2);
    auto& notice = make<MenuContentUnlockNotice>(
        "<object><MenuContentUnlockNotice effectPosTr='noticeSlots'/><unlock-notice name='noticeObj'/></object>");
    notice.ShowFirstOpenUI(note("next"));
    for (int event : {2, 23, 23, 26, 8}) MessageSender::Instance().OpenMainEvent(event);
    for (Type type : {Type::MiniGame, Type::MiniGame, Type::DreamPicture}) notice.AddUnlockNotice(type);
    notice.ShowInfo();
    // The repeats of 23 and of the mini game are merged. The lines are those of events 23 and 26
    // and of the mini game; event 8 and the dream picture get none.
    EXPECT_EQ(screen.findAll<MenuContentUnlockNoticeSlot>(Hidden::Skip).size(), 3u);
    EXPECT_EQ(heard, "");

    // One call closes all lines and records them: the two events take both saved places, so the 2
    // kept there before is overwritten.
    notice.HideInfo();
    EXPECT_EQ(settings().integer("MainEventCheck1"), 23);
    EXPECT_EQ(settings().integer("MainEventCheck2"), 26);
    EXPECT_TRUE(MenuContentUnlockNotice::WasAnnounced(Type::DreamPicture)) << "though it had no line";
    // With nothing left to announce, the callback given to ShowFirstOpenUI has been run, so
    // whatever waits behind the notice can go on.
    notice.ShowInfo();
    EXPECT_EQ(heard, "next");
}

TEST_F(HudTest, APackagesButtonCountsDownAndGoesWithItsOffer) {
    constexpr int housewarming = 18, firstPlace = 9, placeTooFar = 13;
    // The offer opens with place 9 and is over at place 13, so the upper bound is not part of the
    // range.
    GivenRows<CSVData::PackageUnlockData> unlocks(
        "id,package_id,condition_type,condition_value,condition_value2,limited_period\n1,18,AreaOpen,9,13,3600\n");
    CSVData::ShopData& package = *CSVDataManager::Instance().GetShopData(housewarming);
    const ShopManager& shop = world.add<ShopManager>();
    // A reference into the controller, so setting it moves the player's last place without opening
    // any area.
    int& lastPlace = world.add<TravelAreaController>()._lastOpenId;
    auto& button = make<MenuPackageNoticeButton>(
        "<object><MenuPackageNoticeButton/><image name='packageIcon'/><text name='remainTimeText'/></object>");
    button.Show(&package);
    EXPECT_EQ(button.ShopId(), 0) << "it is not on sale yet";

    lastPlace = firstPlace;
    ASSERT_TRUE(shop.IsOnSale(package));
    double& ends = LocalUserInfo::Instance()->GetLimitedItem(package.id, 0)->expiredTime;
    // 3725.9 seconds are 1 hour, 2 minutes and 5.9 seconds. The fraction is cut off in the text
    // and leaves room for the time the test itself takes.
    ends = GameTimer::Instance().CurrentTime() + 3725.9;
    button.Show(&package);
    EXPECT_EQ(screen.find<Text>()->text(), "01:02:05");
    lastPlace = placeTooFar;
    wait(0.6);
    EXPECT_EQ(button.ShopId(), 0) << "a later place ends it";

    lastPlace = firstPlace;
    button.Show(&package);
    // Ends 1 second ahead but is checked after 0.6, so the button goes once less than a whole
    // second is left.
    ends = GameTimer::Instance().CurrentTime() + 1;
    wait(0.6);
    EXPECT_EQ(button.ShopId(), 0);
}

} // namespace
