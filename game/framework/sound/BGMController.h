#pragma once

#include "engine/object/Hold.h"
#include "game/framework/sound/AudioSample.h"
#include "game/framework/sound/BGMPlayInfo.h"
#include "game/framework/sound/EventContainer.h"

/// Plays one track of the player's music at a time, until another is chosen.
class BGMController : public Component {
public:
    FIELDS(BGMController)

    void StartBGM(); ///< reads the playlist anew, and plays the track that the player chose last
    void OnNext();
    void OnPrev(); ///< the track before, or this one anew when more than its beginning was heard
    /// Without `save` it is not the player's choice. What it interrupts goes on from there when it is played again.
    void OnPlay(int id, bool save);
    /// Plays the tune of a screen. After that what another screen still holds is heard, or the player's choice.
    Hold Lend(int id);

    const std::vector<BGMPlayInfo>& BGMInfoList() const { return _BGMInfoList; }
    std::optional<BGMPlayInfo> GetCurrentBGMPlayInfo() const;
    std::string BGMName() const;
    float CurrentBGMDuration() const; ///< seconds
    float PlayingPosition() const;    ///< 0 to 1

private:
    void _PlayBGM(int index, bool save, float from = 0);
    void _PlayWanted();
    int _IndexOf(int id) const; ///< -1 when the playlist lacks it
    /// The next track that the player owns, that way round; -1 for none.
    int _Step(int direction) const;
    Ref<Pebblestone::Sound::AudioSample> _TargetSample() const;

    std::vector<BGMPlayInfo> _BGMInfoList;
    int _currnetIndex = -1;
    struct Interrupted {
        int index;
        float seconds;
    };
    std::vector<Interrupted> _interrupted; ///< the first one first
    struct Lent {
        int id;
        Holders holders;
    };
    std::vector<Lent> _lent;                ///< the newest last
    std::shared_ptr<EventContainer> _event; ///< that plays it
};
