#pragma once

#include "engine/ui/Image.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"

class BoxOpening;
class LocalFont;

/// What travelers have brought back from an expedition. It leads back to the expeditions.
class ExplorationResultUI : public UIBase {
public:
    FIELDS(ExplorationResultUI, opening, token_img, token_Cnt)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseEnd() override;

private:
    Ref<BoxOpening> opening;
    Ref<Image> token_img;
    Ref<LocalFont> token_Cnt;
};
