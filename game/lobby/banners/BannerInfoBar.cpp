/*
 * Sets up one bar of the news from its banner, choosing look, title and tap action by the banner's
 * type. Init may be repeated, as it removes the old click handlers.
 */
#include "game/lobby/banners/BannerInfoBar.h"

#include "game/lobby/banners/BannerManager.h"

COMPONENT(BannerInfoBar)

void BannerInfoBar::Init(const DataObject::BannerData& banner) {
    BannerManager& banners = BannerManager::Instance();
    bool isUpdate = banner.type == DataObject::BannerData::updateNotice;
    updateInfoBanner->setShown(isUpdate);
    snsBanner->setShown(!isUpdate);
    updateTitleTxt->object().setShown(isUpdate && !banner.NoticeTitle().empty());
    updateTitleTxt->showPlain("<{0}>", banner.NoticeTitle());
    readBtn->setShown(!banners.GetUpdateData().empty());

    Event<>& click = get<Button>()->click;
    click.removeAll();
    if (isUpdate) click.add(&banners, &BannerManager::OnClickDetailPage);
    // Keeps its own copy, since the manager's list may be reloaded meanwhile.
    if (banner.type == DataObject::BannerData::link) click.add([banner] { BannerManager::OpenPage(banner); });
}
