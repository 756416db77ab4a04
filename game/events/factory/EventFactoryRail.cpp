/*
 * Moves the products along the belt and sells those that reach the counter. They stand in a list
 * with the rightmost first, and since they move by the same way, that order and their gaps hold
 * and just the front has to be tested. Sold ones go to a free list, from which AddProduct takes
 * before it copies the template.
 */
#include "game/events/factory/EventFactoryRail.h"

#include "game/data/tables/EventFactoryConstantData.h"
#include "game/events/factory/EventBaseFactoryUI.h"
#include "game/events/factory/EventFactoryProduct.h"

#include <cmath>

COMPONENT(EventFactoryRail)

void EventFactoryRail::Init(EventBaseFactoryUI& ui) {
    _ui = &ui;
    originProductObj->object().hide();
}

void EventFactoryRail::SetSpeed(float factor) {
    _currentSpeed = basicSpeedValue * _ui->Constants().rail_speed_rate * factor;
}

void EventFactoryRail::AddProduct(int slotIdx, const BigInteger& price) {
    const float start = -transform().size().x;
    // With width 600 and spacing 120, a last product at -400 lets the new one start at -600. One
    // at -550 makes it wait at -670.
    float x = _products.empty() ? start : std::min(start, _products.back()->X() - spacing);
    if (_free.empty()) _free.push_back(originProductObj->object().copy(&object()).get<EventFactoryProduct>());
    Ref<EventFactoryProduct> product = _free.back();
    _free.pop_back();
    _products.push_back(product);
    product->Init(*_ui, slotIdx, price);
    // Comes after Init, because the tray made here needs the line and step.
    product->MoveTo(x);
}

void EventFactoryRail::MoveProduct(float dt) {
    // A frame longer than a second counts as one second, so a long halt does not throw the whole
    // belt onto the counter.
    const float way = clamp01(dt) * _currentSpeed;
    _MoveSlats(way);
    for (auto& product : _products) product->MoveTo(product->X() + way);
    constexpr float counterEdge = -60; // beyond it a crate would lie over the walrus
    // Several can pass the edge in one frame, for instance after ForceMoveProductRail, which sells
    // nothing itself.
    while (!_products.empty() && _products.front()->X() >= counterEdge) {
        Ref<EventFactoryProduct> arrived = _products.front();
        _products.erase(_products.begin());
        // Sold before it is hidden, as hiding destroys the tray. One that was tapped on the way
        // pays nothing here.
        arrived->DoSell(true);
        arrived->object().hide();
        _free.push_back(arrived);
    }
}

void EventFactoryRail::_MoveSlats(float way) {
    constexpr float apart = 30, unitsOfScreen = 100;
    // The slats repeat after 30 units, so 29 + 3 goes back to 2 and the row never runs off.
    _slatsMoved = std::fmod(_slatsMoved + way, apart);
    _ui->Stage().slats->transform().setLocalPosition({_slatsMoved / unitsOfScreen, 0, 0});
}

void EventFactoryRail::ForceMoveProductRail(int steps) {
    for (auto& product : _products) product->MoveTo(product->X() + float(steps) * spacing);
}

// The rightmost that is not yet sold, or null when there is none.
Ref<EventFactoryProduct> EventFactoryRail::GetFirstProductOnRail() const {
    for (auto& product : _products)
        if (product->IsCarrying()) return product;
    return nullptr;
}
