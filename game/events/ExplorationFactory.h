#pragma once

/// The exploration event that runs.
class ExplorationFactory {
public:
    double currRefleshTime = 0; ///< game time since the last ranking came
    double refleshTime = 0;     ///< before which no other is asked for

    void Execute(float fElapsed) {
        if (currRefleshTime < refleshTime) currRefleshTime += double(fElapsed);
    }
    void ShowExplorationUI() {} // unbuilt
};
