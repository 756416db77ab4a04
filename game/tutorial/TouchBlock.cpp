/*
 * Decides for a control whether a touch may reach it, from a list of blocked parts and a set of
 * tags that are let through; neither is written to the objects themselves.
 */
#include "game/tutorial/TouchBlock.h"

#include "game/lobby/quickmenu/QuickMenuButton.h"
#include "game/travelers/icons/WorldIconHeartSlot.h"

void TouchBlock::block(const Object& part) {
    if (std::ranges::find(_blocked, &part) == _blocked.end()) _blocked.push_back(&part);
}

void TouchBlock::allow(const std::string& tag, bool isAllowed) {
    if (isAllowed)
        _allowedTags.insert(tag);
    else
        _allowedTags.erase(tag);
}

void TouchBlock::clear() {
    _blocked.clear();
    _allowedTags.clear();
}

bool TouchBlock::keepsFrom(const Object& control) const {
    if (std::ranges::none_of(_blocked, [&](auto& part) { return part && control.isBelow(*part); })) return false;
    // A tag counts on the control or on anything above it, so allowing the tag of a panel frees
    // the controls inside.
    for (const Object* above = &control; above; above = above->parentOrScene())
        if (_allowedTags.contains(above->tag())) return false;
    return !control.findAbove<WorldIconHeartSlot>() && !control.findAbove<QuickMenuButton>();
}

// With no tag allowed this is false, even when parts are blocked.
bool TouchBlock::isDeadEnd() const {
    return !_blocked.empty() && !_allowedTags.empty() &&
           std::ranges::none_of(_allowedTags, [](auto& tag) { return bool(scenes().findTag(tag)); });
}
