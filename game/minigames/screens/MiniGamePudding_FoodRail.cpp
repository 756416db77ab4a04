/*
 * Moves a row of dishes along an endless belt and judges the touches on them. MiniGamePuddingUI
 * sets orderedFood, calls MoveDish each frame with the current speed, and is told of a right or
 * wrong touch. Dishes are reused: one that leaves at an end is put at the other with a new food.
 */
#include "game/minigames/screens/MiniGamePudding_FoodRail.h"

#include "engine/math/Random.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/minigames/screens/MiniGamePuddingUI.h"
#include "game/minigames/widgets/PressArea.h"
#include "game/ui/widgets/Slots.h"

#include <cmath>

COMPONENT(MiniGamePudding_FoodRail)

void MiniGamePudding_FoodRail::Init(MiniGamePuddingUI& puddingUI) {
    _puddingUI = &puddingUI;
    _moveDir = dice().below(2) ? 1 : -1;
    _adjDishTime = _adjDishRate = 0;
    _currentDishList.clear();
    // A belt 800 wide with dishes of 130 gets ceil(6.15) + 1 = 8, one more than covers it, so that
    // no gap shows while one changes ends.
    showSlots(*originDish, int(std::ceil(transform().size().x / dishWidth)) + 1, [this](Object& dish, int index) {
        dish.transform().setAnchoredPosition({dishWidth * float(index), 0});
        dish.get<PressArea>()->answer = {this, [this, &dish] { _OnTouchFood(dish); }};
        _SetDishFood(_currentDishList.emplace_back(Dish{&dish}));
    });
}

void MiniGamePudding_FoodRail::_SetDishFood(Dish& dish) {
    const auto& rules = CSVDataManager::Instance().MiniGameConstantData();
    dish.food = dice().below(int(foods.size()));
    // Once enough time has passed, a new dish raises the chance and rolls against 0 to 100. With a
    // rate of 20, the first roll succeeds at about 20 percent, the next at 40; success starts
    // again from 0.
    if (_adjDishTime > rules.pudding_game_adj_rate_time) {
        _adjDishTime = 0;
        _adjDishRate += rules.pudding_game_adj_rate;
        if (_adjDishRate >= dice().range(0.0f, 100.0f)) {
            _adjDishRate = 0;
            dish.food = orderedFood;
        }
    }
    auto picture = dish.object->find<Image>();
    picture->setSprite(foods[size_t(dish.food)]);
    picture->object().show();
}

void MiniGamePudding_FoodRail::MoveDish(float dt, float speed) {
    auto xOf = [](const Dish& dish) { return dish.object->transform().anchoredPosition().x; };
    auto put = [](const Dish& dish, float x) { dish.object->transform().setAnchoredPosition({x, 0}); };
    _adjDishTime += dt;
    for (Dish& dish : _currentDishList) put(dish, xOf(dish) + clamp01(dt) * speed * _moveDir);

    auto& dishes = _currentDishList;
    if (_moveDir < 0 && xOf(dishes.front()) <= -dishWidth) {
        put(dishes.front(), xOf(dishes.back()) + dishWidth);
        // The list must stay sorted from left to right, because front and back are taken as the
        // ends of the belt.
        std::rotate(dishes.begin(), dishes.begin() + 1, dishes.end());
        _SetDishFood(dishes.back());
    } else if (_moveDir > 0 && xOf(dishes.front()) > 0) {
        put(dishes.back(), xOf(dishes.front()) - dishWidth);
        std::rotate(dishes.begin(), dishes.end() - 1, dishes.end());
        _SetDishFood(dishes.front());
    }
}

void MiniGamePudding_FoodRail::_OnTouchFood(Object& touched) {
    Dish& dish =
        *std::ranges::find_if(_currentDishList, [&](const Dish& each) { return each.object.get() == &touched; });
    if (dish.food < 0 || _puddingUI->State() != MiniGameBaseUI::MiniGameState::Game || _puddingUI->IsBusy()) return;
    // A second dish of the right food counts as a mistake as well, once this rail has delivered.
    if (isDelivered || dish.food != orderedFood) {
        _puddingUI->ShowMissMark();
        return;
    }
    // Set before DoGetFood, which reads it to find the rail and to see whether the order is
    // complete.
    isDelivered = true;
    dish.food = -1;
    touched.find<Image>()->object().hide();
    _puddingUI->DoGetFood();
}
