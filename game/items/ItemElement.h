#pragma once

#include "engine/content/Asset.h"
#include "engine/math/BigInteger.h"
#include "engine/render/Sprite.h"
#include "game/Engine.h"
#include "game/framework/localization/Phrase.h"

/// One kind of thing that the player owns, or could own. Those of the inventory are saved with each change; a loose one
/// carries a find until it is granted.
class ItemElement {
public:
    virtual ~ItemElement() = default;

    void Init(int id) { Init(id, 0); }
    virtual void Init(int id, int count);
    virtual Phrase GetName() const = 0;
    virtual std::string GetCount() const;
    virtual Asset<Sprite> GetIcon() const = 0;

    int Id() const { return _id; }
    virtual int Count() const { return std::max(_count, 0); }
    const BigInteger& BigCount() const { return _bigCount; }

    void AddItem(int count, bool bNew);
    void AddBigIntItem(const BigInteger& bCount);
    // False when the player has less, which then stays.
    bool RemoveItem(int count);
    bool RemoveItem(const BigInteger& bCount);

    virtual void UpdateNewMark() {}
    virtual void RemoveNewMark() {}

    // Where it can be had
    bool IsNotiShopBuy() const { return _bNotiShopBuy; }
    bool IsNotiMakingNpc() const { return _bNotiMakingNpc; }
    bool IsNotiBoxDrop() const { return !_bNotiShopBuy && _bNotiBoxDrop; }
    void SetNotiMakingNpc(bool bMakingNpc) { _bNotiMakingNpc = bMakingNpc; }

    int _id = 0, _count = 0;
    BigInteger _bigCount; ///< in place of the count, for the materials that grow beyond any number

protected:
    /// The count has changed, and is saved.
    virtual void UpdateData() {}

    bool _bNotiShopBuy = false, _bNotiMakingNpc = false, _bNotiBoxDrop = false;
};
