#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Graphic.h"
#include "game/tutorial/TutorialBook.h"
#include "game/ui/LobbyView.h"
#include "game/ui/UIBase.h"

#include <set>

class TutorialGuideHand;
class TutorialGuideText;
class TutorialRewardBar;
class TutorialTipText;

/// Lies over all other screens, holds the book, and lends its actions the means to guide: blocks, a lit box, hands and
/// texts.
class TutorialUI : public UIBase {
public:
    FIELDS(TutorialUI, tutorialBlockBox, blockMaskBtn, blockMaskBgImg, tutorialBook, guideHand, guideText, tipText,
           rewardBar)

    Ref<Fernhollow::Tutorial::TutorialBook> tutorialBook;
    Ref<TutorialTipText> tipText;
    Ref<TutorialRewardBar> rewardBar;
    bool blockAutoProduce = true; ///< on the page about hearts they wait for a tap
    float autoProduceDelay = 5;   ///< seconds until the heart of that page is back

    bool IsNeeded() const override { return !tutorialBook->IsClearAllTutorial(); }
    void Init() override;
    void Show() override;
    void Hide(bool bPreKeepState) override;
    void OnCloseEnd() override;

    int GetCurrrentTutorialId() const { return tutorialBook->GetTutorialId(); }
    /// Whether one of the pages on decorating runs.
    bool CheckDecoTutorialOn() const;
    /// Whether a tap on the traveler does something; two pages are about the first one alone.
    bool CanTouchTargetInTutorial(int actorId) const;

    /// The first that bears the tag: on that screen, a shown one before a hidden one, or anywhere among what is shown.
    Ref<Object> GetTutorialObj(const std::string& tag, bool isUI, E_UIType type);

    // Other screens

    /// Leaves these alone, and of the lobby what is wished, until the page wishes something else or has ended.
    void CloseAnotherUI(std::vector<E_UIType> exceptUIList, LobbyWish lobby);
    /// Leads to the lobby, at the end of a page. The player is there or where it has led, so nothing else is open.
    void LeadBack();
    /// Whether the player is in the lobby, or where the page leads through. Elsewhere the lesson waits.
    bool IsPlayerHere() const;
    /// Off: it is neither seen nor touched, while its blocks stay.
    void FakeHideOnOff(bool onOff) { transform().setLocalScale(onOff ? 1.f : 0.f); }

    // Blocks

    /// Keeps fingers from all screens while the player is here. Their controls look and stay as they are, and only hear
    /// of no touch: so nothing can be left switched off.
    void BlockAllTouchs() { _isBlocking = true; }
    /// What bears the tag is touched in spite of that, or no longer.
    void TouchOn(const std::string& objTag) { _allowedTags.insert(objTag); }
    void TouchOff(const std::string& objTag) { _allowedTags.erase(objTag); }
    void ReturnAllTouchsOn();

    // Guidance

    /// Darkens all but a box, which stays at `offset` from the middle of its target. With `btnOn` no touch gets past
    /// it.
    void ShowBlockMask(bool btnOn, Vec2 size, Vec2 pivot, Ref<Object> target, Vec2 offset);
    void SetBlockMaskAction(Callback<void()> blockMaskAction) { blockMaskBtn->click.set(std::move(blockMaskAction)); }
    void CloseBlockMask() { tutorialBlockBox->hide(); }

    TutorialGuideHand& ShowGuideHand(bool is3D, Ref<Object> target, Vec3 offset, Vec2 inverse, float waitTime);
    Ref<TutorialGuideHand> GetActiveGuideHand(bool is3D) const;
    void CloseAllGuideHand();
    /// Hands and box go from one control to another.
    void Repoint(Ref<Object> from, Object& to);
    /// A bubble that is free. The caller shows it.
    TutorialGuideText& PopGuideText();
    void CloseAllGuideText();

    /// Takes back all that a page has blocked or shown.
    void ClearGuidance();

private:
    void onLateFrame() override;
    void onDestroy() override;
    void Execute(float fElapsed) override;
    bool _IsDeaf(const Object& control) const;
    bool _IsDeadEnd() const;
    Routine _LeaveDeadEnds();
    void _PutAwayWidgets();

    Ref<Object> tutorialBlockBox;
    Ref<Button> blockMaskBtn;
    Ref<Graphic> blockMaskBgImg;
    Ref<TutorialGuideHand> guideHand;
    Ref<TutorialGuideText> guideText;

    std::map<std::string, Ref<Object>> _objsForTutorial;
    bool _isBlocking = false;
    std::set<std::string> _allowedTags;
    Routine _deadEnds;
    Hold _lobby;
    Ref<Object> _boxTarget;
    Vec2 _boxOffset;
    // Copies of the two above; a hidden one is free.
    std::vector<Ref<TutorialGuideHand>> _guideHandPool;
    std::vector<Ref<TutorialGuideText>> _guideTextPool;
};
