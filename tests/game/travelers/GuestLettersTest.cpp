/*
 * Checks what a reward becomes when the player already has what it would give: a letter keeps a
 * lent guest or turns into rubies, offers of no use disappear, and puzzles count as over. The
 * tests bring one guest into four states and compare inventory, rubies and offers for each. They
 * use one player throughout a test, so the helpers clear earlier traces or build on them, and the
 * order of steps matters.
 */
#include "game/travelers/GuestLetters.h"

#include "game/data/tables/BGMData.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/TravelerData.h"
#include "game/deco/DecoObjectController.h"
#include "game/economy/LandmarkController.h"
#include "game/events/seasons/TokenShop.h"
#include "game/framework/Lists.h"
#include "game/items/MailRewards.h"
#include "game/minigames/CoinPass.h"
#include "game/net/records/MailReward.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopProducts.h"
#include "tests/game/events/EventsTest.h"

using DefsValue::E_RewardType;
using Puzzles = PersonalEventController;

namespace {

class GuestLettersTest : public EventsTest {
protected:
    // Away has neither guest nor letter, Lent has the guest with a loan for the fair, Here has him
    // for good, and WrittenTo has only the letter.
    enum Guest { Away, Lent, Here, WrittenTo };
    GuestLettersTest() { world->add<LandmarkController>(); }

    static constexpr int juniper = 10006, letter = 30036, fair = 20, hisPuzzle = 5;

    static const Puzzles::Puzzle& puzzle(int id) { return *Events::tables().GetPersonalEventData(id); }
    static DefsValue::EventRewardInfo prize() { return Events::reward(Event_Reward_Type::TravelerTicket, letter, 1); }

    void put(Guest guest) {
        // Traces of the state before go first, that is the guest, all his letters and the puzzles,
        // because the tests call this again and again for the same player.
        player->KeepLentTraveler(juniper);
        player->SaveLocalTravelerRemove(juniper);
        inventory().RemoveItem(letter, inventory().GetItemCount(letter));
        player->DeletePersonalEventData();
        if (guest == Lent || guest == Here)
            player->SaveLocalTravelerData(juniper, *Events::tables().GetTravelerData(juniper));
        // Lent and Here share the step above and differ only in this note of a loan.
        if (guest == Lent) player->AddTempTravelerInfo(juniper, fair);
        if (guest == WrittenTo) inventory().AddItem(letter, 1, false);
    }

    /// With all pieces but the last.
    void begin(int id) {
        Puzzles::Instance()->SetPersonalEventInfo(id, id, 1);
        // Pieces count from 1 and are noted as text. Of a puzzle with nine pieces, for example,
        // "1" to "8" would be noted here, and the ninth is left for finish() to choose.
        for (int piece = 1; piece < Puzzles::PiecesOf(puzzle(id)); piece++)
            addOnce(Puzzles::RecordOf(puzzle(id)).puzzleInfoList, std::to_string(piece));
    }
    void finish(int id) {
        begin(id);
        // Points are added before the last piece is chosen, and a refused choice is reported right
        // here.
        player->AddLocalPersonalOpenBoxPoint(Events::tables().constantData().personal_event_max_openboxpoint);
        EXPECT_TRUE(Puzzles::Instance()->ChoosePiece(Puzzles::PiecesOf(puzzle(id))));
    }
};

} // namespace

TEST_F(GuestLettersTest, ALetterInvitesOrKeepsItsGuestOrIsWorthRubies) {
    start(fair);
    const int rubies = Events::tables().constantData().traveler_ticket_duplicate_ruby;
    // Five ways to be given the same letter, each with a name for the failure message. With the
    // four states of the guest this makes twenty runs.
    const std::pair<const char*, std::function<void()>> sources[] = {
        {"a reward", [] { grant(DefsFunc::CreateRewardInfo(E_RewardType::Item, letter, 1), {}); }},
        {"a package",
         [] {
             ShopProducts().ProvideShopProductData(
                 {.product_type = E_ShopProductType::TravelerTicket, .product_id = letter, .amount = 1});
         }},
        {"an event", [] { events().GetEventReward(fair, prize(), true); }},
        {"a box of it", [] { events().GiveDrawn(fair, prize(), E_GetItemPrice::Event, 1); }},
        {"his puzzle", [this] { finish(hisPuzzle); }},
    };
    for (const auto& [source, give] : sources)
        for (Guest guest : {Away, Lent, Here, WrittenTo}) {
            SCOPED_TRACE(fmt::format("{}, {}", source, int(guest)));
            put(guest);
            // Taken after put(), so that only what the source gives is counted.
            const BigInteger before = money().GetTotalRuby();
            give();
            wait();
            // One letter is left in two cases: the new one if he was away, the old one if he had
            // been written to. A lent guest uses it up and stays for good without rubies; a second
            // letter, or one for a guest who is here, is paid in rubies.
            EXPECT_EQ(inventory().GetItemCount(letter), guest == Away || guest == WrittenTo);
            EXPECT_EQ(GuestLetters::isHereForGood(juniper), guest == Lent || guest == Here);
            EXPECT_EQ(money().GetTotalRuby() - before, guest == Here || guest == WrittenTo ? rubies : 0);
        }
}

TEST_F(GuestLettersTest, NobodySellsALetterOfNoUse) {
    constexpr int hisPackage = 38;
    const auto offers = Events::tables().GetEventTokenShopRewardDatas(30);
    // The search yields an iterator to a pointer, hence two dereferences. Both rely on the table
    // having an offer for this letter.
    const auto& offer = **std::ranges::find(offers, letter, &TokenShop::Offer::reward_id);
    for (Guest guest : {Away, Lent, Here, WrittenTo}) {
        SCOPED_TRACE(int(guest));
        put(guest);
        const bool isOfUse = guest == Away || guest == Lent;
        EXPECT_EQ(player->IsCanPackageBuy(hisPackage, 0), isOfUse);
        EXPECT_EQ(TokenShop::tradesLeft(offer) > 0, isOfUse);
        EXPECT_EQ(Events::worthOf(prize()).rewardType == Event_Reward_Type::TravelerTicket, isOfUse);
        using enum Puzzles::State;
        // A letter that waits in the inventory stops the sale of another but does not end the
        // puzzle; only the guest himself does.
        EXPECT_EQ(Puzzles::StateOf(puzzle(hisPuzzle)), guest == Here ? Over : Open);
    }
    for (auto* sold : Events::tables().PersonalEventData())
        EXPECT_NE(sold->target_id, Events::tables().constantData().playtime_eventreward_traveler_id)
            << "comes for nothing";
}

TEST_F(GuestLettersTest, APuzzleOfDecorationsIsOverForWhoeverHasWhatItShows) {
    constexpr int lighthouse = 2, planet = 10;
    begin(lighthouse);
    // The decoration comes from elsewhere while the puzzle still lacks a piece. That must not
    // close it, whether or not its reward is marked as taken.
    DecoObjectController::Instance()->AddDecoObject(puzzle(lighthouse).target_id, 1, false);
    for (bool hasEnded : {false, true}) { // as in an earlier version
        Puzzles::RecordOf(puzzle(lighthouse)).endGetReward = hasEnded;
        EXPECT_EQ(Puzzles::StateOf(puzzle(lighthouse)), Puzzles::State::InProgress) << "its pieces are paid for";
    }
    finish(lighthouse);
    EXPECT_EQ(Puzzles::StateOf(puzzle(lighthouse)), Puzzles::State::Ready) << "two more are paid for";
    // The target is given in full, three pieces, although the player has one already.
    EXPECT_EQ(Puzzles::Instance()->TakeTarget(puzzle(lighthouse)).size(), 3u);
    // This puzzle was never begun, so having its decoration is enough to end it. The other one is
    // over because its target was taken.
    DecoObjectController::Instance()->AddDecoObject(puzzle(planet).target_id, 1, false);
    for (int id : {lighthouse, planet}) {
        EXPECT_EQ(Puzzles::StateOf(puzzle(id)), Puzzles::State::Over) << id;
        EXPECT_TRUE(Puzzles::Instance()->TakeTarget(puzzle(id)).empty()) << id;
    }
}

TEST_F(GuestLettersTest, WhoHasEverythingGetsRubies) {
    auto typeOf = [](E_RewardType type, int id) { return worthOf({type, 1, {}, id}).RewardType; };
    const int tune = 3, invitation = 38001;
    const auto steps = Events::tables().MiniGamePassRewardDatas();
    const auto& coins = **std::ranges::find(steps, E_RewardType::RainbowCoin, &CoinPass::Step::reward_type);
    // The run without possessions has to come first, as nothing below takes them away again.
    for (bool hasAll : {false, true}) {
        if (hasAll) {
            for (int owned : {tune, 4}) player->OpenBGM(owned);
            // Guests are added before the puzzles are looked at: a puzzle whose guest is here for
            // good is over already and is skipped below.
            for (auto* row : Events::tables().TravelerData()) player->SaveLocalTravelerData(row->id, *row);
            for (auto* each : Events::tables().PersonalEventData())
                if (!Puzzles::IsOver(*each)) {
                    finish(each->id);
                    Puzzles::Instance()->TakeTarget(*each);
                }
        }
        const E_RewardType rubies = E_RewardType::Ruby;
        EXPECT_EQ(typeOf(E_RewardType::BGM, tune) == rubies, hasAll);
        EXPECT_EQ(typeOf(E_RewardType::Item, invitation) == rubies, hasAll);
        EXPECT_EQ(typeOf(E_RewardType::RainbowCoin, 0) == rubies, hasAll);
        EXPECT_EQ(CoinPass::rewardOf(coins).RewardType == rubies, hasAll);
        // The exchange for rubies must work on a copy, since the row belongs to the shared table.
        EXPECT_EQ(coins.reward_type, E_RewardType::RainbowCoin) << "the table is everybody's";
    }

    constexpr int tunes = 19, rainbows = 39;
    for (int package : {tunes, rainbows}) {
        SCOPED_TRACE(package);
        // Starts from the present rubies and adds the worth of every product in the package. The
        // total can only match if each product was turned into rubies, which holds because the
        // player has everything by now.
        BigInteger due = money().GetTotalRuby();
        for (auto* product :
             Events::tables().GetShopProductList(Events::tables().GetShopData(package)->ProductGroupId()))
            due += worthOf(ShopProducts::rewardOf(*product)).RewardCount;
        const WAS::Object::ServerMailInfo mail{
            .reward_type = int(MailReward::Package), .reward_id = package, .quantity = 1};
        EXPECT_EQ(obstacleTo(mail), "");
        grantMail(mail);
        wait();
        EXPECT_EQ(money().GetTotalRuby(), due);
    }
    const auto offers = Events::tables().GetEventTokenShopRewardDatas(30);
    const auto& coinOffer = **std::ranges::find(offers, E_RewardType::RainbowCoin, &TokenShop::Offer::reward_type);
    // Exactly the fee of one trade is added, so a lack of tokens can't be the reason for a
    // refusal.
    money().AddToken(coinOffer.trade_fee, true);
    const auto came = TokenShop::trade(coinOffer);
    // A refused trade gives nothing to look into; None then makes the comparison fail without
    // touching it.
    EXPECT_EQ(came ? came->RewardType : E_RewardType::None, E_RewardType::Ruby);
}
