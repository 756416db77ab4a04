#pragma once

#include <string>

namespace WAS::Object {
struct BaseRequest;
}

/// Whose island is on this device. It is new until the server has heard of it, and then a guest's or that of an account
/// with the makers of the device; who is signed in is another matter, which PlatformManager knows. Nobody else reads or
/// writes what says so.
class IslandOwner {
public:
    static bool belongsToGuest();
    static bool belongsTo(const std::string& account);
    /// Whether somebody else is signed in. Whoever has changed the account is known by its old id or the name.
    static bool belongsToAnother();
    static const std::string& account(); ///< "" for none

    /// Before the login. The island of another waits aside for its owner, and that of whoever is signed in is taken up
    /// again. False when the device has none of it.
    static bool settle();
    /// The island belongs to whoever is signed in now, and the next login tells the server.
    static void takeAlong();
    /// The server's word counts.
    static void learn(const std::string& guid, const std::string& account);
    static WAS::Object::BaseRequest sender(); ///< by which the server knows the island
    /// The island that was here last, when the save no longer says which.
    static void findAgain();

    /// The server has all of it. The device forgets it, but for the way back to that of a guest, whom nobody else
    /// knows.
    static void leave();
    static bool hasLeftGuests(); ///< for whom the device waits
    /// An empty device goes on with the guest's island that was left, or with a new one.
    static void comeBack();
};
