#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

/// After the first lessons the lobby fills step by step: each group of buttons comes once the player has had a quiet
/// while with the one before.
class ButtonsInTurn : public Component {
public:
    FIELDS(ButtonsInTurn, groups, quietWhile)

    /// The first lessons have just ended.
    void Begin();
    /// Whether some are still to come. Then nothing else that is new is told.
    static bool AreComing();

private:
    void onCreate() override;
    void refresh();
    bool showNext();
    Routine comeInTurn();

    std::vector<Ref<Object>> groups; ///< in the order in which they come
    int quietWhile = 15;             ///< in seconds
    Routine _coming;
    MessageListeners _messages;
};
