#pragma once

#include "game/Engine.h"

class LocalFont;

/// Says by how much a package is cheaper, while it is the one that the server has on sale: `package-sale`.
class PackageSaleTag : public Component {
public:
    FIELDS(PackageSaleTag, tagTxt)
    void show(int shopId);

private:
    Ref<LocalFont> tagTxt;
};
