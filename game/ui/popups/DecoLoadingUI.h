#pragma once

#include "game/framework/localization/LocalFont.h"
#include "game/ui/UIBase.h"

/// Covers the island while it is made ready for decorating, or for living again. Opened with UI::UIParamDecoLoading.
class DecoLoadingUI : public UIBase {
public:
    FIELDS(DecoLoadingUI, loadingTextObj, loadingText)

    void OnOpenStart(const UI::UIParam& param) override;

private:
    Ref<Object> loadingTextObj;
    Ref<LocalFont> loadingText;
};
