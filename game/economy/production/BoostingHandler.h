#pragma once

#include "engine/object/Hold.h"
#include "game/Engine.h"

enum class GamePlayMode : int;

/// For a while more is produced, under a rainbow. Its end is saved, so it runs on while the game is closed.
class BoostingHandler : public Mortal {
public:
    bool IsBoosting() const { return _bBoosting; }
    double RemainBoostingTime() const;

    /// A boost that runs already becomes that much longer.
    virtual void StartBoosting(float seconds);
    void StopBoosting();
    /// Back at home the saved boost goes on. Over the island of a friend stands no rainbow of ours.
    virtual void UpdatePlayMode(GamePlayMode mode);
    virtual void Execute();

protected:
    virtual double& _SavedEndTime() const = 0;
    virtual void _Tell(bool isBoosting) const = 0;

    double _boostingEndTime = 0;

private:
    void _Announce();

    bool _bBoosting = false;
    Hold _rainbow;
};
