/*
 * Plays the card event and the star event through the event screen, with scripted players and
 * frames stepped by hand. The open helper has to come first, because it starts the event if needed
 * and fetches the screen that all the play helpers use. Two tests average the gain of many plays
 * and turn it into visits, to see whether the prizes last about a fortnight. The others interrupt
 * a play or its result in various ways and compare the event's points before and after, so that a
 * play is credited once and an unfinished one comes back as it was.
 */
#include "game/data/tables/EventShootingStarZodiacRewardData.h"
#include "game/economy/LandmarkController.h"
#include "game/events/cards/EventBaseMatchCardUI.h"
#include "game/events/stars/EventBaseShootingStarUI.h"
#include "game/minigames/widgets/CardTable.h"
#include "tests/game/events/EventsTest.h"
#include "tests/game/minigames/Players.h"

namespace {

/// The events' games of skill, through their screens.
class EventPlaysTest : public EventsTest {
protected:
    static constexpr int cards = 2, stars = 18;
    EventPlaysTest() {
        world->add<LandmarkController>();
        // The fixed seed makes the deals repeatable, and with them the averages that are held
        // against limits below.
        dice().reseed(5);
    }
    ~EventPlaysTest() override { UIManager::Instance().CloseDestory(E_UIType::EventUI); }

    // Leaves a running event alone, so a second call within a test finds the progress of the
    // first. The screen is fetched anew each time, since the one before may have been destroyed.
    void open(int eventId) {
        if (!Events::running(eventId)) start(eventId, 14 * 86400);
        EventBaseUI::AddEventUIPath(eventId, Events::tables().GetEventData(eventId)->event_prefab);
        UIManager::Instance().Show(E_UIType::EventUI);
        wait(0.5f);
        screen = UIManager::Instance().GetUI(E_UIType::EventUI)->get<EventPlayUI>();
    }
    static void wait(float seconds) {
        // The count is cut to whole frames: 0.5 seconds are 30 frames and 0.02 seconds are one.
        // Anything below a sixtieth would run no frame, and a loop waiting on it would not
        // advance.
        for (int frames = int(seconds * 60); frames > 0; frames--) runFrame(1 / 60.f, Drawing::Off);
    }
    Object& part(std::string_view name) const { return *screen->object().find(name); }
    static int points() { return Events::materialOf(cards); }

    /// Until its result is shown, and perhaps until that takes touches.
    void playWith(auto player, bool staysForResult = true) {
        CurrentEventInfo& event = *Events::running(screen->uiEventId);
        // More plays are made in a row than a day allows, so the day is refilled before each.
        event.game().refillDay(event);
        screen->OnClickStartGame();
        // The limit ends the loop even if the end panel never shows.
        for (int turns = 0; turns < 20000 && !part("endPanel").shown(); turns++) {
            player.turn();
            wait(0.02f);
        }
        while (staysForResult && screen->IsBusy()) wait(0.02f);
    }
    void matchCards(size_t memory, bool staysForResult = true) {
        playWith(CardMatcher{part("table"), wait, memory}, staysForResult);
    }
    void catchStars(float reaction) { playWith(StarCatcher{part("starField"), wait, reaction}); }

    /// What a play brings. One by chance brings twice as much as another, so it takes many.
    float gainOf(const std::function<void()>& play) {
        constexpr int plays = 40;
        // Read once for the whole series, so the difference also holds what is credited on
        // returning to the ready panel.
        const int before = Events::materialOf(screen->uiEventId);
        for (int played = 0; played < plays; played++) {
            play();
            screen->OnClickReturnToReadyGame();
        }
        return float(Events::materialOf(screen->uiEventId) - before) / plays;
    }
    /// How many visits it takes to have that much, with three plays a day and what else a visit brings.
    static float visitsFor(float amount, float gain) {
        constexpr float besides = 24;
        // Two visits a day share three plays, hence 1.5 plays a visit. With a gain of 24 a visit
        // brings 1.5 * 24 + 24 = 60, and an amount of 600 takes 10 visits.
        return amount / (1.5f * gain + besides);
    }

    Ref<EventPlayUI> screen;
};

} // namespace

TEST_F(EventPlaysTest, OnlyAGoodMemorySortsAllCardsAndTheFaceBoardTakesTheFortnight) {
    open(cards);
    float usual = gainOf([&] { matchCards(3); }), best = gainOf([&] { matchCards(25); });
    // This is what the pairs alone bring, so anything above it was earned by time. At 2 points a
    // pair it is 24: the usual player must average from 12 to below 24, the best one above 28.
    int allPairs = 12 * Events::running(cards)->constantData->matchcard_get_point_by_pair;
    EXPECT_GE(usual, allPairs / 2);
    EXPECT_LT(usual, allPairs);
    EXPECT_GT(best, allPairs + allPairs / 5) << "with time to spare";
    // Divided by 1.5 plays a visit, so that dividing by a gain gives visits from plays alone,
    // without the extra that visitsFor adds.
    float needed = Events::running(cards)->constantData->max_deco_point / 1.5f;
    EXPECT_LE(needed / usual, 34);
    EXPECT_GE(needed / best, 10);

    constexpr int players = 200;
    const int price = Events::running(cards)->constantData->matchcard_need_point_for_openbox;
    int guests = 0;
    for (int player = 0; player < players; player++) {
        // Each simulated player must begin without the draws of the one before.
        Events::running(cards)->duplicateCheckDic.clear();
        bool hasCome = false;
        // Each box uses up the visits needed to earn its price, and one is still opened when only
        // part of a visit is left: at 2.5 visits a box, 28 visits open 12.
        for (float visits = 28; visits > 0; visits -= visitsFor(float(price), usual))
            for (auto& prize : MatchCardRules::SelectMatchCardEventReward(cards))
                for (auto type : {prize.rewardType, prize.beforeChangeType}) // who holds the letter is paid for it
                    hasCome |= type == Event_Reward_Type::TravelerTicket;
        guests += hasCome;
    }
    EXPECT_GE(guests, players * 3 / 4) << "whose letter lies in one of the boxes";
}

TEST_F(EventPlaysTest, AQuickWalkerCatchesMoreAndTheSkyTakesTheFortnight) {
    open(stars);
    float usual = gainOf([&] { catchStars(0.4f); }), best = gainOf([&] { catchStars(0.1f); });
    EXPECT_GE(usual, 14);
    EXPECT_GT(best, usual);
    // The price of all stars together, which the usual player must reach within 27 visits and the
    // best one not before 14.
    int sky = 0;
    for (auto* star : Events::tables().GetShootingStarZodiacRewardDatas(stars)) sky += star->condition_value;
    EXPECT_LE(visitsFor(float(sky), usual), 27);
    EXPECT_GE(visitsFor(float(sky), best), 14);
}

TEST_F(EventPlaysTest, APlayPaysOnce) {
    open(cards);
    matchCards(25);
    // Taken while the result is still on the screen, before anything is credited.
    int before = points(), pairs = 12 * Events::running(cards)->constantData->matchcard_get_point_by_pair;
    screen->Close(); // in a hurry, without the points for the time
    wait(1);
    EXPECT_EQ(points(), before + pairs);
    open(cards);
    EXPECT_TRUE(part("readyPanel").shown());
    EXPECT_EQ(points(), before + pairs);

    matchCards(25);
    // The total has to be read before the ad raises it.
    int shown = std::stoi(part("endTotalPointTxt").get<Text>()->text());
    before = points();
    inventory().AddItem(30011, 1, false);
    screen->get<EventBaseMatchCardUI>()->OnClickAddExtraPointByAd();
    wait(0.5f);
    // The ad makes it one and a half times the shown total, rounded to the nearest whole number
    // with halves going to the even one: 25 gives 38, and 27 gives 40.
    EXPECT_EQ(points(), before + int(std::lrint(float(shown) * 1.5f)));
    screen->Close();
    EXPECT_EQ(points(), before + int(std::lrint(float(shown) * 1.5f)));

    open(cards);
    matchCards(25);
    before = points();
    // One day more than the event lasts, while an uncredited result is on the screen.
    clocks().skip(15 * 86400);
    events().Execute(0);
    EXPECT_EQ(points(), before) << "it is over with its event";
}

TEST_F(EventPlaysTest, APlayPaysOnceWhateverTakesItsResultAway) {
    std::function<void()> accidents[] = {
        [] { UIManager::Instance().CloseDestory(E_UIType::EventUI); }, // as when the game is killed
        [] {
            // A reference into the running event, so switching it back after a second restores the
            // same run.
            bool& isOn = Events::running(cards)->localEventData->isEventOn;
            isOn = false; // as without a connection
            wait(1);
            isOn = true;
        }};
    for (auto& accident : accidents) {
        open(cards);
        // Returns as soon as the end panel shows, while the result may not take touches yet.
        matchCards(25, false);
        const int before = points();
        screen->Close(); // was on its way when the last pair was found
        EXPECT_TRUE(part("endPanel").shown());
        accident();
        open(cards);
        EXPECT_EQ(points(), before);
        // The reopened play stands paused, so it has to be resumed before its result can appear
        // again.
        screen->OnClickPauseEnd();
        while (!part("endPanel").shown() || screen->IsBusy()) wait(0.02f);
        const int won = std::stoi(part("endTotalPointTxt").get<Text>()->text());
        screen->OnClickReturnToReadyGame();
        EXPECT_GT(won, 0);
        EXPECT_EQ(points(), before + won);
        wait(1);
        screen->Close();
        open(cards);
        EXPECT_TRUE(part("readyPanel").shown());
        EXPECT_EQ(points(), before + won);
    }
}

TEST_F(EventPlaysTest, AnInterruptedPlayLiesAsItLay) {
    open(cards);
    auto layout = [&] {
        std::vector<std::string> cards;
        // Each card is compared as its whole saved text and in table order, so a changed state
        // counts as much as a changed place.
        for (auto& card : part("table").get<CardTable>()->Cards()) cards.push_back(toJson(card));
        return cards;
    };
    screen->OnClickStartGame();
    wait(9);
    CardMatcher matcher{part("table"), wait, 25};
    for (int i = 0; i < 14; i++) matcher.turn();
    wait(3);
    auto before = layout();
    // Without a pair found, the comparison below would prove little.
    EXPECT_GT(std::stoi(part("currentScoreTxt").get<Text>()->text()), 0);

    UIManager::Instance().CloseDestory(E_UIType::EventUI);
    wait(0.5f);
    // Going on with an interrupted play must not cost another of the day's plays.
    int left = MatchCardRules::GetCanRestartMatchCardGameCount(cards);
    open(cards);
    EXPECT_EQ(layout(), before);
    EXPECT_TRUE(part("pausePanel").shown());
    EXPECT_EQ(MatchCardRules::GetCanRestartMatchCardGameCount(cards), left);
}

TEST_F(EventPlaysTest, TheConnectionMayGoWhileAPairFlies) {
    open(cards);
    screen->OnClickStartGame();
    wait(9);
    auto all = part("table").findAll<EventMatchCard>();
    // The first card matches itself too, so this touches it and its partner.
    for (auto& card : all)
        if (card->characterId == all.front()->characterId) card->onPointerDown({});
    wait(1.1f);
    Events::running(cards)->localEventData->isEventOn = false;
    wait(2);
    EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::EventUI));
}

TEST_F(EventPlaysTest, APauseWaitsForTheSpecialCard) {
    open(cards);
    screen->OnClickStartGame();
    wait(9);
    for (auto& card : part("table").findAll<EventMatchCard>())
        if (card->type != Event_MatchCard_SpecialType::None) card->onPointerDown({});
    wait(1);
    // During a play Close asks for a pause. It has no effect while the special card is at work,
    // and works once that is over.
    screen->Close();
    EXPECT_FALSE(part("pausePanel").shown());
    wait(8);
    screen->Close();
    EXPECT_TRUE(part("pausePanel").shown());
}

TEST_F(EventPlaysTest, ANewDayBringsPlaysBackWhileTheEventIsOpen) {
    for (int eventId : {cards, stars}) {
        start(eventId, 14 * 86400);
        auto left = [&] {
            return eventId == cards ? MatchCardRules::GetCanRestartMatchCardGameCount(eventId)
                                    : ShootingStarRules::GetCanRestartShootingStarGameCount(eventId);
        };
        int all = left();
        eventId == cards ? MatchCardRules::DoStartMatchCardGame(eventId)
                         : ShootingStarRules::DoStartShootingStarGame(eventId, false);
        EXPECT_EQ(left(), all - 1);
        // A whole day crosses a day's end whatever the hour, and leaves the fortnight's event
        // running.
        clocks().skip(86400);
        events().Execute(0);
        EXPECT_EQ(left(), all) << eventId;
    }
}
