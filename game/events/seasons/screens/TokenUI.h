#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ListView.h"
#include "engine/ui/Toggle.h"
#include "game/data/tables/Rows.h"
#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/events/seasons/screens/TokenEventItem_PackageBanner.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

class NaviDotSystem;

/// What the screens of both seasons have, as `season-page`: packages, time, a tab for earning tokens and one for
/// spending them.
class TokenUI : public UIBase {
public:
    FIELDS(TokenUI, tabs, titleTxt, tokenItemImg, tokenEventImg, tokenTxt, remainTimeText, tapDescript, bannerScroll,
           bannerOrigin, naviDotSystem, missionScroll, missionEndObj, shopScroll)
    OPERATIONS(TokenUI, OnTabChanged, OnClickGuide)

    void OnOpenStart(const UI::UIParam& param) override;
    void Show() override;
    void Execute(float elapsed) override;
    /// Draws the tab anew. Rows keep their places.
    virtual void SetTapItem();

    Asset<Sprite> currTokenSprite;

protected:
    enum Tab { Missions, Shop, Ranking };
    virtual Found<CSVData::EventData> _Event() const = 0;
    virtual void InitMissionSlot() = 0;
    virtual void OnClickGuide() {}
    /// Whether nothing is left to do but to spend.
    virtual bool _IsOver() const;

    int tapCategory = Missions;
    Ref<ListView> missionScroll;
    Ref<LocalFont> tapDescript;
    Ref<InifinityScrollRect> bannerScroll;

private:
    void OnTabChanged(bool isOn);
    void InitShopSlot();
    void InitBannerSlot();
    void _OnTokenChange();

    std::vector<Ref<Toggle>> tabs;
    Ref<LocalFont> titleTxt, tokenTxt, remainTimeText;
    Ref<Image> tokenItemImg, tokenEventImg;
    Ref<TokenEventItem_PackageBanner> bannerOrigin;
    Ref<NaviDotSystem> naviDotSystem;
    Ref<Object> missionEndObj;
    Ref<ListView> shopScroll;
    Found<CSVData::EventSeasonData> _season;
};
