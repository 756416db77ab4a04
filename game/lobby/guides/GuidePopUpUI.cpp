/*
 * Keeps a list of guide ids whose first entry is on show, and turns the page by rotating that
 * list. The close button starts locked, and one of two routines unlocks it: a countdown that also
 * turns the pages, in place of an ad, or a short wait. _waiting holds the routine that runs. The
 * caller's callback runs when closing begins.
 */
#include "game/lobby/guides/GuidePopUpUI.h"

#include "engine/motion/TweenGroup.h"
#include "engine/ui/Layout.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/GuidePopUpData.h"
#include "game/framework/Util.h"
#include "game/lobby/guides/GuideBox.h"
#include "game/ui/params/CommonParams.h"

#include <algorithm>

COMPONENT(GuidePopUpUI)

static std::vector<int> shuffledGameGuides() {
    std::vector<int> ids;
    for (const CSVData::GuidePopUpData* guide : CSVDataManager::Instance().GuidePopUpData())
        if (guide->isgameguide == 1) ids.push_back(guide->id);
    Pebblestone::Util::Shuffle(ids);
    return ids;
}

void GuidePopUpUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto data = param.as<UI::UIParamGuideData>();
    _isAD = data->isAd;
    _endCall = data->endCallBack;
    // For an ad or a list the guideId is ignored. At least one guide must then have isgameguide
    // set to 1, since at(0) below throws on an empty list.
    _randomGuideIds = _isAD || data->isList ? shuffledGameGuides() : std::vector{data->guideId};
    constexpr float heightForAll = 620; // so that the buttons stay under the finger
    guideFrame->minHeight = _randomGuideIds.size() > 1 ? heightForAll : 0;
    _SetGuide(_randomGuideIds.at(0));
    adProgressBox->object().setShown(_isAD);
    optionListBox->setShown(data->isList);
    tutorialProgressBarObj->setShown(data->isTutorial());
    if (data->isTutorial()) _SetTutorialProgressInfo(data->tutorialStep, data->tutorialMaxStep);
    // Locked before the wait starts: onEnable takes a locked button as the sign that the wait must
    // be started again.
    closeBtn->setInteractable(false);
    _StartWaiting();
}

/// A popup that covers it meanwhile ends the wait.
void GuidePopUpUI::onEnable() {
    UIBase::onEnable();
    if (IsOpen() && !closeBtn->interactable()) _StartWaiting();
}

void GuidePopUpUI::_StartWaiting() {
    // The old routine is stopped first, so two never run side by side. The new one counts from the
    // beginning.
    _waiting.stop();
    _waiting = _isAD ? _CheckAdTime() : _AllowCloseSoon();
}

void GuidePopUpUI::OnCloseStart(bool bForceHide) {
    UIBase::OnCloseStart(bForceHide);
    // Taken out before the call, so it runs once, and a callback that the call itself may set is
    // not wiped afterwards.
    std::exchange(_endCall, nullptr)();
}

void GuidePopUpUI::_SetGuide(int id) { basicGuideBox->Init(*CSVDataManager::Instance().GetGuidePopUpData(id)); }

void GuidePopUpUI::_SetTutorialProgressInfo(int step, int maxStep) {
    tutorialRateTxt->showPlain("{0}/{1}", step, maxStep);
    animate(tutorialProgressBar->value(), float(step) / float(maxStep), 0.5f, &*tutorialProgressBar, &Slider::setValue)
        .ease(Ease::InCirc);
}

void GuidePopUpUI::OnClickNextGuide(bool isRight) {
    constexpr float moveTime = 0.4f;
    // The 0.4 seconds outlast the slide of 0.25, so a second click does not catch the page on its
    // way.
    if (clocks().game() < _nextMoveTime) return;
    _nextMoveTime = clocks().game() + moveTime;
    _ShowNextGuide(isRight);
}

void GuidePopUpUI::_ShowNextGuide(bool moveRight) {
    // From {4, 7, 9}, right gives {7, 9, 4} and left gives {9, 4, 7}.
    std::ranges::rotate(_randomGuideIds, moveRight ? _randomGuideIds.begin() + 1 : _randomGuideIds.end() - 1);
    _SetGuide(_randomGuideIds.front());
    Layout::arrangeChanged(); // where the page will lie
    const Vec3 place = basicGuideBox->transform().place();
    basicGuideBox->transform().setPlace(place + Vec3{moveRight ? 30.f : -30.f, 0, 0});
    move(basicGuideBox, place, 0.25f).ease(Ease::OutCubic);
    TweenGroup(basicGuideBox->object(), "Turn").restart();
}

Routine GuidePopUpUI::_CheckAdTime() {
    constexpr float secondsAGuide = 8;
    auto total = float(CSVDataManager::Instance().constantData().guide_ad_show_time);
    float nextTurn = secondsAGuide;
    // With a total of 20 the page turns at about 8 and 16 seconds, while the bar runs from 1 down
    // to 0.
    for (float passed = 0; passed < total; passed += clocks().gameDelta()) {
        if (passed >= nextTurn) {
            nextTurn += secondsAGuide;
            _ShowNextGuide(true);
        }
        adProgressBox->setValue(1 - passed / total);
        co_await nextFrame();
    }
    adProgressBox->setValue(0);
    closeBtn->setInteractable(true);
}

Routine GuidePopUpUI::_AllowCloseSoon() {
    TweenGroup filling(closeBtn->object(), "Wait");
    filling.restart();
    co_await gameSeconds(2);
    filling.reset();
    closeBtn->setInteractable(true);
}
