/*
 * Binds a view to one need: SetInfo subscribes _OnUpdate and draws once, Release undoes the
 * subscription.
 */
#include "game/quests/daily/screens/RequestNeedView.h"

#include "game/quests/daily/DailyRequestQuestElement.h"

void RequestNeedView::SetInfo(DailyRequestQuestElement& element) {
    // Drops the former need first, or its updates would still reach this view.
    Release();
    if (element.QuestType() == E_TravelerQuestType::None) return;
    _element = &element;
    element.onUpdate.add(this, &RequestNeedView::_OnUpdate);
    _OnUpdate();
}

void RequestNeedView::Release() {
    if (_element) _element->onUpdate.remove(this, &RequestNeedView::_OnUpdate);
    _element = nullptr;
}
