#pragma once

#include "game/items/models/ModelView.h"

/// Shows a decoration or any other thing as large as the stage has room for: `deco-view`.
class DecoObjectViewer : public ModelView {
public:
    FIELDS(DecoObjectViewer)

    /// Sets the size of the next model.
    void SetScale(float fScale) { _scale = fScale; }

protected:
    void _ModelViewOpenInit() override;

private:
    float _scale = 1;
};
