#pragma once

#include "engine/ui/Image.h"
#include "game/minigames/screens/MiniGameBaseUI.h"

class CommonDragPanel;
class GameClock;
class MiniGameDarkSpot;

/// A field of travelers in the dark is dragged under a lens; four of them are to be found, and one counts twice.
class MiniGameDarkUI : public MiniGameBaseUI {
public:
    FIELDS(MiniGameDarkUI, oneBlockSize, charAniTime, wrongAnswerTime, dragPanel, field, originCharacterImgObj,
           originAnswerSlot, enterCheckerOn, wrongMark, arrows, inGameInfoObj, inGameInfoTxt, resultScoreImg, clock)

    void Init() override;
    void OnOpenStart(const UI::UIParam& param) override;
    void Execute(float dt) override;
    void OnClickBtnHit();

private:
    /// Pixels of the screen.
    void OnDragStartChecker(Vec2 pixel);
    void OnDragChecker(Vec2 pixel);
    void OnDragEndChecker(Vec2 pixel);
    Vec2 _InUnits(Vec2 pixel) const;

    Routine _ArriveAt(Ref<MiniGameDarkSpot> spot);
    void _InfoInit() override;
    void _StartPlay() override { _DoBlockClose(0.5f); }
    void _LoadCharacter();
    void _CheckEnterAnswerCharacter();
    void _Find(size_t answerIdx);
    void _ShowHint(bool isShown);
    void _LightArrow(int lit); ///< -1 for none
    void _OnResultShown() override;
    void _Finish();

    Vec2 oneBlockSize{110, 150};
    float charAniTime = 0.3f, wrongAnswerTime = 1;
    Ref<CommonDragPanel> dragPanel;
    Ref<Object> field, originCharacterImgObj, originAnswerSlot, enterCheckerOn, wrongMark, inGameInfoObj;
    Ref<Object> arrows;         ///< eight, from the right on against the clock
    Ref<Object> resultScoreImg; ///< the first, one for each to be found
    Ref<LocalFont> inGameInfoTxt;
    Ref<GameClock> clock;

    std::vector<Ref<Object>> _characterList, _answerList; ///< decoys; answers by their slots, none once found
    Ref<Object> _underLens, _prevCheckMoveImgObj;
    int _specialIdx = 0, _answerIdx = -1, _score = 0;
    bool _foundSpecialQev = false, _checkWrongOn = false, _startHitCheck = false, _isFirstHitGuide = false;
    float _answerCheckTime = 0, _waitPassedTime = 0, _lockedTime = 0;
    Vec2 _pressPos, _startDragPos, _lastDragPos; ///< where the finger came down, last turned and was in the last frame
};
