/*
 * Plays the tutorial as one routine that starts at the stage in the record and waits for a touch
 * after each tip. A tip leaves its answer in _touched, OnClickDoTouchTutorial gives it, and the
 * routine goes on. A stage is saved once it is through, so leaving early repeats just the
 * unfinished one. The routine ends at the cheer card, and DoEndTutorial starts it again for the
 * last stage.
 */
#include "game/events/factory/EventFactoryTutorialPanel.h"

#include "engine/device/Window.h"
#include "game/data/definitions/TutorialValue.h"
#include "game/events/EventWords.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/factory/EventFactoryProduct.h"
#include "game/events/factory/EventFactoryRail.h"
#include "game/events/factory/EventFactorySlot_UpgradeButton.h"
#include "game/events/factory/FactoryBoosts.h"
#include "game/events/kit/EventSheet.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/screens/Places.h"
#include "game/tutorial/screens/TutorialGuideHand.h"
#include "game/tutorial/screens/TutorialTipText.h"

COMPONENT(EventFactoryTutorialPanel)

static constexpr int finished = 666;

void EventFactoryTutorialPanel::Init(EventBaseFactoryUI& ui) {
    _ui = &ui;
    object().hide();
}

bool EventFactoryTutorialPanel::CheckTutorialStart() {
    const bool hasLearned = LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_FACTORY);
    if (_ui->IsTutorialOn() && hasLearned) _SetStage(finished); // the event has come again
    // Asked again, because the line before may just have finished the tutorial.
    _ui->IsTutorialOn() ? _Begin() : _End();
    return _ui->IsTutorialOn();
}

/// The record ends with the event, so the island remembers it, too.
void EventFactoryTutorialPanel::_End() {
    LocalUserInfo::Instance()->ClearTutorial(DefsValue::TutorialValue::TUTORIAL_FACTORY);
    object().hide();
}

void EventFactoryTutorialPanel::DoEndTutorial() {
    // A call after the tutorial is over must not bring the last stage back.
    if (!_ui->IsTutorialOn()) return;
    _SetStage(lastStage);
    _Begin();
}

void EventFactoryTutorialPanel::_Begin() {
    // An older routine may still wait for a touch; two at once would share _touched and the same
    // tips.
    routines().stopAll(*this);
    object().show();
    _Clear();
    _Teach();
}

/// Each stage goes over into the next.
Routine EventFactoryTutorialPanel::_Teach() {
    Ref<Object> line = &_ui->Slot(0).object(), product;
    co_await nextFrame();
    // The event may have ended during the frame just waited.
    if (!_ui->Record()) co_return;
    // Enters at the saved stage and falls through from there: a saved 3 starts with tip 8 and goes
    // on to the cheer card.
    switch (_ui->Record()->currentTutorialStep) {
    case 0:
        co_await _Tell(1);
        co_await _Tell(2);
        co_await _Tell(3);
        _SetStage(1);
        [[fallthrough]];
    case 1:
        co_await _PointAt(line, 4);
        co_await _PointAt(&_ui->Rail().object(), 5);
        _SetStage(2);
        [[fallthrough]];
    case 2:
        product = _BringProduct();
        co_await _PointAt(product, 6);
        co_await _PointAt(product, 7);
        // The touch merely ends the tip, so the sale it stands for is made here. The level in
        // stage 3 is bought the same way.
        product->get<EventFactoryProduct>()->DoSell(false);
        _SetStage(3);
        [[fallthrough]];
    case 3:
        co_await _Tell(8);
        co_await _Tell(9);
        co_await _Tell(10);
        co_await _PointAt(&line->find<EventFactorySlot_UpgradeButton>()->object(), 11);
        _ui->DoSlotLevelUp(0);
        _SetStage(4);
        [[fallthrough]];
    case 4:
        // Brought anew, since a player who resumes at this stage finds no product from the earlier
        // one.
        product = _BringProduct();
        co_await _PointAt(product, 12);
        product->get<EventFactoryProduct>()->DoSell(false);
        _SetStage(5);
        [[fallthrough]];
    case 5:
        co_await _Tell(13);
        _ui->SetCheerUpSlot();
        co_await _Tell(14);
        co_await _PointAt(line, 15);
        // Makes way for the card. The stage stays at 5, so leaving before the cheer repeats from
        // tip 13.
        object().hide();
        _ui->ShowPopUpCardPanel(Event_Factory_PopUp_Type::CheerUpPop);
        co_return; // DoEndTutorial goes on
    default:
        co_await _Tell(16);
        co_await _PointAt(_ui->passPanelBtn, 17);
        _ui->passSheet->Open();
        co_await _Tell(18);
        // Has to come before Show(), which sets the speed of the belt and leaves it at 0 while the
        // tutorial is on.
        _SetStage(finished);
        _ui->Boosts().Show();
        _End();
    }
}

Ref<Object> EventFactoryTutorialPanel::_BringProduct() {
    _ui->AddFactoryProduct(0);
    // The belt stands still now, so the product is pushed out of the chute by three spacings, 360
    // units at the default of 120.
    _ui->Rail().ForceMoveProductRail(3);
    return &_ui->Rail().GetFirstProductOnRail()->object();
}

void EventFactoryTutorialPanel::_SetStage(int stage) {
    // Once the event is over there is no record to write to.
    if (!_ui->Record()) return;
    _ui->Record()->currentTutorialStep = stage;
    Events::save(_ui->uiEventId);
}

// What a step shows, until it is touched

Routine EventFactoryTutorialPanel::_Tell(int line) {
    Answer<bool> touch;
    _touched = touch.giver(true);
    touchPanel->show();
    _Say(line, 0, 0.4f);
    co_await touch;
    _Clear();
}

Routine EventFactoryTutorialPanel::_PointAt(Ref<Object> target, int line) {
    constexpr float margin = 1.05f, aside = 260, handWidth = 120, screenWidth = 720, lowest = 0.1f;
    Answer<bool> touch;
    _touched = touch.giver(true);
    const Area area = target->transform().screenArea();
    // The frame is 5 in 100 larger than its target: 200 by 100 becomes 210 by 105.
    blockBox->transform().setSize(target->transform().size() * margin);
    placeAt(*blockBox, area.center());
    blockBox->show();
    // Read after placeAt, as the sides below are chosen by where the box now lies on the panel.
    const Vec2 place = blockBox->transform().anchoredPosition();
    // At an edge the hand comes from the other side.
    const bool isAtRight = place.x > screenWidth / 2 - handWidth, isLow = area.center().y < window().size().y * lowest;
    // The hand changes sides beyond x = 720 / 2 - 120 = 240, and comes from above or below
    // according to whether the target lies in the lowest tenth of the window.
    guideHand->Show(false, target, {}, {isAtRight ? 1.f : 0.f, isLow ? 1.f : 0.f}, 0);
    // A target above the middle gets its text 260 below it, and the other way round, so that the
    // text does not cover it.
    _Say(line, place.y > 0 ? -aside : aside, 0);
    co_await touch;
    _Clear();
}

void EventFactoryTutorialPanel::_Say(int line, float height, float dim) {
    _askedAt = clocks().game();
    tipText->ShowTipText(fmt::format("event28_tutorial_dialogue{}", line), tipTextIcon, {0, height, 0},
                         Color{0, 0, 0, dim});
}

void EventFactoryTutorialPanel::_Clear() {
    touchPanel->hide();
    blockBox->hide();
    guideHand->Close();
    tipText->Close();
}

/// Whoever taps fast has still to see what comes.
void EventFactoryTutorialPanel::OnClickDoTouchTutorial() {
    constexpr double pause = 1;
    // A tip shown at 10.0 ignores a touch at 10.6 and takes one at 11.0. _touched is emptied
    // before the call, because the routine may go on at once and put in the answer for the next
    // tip.
    if (clocks().game() - _askedAt >= pause && _ui->_CheckCanButtonAction()) std::exchange(_touched, nullptr)();
}
