/*
 * Carries a tap on a filter button to the panel and back: the new state is applied only when the
 * panel completes the message.
 */
#include "game/social/photo/PictureFilterBase.h"

#include "engine/store/Store.h"
#include "game/framework/MessageSender.h"

COMPONENT(PictureFilterBase)

void PictureFilterBase::Init(FilterType filterType) {
    _filterType = filterType;
    _Set(false);
}

void PictureFilterBase::OnClickBtnFilter() {
    bool isActive = !IsOn();
    MessageSender::Instance().SelectPictureFilter(_filterType, isActive,
                                                  {this, [this, isActive] { _Apply(isActive); }});
}

void PictureFilterBase::_Set(bool isActive) {
    // Switched first, since _Remember ends in ShowState, which reads the effect back through IsOn.
    _Switch(isActive);
    _Remember(isActive);
}

void PictureFilterBase::_Remember(bool isActive) {
    settings().set(std::string("Filter_") + enumName(_filterType), isActive);
    ShowState();
}
