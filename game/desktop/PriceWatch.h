#pragma once

#include "game/framework/MessageListeners.h"

#include <deque>

/// Sees to it, whoever plays, that rubies and diamonds are taken only by what says how many: the price stands on what
/// was touched. Else that is an error.
class PriceWatch {
public:
    PriceWatch();
    ~PriceWatch();

private:
    struct Purse {
        const char* icon;
        int held = 0;
    };
    void _OnTouch(Vec2 place);
    void _OnChange(Purse& purse, int held);
    void _Count();

    Purse _rubies{"lobby/Money_ruby"}, _diamonds{"lobby/Money_Dia"};
    Ref<Component> _owner;            ///< of the money that was counted
    std::deque<std::string> _touched; ///< all that stood on the last few things, as " 10 lobby/Money_ruby "
    MessageListeners _messages;
};
