#pragma once

#include "game/shell/BTSProcessor.h"

/// Takes the steps of the boot one after another, in the order in which they stand beside it.
class Bootstrap : public Component {
public:
    FIELDS(Bootstrap)

    void Init(Callback<void()> onCompleteBootstrap);

private:
    void NextStep();

    std::vector<Ref<BTSProcessor>> btsProcessor;
    size_t _index = 0;
    Callback<void()> _onCompleteBootstrap;
};
