#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

namespace CSVData {
struct TravelerData;
}

/// A traveler among others: its picture, its name, how happy it is and whether it rests. `traveler-card` has it.
class TravelerCard : public Component {
public:
    FIELDS(TravelerCard, actorImg, nameMarkImg, actorNameTxt, hideMark, typeColor)

    void Show(const CSVData::TravelerData& row, Callback<void()> onTap);
    /// Pale, as one that can't be chosen.
    void SetFaint(bool isFaint) { get<CanvasGroup>()->setAlpha(isFaint ? 0.6f : 1); }

protected:
    Ref<Image> actorImg, nameMarkImg;

private:
    Ref<LocalFont> actorNameTxt;
    Ref<Object> hideMark;
    std::vector<Color> typeColor{Color::fromText("#5a4636"),
                                 Color::fromText("#6f54a8")}; ///< of names; of special guests
};
