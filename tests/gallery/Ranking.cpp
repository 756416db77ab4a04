/*
 * Makes up a ranked player from the index alone.
 */
#include "tests/gallery/Ranking.h"

#include "engine/ui/Image.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/LocalFont.h"
#include "game/ui/widgets/lists/InfiniteScrollBase.h"

COMPONENT(Ranking)

namespace {

class RankingRow : public InfiniteScrollBase {
public:
    FIELDS(RankingRow, medal, rankTxt, icon, nameTxt, pointsTxt)

    void Init(int index) override {
        constexpr const char* animals[] = {"fox", "rabbit", "bear", "otter"};
        bool hasMedal = index < 3;
        // Medal and number exclude each other, and both are set each time, so a row that is used
        // again keeps nothing of its former index.
        medal->object().setShown(hasMedal);
        if (hasMedal) medal->setSprite("lobby/Icn_Award_0" + std::to_string(index + 1));
        rankTxt->setText(hasMedal ? "" : std::to_string(index + 1));
        icon->setSprite(std::string("CharacterIcon/") + animals[index % 4]);
        nameTxt->show(animals[index % 4]);
        // Points fall by 7 per rank: 70000 for index 0, 7 for index 9999.
        pointsTxt->setText(Pebblestone::NumericalFormatter::Grouped(std::to_string((10000 - index) * 7)));
    }

private:
    Ref<Image> medal, icon;
    Ref<Text> rankTxt, pointsTxt;
    Ref<LocalFont> nameTxt;
};
COMPONENT(RankingRow)

} // namespace
