/*
 * Chains the steps by callback: each one gets NextStep as its completion, and after the last the
 * caller's own callback runs, once.
 */
#include "game/shell/Bootstrap.h"

#include "game/ui/UIManager.h"

COMPONENT(Bootstrap)

void Bootstrap::Init(Callback<void()> onCompleteBootstrap) {
    _onCompleteBootstrap = std::move(onCompleteBootstrap);
    btsProcessor = object().findAll<BTSProcessor>();
    UIManager::Instance().Show(E_UIType::BTSLoadingUI);
    NextStep();
}

void Bootstrap::NextStep() {
    if (_index == btsProcessor.size()) return std::exchange(_onCompleteBootstrap, nullptr)();
    // The index moves on before Enter, so the callback finds the following step.
    btsProcessor[_index++]->Enter({this, &Bootstrap::NextStep});
}
