/*
 * Keeps a speech box beside its target, or at a set distance from the middle of the screen, and
 * plays its coming and going. Show puts the box in place at once, Execute then eases it after the
 * target, and Close hides it through a routine that a new Show stops.
 */
#include "game/tutorial/screens/TutorialBasicText.h"

#include "game/tutorial/screens/Places.h"
#include "game/ui/UIManager.h"
#include "game/ui/words/Playing.h"

void TutorialBasicText::Show(const Place& place) {
    _hiding.stop();
    object().show();
    _place = place;
    // Starts right at the goal, so that a box shown anew does not glide over from where its last
    // target stood.
    if (_place.target) _nextPos = _Goal();
    _Place();
    TweenGroup(object(), "GuideHide").pause();
    play(object(), "GuideShow");
}

void TutorialBasicText::Close() {
    if (!object().active()) return object().hide();
    // A second Close during the motion leaves it running instead of starting it over.
    if (!_hiding.running()) _hiding = _HideAfterMotion();
}

void TutorialBasicText::_ShowUnseen() {
    object().show();
    get<CanvasGroup>()->setAlpha(0);
}

void TutorialBasicText::_PlayHide() {
    TweenGroup(object(), "GuideShow").pause();
    play(object(), "GuideHide");
}

Routine TutorialBasicText::_HideAfterMotion() {
    _PlayHide();
    co_await Playing(TweenGroup(object(), "GuideHide"));
    object().hide();
}

void TutorialBasicText::Execute(float fElapsed) {
    constexpr float eagerness = 10;
    // The share of the way left grows with the time passed: 0.05 s gives half of it, and from 0.1
    // s on the clamp gives the whole, so a slow frame cannot overshoot.
    if (_place.target) _nextPos = lerp(_nextPos, _Goal(), clamp01(fElapsed * eagerness));
    _Place();
}

Vec2 TutorialBasicText::_Goal() const {
    return _place.is3DUI ? seenAt(_place.target->transform().position()) : middleOf(*_place.target);
}

void TutorialBasicText::_Place() {
    constexpr float margin = 16;
    bgImgRectTr->setShown(!_place.target || _place.target->shown());
    const Vec2 half = bgImgRectTr->transform().size() * 0.5f;
    Vec2 offset = _place.offset.xy();
    if (_place.target) {
        if (_place.alignment != TutorialTextAlignment::Middle)
            offset.x += _place.alignment == TutorialTextAlignment::Right ? half.x : -half.x;
        placeAt(object(), _nextPos, offset);
    } else {
        transform().setAnchoredPosition(_place.basicPos.xy() + offset);
    }
    // How far the box may stand from the middle: a half canvas of 540 and a half box of 200 leave
    // 540 - 200 - 16 = 324 to either side. For a box too large this turns negative, where min over
    // max still gives a value and std::clamp would be undefined.
    const Vec2 room = UIManager::Instance().CanvasHalfSize() - half - Vec2{margin, margin};
    const Vec2 at = transform().anchoredPosition();
    transform().setAnchoredPosition(
        {std::min(std::max(at.x, -room.x), room.x), std::min(std::max(at.y, -room.y), room.y)});
}
