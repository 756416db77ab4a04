#pragma once

#include "engine/motion/Motion.h"
#include "game/framework/Singleton.h"
#include "game/framework/loop/GamePlayMode.h"

class AlarmController;
class IGameController;
class IGameNewDay;
class IGameRoutineLateUpdate;
class IGameRoutineUpdate;
class IGameStartPlay;
namespace UI {
class UIParam;
}

/// The game loop. It takes the controllers of the world through their steps, and everything that goes on in it through
/// the frames while the game is played.
class GamePlayManager : public Pebblestone::SingletonMB<GamePlayManager> {
public:
    FIELDS(GamePlayManager, _playMode)
    GamePlayManager();

    /// Files the component under each of the five interfaces that it implements, once.
    void AddRegistRoutine(Component* instance);
    void RemoveRegistRoutine(Component* instance);

    /// Controllers come in the order in which they stand in the scene.
    void Init();
    void SyncGameData();
    void LoadEnd();
    void PlayGame();
    void StartGame() { _bGamePlay = true; }
    void EndGame() { _bGamePlay = false; }
    void _Release();

    bool IsGamePlay() const { return _bGamePlay; }
    bool IsGamePause() const { return _bGamePause; }
    double PausedTime() const { return _pausedTime; } ///< when the player left last
    GamePlayMode PlayMode() const { return _playMode; }
    AlarmController& GameAlarmController() const { return *_gameAlarmController; }

    /// Every way from one mode to another leads through Empty.
    void SetPlayMode(GamePlayMode playMode);
    void SetPlayMode(GamePlayMode playMode, const UI::UIParam& modeChangeUIParam);
    /// What the world has earned while nobody watched.
    void CheckOfflineReward();

    /// Leads to the next game of its makers, the first time with a present.
    Routine DoCrossPromotionEvent(Callback<void()> callAction);

    /// After this frame and one more.
    void CallAfterFrame(Callback<void()> callback) { _FrameRoutine(*this, std::move(callback)); }
    /// After that much game time. What waits when the world goes is never called.
    void CallAfterDelay(float delay, Callback<void()> callback) { _FrameRoutine(*this, delay, std::move(callback)); }
    // The same two, for a call that is to end with another owner.
    static Routine _FrameRoutine(Component& owner, Callback<void()> callback);
    static Routine _FrameRoutine(Component& owner, float delay, Callback<void()> callback);

    // What screens remember of each other
    bool IsCouponOn = false;

private:
    void onStart() override { _CheckCouponState(); }
    void onFrame() override;
    void onLateFrame() override;
    void onPause(bool bPause) override;
    void onQuit() override;

    void TellStartPlay();
    void TellNewDay();
    void Resume();
    void CloseMode();
    void OpenMode(GamePlayMode playMode, const UI::UIParam& param);
    Routine _CheckCouponState();
    Routine _TellOfKeptGold();

    /// One entry of a list: the component, and the side of it that the list is about; none once it has left.
    template <class Side> struct Registered {
        Ref<Component> component;
        Side* side;
    };
    template <class Side> using Registry = std::vector<Registered<Side>>;
    static int SortManager(const Registered<IGameController>& a, const Registered<IGameController>& b);
    template <class Side> static void add(Registry<Side>& list, Component* instance);
    template <class Side> static void forgetGone(Registry<Side>& list);
    template <class Side, class... A>
    static void tellAll(Registry<Side>& list, const char* name, void (Side::*step)(A...), A... arguments);

    Registry<IGameController> _listGameController;
    Registry<IGameRoutineUpdate> _listUpdateRoutine;
    Registry<IGameRoutineLateUpdate> _listLateUpdateRoutine;
    Registry<IGameStartPlay> _listGameStartPlayRoutine;
    Registry<IGameNewDay> _listGameNewDay;

    bool _bGamePlay = false, _bGamePause = false;
    double _pausedTime = 0;
    bool _isClaiming = false;
    GamePlayMode _playMode = GamePlayMode::Normal;
    Motion _modeOpening;
    std::shared_ptr<AlarmController> _gameAlarmController;
};
