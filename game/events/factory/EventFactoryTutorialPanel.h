#pragma once

#include "engine/object/Answer.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"

class EventBaseFactoryUI;
class TutorialGuideHand;
class TutorialTipText;

/// Leads through the factory the first time. The record keeps the stage, which a player who has left it early begins
/// anew; until the last one is over the factory stands still.
class EventFactoryTutorialPanel : public Component {
public:
    FIELDS(EventFactoryTutorialPanel, touchPanel, blockBox, guideHand, tipText, tipTextIcon)
    OPERATIONS(EventFactoryTutorialPanel, OnClickDoTouchTutorial)

    static constexpr int lastStage = 6;

    void Init(EventBaseFactoryUI& ui);
    bool CheckTutorialStart(); ///< false when it was over long ago
    void DoEndTutorial();      ///< the first cheer is done: on to the last stage

private:
    void _Begin();
    void _End();
    Routine _Teach();
    Routine _Tell(int line);
    Routine _PointAt(Ref<Object> target, int line);
    Ref<Object> _BringProduct();
    void _Say(int line, float height, float dim);
    void _SetStage(int stage);
    void _Clear();
    void OnClickDoTouchTutorial();

    Ref<Object> touchPanel, blockBox;
    Ref<TutorialGuideHand> guideHand;
    Ref<TutorialTipText> tipText;
    Asset<Sprite> tipTextIcon;

    Ref<EventBaseFactoryUI> _ui;
    Callback<void()> _touched;
    double _askedAt = 0;
};
