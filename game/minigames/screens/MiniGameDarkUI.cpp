/*
 * Runs a search in which the player drags a field of characters beneath a fixed lens and taps when
 * a wanted one is under it. Opening holds the night, borrows the camera and flies to the spot,
 * while _InfoInit lays out a fresh field. In each frame of play Execute works out who is under the
 * lens and stores it in _answerIdx and _underLens; the drag handlers move the field, and a tap is
 * judged by those stored values. Finding all the answers or running out of time leads to _Finish.
 */
#include "game/minigames/screens/MiniGameDarkUI.h"

#include "engine/store/Store.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/Util.h"
#include "game/framework/sound/SoundManager.h"
#include "game/minigames/BorrowCamera.h"
#include "game/minigames/CoinTiers.h"
#include "game/minigames/MiniGameDarkSpot.h"
#include "game/minigames/screens/MiniGameDarkAnswerSlot.h"
#include "game/minigames/widgets/GameClock.h"
#include "game/scenery/weather/WeatherController.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"
#include "game/ui/widgets/drag/CommonDragPanel.h"

#include <cmath>
#include <numeric>

COMPONENT(MiniGameDarkUI)

static constexpr int fieldSide = 10;
// Both are in the units of _InUnits, not pixels. A finger farther than longestTap from its press
// is no longer tapping; shortestDrag is how far it must go before the arrow is chosen anew.
static constexpr float shortestDrag = 10, longestTap = 30;
// A missing value reads as 1, so the tap hint is used until the first find stores 0.
static constexpr const char* neverFoundKey = "FirstOpenDarkUI";

void MiniGameDarkUI::Init() {
    dragPanel->Init({this, &MiniGameDarkUI::OnDragStartChecker}, {this, &MiniGameDarkUI::OnDragChecker},
                    {this, &MiniGameDarkUI::OnDragEndChecker});
}

void MiniGameDarkUI::OnOpenStart(const UI::UIParam& param) {
    MiniGameBaseUI::OnOpenStart(param);
    _isFirstHitGuide = settings().integer(neverFoundKey, 1) == 1;
    _InfoInit();
    if (auto weather = WeatherController::Instance()) keep(weather->HoldNight());
    keep(borrowCamera());
    _ArriveAt(scenes().findTag("Tag_MiniGameDark")->get<MiniGameDarkSpot>());
}

Routine MiniGameDarkUI::_ArriveAt(Ref<MiniGameDarkSpot> spot) {
    Hold busy = blockInput();
    // The base class has just shown this panel; it stays away for the two seconds of the approach.
    readyPanel->hide();
    spot->LetPropsTurn(false);
    co_await gameSeconds(0.5);
    spot->FlyHere();
    co_await gameSeconds(1.5);
    spot->LetPropsTurn(true);
    readyPanel->show();
    co_await play("ReadyShow");
}

void MiniGameDarkUI::_InfoInit() {
    _score = 0;
    _answerIdx = -1;
    _underLens = _prevCheckMoveImgObj = nullptr;
    _foundSpecialQev = _checkWrongOn = _startHitCheck = false;
    _answerCheckTime = _waitPassedTime = _lockedTime = 0;
    for (auto& mark : {enterCheckerOn, wrongMark}) mark->hide();
    _LightArrow(-1);
    _ShowHint(_isFirstHitGuide);
    clock->Start(float(_Rules().dark_game_play_time));
    _LoadCharacter();
}

void MiniGameDarkUI::_LoadCharacter() {
    int decoys = _Rules().dark_game_fake_traveler_count, answers = _Rules().dark_game_answer_traveler_count;
    auto travelers = _ShuffledTravelers();
    // Numbers the 100 cells from 0 to 99 and shuffles them, so that no two characters share a
    // cell. There must be no more characters than cells.
    std::vector<int> blocks(fieldSide * fieldSide);
    std::iota(blocks.begin(), blocks.end(), 0);
    Pebblestone::Util::Shuffle(blocks);
    _specialIdx = dice().below(answers);
    _characterList.clear();
    _answerList.clear();
    field->transform().setAnchoredPosition({0, 0});

    auto along = [](int block, float size) {
        // Centres the grid on the field: at a size of 110, cell 0 lies at -495 and cell 9 at 495,
        // each moved by up to 10 at random.
        return (float(block) - (fieldSide - 1) / 2.0f) * size + dice().range(-10.0f, 10.0f);
    };
    // The first indices are the answers and the rest decoys. The answer slots below use the same
    // indices, so there must be at least as many travelers as answers.
    showSlots(*originCharacterImgObj, std::min(answers + decoys, int(travelers.size())),
              [&](Object& character, int index) {
                  int block = blocks[size_t(index)];
                  // Slots are reused, and _Find leaves a found character enlarged and faded out.
                  // Its motions must stop first, or they would overwrite the values set here.
                  killMotions(&character);
                  character.transform().setAnchoredPosition(
                      {along(block / fieldSide, oneBlockSize.x), along(block % fieldSide, oneBlockSize.y)});
                  character.transform().setLocalScale(1);
                  character.get<Image>()->setSprite(travelers[size_t(index)]->UiIcon());
                  character.get<Image>()->setAlpha(1);
                  (index < answers ? _answerList : _characterList).push_back(&character);
              });
    showSlots(*originAnswerSlot, answers, [&](Object& slot, int index) {
        slot.get<MiniGameDarkAnswerSlot>()->Init(index == _specialIdx, travelers[size_t(index)]->UiIcon());
    });
}

void MiniGameDarkUI::Execute(float dt) {
    if (!_IsPlaying() || IsBusy()) return;
    // Adds up the time with an answer under the lens since the last find; OnClickBtnHit asks for
    // more than 0.3 seconds.
    if (_answerIdx >= 0) _answerCheckTime += dt;
    _CheckEnterAnswerCharacter();
    _lockedTime -= dt;
    wrongMark->setShown(_lockedTime > 0);
    // The hint returns after three seconds in which no drag has chosen an arrow and nobody was
    // found.
    if ((_waitPassedTime += dt) >= 3 && !inGameInfoObj->shown()) _ShowHint(true);
    if (!clock->Run(dt)) _Finish();
}

/// Measured in the screen's units, so that it is as hard on every display.
void MiniGameDarkUI::_CheckEnterAnswerCharacter() {
    // The lens is at the origin, and a character's place is its own position plus the field's: one
    // at 200 is centred when the field stands at -200. Found answers are null and match nothing.
    auto within = [this](float reach) {
        return [this, reach](const Ref<Object>& character) {
            return character &&
                   length(character->transform().anchoredPosition() + field->transform().anchoredPosition()) < reach;
        };
    };
    auto reach = float(_Rules().dark_game_answer_check_length);
    auto answer = std::ranges::find_if(_answerList, within(reach));
    // Decoys are caught at half the reach, and an answer goes before a decoy. With a reach of 60,
    // an answer 50 away is caught, but a decoy is not.
    auto decoy = std::ranges::find_if(_characterList, within(reach / 2));
    _answerIdx = answer == _answerList.end() ? -1 : int(answer - _answerList.begin());
    _underLens = _answerIdx >= 0 ? *answer : decoy != _characterList.end() ? *decoy : nullptr;
    enterCheckerOn->setShown(bool(_underLens));
    // Arms the penalty once for each change of character. Leaving a decoy and returning to it with
    // nobody else caught in between does not arm it again.
    if (_underLens && std::exchange(_prevCheckMoveImgObj, _underLens) != _underLens) _checkWrongOn = true;
}

void MiniGameDarkUI::_ShowHint(bool isShown) {
    inGameInfoObj->setShown(isShown);
    if (isShown)
        inGameInfoTxt->show(_isFirstHitGuide ? "local_minigame_inthedark_play_hit" : "local_minigame_inthedark_desc");
}

// The finger

Vec2 MiniGameDarkUI::_InUnits(Vec2 pixel) const { return dragPanel->transform().toLocal({pixel.x, pixel.y, 0}).xy(); }

void MiniGameDarkUI::OnDragStartChecker(Vec2 pixel) {
    _startDragPos = _lastDragPos = _pressPos = _InUnits(pixel);
    // Only a press that begins with somebody under the lens can become a tap.
    _startHitCheck = bool(_underLens);
}

void MiniGameDarkUI::OnDragChecker(Vec2 pixel) {
    Vec2 finger = _InUnits(pixel), moved = finger - std::exchange(_lastDragPos, finger);
    if (length(finger - _pressPos) > longestTap) _startHitCheck = false;
    // _lastDragPos has already followed the finger above, so the field does not jump when the lock
    // ends in the middle of a drag.
    if (_gameState != MiniGameState::Game || _lockedTime > 0) return;
    // The field may move by half its size: cells of 110 by 150 allow 550 sideways and 750 up or
    // down, enough to bring the outermost characters under the lens.
    Vec2 place = field->transform().anchoredPosition() + moved, edge = oneBlockSize * (fieldSide / 2.0f);
    field->transform().setAnchoredPosition(
        {std::clamp(place.x, -edge.x, edge.x), std::clamp(place.y, -edge.y, edge.y)});

    if (length(finger - _startDragPos) < shortestDrag) return;
    float angle = Pebblestone::Util::GetAngle({_startDragPos.x, _startDragPos.y, 0}, {finger.x, finger.y, 0});
    // Rounds to the nearest eighth of a turn: 90 degrees give 2, -45 give -1 + 8 = 7, and 360 wrap
    // round to 0.
    _LightArrow((int(std::lround(angle / 45)) + 8) % 8);
    _startDragPos = finger;
    _waitPassedTime = 0;
    _ShowHint(_isFirstHitGuide);
}

void MiniGameDarkUI::OnDragEndChecker(Vec2) {
    _LightArrow(-1);
    if (std::exchange(_startHitCheck, false)) OnClickBtnHit();
}

void MiniGameDarkUI::_LightArrow(int lit) {
    for (int i = 0; i < int(arrows->children().size()); i++)
        arrows->children()[size_t(i)]->find<Graphic>()->setAlpha(i == lit ? 1 : 0.3f);
}

void MiniGameDarkUI::OnClickBtnHit() {
    if (_gameState != MiniGameState::Game || IsBusy()) return;
    // An answer tapped too soon is ignored without a penalty. A decoy locks the field only while
    // _checkWrongOn is armed, so tapping the same one again costs nothing more.
    if (_answerIdx >= 0) {
        if (_answerCheckTime > 0.3f) _Find(size_t(std::exchange(_answerIdx, -1)));
    } else if (_underLens && std::exchange(_checkWrongOn, false)) {
        _lockedTime = wrongAnswerTime;
        play("Wrong");
        playSound("error-sound");
    }
}

void MiniGameDarkUI::_Find(size_t answerIdx) {
    // Leaves null in place instead of erasing, so the other answers keep the indices that tie them
    // to their slots and to _specialIdx.
    Ref<Object> found = std::exchange(_answerList[answerIdx], nullptr);
    _underLens = nullptr;
    _answerCheckTime = 0;
    bool isSpecial = int(answerIdx) == _specialIdx;
    _foundSpecialQev |= isSpecial;
    scale(found, 2.0f, charAniTime).ease(Ease::InBack);
    fade(found->get<Graphic>(), 0, charAniTime);
    originAnswerSlot->parent()->children()[answerIdx]->get<MiniGameDarkAnswerSlot>()->EndFindAnswer();
    playSound(isSpecial ? "mini-perfect-sound" : "mini-good-sound");
    if (std::exchange(_isFirstHitGuide, false)) settings().set(neverFoundKey, 0);
    _waitPassedTime = 0;
    _ShowHint(false);
    // Found answers stay in the list as null, so its size is still the full number to find.
    if (++_score == int(_answerList.size())) _Finish();
}

/// The one that counts twice stands last.
void MiniGameDarkUI::_OnResultShown() {
    showSlots(*resultScoreImg, _score, [this](Object& slot, int index) {
        slot.find("special")->setShown(_foundSpecialQev && index == _score - 1);
    });
}

void MiniGameDarkUI::_Finish() {
    // The special one adds a point to coins and grade but not to the score shown: four finds with
    // it show 4 and count as 5, which is Perfect.
    int points = _score + _foundSpecialQev;
    _ShowResultPanel(_score, CoinTiers::ofSearch().coinsOf(points), _GradeOf(points, 3, 5), 0.6f);
}
