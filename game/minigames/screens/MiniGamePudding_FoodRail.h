#pragma once

#include "engine/content/Asset.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"

#include <deque>

class MiniGamePuddingUI;

/// An endless belt with the foods of one kind. The longer it has not brought what is wanted, the likelier it does.
class MiniGamePudding_FoodRail : public Component {
public:
    FIELDS(MiniGamePudding_FoodRail, foods, originDish, dishWidth)

    std::vector<Asset<Sprite>> foods;
    int orderedFood = 0; ///< of the guest in turn
    bool isDelivered = false;

    void Init(MiniGamePuddingUI& puddingUI);
    void MoveDish(float dt, float speed);

private:
    struct Dish {
        Ref<Object> object;
        int food = -1; ///< none once it is taken
    };
    void _SetDishFood(Dish& dish);
    void _OnTouchFood(Object& touched);

    Ref<Object> originDish;
    float dishWidth = 130;

    Ref<MiniGamePuddingUI> _puddingUI;
    std::deque<Dish> _currentDishList; ///< from left to right
    float _moveDir = 1, _adjDishTime = 0, _adjDishRate = 0;
};
