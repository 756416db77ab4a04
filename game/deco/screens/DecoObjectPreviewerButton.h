#pragma once

#include "engine/ui/Pointer.h"
#include "game/Engine.h"
#include "game/data/RewardInfo.h"

/// Lets a tap on its object show a decoration from all sides.
class DecoObjectPreviewerButton : public Component, public ClickHandler {
public:
    FIELDS(DecoObjectPreviewerButton, _lens)

    void SetDecoId(int id); ///< -1 for none
    /// Shows the decoration that a reward is, or is the recipe of.
    void SetReward(const DefsValue::RewardInfo& reward);
    void OnClickOpenPreviewer();
    void onPointerClick(const Pointer&) override { OnClickOpenPreviewer(); }

private:
    Ref<Object> _lens;
    int _decoId = -1;
};
