#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class PayButton;
class TalentElement;

/// The row of a talent: what it gives, what the next level adds, and its price or why it can't be had.
class TalentSlot : public Component {
public:
    FIELDS(TalentSlot, talentIcon, levelTxt, nameTxt, descTxt, nextValueTxt, payBtn, adBtn, condition, conditionTxt,
           notConnect, maxLevel)
    OPERATIONS(TalentSlot, OnClickOpenSellSlot)

    void Init(TalentElement& element);
    void OnClickOpenSellSlot();

    static Phrase DescOf(const TalentElement& talent);
    static Phrase NextValueOf(const TalentElement& talent);

private:
    void _ShowState();

    Ref<Image> talentIcon;
    Ref<LocalFont> levelTxt, nameTxt, descTxt, nextValueTxt, conditionTxt;
    Ref<PayButton> payBtn;
    Ref<Object> adBtn, condition, notConnect, maxLevel;
    Ref<TalentElement> _element;
};
