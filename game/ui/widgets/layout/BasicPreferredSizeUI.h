#pragma once

#include "engine/ui/Text.h"
#include "game/framework/loop/GameRoutine.h"

/// Keeps an eye on how much room the letters of a text really take, for what goes by that.
class BasicPreferredSizeUI : public GameRoutine<> {
public:
    FIELDS(BasicPreferredSizeUI, targetText)

    void Execute(float elapsed) override;

protected:
    void onEnable() override;
    /// The letters take other room now: no more than the width of their text, and no less than its height.
    virtual void _Apply(Vec2 size) = 0;

    OptionalRef<Text> targetText;

private:
    void _Measure();

    std::optional<Vec2> _prevSize;
    float _passedTime = 0;
};
