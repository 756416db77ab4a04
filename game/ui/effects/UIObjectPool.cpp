#include "game/ui/effects/UIObjectPool.h"

#include <algorithm>

COMPONENT(IPoolObject)
COMPONENT(UIObjectPool)

void IPoolObject::ReturnObject() { _pool->ReturnObject(*this); }

IPoolObject& UIObjectPool::_Take() {
    if (_deactiveList.empty()) _deactiveList.push_back(_originObject->copy(&object()).get<IPoolObject>());
    Ref<IPoolObject> taken = _deactiveList.front();
    _deactiveList.erase(_deactiveList.begin());
    _activeList.push_back(taken);
    taken->_pool = this;
    taken->object().moveToFront();
    taken->object().show();
    return *taken;
}

void UIObjectPool::ReturnObject(IPoolObject& used) {
    if (!std::erase(_activeList, &used)) return;
    _deactiveList.push_back(&used);
    used.object().hide();
}

void UIObjectPool::ReturnAll() {
    while (!_activeList.empty()) ReturnObject(*_activeList.front());
}

void UIObjectPool::Execute(float fElapsed) {
    for (const Ref<IPoolObject>& used : std::vector(_activeList))
        if (std::find(_activeList.begin(), _activeList.end(), used) != _activeList.end()) used->Execute(fElapsed);
}
