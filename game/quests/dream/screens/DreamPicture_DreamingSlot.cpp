/*
 * Draws one slot by its state and handles its three clicks. The screen calls Init again about
 * twice a second while the slots are shown, so a dream that runs out turns to Ready without an
 * event of its own. Each click blocks input, waits for the server or an ad, and then acts through
 * Dreams, which checks the slot again because time has passed. The slots are then drawn anew.
 */
#include "game/quests/dream/screens/DreamPicture_DreamingSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/quests/dream/Dreams.h"
#include "game/quests/dream/screens/DreamPictureUI.h"
#include "game/rewards/Ads.h"
#include "game/rewards/screens/PayButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"

COMPONENT(DreamPicture_DreamingSlot)

void DreamPicture_DreamingSlot::Init(DreamPictureUI& screen) {
    using enum Dreams::State;
    _dreamPictureUI = &screen;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    auto saved = player.GetLocalDreamPictureSlotData(slotIdx);
    object().setShown(bool(saved));
    // The lines below read the saved data, so a slot without any is hidden and left at that.
    if (!saved) return;

    Dreams::State state = Dreams::stateOf(slotIdx);
    lockObj->setShown(state == Locked);
    readyDreamObj->setShown(state == Idle);
    dreamingObj->setShown(state == Dreaming || state == Ready);
    startDreamBtn->object().setShown(state == Idle && player.CanFindDreamPicture());
    startDreamBtn->show(Dreams::price());
    getDreamPieceBtn->setShown(state == Ready);
    remainTimeTxt->object().setShown(state == Dreaming);
    if (state == Dreaming) remainTimeTxt->countDownTo(saved->GetEndDreamingTime(), {TimeStyle::Clock});

    // With ads left the group shows only if the remaining time is worth one; with none left it
    // shows with its button off.
    adGroup->setShown(state == Dreaming && (saved->remainAdCount <= 0 || Dreams::isWorthAnAd(slotIdx)));
    adReduceBtn->setInteractable(saved->remainAdCount > 0);
    adRemainOpenCountTxt->showPlain("{0} / {1}", saved->remainAdCount,
                                    CSVDataManager::Instance().DreamPictureConstantData().ad_oneday_limit);
    // Comes last, as the idle text depends on whether startDreamBtn was shown above.
    _ShowState();
}

void DreamPicture_DreamingSlot::_ShowState() {
    CSVDataManager& tables = CSVDataManager::Instance();
    switch (Dreams::stateOf(slotIdx)) {
        using enum Dreams::State;
    case Idle: return stateTxt->show(startDreamBtn->object().shown() ? "local_dream_idle" : "local_dream_none_left");
    case Dreaming: return stateTxt->show("local_dream_dreaming");
    case Ready: return stateTxt->show("local_dream_ready");
    case Locked:
        auto row = tables.GetDreamPictureSlotData(slotIdx);
        auto area = row ? tables.GetTravelAreaData(row->open_condition_value) : nullptr;
        stateTxt->show("costumeshop_craft_lock_detail", area ? Phrase(area->local_name) : Phrase::plain("???"));
    }
}

Routine DreamPicture_DreamingSlot::OnClickStartDream() {
    Hold busy = _dreamPictureUI->blockInput();
    if (!canPayOrOffer(Dreams::price())) co_return;
    // The price is taken inside start, so nothing is paid here if the server does not answer.
    if (co_await serverAnswers()) Dreams::start(slotIdx);
    _dreamPictureUI->ReInitAllDreamingSlot();
}

Routine DreamPicture_DreamingSlot::OnClickAdReduceRemainTime() {
    Hold busy = _dreamPictureUI->blockInput();
    if (co_await watchAd()) Dreams::shortenForAd(slotIdx);
    _dreamPictureUI->ReInitAllDreamingSlot();
}

Routine DreamPicture_DreamingSlot::OnClickGetDreamPiece() {
    Hold busy = _dreamPictureUI->blockInput();
    if (!co_await serverAnswers()) co_return;
    std::optional<Dreams::Piece> piece = Dreams::collect(slotIdx);
    _dreamPictureUI->ReInitAllDreamingSlot();
    // Lets go of the input before the reveal, for which _ShowPanel takes a hold of its own.
    busy = {};
    if (piece) _dreamPictureUI->ShowGetDreamPicturePuzzlePiece(*piece);
}
