#pragma once

#include "game/rewards/screens/CommonResultUI_Base.h"

class HashTagController;

/// Who has come, and what they like.
class CommonResultUI_Traveler : public CommonResultUI_Base {
public:
    FIELDS(CommonResultUI_Traveler, tagUIController)

    void Init(const UI::UIParam& param) override;

private:
    Ref<HashTagController> tagUIController;
};
