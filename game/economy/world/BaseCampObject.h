#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// The tent of the base camp. More stands around it as its level rises.
class BaseCampObject : public Component {
public:
    FIELDS(BaseCampObject, stages, stageLevels)

    void ShowLevel(int level);

private:
    void onStart() override;
    void _ShowOwnLevel();

    std::vector<Ref<Object>> stages;
    std::vector<int> stageLevels; ///< from which each of those is there
    MessageListeners _messages;
};
