#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/data/tables/Rows.h"
#include "game/framework/localization/Phrase.h"

class DecoGradeUI;
class LocalFont;

/// One thing in a package, or several that are packed together and shown on a tap: `package-reward`.
class PackageRewardSlot : public Component {
public:
    FIELDS(PackageRewardSlot, normalIcon, amountText, decoGradeUI, packListPop, packIcon)
    OPERATIONS(PackageRewardSlot, OnClickPack)

    void Init(const CSVData::ShopProductData& product);
    void Init(const CSVData::Rows<CSVData::ShopProductData>& packList);
    void Init(const CSVData::ShopOneDayPackageData& gift);
    void OnClickPack();

    /// Fills `first` and copies of it; what is packed comes last.
    static void ShowAll(Object& first, const CSVData::Rows<CSVData::ShopProductData>& products);

private:
    void _Show(Asset<Sprite> icon, const Phrase& amount, int grade = 0, bool isPack = false);

    Ref<Image> normalIcon;
    Ref<LocalFont> amountText;
    Ref<DecoGradeUI> decoGradeUI;
    Ref<Object> packListPop, packIcon;
};
