#pragma once

#include "game/framework/Singleton.h"
#include "game/social/SocialUserData.h"

#include <functional>

class SocialLoadingUI;

/// Takes the player's world down and builds a friend's in its place, and the other way round. Whatever can refuse a
/// visit does so before anything is taken down. Nothing of the friend's world is saved.
class VisitFriendController : public Pebblestone::SingletonMB<VisitFriendController> {
public:
    FIELDS(VisitFriendController)

    void LoadFriend(int userIdx, const std::string& user_tag, const std::string& user_name);
    void ReturnHome();
    const SocialUser& OtherUserTag() const { return _otherUserTag; } ///< who is visited, or was last
    /// Where a decoration of that kind stands on the visited island.
    std::optional<Vec3> PlaceOf(int decoId) const;

private:
    struct Island;
    using Steps = std::vector<std::function<void()>>;

    Routine _CoLoadFriendData(int userIdx, std::string tag, std::string name);
    Routine _CoLoadHomeData();
    Routine _OpenLoading(int userIdx, std::string name);
    /// Gives none when the visit is refused; the player has been told why.
    Routine _FetchIsland(std::string tag);
    /// Takes down the world, then takes one step a frame. Ends at the first that fails.
    Routine _Rebuild(Steps steps);
    Steps _FriendSteps() const;
    static Steps _HomeSteps();

    SocialUser _otherUserTag;
    std::shared_ptr<const Island> _fetched, _visited;
    Ref<SocialLoadingUI> _loading;
    Routine _voyage;
    bool _isBuilt = false;
};
