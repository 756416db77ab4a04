#pragma once

#include "engine/fields/Found.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class ConnectPackageButton;
struct Price;
namespace CSVData {
struct TravelerData;
}

/// Whom it invites and on what condition on the left, the price on the stub.
class TravelerUI_Ticket : public Component {
public:
    FIELDS(TravelerUI_Ticket, leftTicket, rightTicket, typeColor, disabledColor, conditionColor, priceColor,
           portraitImg, markImg, portraitNameTxt, detailValueTxt, vipSkillTxt, getConditionTxt, priceTxt, priceMoneyImg,
           ticketLockImg, anybodyMark, priceObj, packageBtn)
    OPERATIONS(TravelerUI_Ticket, DoTearTicket)

    static constexpr int ANYBODY = -1;
    struct Offer {
        int travelerId = ANYBODY;
        int packageId = -1; ///< of the shop, where that sells its ticket
    };

    void Init(const Offer& offer);
    /// The player's money has changed.
    void UpdateInfo();
    bool CanInvite() const;
    void DoTearTicket();
    int TravelerId() const { return _travelerId; }

private:
    Found<const CSVData::TravelerData> _Row() const;

    bool _IsNoMore() const;
    void _ShowPrice(const Price& price);
    void _ShowCondition();

    Ref<Graphic> leftTicket, rightTicket;
    std::vector<Color> typeColor; ///< by grade
    Color disabledColor;
    std::vector<Color> conditionColor, priceColor; ///< when all is well, and when not
    Ref<Image> portraitImg, markImg, priceMoneyImg;
    Ref<LocalFont> portraitNameTxt, detailValueTxt, vipSkillTxt, getConditionTxt, priceTxt;
    Ref<Object> ticketLockImg, anybodyMark, priceObj;
    Ref<ConnectPackageButton> packageBtn;
    int _travelerId = ANYBODY;
};
