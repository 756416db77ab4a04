#include "game/lobby/banners/DummyAdBannerUI.h"

#include "game/lobby/banners/AdBannerSlot.h"
#include "game/platform/AdManager.h"

COMPONENT(DummyAdBannerUI)

static constexpr float slotWidth = 720;

void DummyAdBannerUI::Init() {
    for (const Ref<AdBannerSlot>& slot : AdManager::Instance().GetPreLoadDummyAd()) {
        slot->object().setParent(slotTrans, Object::Pose::KeepLocal);
        slot->object().show();
    }
}

void DummyAdBannerUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    MoveBannerCo();
}

void DummyAdBannerUI::_Place(float moved) {
    for (Object* slot : slotTrans->children())
        slot->transform().setAnchoredPosition({float(slot->siblingIndex()) * slotWidth - moved, 0});
}

Routine DummyAdBannerUI::MoveBannerCo() {
    AdManager& ads = AdManager::Instance();
    for (size_t seen = 1; !slotTrans->children().empty(); seen++) {
        _Place(0);
        co_await engineSeconds(mvBannerTime);
        if (seen % slotTrans->children().size() == 0) {
            if (ads.isLoadBanner) co_return Close();
            ads.LoadBanner();
        }
        for (float moved = 0; moved < slotWidth; moved += clocks().delta() * mvBannerSpeed) {
            _Place(moved);
            co_await nextFrame();
        }
        slotTrans->children().front()->moveToFront();
    }
}
