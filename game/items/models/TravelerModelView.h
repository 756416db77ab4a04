#pragma once

#include "game/items/models/ModelView.h"

class PreviewActor;

/// Shows a traveler, who greets the player: `traveler-view`. Its id is that of the traveler or of a costume.
class TravelerModelView : public ModelView {
public:
    FIELDS(TravelerModelView)

    /// Shows the traveler in that costume; 0 for none.
    void ShowTraveler(int travelerId, int costumeId);
    /// The actor of the model that is shown.
    Ref<class PreviewActor> PreviewActor() const { return _previewActor; }

protected:
    void _ModelViewOpenInit() override;
    void _DestroyModel() override;

private:
    Ref<class PreviewActor> _previewActor;
};
