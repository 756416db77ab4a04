#pragma once

namespace UI {

/// DecoLoadingUI
struct UIParamDecoLoading {
    bool enterDecoMode = false; ///< else it is left
};

/// The making panel of DecoModeUI
struct DecoMakingUIData {
    int itemId = 0;
};

/// DecoPresetSaveUI, DecoPresetLoadUI
struct DecoPresetSelectId {
    int slotIdx = 0;
};

/// DecoObjectPreviewerUI
struct DecoPreviewerParam {
    int eventId = -1;
    int decoId = 0;
    bool needGetButton = false, needInviteDesc = true;
};

} // namespace UI
