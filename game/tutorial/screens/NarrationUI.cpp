/*
 * Shows one narration line and gives the game back afterwards. Opening keeps the end callback,
 * locks the close button, shrinks the other screens to nothing and blurs the world, while a
 * routine shows the text after its delay and later unlocks the button. Closing restores the saved
 * scales, and the callback runs once the close has ended.
 */
#include "game/tutorial/screens/NarrationUI.h"

#include "game/camera/CameraManager.h"
#include "game/data/CSVDataManager.h"
#include "game/tutorial/NarrationDialogueInfo.h"
#include "game/tutorial/screens/Speakers.h"
#include "game/ui/UIManager.h"
#include "game/ui/widgets/SmoothPrintText.h"

COMPONENT(NarrationUI)

void NarrationUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    auto data = param.as<UI::UIParamNarrationInfo>();
    _endCallBack = data ? data->endCallBack : nullptr;
    storyArea->hide();
    // Without a line no routine will unlock the button, so it is free from the start.
    closeBtn->setInteractable(!data);
    if (data) {
        _SetNarration(*data->dialogueInfo);
        _ShrinkOthers();
    }
    CameraManager::Instance()->ToggleBokeh(true);
    CameraManager::Instance()->SetBokehFocalLength(bokehRate * 10);
}

// Takes the info by value, as the routine outlives the parameter it came from.
Routine NarrationUI::_SetNarration(DefsCustomDics::NarrationDialogueInfo info) {
    const CSVData::NarrationData& line = *CSVDataManager::Instance().GetNarrationData(info.narrationId);
    if (info.startDelay > 0) co_await engineSeconds(info.startDelay);
    storyArea->show();
    storyTxt->font()->setFontSize(float(info.fontSize));
    storyTxt->font()->setColor(info.color);
    storyTxt->show(line.local_key);
    storyTxt->get<SmoothPrintText>()->DoPrintManually();
    showSpeakers(line, *frontIcon, *backIcon);
    TweenGroup motion(object(), "NarrationShow");
    motion.restart();
    // A motion of 1 second and a minShowTime of 2 keep the button locked for 2.5 seconds.
    co_await gameSeconds(motion.length() * 0.5f + info.minShowTime);
    closeBtn->setInteractable(true);
}

/// What is shrunk already, by the line before, keeps the scale that was saved then.
void NarrationUI::_ShrinkOthers() {
    for (const Ref<UIBase>& screen : UIManager::Instance().GetAllActivatedUI()) {
        if (screen == this || screen->seenInStories || screen->transform().localScale() == Vec3{}) continue;
        _saveOriginScaleDic.emplace_back(screen, screen->transform().localScale());
        screen->transform().setLocalScale(0);
    }
}

bool NarrationUI::BackKey() {
    if (closeBtn->interactable()) Close();
    // The key counts as handled even while the button is locked, so it does not reach another
    // screen.
    return true;
}

void NarrationUI::OnCloseStart(bool bForceHide) {
    for (auto& [screen, scale] : std::exchange(_saveOriginScaleDic, {}))
        if (screen) screen->transform().setLocalScale(scale);
    UIBase::OnCloseStart(bForceHide);
}

void NarrationUI::OnCloseEnd() {
    CameraManager::Instance()->ToggleBokeh(false); // first, as a callback may begin the next line
    // Taken out before the call, so a line opened from the callback can store its own.
    Callback<void()> ended = std::exchange(_endCallBack, {});
    UIBase::OnCloseEnd();
    ended();
}
