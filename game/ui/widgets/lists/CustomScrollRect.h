#pragma once

#include "engine/ui/ScrollView.h"
#include "game/Engine.h"

/// A ScrollView that tells when a finger begins and ends to drag. A drag that began across its axis is not its own,
/// wherever that turns later, and goes to what lies around it.
class CustomScrollRect : public ScrollView {
public:
    FIELDS(CustomScrollRect)

    /// The end is told of a drag that was not its own, too.
    void SetDragEventDelegate(Callback<void()> onBeginDrag, Callback<void()> onEndDrag);

    bool takesDrag(const Pointer& pointer) override;
    void onBeginDrag(const Pointer& pointer) override;
    void onEndDrag(const Pointer& pointer) override;

protected:
    enum class E_ScrollState { E_None, E_Drag, E_Movable, E_Immovable };

    void onDisable() override;

    E_ScrollState _scrollState = E_ScrollState::E_None;

private:
    Routine _SitOut(int finger);
    void _End();

    Callback<void()> _onBeginDrag, _onEndDrag;
};
