/*
 * Slides preloaded pictures to the left in an endless ring: one rests, the row moves by one width,
 * and the first child goes to the end. After each full round it asks for a real banner, or closes
 * if one has been loaded.
 */
#include "game/lobby/banners/DummyAdBannerUI.h"

#include "game/lobby/banners/AdBannerSlot.h"
#include "game/platform/AdManager.h"

COMPONENT(DummyAdBannerUI)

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
    for (Object* slot : slotTrans->children()) {
        // With moved at 0.25 the first picture spans -0.25 to 0.75 and the second 0.75 to 1.75.
        const float left = float(slot->siblingIndex()) - moved;
        slot->transform().setAnchors({left, 0}, {left + 1, 1});
    }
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
        for (float moved = 0; moved < 1; moved += clocks().delta() * mvBannerSpeed / slotTrans->transform().size().x) {
            _Place(moved);
            co_await nextFrame();
        }
        slotTrans->children().front()->moveToFront();
    }
}
