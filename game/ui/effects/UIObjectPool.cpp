/*
 * Keeps lent objects in _activeList and idle ones in _deactiveList, with _lender set only while an
 * object is lent. _Take moves the front idle one over, and ReturnObject puts it at the back again,
 * whether the owner calls it or the object itself through ReturnToPool.
 */
#include "game/ui/effects/UIObjectPool.h"

#include "game/framework/PluginUtil.h"

COMPONENT(IPoolObject)
COMPONENT(UIObjectPool)

using Pebblestone::PluginUtil;

void IPoolObject::ReturnObject(Object& parent) {
    object().hide();
    if (object().parent() != &parent) object().setParent(&parent, Object::Pose::KeepLocal);
}

void IPoolObject::ReturnToPool() {
    if (_lender) _lender->ReturnObject(*this);
}

void UIObjectPool::onCreate() {
    if (_originObject) _originObject->hide();
}

IPoolObject& UIObjectPool::_Take(Ref<Object> parent) {
    std::erase(_deactiveList, nullptr); // somebody may have destroyed one
    if (_deactiveList.empty())
        _deactiveList.push_back(PluginUtil::Instantiate(*_originObject, &object()).get<IPoolObject>());
    Ref<IPoolObject> taken = _deactiveList.front();
    _deactiveList.erase(_deactiveList.begin());
    _activeList.push_back(taken);
    taken->_lender = this;
    if (parent) PluginUtil::AttachRectTransform(taken->object(), *parent);
    taken->object().moveToFront();
    taken->object().show();
    return *taken;
}

void UIObjectPool::ReturnObject(IPoolObject& used) {
    // Nothing is erased if this pool has not lent it out, so a second return does nothing.
    if (!std::erase(_activeList, &used)) return;
    _deactiveList.push_back(&used);
    used._lender = nullptr;
    used.ReturnObject(object());
}

void UIObjectPool::ReturnAll() {
    // ReturnObject erases from _activeList, so the loop needs a copy.
    for (const Ref<IPoolObject>& used : std::vector(_activeList))
        if (used) ReturnObject(*used);
    std::erase(_activeList, nullptr);
}

void UIObjectPool::RemoveAll() {
    for (auto* list : {&_activeList, &_deactiveList}) {
        // The list is emptied first, so that a return set off by Remove finds nothing to erase.
        auto all = std::exchange(*list, {});
        for (auto last = all.rbegin(); last != all.rend(); ++last)
            if (*last) (*last)->Remove();
    }
}

void UIObjectPool::Execute(float fElapsed) {
    std::erase(_activeList, nullptr);
    // One ticked earlier in the copy may have returned this one; without a lender it is skipped.
    for (const Ref<IPoolObject>& used : std::vector(_activeList))
        if (used && used->_lender) used->Execute(fElapsed);
}
