#pragma once

#include "game/ui/UIBase.h"
#include "game/ui/params/DecoParams.h"

class DecoGradeUI;
class DecoObjectViewer;
class LocalFont;
namespace engine {
class Button;
class Image;
} // namespace engine

/// One decoration to turn with a finger, and what it is good for. Opened with UI::DecoPreviewerParam.
class DecoObjectPreviewerUI : public UIBase {
public:
    FIELDS(DecoObjectPreviewerUI, _viewer, _decoName, _decoType, _decoGradeUi, line, getButton)
    OPERATIONS(DecoObjectPreviewerUI, OnClickGet)

    void OnOpenStart(const UI::UIParam& param) override;
    void OnCloseStart(bool bForceHide) override;
    void OnClickGet();

private:
    void _ShowLines();
    float _EventProgress() const; ///< 1 is enough

    Ref<DecoObjectViewer> _viewer;
    Ref<LocalFont> _decoName;
    Ref<Image> _decoType;
    Ref<DecoGradeUI> _decoGradeUi;
    Ref<Object> line;
    Ref<Button> getButton;
    UI::DecoPreviewerParam _decoParam;
};
