/*
 * Shows a traveler's name, level and progress, and animates what gifts add to them. Init fills the
 * panel at once and ends what still runs for the traveler before; HappinessInfoUpdate then moves
 * the bar, and HappinessAddPointTween shows the points gained. OpenLetterOfMindIcon sends a letter
 * flying through the screen above, whose end brings up the letter button for a few seconds. Each
 * animation has its own Motion, which is killed before a new one takes its place.
 */
#include "game/travelers/screens/TargetViewDetailUI_HappinessLevel.h"

#include "engine/motion/Sequence.h"
#include "game/actors/BaseActor.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/HappyLevelData.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/sound/SoundManager.h"
#include "game/travelers/TravelerController.h"
#include "game/travelers/screens/TargetViewDetailUI.h"
#include "game/ui/Words.h"

COMPONENT(TargetViewDetailUI_HappinessLevel)

void TargetViewDetailUI_HappinessLevel::Init(Pebblestone::Actor::BaseActor& traveler) {
    _baseActor = &traveler;
    nameText->show(traveler.TableData().local_name);
    levelObj->setShown(traveler.HappinessLevel().HasLevels());
    // This mark remains for a traveler without levels, since HappinessInfoUpdate then returns
    // early. For others it is replaced there by the icon of the level.
    happinessIcon->setSprite(TravelerController::GetGradeMarkImage(traveler.TableData().grade));
    HappinessInfoUpdate(false);
    _EndAddPoint();
    _letterButtonSequence.kill();
    letterButton->object().hide();
}

void TargetViewDetailUI_HappinessLevel::HappinessInfoUpdate(bool isAni) {
    if (!_baseActor || !_baseActor->HappinessLevel().HasLevels()) return;
    const HappinessLevel& happiness = _baseActor->HappinessLevel();
    auto row = CSVDataManager::Instance().GetHappyLevelData(happiness.GetHappinessLevel());
    // A level without a row of its own borrows the one of the traveler's highest level, so there
    // is still an icon to show.
    if (!row) row = CSVDataManager::Instance().GetHappyLevelData(_baseActor->TableData().Happy_Level_Max());
    happinessIcon->setSprite(row->GetIcon());
    levelText->showPhrase(Phrase::level(happiness.GetHappinessLevel()));
    happinessPointText->showPhrase(happiness.IsMaxLevel()
                                       ? Phrase("local_max_level")
                                       : Phrase::plain("{0} / {1}", happiness.GetExp(), row->exp_for_next_level));
    // With 30 points of 120 the bar stands at 0.25; without the casts, whole-number division would
    // give 0. At the highest level it is full, whatever the points are.
    const float fill = happiness.IsMaxLevel() ? 1 : float(happiness.GetExp()) / float(row->exp_for_next_level);
    _addPointSliderSequence.kill();
    if (!isAni) return happinessFill->setValue(fill);
    // OutBack runs a little past the target before it settles there.
    _addPointSliderSequence =
        animate(happinessFill->value(), fill, 0.5f, happinessFill.get(), &Slider::setValue).ease(Ease::OutBack);
}

void TargetViewDetailUI_HappinessLevel::HappinessAddPointTween(int giftPoint) {
    if (giftPoint == 0) return;
    const Ref<Text> text = happinessAddPointText;
    text->object().show();
    // The sum grows before the state is looked at, so a gift counts even when it starts no
    // animation: 5 and then 3 show as "+5" and "+8".
    text->setText("+" + std::to_string(_addPoint += giftPoint));
    // While the text still rises, the new number simply rides along. Starting over here would make
    // it jump back with each quick gift.
    if (_aniState == AniState::Start) return;

    _addPointSequence.kill();
    text->transform().setLocalScale(1);
    // A gift may come while the text is fading, so it is made fully visible again. A new rise
    // begins unseen and fades in.
    text->setAlpha(_aniState == AniState::End ? 0 : 1);
    Sequence steps = sequence();
    if (_aniState == AniState::End) {
        _aniState = AniState::Start;
        text->transform().setPlace({0, 16, 0});
        steps.append(move(text, {0, 40, 0}, 0.7f).ease(Ease::InOutCirc))
            .join(fade(text, 1, 0.7f).ease(Ease::InOutCirc))
            .call(this, [this] { _aniState = AniState::Aning; });
    } else {
        // The text has already risen, so it just swells to 1.2 and back within 0.4 seconds.
        steps.append(scale(text, 1.2f, 0.2f).ease(Ease::InOutCirc))
            .append(scale(text, 1.f, 0.2f).ease(Ease::InOutCirc));
    }
    // Each gift after the rise builds this ending anew, so the second of waiting counts from the
    // last pulse.
    _addPointSequence = steps.wait(1)
                            .append(fade(text, 0, 0.7f).ease(Ease::InOutCirc))
                            .call(this, &TargetViewDetailUI_HappinessLevel::_EndAddPoint);
}

// Puts back the End state, from which the next gift counts from 0 and rises again.
void TargetViewDetailUI_HappinessLevel::_EndAddPoint() {
    _addPointSequence.kill();
    happinessAddPointText->object().hide();
    _addPoint = 0;
    _aniState = AniState::End;
}

void TargetViewDetailUI_HappinessLevel::OpenLetterOfMindIcon() {
    playSound("level-up-sound");
    play(object(), "LevelUp");
    object().findAbove<TargetViewDetailUI>()->FlyItemByLetter(happinessIcon->transform().position(),
                                                              {this, &TargetViewDetailUI_HappinessLevel::_OfferLetter});
}

void TargetViewDetailUI_HappinessLevel::_OfferLetter() {
    letterButton->object().show();
    // The fade of an earlier offer may have left this at 0.
    letterButton->setAlpha(1);
    // Otherwise the earlier countdown would go on and hide the button too soon.
    _letterButtonSequence.kill();
    _letterButtonSequence =
        sequence().wait(3).append(fade(letterButton, 0, 0.8f).ease(Ease::Linear)).call(this, [this] {
            letterButton->object().hide();
        });
}
