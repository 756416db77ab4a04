/*
 * Plays a player who tries to get rewards more often than they are due. Each test describes its
 * goods as sets of functions, and playFor() runs these through taking, selling, using, restarting
 * and signing in again, adding up what is gained. event() and signOutAndIn() share _progress,
 * which stands for what the server remembers of an event. The goods of one test are played one
 * after another with the same player, so gains are counted and not possessions.
 */
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/EventBingoProgressRewardData.h"
#include "game/data/tables/EventPassRewardData.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/TalentElement.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/seasons/TokenShop.h"
#include "game/net/ServerAPI.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/ShopPackage.h"
#include "game/state/SavedParts.h"
#include "game/travelers/GuestLetters.h"
#include "tests/game/events/EventsTest.h"

namespace {

/// Something that can be had a number of times.
struct Good {
    std::string name;
    // The sum over the whole of playFor(), in the unit that held() counts.
    int due;
    std::function<void()> begin; ///< what the game asks for at each start
    std::function<void()> earn;  ///< once, and then no more
    std::function<void()> take;  ///< as its screen would, whenever that is tapped
    // May fall when things are sold or used; playFor() adds up only the rises.
    std::function<int()> held;   ///< how much of it the player has
};

/// Somebody who takes whatever can be taken, and then sells and uses all, starts the game anew, signs out and in, and
/// tries again after each of these. Nothing may be had more often than it is due. A good joins by its line in a test.
class GreedyPlayerTest : public EventsTest {
protected:
    // Takes first what is due, then repeats the attempts after selling and again after using. had
    // only grows, so once it equals due, a single extra gain makes every later check fail as well.
    void playFor(const Good& good) {
        SCOPED_TRACE(good.name);
        int had = 0;
        auto takeAll = [&] {
            // Several taps in a row, as a reward must also withstand an impatient finger.
            for (int tap = 0; tap < 3; tap++) {
                int before = good.held();
                good.take();
                // A rise from 2 to 5 adds 3; a fall from 5 to 4 adds nothing, so it cannot hide a
                // later gain.
                had += std::max(good.held() - before, 0);
            }
        };
        // The progress of the good before must not reach this one.
        _progress.clear();
        good.begin();
        good.earn();
        takeAll();
        EXPECT_EQ(had, good.due) << "it can be had";
        auto againAfter = [&](void (GreedyPlayerTest::*pause)()) {
            // Read before the pause, so that whatever a start brings back is counted: a decoration
            // sold down to 0 that returns as 1 makes had 2 where 1 is due.
            int before = good.held();
            (this->*pause)();
            good.begin();
            had += std::max(good.held() - before, 0); // what a start gives by itself counts too
            takeAll();
        };
        // The second round goes on from the state the first one left, with the same count.
        for (auto [what, act] : {std::pair{"sold", &GreedyPlayerTest::sellAll}, {"used", &GreedyPlayerTest::useAll}}) {
            (this->*act)();
            takeAll();
            EXPECT_EQ(had, good.due) << what;
            againAfter(&GreedyPlayerTest::restart);
            EXPECT_EQ(had, good.due) << what << ", and the game started anew";
            againAfter(&GreedyPlayerTest::signOutAndIn);
            EXPECT_EQ(had, good.due) << what << ", and signed out and in";
        }
    }

    /// An event whose progress the server keeps, as it does for whoever signs in again.
    std::function<void()> event(int id) {
        // Empty at the first start, as playFor() clears it. After signing out and in, the kept
        // progress is put in place before the event starts, so that the start finds it.
        return [this, id] {
            if (!_progress.empty()) spoil("user_event/get_user_event", _progress);
            start(id);
        };
    }

    /// One whose shop takes tokens.
    std::function<void()> season(int id) {
        // The beginning is fixed when the good is described, not at each start, so later starts
        // meet the same season and not a new one.
        return [this, id, begin = now() - 60] { startSeason(id, begin, begin + 1e6, begin + 1e6); };
    }

private:
    /// With the decorations that were saved.
    void restart() {
        EventsTest::restart();
        static_cast<IGameController&>(*DecoObjectController::Instance()).Init();
    }
    void sellAll() {
        DecoObjectController& decorations = *DecoObjectController::Instance();
        // Adds decorations of each kind until the controller refuses another, then sells the lot
        // in one go.
        for (auto* row : CSVDataManager::Instance().DecoObjectData())
            while (decorations.AddSellItem(row->id)) {
            }
        decorations.SellDecoItem();
        wait();
    }
    /// Guests come for their letters.
    void useAll() {
        for (auto* row : CSVDataManager::Instance().TravelerData())
            if (GuestLetters::hasLetterTo(row->id)) {
                // Using a letter costs one of the item and makes its traveler known, so held()
                // falls for a good that counts letters.
                inventory().RemoveItem(row->invite_fee_value, 1);
                player->SaveLocalTravelerData(row->id, *row);
            }
        wait();
    }
    /// The device is wiped, and gets back what the server has.
    void signOutAndIn() {
        // A copy, like the texts and the progress below: all must be taken before the store is
        // cleared and the game restarted.
        const DataObject::User account = player->User;
        std::string save = player->GetLocalStringData(), decorations = DecoDataInfo::Instance()->GetLocalStringData();
        _progress = progressOnServer();
        store().clear();
        // The first restart begins with an empty store. Then the account and the saved texts are
        // put back, and the second restart has the game begin with them.
        restart();
        player->User.takeAccountOf(account);
        player->SetLocalStringData(save);
        DecoDataInfo::Instance()->SetLocalStringData(decorations);
        restart();
    }
    std::string progressOnServer() {
        auto running = events().GetOpenedEventIdList().value_or(std::vector<int>());
        // Goods that are no events leave nothing to keep, and event() passes over an empty text.
        if (running.empty()) return "";
        // Only the first running event is kept, so a good should need no more than one.
        events().UpdateEventInfo(running.front());
        auto part = SavedParts::Instance().FindPart(WAS::ServerAPI::Event_UPDATE_USER,
                                                    events().GetEventLocalData(running.front())->eventIdx);
        // Doubled braces print as single ones: the text [1] gives
        // {"user_event":{"event_data":[1]}}.
        return fmt::format(R"({{"user_event":{{"event_data":{}}}}})", part->text);
    }

    std::string _progress;
};

} // namespace

TEST_F(GreedyPlayerTest, HasThePrizesOfEventsOnce) {
    // Both return a function that counts when it is called, so held() sees the present number and
    // not the one at the time of the description.
    auto decorations = [](int id) { return [id] { return DecoObjectController::Instance()->GetDecoObjectCount(id); }; };
    auto letters = [](int id) { return [id] { return inventory().GetItemCount(id); }; };
    constexpr int bridges = 26, sail = 8, cards = 2, shop = 28;
    for (const Good& good : {
             Good{"a decoration that its points earn", 1, event(bridges),
                  [] { events().GetEventLocalData(bridges)->eventDecoPoint = "100"; },
                  [] { events().TakeEventDeco(bridges); }, decorations(2601)},
             Good{"the last box of the sail", 1, event(sail), [] { Events::changeItem(90081, 40); },
                  [] {
                      auto& box = *Events::tables().GetEventBingoProgressRewardDatas(sail).back();
                      // Asks the rules first, as take() stands for a screen that offers only what
                      // may be had.
                      if (!BingoRules::CanGetBox(box)) return;
                      BingoRules::UpdateEventBingoRewardInfo(
                          sail, box.slot_Idx, Events::reward(box.reward_type, box.reward_id, box.reward_amount), true);
                  },
                  letters(30034)},
             Good{"a letter out of the doctor's bag", 1, event(cards), [] {},
                  [] {
                      // Draws at least 9 bags, then goes on until the letter has been given, up to
                      // 300. If it first comes with bag 3, the drawing stops after 9; if with bag
                      // 40, after 40.
                      for (int bag = 0; bag < 300 && (bag < 9 || !Events::givenBy(cards).contains(30035)); bag++)
                          events().SelectMatchCardEventReward(cards);
                  },
                  letters(30035)},
             Good{"a letter of the fish shop's pass", 1, event(shop),
                  [] { events().AddFactoryTotalProductSellPrice(shop, BigInteger(1e15)); },
                  [] {
                      // Goes through all steps of the pass, but takes only letters that are not
                      // marked as taken yet. Marking and giving are two calls, and both are
                      // needed.
                      for (auto* step : Events::tables().GetEventPassRewardDatas(shop)) {
                          if (step->reward_type != Event_Reward_Type::TravelerTicket ||
                              FactoryRules::IsGetFactoryPassReward(shop, step->slot_idx))
                              continue;
                          FactoryRules::GetFactoryPassReward(shop, step->slot_idx);
                          Events::controller().GiveDrawn(
                              shop, Events::reward(step->reward_type, step->reward_id, step->reward_amount),
                              E_GetItemPrice::Event, step->id);
                      }
                  },
                  letters(30046)},
         })
        playFor(good);
}

TEST_F(GreedyPlayerTest, HasWhatAPuzzleShowsOnce) {
    constexpr int lighthouse = 2;
    // The state of the puzzle, shared by reference between load() and the function that takes the
    // prize.
    std::string record = R"({"isOpen":true,"puzzleInfoList":["1","2","3","4","5"]})";
    auto puzzle = [] { return Events::tables().GetPersonalEventData(lighthouse); };
    auto load = [&] { player->AddLocalPersonalEventData(1, lighthouse, record); };
    playFor({"the lighthouse", 1, load, [] {},
             [&] {
                 PersonalEventController::Instance()->TakeTarget(*puzzle());
                 // Keeps the state after the taking for the next start. Without it each start
                 // would load the untouched puzzle, and the prize would be due again.
                 record = toJson(PersonalEventController::RecordOf(*puzzle()));
             },
             [] { return DecoObjectController::Instance()->GetDecoObjectCount(186); }});
}

TEST_F(GreedyPlayerTest, HasWhatTheShopsSellAsOftenAsTheySellIt) {
    constexpr int autumn = 30;
    // Looks the row up at each call, since open() initialises the shop anew at each start.
    auto row = [](int id) -> ShopBase& {
        return *ShopManager::Instance()->GetShopBase(CSVDataManager::Instance().GetShopData(id)->category, id);
    };
    auto open = [] {
        BaseCampController::Instance()->Init();
        ShopManager::Instance()->Init();
    };
    // Buys only while the row allows it, so the limit is tested and not passed by. The cast is
    // unchecked: the id must belong to a package.
    auto package = [row](int id) {
        return [row, id] {
            if (static_cast<ShopPackage&>(row(id)).CanBeBought()) row(id).BuyComplete();
        };
    };
    auto rubies = [] { return money().GetTotalRuby(); };
    auto offers = CSVDataManager::Instance().GetEventTokenShopRewardDatas(autumn);
    // The first offer that gives rubies. One must exist, as the result is read without asking. Its
    // limit times its value is what is due: 5 trades of 20 rubies would make 100.
    const TokenShop::Offer& trade =
        **std::ranges::find(offers, DefsValue::E_RewardType::Ruby, &TokenShop::Offer::reward_type);
    for (const Good& good : {
             Good{"levels of a talent", 3, open, [] {}, package(15),
                  [] {
                      return BaseCampController::Instance()
                          ->GetTalentElement(DefsValue::E_BaseCampTalentType::IncreaseProductGold)
                          ->BonusLevel();
                  }},
             Good{"the jars of a package", 3, open, [] {}, package(18), [] { return inventory().GetItemCount(30001); }},
             Good{"rubies for an ad", 5, open, [] {},
                  [row] {
                      // Does nothing while the ad is not active, so further taps count only if the
                      // shop wrongly lets them through.
                      if (!row(1).adsItem->IsActive()) return;
                      row(1).adsItem->UpdateCoolTime();
                      row(1).BuyComplete();
                  },
                  rubies},
             Good{"rubies for a season's tokens", trade.trade_limit * trade.reward_value, season(autumn),
                  [] { money().AddToken(BigInteger(1e6), true); },
                  [&] {
                      // Trades until it is refused, so one tap uses up the limit. The tokens must
                      // last for all of it, or less than what is due would be counted.
                      while (TokenShop::trade(trade)) {
                      }
                  },
                  rubies},
         })
        playFor(good);
}

TEST_F(GreedyPlayerTest, IsPaidForAnAbsenceOnce) {
    // Counts payments and not gold, so the test does not depend on how much two hours bring.
    int wages = 0;
    playFor({"two hours", 1,
             [this] {
                 player->BaseCamp.envLevel = 1;
                 // Checked at every start, which is where a second payment for the same absence
                 // would show.
                 money().CheckOfflineReward();
             },
             [this] {
                 // Moves the last sign of life back by 7200 s, two hours. This happens once, so
                 // later starts have no new absence of that length to pay for.
                 player->User.lastUpdate = now() - 7200;
                 money().CheckOfflineReward();
             },
             [&] {
                 MoneyTimeReward_Offline& wage = money().offlineReward;
                 if (wage.RewardState() != MoneyTimeReward::E_RewardState::RewardAble) return;
                 const BigInteger before = money().GetTotalLocalGold();
                 wage.OpenUI();
                 wage.GetOfflineReward(false);
                 // A payment that raises the gold adds 1, whatever its size.
                 wages += money().GetTotalLocalGold() > before;
             },
             [&] { return wages; }});
}
