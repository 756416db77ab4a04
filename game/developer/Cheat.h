#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/TextField.h"
#include "game/framework/Singleton.h"

class MoneyDataController;

/// Lets developers give themselves what the game would make them wait for. Amounts below zero take away.
class Cheat : public Pebblestone::SingletonMB<Cheat> {
public:
    FIELDS(Cheat, GoldInput, HeartInput, TokenInput, RubyInput, ItemInput, NonTouchTime)
    OPERATIONS(Cheat, AddMoney, AddHeart, AddToken, AddRuby, AddItem, CloseArea, DeleteSave)

    void AddMoney();
    void AddHeart();
    void AddToken();
    void AddRuby();
    void AddItem();
    // The next start shows it.
    void CloseArea();  ///< the last one
    void DeleteSave(); ///< nothing more is saved until then

private:
    using Change = void (MoneyDataController::*)(const BigInteger& amount, bool bImmediateUpdate);
    static void change(const TextField& input, Change add, Change use);
    void onFrame() override;

    Ref<TextField> GoldInput, HeartInput, TokenInput, RubyInput, ItemInput;
    Ref<Text> NonTouchTime;
};
