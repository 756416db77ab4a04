/*
 * Runs the screen of the puzzle being played: its boxes are opened for an ad or a price, and the
 * pieces won are put into the picture. The controller grants and saves first; then the opening is
 * shown, and only when that closes does DoPuzzleGetAni unveil the pieces one by one and refresh
 * the rest. Until then _arePiecesComing keeps Show from giving the result away. A piece chosen for
 * a point goes the same way as one from a box. Once the puzzle is whole, the boxes make way for
 * the button that takes its target.
 */
#include "game/events/puzzles/screens/PersonalPuzzleEventUI.h"

#include "engine/ui/Image.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/PersonalEventBoxData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventWords.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/events/puzzles/screens/PersonalPuzzleBox.h"
#include "game/events/puzzles/screens/PuzzleOpening.h"
#include "game/events/puzzles/screens/PuzzlePoints.h"
#include "game/framework/MessageSender.h"
#include "game/framework/ResourceManager.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/platform/LogManager.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/DecoParams.h"
#include "game/ui/params/EventParams.h"
#include "game/ui/params/ShopParams.h"
#include "game/ui/popups/CommonShowHideUI.h"

#include <set>

COMPONENT(PersonalPuzzleEventUI)

static constexpr int coinPackageId = 39;

static PersonalEventController& puzzleRules() { return *PersonalEventController::Instance(); }
static bool isDecoPuzzle(const CSVData::PersonalEventData& puzzle) {
    return puzzle.linked_data_id == PersonalEventController::DecoPuzzle;
}

// The coin is given only to a player who has none and has not played any puzzle yet, so those who
// have spent theirs don't get another here.
void PersonalPuzzleEventUI::OnFirstOpen() {
    MoneyDataController& money = *MoneyDataController::Instance();
    if (money.GetRainbowCoin() == 0 && !LocalUserInfo::Instance()->IsAnyPlayedPersonalEventInfo())
        money.AddRainbowCoin(1, true);
    MessageSender::Instance().OpenPersonalEvent();
}

void PersonalPuzzleEventUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    keep(hideTopBar());
    // Held for as long as the screen is open, so that refresh can tell when the controller has
    // moved on to another puzzle or to none.
    _puzzle = puzzleRules().GetPersonalEventData();
    selectPuzzlePanel->object().hide();
    _arePiecesComing = false;
    refresh();
}

void PersonalPuzzleEventUI::Show() {
    UIBase::Show();
    // A refresh now would unveil pieces that are still to arrive; DoPuzzleGetAni does it at its
    // end.
    if (!_arePiecesComing) refresh();
}

void PersonalPuzzleEventUI::Execute(float) {
    // Once refreshBoxes has shown the free button the condition fails, so this does its work once
    // and not at every call.
    if (!freeBtn->shown() && puzzleRules().IsCanFreeAdBoxOn()) refreshBoxes(); // a day has begun
}

void PersonalPuzzleEventUI::refresh() {
    // When the puzzle has ended or another is being played, the screen keeps what it last showed.
    if (!_puzzle || _puzzle != puzzleRules().GetPersonalEventData()) return;
    const Phrase target = puzzleRules().TargetName(*_puzzle);
    using State = PersonalEventController::State;
    const State state = puzzleRules().StateOf(*_puzzle);
    const bool isWhole = state == State::Ready, isOver = state == State::Over; // who was only lent stays
    titleTxt->showPlain("{0}", target);
    isOver ? detailTxt->show("local_personalevent_clear")
           : detailTxt->show(isDecoPuzzle(*_puzzle) ? "personal_event_deco_collect" : "local_event_1_detail3", target);
    takeBtn->find<LocalFont>()->show(isDecoPuzzle(*_puzzle) ? "local_mailbox_receive" : "local_traveler_invite");
    basicPuzzleBox->Init(*_puzzle);
    detailTxt->object().setShown(!isWhole);
    basicPanel->setShown(!isWhole && !isOver);
    wholePanel->setShown(isWhole);
    previewBtn->setShown(!isWhole && !isOver);
    // The package is offered only while boxes can still be of use.
    isWhole || isOver ? packageBtn->Close() : packageBtn->Init(PackageSubscribePathInType::Direct, coinPackageId);
    refreshBoxes();
}

// Brings up to date what a box or a point changes, but leaves the picture alone; that is why
// showOpening can call it before the pieces have arrived. Each of the three types needs its box
// data here.
void PersonalPuzzleEventUI::refreshBoxes() {
    using enum Event_Box_Open_Type;
    const PersonalEventController& rules = puzzleRules();
    points->refresh();
    selectPuzzleBtn->setInteractable(rules.PieceChoices() > 0);
    freeBtn->setShown(rules.IsCanFreeAdBoxOn());
    // The free button and the ad button take turns in one place; exactly one of them is shown.
    adBtn->object().setShown(!rules.IsCanFreeAdBoxOn());
    adBtn->setInteractable(rules.CanEventAdBoxOn());
    adLimitCountText->showPlain("{0} / {1}", rules.GetCanEventAdCount(), rules.GetBoxData(Ads)->oneday_limit);

    for (auto type : {Ads, Ruby, RainbowCoin}) {
        Object& card = *boxes[size_t(type)];
        auto box = rules.GetBoxData(type);
        card.find("boxImg")->get<Image>()->setSprite(ResourceManager::LoadSpriteFromAtlas(box->atlas, box->box_icon));
        // The first button of a card opens one box, those after it multi_gacha_count. The handler
        // copies count, so raising it below does not change what the first button does.
        int count = 1;
        for (auto& button : card.findAll<PayButton>()) {
            button->show(rules.PriceOf(type, count));
            button->object().find("buttonTxt")->get<LocalFont>()->show("local_event_common_count", count);
            button->get<Button>()->click.set({this, [=, this] { OnClickPaidBox(type, count); }});
            count = Events::tables().constantData().multi_gacha_count;
        }
    }
}

// Boxes

Routine PersonalPuzzleEventUI::OnClickNormalBox() {
    // Held until the routine ends, whichever way it leaves, so that no second tap starts another
    // box while the server or the ad is awaited.
    Hold busy = blockInput();
    if (!puzzleRules().CanEventAdBoxOn() || !co_await serverAnswers()) co_return;
    const bool isFree = puzzleRules().IsCanFreeAdBoxOn(); // midnight may pass during the ad
    // An ad that is not watched to its end leaves here, before anything is granted or counted.
    if (!isFree) {
        LogManager::SimpleEvent("Ads_Try_PuzzleBox");
        if (!co_await watchAd()) co_return;
        LogManager::SimpleEvent("Ads_Success_PuzzleBox");
    }
    openBoxes(Event_Box_Open_Type::Ads, 1, isFree);
}

Routine PersonalPuzzleEventUI::OnClickPaidBox(Event_Box_Open_Type type, int count) {
    Hold busy = blockInput();
    // The order matters: payment is asked for only after the server has answered, and the box is
    // opened only after payment, which OpenEventBox expects of its caller.
    if (!co_await serverAnswers() || !payOrOffer(puzzleRules().PriceOf(type, count))) co_return;
    openBoxes(type, count);
}

void PersonalPuzzleEventUI::openBoxes(Event_Box_Open_Type type, int count, bool isFree) {
    using enum PuzzleBoxPicture;
    // The rewards are already granted and saved when this returns; what follows only shows them.
    // Without any, nothing is shown.
    Rewards rewards = puzzleRules().OpenEventBox(type, count, isFree);
    // The picture is looked up by the type's place and not cast from it, since the values of
    // PuzzleBoxPicture have gaps: the third box, at 2, is Gold, which is 7.
    if (!rewards.empty()) showOpening(std::array{Normal, Silver, Gold}[size_t(type)], rewards);
}

void PersonalPuzzleEventUI::showOpening(PuzzleBoxPicture box, const Rewards& rewards) {
    // Not refresh, which would draw the picture anew with the new pieces unveiled.
    refreshBoxes();
    // Set before the opening covers this screen, so that Show finds it when the screen comes back.
    _arePiecesComing = true;
    showPuzzleOpening(_puzzle->id, box, rewards, {this, [this, rewards] { DoPuzzleGetAni(rewards); }});
}

// Takes its own copy of the rewards, because it goes on after the callback that started it has
// returned.
Routine PersonalPuzzleEventUI::DoPuzzleGetAni(Rewards rewards) {
    Hold busy = blockInput();
    _arePiecesComing = false;
    std::set<int> named; // pieces at which an accessory shows its name, which the next one there would cover
    for (const auto& reward : rewards) {
        bool isNew = reward.rewardType == Event_Reward_Type::PuzzlePiece;
        // A new piece carries its number itself; an accessory given for one that the player has
        // keeps that number in beforeChangeId.
        int number = isNew ? reward.rewardId : reward.beforeChangeId;
        // Rewards that belong to no piece have nothing to show on the picture.
        if (number < 1 || number > puzzleRules().PiecesOf(*_puzzle)) continue;
        Object& piece = basicPuzzleBox->Piece(number);
        basicPuzzleBox->Unveil(number);
        co_await play(piece, isNew ? "Arrive" : "Again");
        if (isNew) continue;
        // If piece 3 comes again twice, the second insert fails: the routine waits a second for
        // the first name to go, and the set starts again with 3 alone, since the other names have
        // had that second too.
        if (!named.insert(number).second) {
            co_await gameSeconds(1);
            named = {number};
        }
        ClaimButton::celebrate(Events::asReward(reward), piece.transform().position());
    }
    // Only now may the panels change, for a puzzle that has become whole swaps the boxes for its
    // button.
    refresh();
    if (wholePanel->shown()) play("Whole");
}

// A piece of the player's choice

void PersonalPuzzleEventUI::OnClickShowSelectPuzzlePop() {
    selectPuzzlePanel->object().moveToFront();
    selectPuzzlePanel->Open();
    selectPuzzleBox->Init(*_puzzle);
    // Counts down so that the lowest missing piece is selected last and stays so. With 1 and 2 of
    // 5 there, the calls for 5, 4 and 3 each select, those for 2 and 1 return at once, and 3
    // remains.
    for (int number = puzzleRules().PiecesOf(*_puzzle); number >= 1; number--) {
        selectPuzzleBox->Piece(number).get<Button>()->click.set({this, [=, this] { OnClickSelectPuzzle(number); }});
        OnClickSelectPuzzle(number);
    }
}

void PersonalPuzzleEventUI::OnClickSelectPuzzle(int puzzleIdx) {
    // A piece that the player has can't be selected; the choice before it stands.
    if (puzzleRules().HasPiece(*_puzzle, puzzleIdx)) return;
    _selectPuzzleIdx = puzzleIdx;
    for (int number = 1; number <= puzzleRules().PiecesOf(*_puzzle); number++)
        selectPuzzleBox->Piece(number).find("selectPuzzleMark")->setShown(number == puzzleIdx);
}

void PersonalPuzzleEventUI::OnClickTakePiece() {
    // The point is spent only if Close agrees, and the opening is shown only if ChoosePiece has
    // taken the piece. It then arrives like one from a gold box.
    if (selectPuzzlePanel->Close() && puzzleRules().ChoosePiece(_selectPuzzleIdx))
        showOpening(PuzzleBoxPicture::Gold, {Events::reward(Event_Reward_Type::PuzzlePiece, _selectPuzzleIdx, 1)});
}

// Ways out

Routine PersonalPuzzleEventUI::OnClickGetReward() {
    Hold busy = blockInput();
    if (!co_await serverAnswers()) co_return;
    // Empty for a traveler, whose arrival closes all screens; decorations are shown first, and
    // this screen closes after them.
    if (auto decorations = puzzleRules().TakeTarget(*_puzzle); !decorations.empty())
        showPuzzleOpening(_puzzle->id, PuzzleBoxPicture::Decorations, decorations,
                          {this, &PersonalPuzzleEventUI::Close});
}

void PersonalPuzzleEventUI::OnClickBoxRateInfo(int boxType) {
    constexpr const char* names[] = {"local_event_normalbox", "local_event_silverbox", "local_event_goldbox"};
    auto box = puzzleRules().GetBoxData(Event_Box_Open_Type(boxType));
    // Comes before names is read, so a type without box data shows nothing.
    if (!box) return;
    UIManager::Instance().Show(
        E_UIType::GachaDropProbabilityUI,
        UI::UIParamGachaDropProbabilityData{
            GachaDropProbabilityDataType::PersonalEvent, Phrase("local_event_box_rate_title", Phrase(names[boxType])),
            "local_event_box_rate_desc", ResourceManager::LoadSpriteFromAtlas(box->atlas, box->box_icon), box->id,
            _puzzle->id});
}

void PersonalPuzzleEventUI::OnClickPreview() {
    // The previewer of decorations wants the id of the target, the other popup that of the puzzle.
    isDecoPuzzle(*_puzzle)
        ? UIManager::Instance().Show(E_UIType::DecoObjectPreviewerUI,
                                     UI::DecoPreviewerParam{.decoId = _puzzle->target_id})
        : UIManager::Instance().Show(E_UIType::EventPreviewPopupUI, UI::UIParamPersonalEventData{_puzzle->id});
}

void PersonalPuzzleEventUI::OnClickGuide() { openGuide(PersonalEventController::guideId); }

void PersonalPuzzleEventUI::OnClickGoSpecialShop() {
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Item, ShopCategoryType::RainbowCoin, E_UIType::MenuUI);
}

void PersonalPuzzleEventUI::OnClickGoRubyShop() {
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Ruby, ShopCategoryType::Currency, E_UIType::MenuUI);
}
