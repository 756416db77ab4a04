#pragma once

#include "game/Engine.h"

#include <set>

/// Keeps fingers from parts of the screens. Their controls look and stay as they are, and only hear of no touch: so a
/// screen that refreshes itself can't undo the block, and nothing can be left switched off.
class TouchBlock {
public:
    /// With all below it.
    void block(const Object& part);
    /// What bears the tag is touched in spite of a block, or no longer.
    void allow(const std::string& tag, bool isAllowed);
    void clear();

    bool keepsFrom(const Object& control) const;
    /// Whether all is blocked but what isn't there.
    bool isDeadEnd() const;

private:
    std::vector<Ref<const Object>> _blocked;
    std::set<std::string> _allowedTags;
};
