/*
 * Compares two kinds of single instance: Keeper is made when it is asked for and missing, while
 * Guest is found only if something has placed it. Both tests destroy what they made, since a
 * leftover would still be found later.
 */
#include "game/framework/Singleton.h"

#include <gtest/gtest.h>

namespace {

class Keeper : public Pebblestone::Singleton<Keeper> {
public:
    FIELDS(Keeper)
    bool foundItself = false;

private:
    // If this call made a second Keeper instead of finding the one being created, the flag would
    // stay false.
    void onCreate() override { foundItself = &Instance() == this; }
};
COMPONENT(Keeper)

class Guest : public Pebblestone::SingletonMB<Guest> {
public:
    FIELDS(Guest)
};
COMPONENT(Guest)

} // namespace

TEST(Singleton, IsFoundElseMadeAndEndsWithItsObject) {
    EXPECT_FALSE(Keeper::CheckInstance());
    Keeper& made = Keeper::Instance();
    EXPECT_TRUE(made.foundItself) << "its own creation may already ask for it";
    EXPECT_EQ(made.name(), "Keeper(Singleton)");
    made.object().destroyNow();
    EXPECT_FALSE(Keeper::CheckInstance());
    Keeper& placed = Object::make("placed").add<Keeper>();
    EXPECT_EQ(&Keeper::Instance(), &placed);
    placed.object().destroyNow();
}

TEST(Singleton, APlacedOneIsNeverMadeAndNotFoundWhileHidden) {
    EXPECT_FALSE(Guest::Instance());
    Guest& guest = Object::make("guest").add<Guest>();
    EXPECT_FALSE(Guest::CheckInstance()) << "nobody has asked for it yet";
    guest.object().hide();
    EXPECT_FALSE(Guest::Instance());
    guest.object().show();
    EXPECT_EQ(Guest::Instance(), &guest);
    // Instance has found and kept the guest just above; CheckInstance alone does not go looking
    // for it.
    EXPECT_TRUE(Guest::CheckInstance());
    guest.object().destroyNow();
}
