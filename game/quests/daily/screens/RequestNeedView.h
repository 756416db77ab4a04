#pragma once

#include "game/Engine.h"

class DailyRequestQuestElement;

/// Follows one need of a request.
class RequestNeedView : public Component {
public:
    FIELDS(RequestNeedView)

    /// A need that asks for nothing is not followed.
    void SetInfo(DailyRequestQuestElement& element);
    void Release();

protected:
    virtual void _OnUpdate() {}

    Ref<DailyRequestQuestElement> _element;
};
