#include "game/desktop/PriceWatch.h"

#include "engine/app/Person.h"
#include "engine/fields/Error.h"
#include "engine/object/Guard.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScreenEvents.h"
#include "engine/ui/Text.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/Phrase.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/ui/UIManager.h"

#include <fmt/format.h>

PriceWatch::PriceWatch() {
    person::beforeTouch = [this](Vec2 place) { _OnTouch(place); };
}
PriceWatch::~PriceWatch() { person::beforeTouch = nullptr; }

/// What a button is made of hears no touches of its own.
static const Object& touchedThing(const Object& element) {
    for (const Object* above = &element; above; above = above->parent().get())
        for (Component* component : above->components())
            if (dynamic_cast<ClickHandler*>(component) || dynamic_cast<PressHandler*>(component)) return *above;
    return element;
}

void PriceWatch::_OnTouch(Vec2 place) {
    constexpr size_t remembered = 12; // some pay once a ticket is torn, and taps go on meanwhile
    auto game = GamePlayManager::Instance();
    if (!game || !game->IsGamePlay()) return;
    if (auto money = MoneyDataController::Instance(); money != _owner) {
        _owner = money;
        _rubies.held = money->GetTotalRuby();
        _diamonds.held = money->GetTotalDia();
        _messages.StopListening();
        for (auto code : {eMESSAGE_CODE::ChangeRuby, eMESSAGE_CODE::ChangeDia})
            _messages.Listen(code, [this](const IMessage&) { _Count(); });
    }
    std::string told = " ";
    if (Ref<Object> element = screenEvents().reach(place)) {
        const Object& thing = touchedThing(*element);
        for (const Ref<Text>& text : thing.findAll<Text>(Hidden::Skip)) told += text->text() + " ";
        for (const Ref<Image>& image : thing.findAll<Image>(Hidden::Skip)) told += image->sprite().toText() + " ";
    }
    _touched.push_back(told);
    // Nothing is forgotten while the server is asked, and little at once when what waited for it goes on.
    const bool isServerAsked = UIManager::Instance().IsOpen(E_UIType::LoadingUI);
    for (int older = 0; older < 2 && _touched.size() > remembered && !isServerAsked; older++) _touched.pop_front();
}

void PriceWatch::_Count() {
    auto money = MoneyDataController::Instance();
    if (!money || money != _owner) return;
    _OnChange(_rubies, money->GetTotalRuby());
    _OnChange(_diamonds, money->GetTotalDia());
}

void PriceWatch::_OnChange(Purse& purse, int held) {
    const int spent = std::exchange(purse.held, held) - held;
    if (spent <= 0) return;
    for (int told : {spent, spent + 1}) { // what is made meanwhile costs less each minute, also while it is tapped
        const std::string price = Phrase::count(told).text() + " "; // perhaps after a sign, as in "-50" or "×30"
        for (const std::string& thing : _touched)
            for (size_t at = thing.find(price); at != std::string::npos; at = thing.find(price, at + 1))
                if (!std::isdigit(uint8_t(thing[at - 1])) && thing.find(purse.icon) != std::string::npos) return;
    }
    reportFault("a price that isn't told", Error(fmt::format("{} of {} went, and on what was touched stood:{}", spent,
                                                             purse.icon, _touched.empty() ? "" : _touched.back())));
}
